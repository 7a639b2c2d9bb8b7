import type { SavedAddress } from '@/records/place';
import { capitalizeFirstChar } from '@/utils/language/texts';
import { translate } from '@/utils/language/translation';

/** The names that members give their addresses at the checkout. */

const plain = (name = '') => name.trim().toLowerCase();

const standardName = () => plain(translate('addressValue'));

/**
 * The base, with the first free number where another name contains it; the standard name always has
 * one.
 */
export function generateUniqueAddressName(names: string[], base: string): string {
  const isNumbered = base === standardName() || names.some((name) => name.includes(base));
  let number = 1;
  let candidate = isNumbered ? `${base} ${number}` : base;
  while (names.includes(candidate)) {
    number += 1;
    candidate = `${base} ${number}`;
  }
  return candidate;
}

/** The name to save an address under; without one, "Address" and a number. */
export function getUniqueAddressName(
  savedAddresses: Pick<SavedAddress, 'name'>[],
  nickName: string,
  isMadeUnique: boolean,
): string {
  const base = plain(nickName) || standardName();
  const names = savedAddresses.map(({ name }) => plain(name));
  const name = isMadeUnique ? generateUniqueAddressName(names, base) : base;
  return capitalizeFirstChar(name);
}

const checkIfNicknameHasSpecialChars = (nickName: string, expression: RegExp): boolean =>
  !expression.test(nickName);

/** False while there is nothing to say; otherwise whether the name will do, and the key of why not. */
export function validateNicknameInput(
  savedAddresses: Pick<SavedAddress, 'name'>[],
  nickName: string,
  expression: RegExp,
): false | { error: boolean; errorMessage: 'nameIsInvalid' | 'nameExistError' | '' } {
  if (!nickName) return false;
  if (checkIfNicknameHasSpecialChars(nickName, expression)) {
    return { error: true, errorMessage: 'nameIsInvalid' };
  }
  const isTaken = savedAddresses.some(({ name }) => plain(name) === plain(nickName));
  return { error: isTaken, errorMessage: isTaken ? 'nameExistError' : '' };
}
