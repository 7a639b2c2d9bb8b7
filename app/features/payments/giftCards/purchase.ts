import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

import { pause } from '@/auth/pause';
import { paymentNotes } from '@/auth/paymentNotes';
import { asyncStorageKeys, paymentFailure, paymentSuccess } from '@/config/appConstants';
import { paymentWords } from '@/config/sharedConstants/paymentWords';
import { isWebAddress } from '@/platform/webPage/addresses';
import type { GiftCardPurchase, PaymentResponse, PurchaseStatus } from '@/records/payment';
import { READ_LAG_MS } from '@/store/lateReads';
import { whilePaying } from '@/store/paying';

import {
  giftCardPurchaseService,
  giftCardPurchaseStatusAction,
  resetGiftCardPurchaseStatusAction,
  resetPurchaseAction,
} from '../actions';
import { openPaymentPage } from '../pages/paymentPage';
import { giftCardHtml } from '../pages/templates';
import { ask, caller, send } from '../stateAccess';
import { formatTenderName } from '../tenders/content';
import { isText } from '../tenders/words';
import type { KeptPurchase } from './kept';

export type PurchaseOutcome =
  | { kind: 'success' | 'failure'; purchase: KeptPurchase }
  /** "unknown": it may have been paid, and the buyer must be told so before paying again. */
  | { kind: 'notPaid' | 'unknown' };

/** How often the status is read until it is final: it may lag behind the payment. */
const READS = 4;
const PAUSE_MS = READ_LAG_MS / 2;

const purchases = paymentNotes<KeptPurchase>(asyncStorageKeys.GIFT_CARDS_IN_PAYMENT);

const isSame = (one: KeptPurchase, other: KeptPurchase) =>
  one.opened.orderId === other.opened.orderId;

/** For a buyer who has read how a purchase ended. */
export const forgetPurchase = (purchase: KeptPurchase) =>
  purchases.change((all) => all.filter((each) => !isSame(each, purchase)));

/** For a buyer who was told that an earlier purchase may have been paid, and wants another one. */
export const forgetPurchases = () => purchases.change(() => []);

/**
 * Reads how a purchase ended; gives nothing when it is still to be paid. When the back end refuses to
 * tell the status, as after a sign-in, it may have been paid all the same.
 */
async function outcomeOf(purchase: KeptPurchase): Promise<PurchaseOutcome | undefined> {
  const { orderId } = purchase.opened;
  const answer = await ask<PurchaseStatus>(giftCardPurchaseStatusAction({ ...caller(), orderId }));
  send(resetGiftCardPurchaseStatusAction());
  const kind = answer.ok ? answer.response.purchaseStatus?.toLowerCase() : undefined;
  if (kind === 'success' || kind === 'failure') return { kind, purchase };
  return kind && !purchase.isTaken ? undefined : { kind: 'unknown' };
}

/** The same for a purchase that takes no payment any more. */
async function lastOutcomeOf(purchase: KeptPurchase): Promise<PurchaseOutcome | undefined> {
  let outcome = await outcomeOf(purchase);
  for (let read = 1; read < READS && (!outcome || outcome.kind === 'unknown'); read += 1) {
    await pause(PAUSE_MS);
    outcome = await outcomeOf(purchase);
  }
  return outcome;
}

/** The first purchase that was paid, or may have been. */
async function paidAmong(
  kept: KeptPurchase[],
  read: typeof outcomeOf = outcomeOf,
): Promise<PurchaseOutcome | undefined> {
  for (const purchase of kept) {
    const outcome = await read(purchase);
    if (outcome?.kind === 'failure') await forgetPurchase(purchase);
    else if (outcome) return outcome;
  }
  return undefined;
}

/** How a purchase ended that was cut short; of several, the newest, which has ended the others. */
export async function lookForPurchase(): Promise<PurchaseOutcome | undefined> {
  const [newest, ...older] = (await purchases.read()).reverse();
  return (newest && (await outcomeOf(newest))) ?? paidAmong(older);
}

async function begin(body: GiftCardPurchase, form: string): Promise<KeptPurchase | undefined> {
  const asked = await ask<PaymentResponse>(giftCardPurchaseService({ ...caller(), body }));
  send(resetPurchaseAction());
  const opened = asked.ok ? asked.response : undefined;
  const { tenderType = '' } = opened ?? {};
  const isPurchase =
    formatTenderName(tenderType) === formatTenderName(paymentWords.giftCardPurchase) ||
    isText(tenderType, 'giftCardPurchase');
  if (!opened || !isPurchase || !isWebAddress(opened.postUrl)) return undefined;
  const { RecipientEmail, GiftCardAmount } = body;
  const begun = { form, gift: { RecipientEmail, GiftCardAmount }, opened };
  await purchases.change((all) => [...all, begun]);
  return begun;
}

let closedAt = -Infinity;

async function buy(
  typed: GiftCardPurchase,
  isWanted: () => boolean,
): Promise<PurchaseOutcome | undefined> {
  const body = {
    ...typed,
    RecipientEmail: typed.RecipientEmail.toLowerCase(),
    BuyerEmail: typed.BuyerEmail.toLowerCase(),
  };
  const form = bytesToHex(sha256(utf8ToBytes(JSON.stringify(body))));
  const kept = (await purchases.read()).reverse();
  // Before the same page opens again, its status must show whether it was paid when the buyer closed it.
  if (kept[0]?.form === form) await pause(Math.max(0, closedAt + READ_LAG_MS - Date.now()));
  const earlier = await paidAmong(kept);
  if (earlier || !isWanted()) return earlier;

  const last = (await purchases.read()).at(-1);
  const purchase = last?.form === form ? last : await begin(body, form);
  if (!isWanted()) return undefined;
  if (!purchase) return { kind: 'notPaid' };

  // The new purchase has ended those before it, unless one of them was paid just then.
  const before = (await purchases.read()).filter((each) => !isSame(each, purchase));
  const paidBefore = await paidAmong(before, lastOutcomeOf);
  if (paidBefore || !isWanted()) return paidBefore;
  await purchases.change((all) => all.filter((each) => isSame(each, purchase)));

  const ending = await openPaymentPage({
    html: giftCardHtml(purchase.opened),
    markers: [paymentSuccess, paymentFailure],
  });
  if (!ending) closedAt = Date.now();
  const isTaken = ending?.marker === paymentSuccess;
  const ended = ending ? { ...purchase, form: undefined, isTaken } : purchase;
  await purchases.change((all) => all.map((each) => (isSame(each, purchase) ? ended : each)));
  // Also after a page that was closed or did not load: it may have been paid all the same.
  const outcome = await (ending ? lastOutcomeOf : outcomeOf)(ended);
  if (outcome && (isTaken || outcome.kind !== 'failure')) return outcome;
  if (outcome && isWanted()) await forgetPurchase(ended);
  return ending && { kind: 'notPaid' };
}

/** Buys a gift card, at most once. Gives nothing when the buyer closes the payment page. */
export const buyGiftCard = (form: GiftCardPurchase, isWanted: () => boolean) =>
  whilePaying(() => buy(form, isWanted));
