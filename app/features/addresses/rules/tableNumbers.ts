import { translate } from '@/utils/language/translation';

/** What the checkout of a dine-in order says about the table. */

const HIGHEST = 50;

export const getTableNumberValue = (): string => translate('tableNumber', 'TABLE NUMBER*');

/** @public */
export const getTableNumberPlaceholder = (tableNumber?: string | null): string =>
  tableNumber || translate('enterTheTableNumberShownOnYourTable');

/** The message to show under the field; empty for a table that exists. */
export function getTableNumberValidation(typed?: string | null): string {
  const number = Number.parseInt(typed ?? '', 10);
  return number >= 1 && number <= HIGHEST ? '' : translate('enterValidTableNumber');
}
