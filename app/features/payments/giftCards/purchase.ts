import { paymentFailure, paymentSuccess } from '@/config/appConstants';
import { isWebAddress } from '@/platform/webPage/addresses';
import type { GiftCardPurchase, PaymentResponse } from '@/records/payment';

import {
  giftCardPurchaseService,
  giftCardPurchaseStatusAction,
  resetGiftCardPurchaseStatusAction,
  resetPurchaseAction,
} from '../actions';
import { openPaymentPage } from '../pages/paymentPage';
import { giftCardHtml } from '../pages/templates';
import { ask, caller, send } from '../surroundings';

/** The tender's id, which is the same in every language. */
const GIFT_CARD_PURCHASE = 'giftcard-purchase';

export type PurchaseOutcome =
  | { kind: 'success' | 'failure' | 'notPaid' }
  /** It may be paid: ask again, and do not pay again. */
  | { kind: 'unknown'; orderId?: string };

export async function statusOfPurchase(orderId?: string): Promise<PurchaseOutcome> {
  const answer = await ask<{ purchaseStatus?: string }>(
    giftCardPurchaseStatusAction({ ...caller(), orderId }),
  );
  send(resetGiftCardPurchaseStatusAction());
  const kind = answer.ok && answer.response.purchaseStatus;
  return kind === 'success' || kind === 'failure' ? { kind } : { kind: 'unknown', orderId };
}

/** Gives nothing when the buyer closes the payment page. */
export async function buyGiftCard(
  form: GiftCardPurchase,
  isWanted: () => boolean,
): Promise<PurchaseOutcome | undefined> {
  const body = {
    ...form,
    RecipientEmail: form.RecipientEmail.toLowerCase(),
    BuyerEmail: form.BuyerEmail.toLowerCase(),
  };
  const opened = await ask<PaymentResponse>(giftCardPurchaseService({ ...caller(), body }));
  send(resetPurchaseAction());
  if (!isWanted()) return undefined;
  if (
    !opened.ok ||
    opened.response.tenderType?.toLowerCase() !== GIFT_CARD_PURCHASE ||
    !isWebAddress(opened.response.postUrl)
  )
    return { kind: 'notPaid' };
  const ending = await openPaymentPage({
    html: giftCardHtml(opened.response),
    markers: [paymentSuccess, paymentFailure],
  });
  if (!ending) return undefined;
  return ending.marker === paymentSuccess
    ? statusOfPurchase(opened.response.orderId)
    : { kind: 'notPaid' };
}
