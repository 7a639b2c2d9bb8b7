import { TENANT_CODE } from '@/config/build';
import { COUNTRY_CODES } from '@/config/keys';
import { sharedConstants } from '@/config/sharedConstants';
import { translate } from '@/utils/language/translation';

const combiningAccents = /[\u0300-\u036f]/g;
const apostrophes = /['’]/g;
/** A change of case, or between letters and digits, starts a word too. */
const wordEnds = /[a-z](?=[A-Z])|[A-Z](?=[A-Z][a-z])|[A-Za-z](?=\d)|\d(?=[A-Za-z])/g;
/** Blanks and punctuation, those of Japanese included. */
const betweenWords = /[\s!-/:-@[-`{-~\u2000-\u206f\u3000-\u303f]+/g;

/** "Modifier l’adresse" -> "MODIFIER LADRESSE": words in capitals, one blank apart, without accents. */
export function upperCaseWords(text: string): string {
  return text
    .normalize('NFD')
    .replace(combiningAccents, '')
    .normalize('NFC')
    .replace(apostrophes, '')
    .replace(wordEnds, '$& ')
    .replace(betweenWords, ' ')
    .trim()
    .toUpperCase();
}

/** The page that looks for a store, named by what the user looks for. */
export function getStoreSearchTitleFromDispositionType(disposition?: string): string {
  const isDelivery = disposition?.toLowerCase() === sharedConstants.delivery;
  return translate(isDelivery ? 'deliveryAddress' : 'selectVYN');
}

export const getAddressFormTitle = (id: unknown): string =>
  translate(id ? 'editAddress' : 'addNewAddress');

function orderModeTitle(): string {
  if (TENANT_CODE === COUNTRY_CODES.IN) return translate('scheduleOrder');
  const isKnown = Object.values<string>(COUNTRY_CODES).includes(TENANT_CODE);
  return isKnown ? translate('orderMode') : '';
}

export function getScheduleTitleForChanged(isChanged: unknown, isConfirmSettings: unknown): string {
  if (isConfirmSettings) return upperCaseWords(translate('confirmYourOrderSettings'));
  if (isChanged === true) return translate('changeYourOrderTitle');
  return upperCaseWords(orderModeTitle());
}
