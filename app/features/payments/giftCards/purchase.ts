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
  /** "unknown": it may be paid, and the buyer is to know that before paying again. */
  kind: 'success' | 'failure' | 'notPaid' | 'unknown';
}

/**
 * A purchase whose end the device has not seen. Like an order it is looked at before anything else is
 * paid.
 */
interface KeptPurchase {
  /**
   * The form that it was opened for, down to the last word, as a digest. For that form alone its page
   * is opened again, and only while the buyer has closed it: one that has ended would be dead.
   */
  form?: string;
  opened: PaymentResponse;
  /** The gateway has taken the payment, and only the status tells how it ended. */
  isTaken?: boolean;
}

/** Each is asked for before the next is paid; nobody is still paying an older one. */
const MOST_KEPT = 5;

/** The status may lag behind the payment. */
const READS = 4;
const PAUSE_MS = 1500;

const purchases = keptList<KeptPurchase>(asyncStorageKeys.GIFT_CARDS_IN_PAYMENT);

const isSame = (one: KeptPurchase, other: KeptPurchase) =>
  one.opened.orderId === other.opened.orderId;

const forget = (purchase: KeptPurchase) =>
  purchases.change((all) => all.filter((each) => !isSame(each, purchase)));

/**
 * Gives nothing for a purchase that is still to be paid. One that has ended is forgotten once the buyer
 * can be told: who has left the page would otherwise buy it again. Only its status decides: a refusal
 * to tell, as after a sign-in, is no sign that nothing was paid.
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

/** How the purchases ended that a reload or a lost answer has cut short, the newest first. */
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

/** For a buyer who knows that an earlier purchase may be paid, and wants another all the same. */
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
  // A page that was closed, or that never came, may have been paid all the same.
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
