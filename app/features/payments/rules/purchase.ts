import { emailRegex } from '@/config/expressions';
import type { GiftCardPurchase } from '@/records/payment';
import { isNationalNumber } from '@/utils/digits';

export const emptyPurchase: GiftCardPurchase = {
  RecipientEmail: '',
  BuyerName: '',
  BuyerEmail: '',
  BuyerMobileNumber: '',
  Message: '',
  GiftCardAmount: '',
};

/** What the buyer knows a gift by. */
export type Gift = Pick<GiftCardPurchase, 'RecipientEmail' | 'GiftCardAmount'>;

export const isSameGift = (one: Gift, other: Gift): boolean =>
  one.GiftCardAmount === other.GiftCardAmount &&
  one.RecipientEmail.toLowerCase() === other.RecipientEmail.toLowerCase();

export type CheckedField = 'RecipientEmail' | 'BuyerName' | 'BuyerEmail' | 'BuyerMobileNumber';

/** `namePattern` is the country's pattern for each single word of a name. */
function nameError(name: string, namePattern: RegExp): string {
  if (!name.split(' ').every((word) => word === '' || namePattern.test(word)))
    return 'invalidCharactersErrMsg';
  return name.trim() === '' || name.length < 3 ? 'emptyFullNameErrMsg' : '';
}

const emailError = (email: string, empty: string, invalid: string) =>
  email === '' ? empty : emailRegex.test(email) ? '' : invalid;

/** For each field the key of its error text; empty for one that is right. */
export const purchaseErrors = (
  form: GiftCardPurchase,
  namePattern: RegExp,
  phoneLength: number,
): Record<CheckedField, string> => ({
  RecipientEmail: emailError(form.RecipientEmail, 'emptyEmailErrMsg', 'recipientEmptErr'),
  BuyerName: nameError(form.BuyerName, namePattern),
  BuyerEmail: emailError(form.BuyerEmail, 'entrYourMail', 'invalidEmailErrMsg'),
  BuyerMobileNumber:
    form.BuyerMobileNumber === ''
      ? 'emptyPhoneNumberErrMsg'
      : isNationalNumber(form.BuyerMobileNumber, phoneLength)
        ? ''
        : 'invalidPhoneNumberErrMsg',
});
