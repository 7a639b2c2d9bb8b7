import { POINT_PONTA, POINT_RAKUTEN } from '@/config/appConstants';
import { paymentWords as words } from '@/config/sharedConstants/paymentWords';
import type { SavedCard } from '@/records/payment';

import type { WayOfPaying } from './way';

const isCardTender = (tender: string) =>
  tender === words.creditCard || tender === words.dgftCreditCard;

export const cardTenderOf = (provider: string) =>
  provider === words.japanpayments ? words.dgftCreditCard : words.creditCard;

/** A browser offers the wallets of both kinds of phone. */
export function getPlatformSpecificTenders(tenders: string[], platform: string): string[] {
  const foreign: Record<string, string[]> = {
    ios: [words.googlePay],
    android: [words.applePay, words.dgftApplePay],
  };
  return tenders.filter((tender) => !foreign[platform]?.includes(tender));
}

export function listedTenders(
  allowed: string[],
  provider: string,
  platform: string,
  hasOwnGiftCard: boolean,
): string[] {
  if (provider !== words.japanpayments) return allowed;
  const hidden = [POINT_PONTA, POINT_RAKUTEN, ...(hasOwnGiftCard ? [] : [words.giftCard])];
  return getPlatformSpecificTenders(allowed, platform).filter((tender) => !hidden.includes(tender));
}

/** What a tender's panel adds to the way of paying; nothing while its entries are incomplete. */
export type Details = Partial<WayOfPaying> | undefined;

/** One row is marked: a tender's, or a saved card's. Only that row's panel is open. */
export interface Choice {
  tender: string;
  cardId?: string;
  details?: Details;
}

export interface Offer {
  provider: string;
  tenders: string[];
  savedCards: SavedCard[];
  defaultCardId?: string;
  lastUsed?: string;
  choosesFirst: boolean;
}

/** The choice that is marked until the customer presses a row. */
export function firstChoice({
  provider,
  tenders,
  savedCards,
  ...offer
}: Offer): Choice | undefined {
  const last = tenders.find((tender) => tender === offer.lastUsed);
  if (last && isCardTender(last) && savedCards.length > 0) {
    const card = savedCards.find(({ id }) => id === offer.defaultCardId) ?? savedCards[0];
    return { tender: cardTenderOf(provider), cardId: card.id };
  }
  const remembers = provider === words.japanpayments || provider === words.thailandPayments;
  const tender = (remembers && last) || (offer.choosesFirst && tenders[0]);
  return tender ? { tender } : undefined;
}

/** A card that was deleted, or a tender that is no longer offered, is not chosen. */
export const stillOffered = (choice: Choice | undefined, { tenders, savedCards }: Offer) =>
  (
    choice?.cardId
      ? savedCards.some(({ id }) => id === choice.cardId)
      : tenders.includes(choice?.tender ?? '')
  )
    ? choice
    : undefined;

export type Panel =
  | 'card'
  | 'bankCardPage'
  | 'walletNumber'
  | 'ownGiftCard'
  | 'giftCard'
  | 'upiApps'
  | 'banks'
  | 'wallets';

const panels: Record<string, Record<string, Panel | undefined> | undefined> = {
  [words.japanpayments]: { [words.dgftCreditCard]: 'card', [words.giftCard]: 'ownGiftCard' },
  [words.thailandPayments]: {
    [words.creditCard]: 'bankCardPage',
    [words.trueMoneyWallet]: 'walletNumber',
  },
  [words.billdesk]: {
    [words.creditCard]: 'card',
    [words.giftCard]: 'giftCard',
    [words.upiApps]: 'upiApps',
    [words.netBanking]: 'banks',
    [words.otherWallet]: 'wallets',
  },
};

/** `word` is the app's own name of the tender, for countries whose services name it differently. */
export const panelOf = ({ tender, cardId }: Choice, provider: string, word = tender) =>
  cardId ? undefined : panels[provider]?.[word];

/** Nothing until the choice can be paid with. */
export function wayOf(
  choice: Choice | undefined,
  provider: string,
  word?: string,
): WayOfPaying | undefined {
  if (!choice || (panelOf(choice, provider, word) && !choice.details)) return undefined;
  return { tenderType: choice.tender, cardId: choice.cardId, ...choice.details };
}

/** The tender of a method that a drop-in names. */
export function kindOf(type = ''): string {
  const name = type.replace(/[-_\s]/g, '').toLowerCase();
  return (
    [words.googlePay, words.applePay, words.paypal].find((wallet) => wallet === name) ??
    words.creditCard
  );
}
