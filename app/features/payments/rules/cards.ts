/*
 * Turns what a customer types about a bank or gift card into cleaned values and keys of error
 * texts, which are empty for right fields. For a bank card, readCard strips each text down first,
 * judges the result against the tenant's limits, and hands back values, errors and a single
 * go-ahead together. Gift cards have two rules of the same shape, one stricter about short numbers
 * and zeros, the other about the upper length and the PIN. The code keeps no state, and the
 * current time is passed in.
 */
import type { TenantRecord } from '@/config/tenants';
import type { DgftCard, SavedCard } from '@/records/payment';
import { digitsOf } from '@/utils/digits';

import type { CardInfo } from './way';

export type CardRules = Partial<
  NonNullable<TenantRecord['componentOptions']['payment']['cardValidation']>
>;

/** The Luhn test. */
export function checkIfValidCard(digits: string): boolean {
  // Counted from the right, each second digit is doubled, and a result above 9 loses 9.
  // 4111111111111111 gives 8 + 7 × 2 + 8 × 1 = 30, which passes. The digit pattern is needed as
  // well, because an empty text would sum to 0 and pass.
  const values = [...digits].reverse().map((digit, place) => Number(digit) * (place % 2 ? 2 : 1));
  return (
    /^\d+$/.test(digits) &&
    values.reduce((sum, value) => sum + (value > 9 ? value - 9 : value), 0) % 10 === 0
  );
}

/**
 * No number matches two of these patterns, so their order is free. A new one that overlaps must
 * stand before the wider one, as the first match wins.
 */
const brands: [string, RegExp][] = [
  ['visa', /^4/],
  ['mastercard', /^(5[1-5]|222[1-9]|22[3-9]|2[3-6]|27[01]|2720)/],
  ['american-express', /^3[47]/],
  ['diners-club', /^3(0[0-5]|[689])/],
  ['discover', /^6(011|4[4-9]|5)/],
  ['jcb', /^(35(2[89]|[3-8])|2131|1800)/],
  ['unionpay', /^62/],
];

/** The brand by the first digits, so a masked number serves too. */
export const checkTypeOfCard = (number: string) =>
  brands.find(([, start]) => start.test(number))?.[0] ?? '';

/**
 * `mmdd` holds the month followed by the year, not a day.
 */
export type CardTexts = Record<'name' | 'cardNumber' | 'mmdd' | 'cvv', string>;

/**
 * Both ends count as inside. A missing upper limit is 0, so then only a length of 0 passes.
 */
const isBetween = (length: number, least = 0, most = 0) => length >= least && length <= most;

/** The card that was typed, and for each wrong field the key of its error text. */
export function readCard(
  texts: CardTexts,
  rules: CardRules,
  now: Date,
  namePattern = /^[a-zA-Z ]+$/,
) {
  const { cvv } = texts;
  // Japanese keyboards write wide letters, and phones add a blank after a word that they suggest.
  const name = texts.name.normalize('NFKC').trim();
  const cardNum = digitsOf(texts.cardNumber);
  const expiry = digitsOf(texts.mmdd);
  const month = expiry.slice(0, 2);
  // A date of four digits gets its century here: 0731 becomes 2031, while 062030 already carries
  // 2030.
  const year = expiry.length === 4 ? `20${expiry.slice(2)}` : expiry.slice(2);

  const isName =
    isBetween(name.length, rules.minNameLength, rules.maxNameLength) && namePattern.test(name);
  const isNumber =
    isBetween(cardNum.length, rules.minCardNumberLength, rules.maxCardNumberLength) &&
    checkIfValidCard(cardNum);
  // Months are counted from year 0, and getMonth starts at 0, so a card is good through its own
  // month. In June 2030 the right side is 24365: 06/2030 gives 24366 and passes, 05/2030 gives
  // 24365 and fails.
  const isExpiry =
    expiry.length === rules.expiryDateLength &&
    isBetween(Number(month), 1, 12) &&
    Number(year) * 12 + Number(month) > now.getFullYear() * 12 + now.getMonth();
  const isCvv = isBetween(cvv.length, rules.minCvvLength, rules.maxCvvLength);

  // Blank is tested first, so an empty field gets its own text even though it also breaks the
  // length rule.
  const errorOf = (text: string, isGood: boolean, empty: string, invalid: string) =>
    text.trim() === '' ? empty : isGood ? '' : invalid;
  const errors: CardTexts = {
    name: errorOf(name, isName, 'emptyName', 'invalidName'),
    cardNumber: errorOf(cardNum, isNumber, 'emptyCardNumber', 'invalidCard'),
    mmdd: errorOf(expiry, isExpiry, 'emptyExpiry', 'invalidExpiry'),
    cvv: errorOf(cvv, isCvv, 'emptyCvv', 'invalidCvv'),
  };
  // The values are returned even when some are wrong, so `enableSubmit` has to be looked at before
  // they are used. The brand stays empty until the number passes.
  const cardInfo: CardInfo = {
    name,
    cardNum,
    month,
    year,
    cvv,
    cardType: isNumber ? checkTypeOfCard(cardNum) : '',
  };
  return { cardInfo, errors, enableSubmit: Object.values(errors).every((error) => !error) };
}

/**
 * Only one of the two shapes has `cardNumber`, so that key tells them apart. A card already in the
 * common shape is returned as it is.
 */
export const savedCardOf = (card: SavedCard | DgftCard): SavedCard =>
  'cardNumber' in card
    ? { id: card.cardId, maskedCardNumber: card.cardNumber, type: checkTypeOfCard(card.cardNumber) }
    : card;

/**
 * Taking both ends makes 062030 and 06/30 alike come out as 06/30.
 */
export const expiryOf = ({ expiryDate }: SavedCard) =>
  expiryDate ? `${expiryDate.slice(0, 2)}/${expiryDate.slice(-2)}` : undefined;

/** The keys of the error texts for a gift card's number and PIN; empty for what is right. */
export type GiftCardRule = (number: string, pin: string, rules: CardRules) => [string, string];

const onlyZeros = /^0+$/;

/**
 * The number must be longer than the minimum: with 13, fourteen digits are needed. Nothing limits
 * it upwards, and a PIN may be longer than its rule.
 */
export const giftCardAtCheckout: GiftCardRule = (number, pin, rules) => [
  !number
    ? 'emptyCardNumber'
    : number.length <= (rules.minCardNumberLength ?? 0) || onlyZeros.test(number)
      ? 'invalidCard'
      : '',
  !pin
    ? 'emptyPin'
    : pin.length < (rules.pinNumberLength ?? 0) || onlyZeros.test(pin)
      ? 'invalidPin'
      : '',
];

/**
 * Here the limits themselves are allowed and the PIN must have exactly its length. Without a PIN
 * length in the rules, each PIN that is entered counts as invalid.
 */
export const giftCardOnItsOwn: GiftCardRule = (number, pin, rules) => [
  !number
    ? 'emptyCardNumber'
    : isBetween(number.length, rules.minCardNumberLength, rules.maxCardNumberLength)
      ? ''
      : 'invalidCard',
  !pin ? 'emptyPin' : pin.length === rules.pinNumberLength ? '' : 'invalidPin',
];

/** A balance is in major units, a total in minor ones. */
export const covers = (balance: number | undefined, total: number, factor: number) =>
  balance !== undefined && Math.round(balance * factor) >= total;
