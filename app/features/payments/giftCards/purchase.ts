import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

import { pause } from '@/auth/pause';
import { asyncStorageKeys, paymentFailure, paymentSuccess } from '@/config/appConstants';
import { isWebAddress } from '@/platform/webPage/addresses';
import type { GiftCardPurchase, PaymentResponse, PurchaseStatus } from '@/records/payment';
import { whilePaying } from '@/store/paying';
import { keptList } from '@/utils/device/keptList';
import { translate } from '@/utils/language/translation';

import {
  giftCardPurchaseService,
  giftCardPurchaseStatusAction,
  resetGiftCardPurchaseStatusAction,
  resetPurchaseAction,
} from '../actions';
import { openPaymentPage } from '../pages/paymentPage';
import { giftCardHtml } from '../pages/templates';
import { ask, caller, send } from '../surroundings';

export interface PurchaseOutcome {
  /** "unknown": it may have been paid, and the buyer must be told so before paying again. */
  kind: 'success' | 'failure' | 'notPaid' | 'unknown';
}

/**
 * A purchase that was sent to the payment page and of which the app does not know how it ended. It is
 * kept on the device, and its status is read before the buyer can pay for another gift card.
 */
interface KeptPurchase {
  /**
   * A digest of the form that was filled in. If the buyer closes the payment page and sends the same
   * form again, the same page opens. Removed when the page has ended, for it cannot be used again.
   */
  form?: string;
  opened: PaymentResponse;
  /** The gateway has taken the payment, and only the status tells how it ended. */
  isTaken?: boolean;
}

/** Each kept purchase costs a request before the next can be paid; nobody is still paying an older one. */
const MOST_KEPT = 5;

/** How often the status is read: it may change only some time after the payment. */
const READS = 4;
const PAUSE_MS = 1500;

const purchases = keptList<KeptPurchase>(asyncStorageKeys.GIFT_CARDS_IN_PAYMENT);

const isSame = (one: KeptPurchase, other: KeptPurchase) =>
  one.opened.orderId === other.opened.orderId;

const forget = (purchase: KeptPurchase) =>
  purchases.change((all) => all.filter((each) => !isSame(each, purchase)));

/**
 * Reads how a purchase ended; gives nothing when it is still to be paid. One that has ended stays on
 * the device until the buyer can be told: if they have left the screen, they might buy it again. When
 * the back end refuses to tell the status, as after a sign-in, it may have been paid all the same.
 */
async function outcomeOf(
  purchase: KeptPurchase,
  isWanted: () => boolean,
): Promise<PurchaseOutcome | undefined> {
  const { orderId } = purchase.opened;
  const answer = await ask<PurchaseStatus>(giftCardPurchaseStatusAction({ ...caller(), orderId }));
  send(resetGiftCardPurchaseStatusAction());
  const kind = answer.ok ? answer.response.purchaseStatus?.toLowerCase() : undefined;
  if (kind === 'success' || kind === 'failure') {
    if (isWanted()) await forget(purchase);
    return { kind };
  }
  return kind && !purchase.isTaken ? undefined : { kind: 'unknown' };
}

/** How a purchase ended that a reload or a lost answer has cut short; of several, the newest. */
export async function lookForPurchase(
  isWanted: () => boolean,
  tellsFailure = true,
): Promise<PurchaseOutcome | undefined> {
  for (const purchase of (await purchases.read()).reverse()) {
    const outcome = await outcomeOf(purchase, isWanted);
    if (outcome && (tellsFailure || outcome.kind !== 'failure')) return outcome;
  }
  return undefined;
}

/** For a buyer who was told that an earlier purchase may have been paid, and wants another one. */
export const forgetPurchases = () => purchases.change(() => []);

async function begin(body: GiftCardPurchase, form: string): Promise<KeptPurchase | undefined> {
  const asked = await ask<PaymentResponse>(giftCardPurchaseService({ ...caller(), body }));
  send(resetPurchaseAction());
  const opened = asked.ok ? asked.response : undefined;
  const isPurchase =
    opened?.tenderType?.toLowerCase() === translate('giftCardPurchase').toLowerCase();
  if (!opened || !isPurchase || !isWebAddress(opened.postUrl)) return undefined;
  await purchases.change((all) => [...all, { form, opened }].slice(-MOST_KEPT));
  return { form, opened };
}

async function buy(
  typed: GiftCardPurchase,
  isWanted: () => boolean,
): Promise<PurchaseOutcome | undefined> {
  const body = {
    ...typed,
    RecipientEmail: typed.RecipientEmail.toLowerCase(),
    BuyerEmail: typed.BuyerEmail.toLowerCase(),
  };
  const earlier = await lookForPurchase(isWanted, false);
  if (earlier || !isWanted()) return earlier;

  const form = bytesToHex(sha256(utf8ToBytes(JSON.stringify(body))));
  const purchase =
    (await purchases.read()).find((kept) => kept.form === form) ?? (await begin(body, form));
  if (!isWanted()) return undefined;
  if (!purchase) return { kind: 'notPaid' };

  const ending = await openPaymentPage({
    html: giftCardHtml(purchase.opened),
    markers: [paymentSuccess, paymentFailure],
  });
  const isTaken = ending?.marker === paymentSuccess;
  const ended = ending ? { opened: purchase.opened, isTaken } : purchase;
  await purchases.change((all) => all.map((each) => (isSame(each, purchase) ? ended : each)));
  // Also after a page that was closed or did not load: it may have been paid all the same.
  let outcome = await outcomeOf(ended, isWanted);
  for (let read = 1; isTaken && outcome?.kind === 'unknown' && read < READS; read += 1) {
    await pause(PAUSE_MS);
    outcome = await outcomeOf(ended, isWanted);
  }
  if (isTaken || outcome?.kind === 'success' || outcome?.kind === 'unknown') return outcome;
  if (ending?.marker === paymentFailure) await forget(purchase);
  return ending ? { kind: 'notPaid' } : undefined;
}

/** Buys a gift card, at most once. Gives nothing when the buyer closes the payment page. */
export const buyGiftCard = (form: GiftCardPurchase, isWanted: () => boolean) =>
  whilePaying(() => buy(form, isWanted));
