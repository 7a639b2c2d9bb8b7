import { paymentWords as words } from '@/config/sharedConstants/paymentWords';
import { translate } from '@/utils/language/translation';

import { formatTenderName, PaymentTenderType, type TendersContent } from './content';

/**
 * India's services name tenders in their own way. Each row has the app's own word for a tender, and the
 * keys of the texts that hold the service's title and the name that customers read.
 */
const named: [word: string, title: string, displayName?: string][] = [
  [words.creditCard, 'creditCard', 'creditDebitCardText'],
  [words.netBanking, 'netbanking', 'netbankingString'],
  [words.otherWallet, 'otherWallet', 'otherWalletText'],
  [words.giftCard, 'giftcardTender'],
  [words.phonepe, 'phonePe'],
  [words.paytm, 'payTm'],
  [words.googlePay, 'googlepay'],
  [words.payByCash, 'payCash'],
];

/** Whether a chain's texts hold this name, in upper or lower case. */
export const isText = (name: string, key?: string) =>
  Boolean(name && key) && name.toLowerCase() === translate(key ?? '', '').toLowerCase();

/** The app's own word for a tender. One that it does not know keeps its name. */
export function wordFor(
  tender: string,
  provider: string,
  slice: { tendersContent?: TendersContent },
): string {
  if (provider !== words.billdesk) return tender;
  const { displayName } = PaymentTenderType(slice, formatTenderName(tender));
  if (displayName === 'Gift Card') return words.giftCard;
  const known =
    named.find(([, , key]) => isText(displayName, key)) ??
    named.find(([, key]) => isText(tender, key));
  return known?.[0] ?? tender.toLowerCase();
}
