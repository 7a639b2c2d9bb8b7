import { asyncStorageKeys, paymentFailure, paymentSuccess } from '@/config/appConstants';
import { isWebAddress } from '@/platform/webPage/addresses';
import type { GiftCardPurchase, PaymentResponse } from '@/records/payment';
import { whilePaying } from '@/store/paying';
import { keptList } from '@/utils/device/keptList';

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
  | { kind: 'unknown' };

/**
 * A purchase whose end the device has not seen, known by what was bought. Like an order it is looked
 * at before anything is paid, and its own page is opened again rather than a second one.
 */
interface KeptPurchase {
  what: string;
  opened: PaymentResponse;
  /** The gateway has taken the payment, and only the status tells how it ended. */
  isTaken?: boolean;
}

const purchases = keptList<KeptPurchase>(asyncStorageKeys.GIFT_CARDS_IN_PAYMENT);

const isSame = (one: KeptPurchase, other: KeptPurchase) =>
  one.opened.orderId === other.opened.orderId;

const forget = (purchase: KeptPurchase) =>
  purchases.change((all) => all.filter((each) => !isSame(each, purchase)));

/**
 * Gives nothing for a purchase that is still to be paid. One that has ended is forgotten once the buyer
 * can be told: who has left the page would otherwise buy it again.
 */
async function outcomeOf(
  purchase: KeptPurchase,
  isWanted: () => boolean,
): Promise<PurchaseOutcome | undefined> {
  const { orderId } = purchase.opened;
  const answer = await ask<{ purchaseStatus?: string }, { isUnknown: boolean }>(
    giftCardPurchaseStatusAction({ ...caller(), orderId }),
  );
  send(resetGiftCardPurchaseStatusAction());
  const kind = answer.ok ? answer.response.purchaseStatus : undefined;
  if (kind === 'success' || kind === 'failure') {
    if (isWanted()) await forget(purchase);
    return { kind };
  }
  if (!answer.ok && answer.response?.isUnknown) {
    await forget(purchase);
    return undefined;
  }
  return kind && !purchase.isTaken ? undefined : { kind: 'unknown' };
}

/** How the purchases ended that a reload or a lost answer has cut short, the newest first. */
export async function lookForPurchase(
  isWanted: () => boolean,
): Promise<PurchaseOutcome | undefined> {
  for (const purchase of (await purchases.read()).reverse()) {
    const outcome = await outcomeOf(purchase, isWanted);
    if (outcome) return outcome;
  }
  return undefined;
}

async function begin(body: GiftCardPurchase, what: string): Promise<KeptPurchase | undefined> {
  const asked = await ask<PaymentResponse>(giftCardPurchaseService({ ...caller(), body }));
  send(resetPurchaseAction());
  const opened = asked.ok ? asked.response : undefined;
  if (opened?.tenderType?.toLowerCase() !== GIFT_CARD_PURCHASE || !isWebAddress(opened.postUrl))
    return undefined;
  await purchases.change((all) => [...all, { what, opened }]);
  return { what, opened };
}

async function buy(
  form: GiftCardPurchase,
  isWanted: () => boolean,
): Promise<PurchaseOutcome | undefined> {
  const body = {
    ...form,
    RecipientEmail: form.RecipientEmail.toLowerCase(),
    BuyerEmail: form.BuyerEmail.toLowerCase(),
  };
  const what = `${body.GiftCardAmount} ${body.RecipientEmail}`;
  const before = (await purchases.read()).find((purchase) => purchase.what === what);
  const earlier = before && (await outcomeOf(before, isWanted));
  if (earlier && earlier.kind !== 'failure') return earlier;

  const isOpen = before && (await purchases.read()).some((purchase) => isSame(purchase, before));
  const purchase = isOpen ? before : await begin(body, what);
  if (!isWanted()) return undefined;
  if (!purchase) return { kind: 'notPaid' };

  const ending = await openPaymentPage({
    html: giftCardHtml(purchase.opened),
    markers: [paymentSuccess, paymentFailure],
  });
  const isTaken = ending?.marker === paymentSuccess;
  if (isTaken)
    await purchases.change((all) =>
      all.map((each) => (isSame(each, purchase) ? { ...each, isTaken } : each)),
    );
  // A page that was closed, or that never came, may have been paid all the same.
  const outcome = await outcomeOf({ ...purchase, isTaken }, isWanted);
  if (isTaken || outcome?.kind === 'success' || outcome?.kind === 'unknown') return outcome;
  return ending ? { kind: 'notPaid' } : undefined;
}

/** Buys a gift card, at most once. Gives nothing when the buyer closes the payment page. */
export const buyGiftCard = (form: GiftCardPurchase, isWanted: () => boolean) =>
  whilePaying(() => buy(form, isWanted));
