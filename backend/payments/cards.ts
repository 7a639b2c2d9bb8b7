/*
 * Turns typed card details into a card that keeps only a masked number, and decides how that card
 * will act in a test payment. `cardOf` compares the full digits with `testCards` before they are
 * dropped, so the `behaviour` it records is the one trace of them that later steps can use.
 * `isRefused` reads that mark, while sample cards carry none.
 */
import { randomUUID } from 'node:crypto';

import { checkIfValidCard, checkTypeOfCard } from '@/features/payments/rules/cards';
import type { SavedCard } from '@/records/payment';

export type Behaviour = 'approved' | 'declined' | 'challenged' | 'unusable';

/** A card as gateways keep it: without its number. */
export interface Card extends SavedCard {
  /**
   * Undefined for a valid number that is not in `testCards`; `isRefused` then answers false.
   */
  behaviour?: Behaviour;
}

/** Any other number that passes the Luhn test is approved too. */
export const testCards: Record<Behaviour, string> = {
  approved: '4111111111111111',
  declined: '4000000000000010',
  challenged: '4000000000000028',
  unusable: '4000000000000036',
};

export function cardOf(typed = '', expiry = '', nameOnCard = ''): Card | undefined {
  const number = typed.replace(/\D/g, '');
  // Spaces and dashes are gone by now: "4111 1111 1111 1111" counts as 16 digits and ends as
  // "411111XXXXXX1111".
  if (number.length < 13 || !checkIfValidCard(number)) return undefined;
  return {
    id: randomUUID(),
    maskedCardNumber: `${number.slice(0, 6)}XXXXXX${number.slice(-4)}`,
    type: checkTypeOfCard(number),
    expiryDate: expiry.replace(/\D/g, ''),
    nameOnCard,
    behaviour: (Object.keys(testCards) as Behaviour[]).find((key) => testCards[key] === number),
  };
}

export const isRefused = (card?: Card) =>
  card?.behaviour === 'declined' || card?.behaviour === 'unusable';

export const lastFourOf = (card: SavedCard) => card.maskedCardNumber.slice(-4);

/** Japan's gateway refuses to delete it. */
export const LOCKED_CARD = 'jp-card-2';

/** What the sample members have saved. */
export function sampleCards(email = '') {
  // The whole address must match, in lower case; otherwise the list is empty.
  const country = /^(ca|za|jp|th)@example\.com$/.exec(email)?.[1];
  if (!country) return [];
  return [
    {
      id: `${country}-card-1`,
      maskedCardNumber: '411111XXXXXX1111',
      type: 'visa',
      expiryDate: '1235',
      cardNickName: 'Everyday',
      nameOnCard: 'V Sample',
    },
    {
      id: `${country}-card-2`,
      maskedCardNumber: '555555XXXXXX4444',
      type: 'mastercard',
      expiryDate: country === 'ca' ? '' : '0534',
      cardNickName: 'Work',
      nameOnCard: 'V Sample',
    },
  ];
}
