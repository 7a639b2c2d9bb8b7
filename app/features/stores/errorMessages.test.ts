/*
 * Checks that each text key in the error table exists in English, and that words which are no
 * order type get no errors.
 */
import ownEnglish from '@/utils/language/ownTexts/en.json';

import { textsFor } from '../../../backend/i18n';
import { getErrorMessage, notAvailableKind } from './errorMessages';

// Gives back the key itself, so the errors hold keys that can be looked up in the English texts.
jest.mock('@/utils/language/translation', () => ({ translate: (key: string) => key }));

const orderTypes = ['delivery', 'pickup', 'dine-in', 'event'];

test.each(orderTypes)('every error of %s has its texts', async (orderType) => {
  const english = { ...ownEnglish, ...(await textsFor('en')) };
  // Pickup runs with AfriGis switched on, so that the key of its own error text is checked as
  // well.
  const errors = getErrorMessage(orderType, orderType === 'pickup')!;
  const keys = Object.values(errors).flatMap(({ header, message, confirmButton, cancelButton }) => [
    header,
    message,
    confirmButton,
    cancelButton,
  ]);
  expect(keys.filter((key) => key && !(key in english))).toEqual([]);
  expect(errors[notAvailableKind(orderType)]).toBeDefined();
});

// Every plain object inherits `constructor`, so a lookup that did not ask for own keys would find
// something for it.
test.each(['', 'catering', 'constructor'])('"%s" is no order type and has no errors', (word) => {
  expect(getErrorMessage(word)).toBeUndefined();
});
