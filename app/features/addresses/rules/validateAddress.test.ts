/*
 * Runs the form's rules with the tenants' real settings, so a changed country setting can break
 * these cases. The tables cover the whole address, the name beside other saved names, and the
 * postal code.
 */
import { initialState } from '@/config/tenants';

import { emptyAddress } from './addressInfo';
import {
  addressRulesOf,
  checkNameContainSpecialChar,
  checkIfPostalCodeSaved,
  isValid,
  validateData,
} from './validateAddress';

/**
 * Thailand alone runs in pin mode, which drops the demand for a delivery option.
 */
const rulesOf = (country: keyof typeof initialState) =>
  addressRulesOf(initialState[country], country === 'th');

const good = {
  ...emptyAddress,
  nickName: 'Work',
  address: '12 High Street',
  floor: '3',
  postalCode: '2601',
  city: 'Canberra',
  state: 'ACT',
  deliveryOptions: 'Hand it to me',
};
/**
 * With no saved names, no name can be taken.
 */
const nobody = { savedNames: [] };

test.each([
  ['in full', good, 'au', true],
  ['without a name where that is optional', { ...good, nickName: '' }, 'au', true],
  [
    'without a name where it is asked for',
    { ...good, nickName: '', postalCode: '500034' },
    'in',
    false,
  ],
  ['without a delivery option', { ...good, deliveryOptions: '' }, 'au', false],
  [
    'without one where a pin is put',
    { ...good, deliveryOptions: '', postalCode: '10200' },
    'th',
    true,
  ],
  ['with a blank for a city', { ...good, city: ' ' }, 'au', false],
  ['with a postal code of another country', { ...good, postalCode: '500034' }, 'au', false],
] as const)('an address %s', (_, info, country, expected) => {
  expect(isValid(validateData(info, nobody, rulesOf(country)))).toBe(expected);
});

test.each([
  ['', undefined],
  ['home', 'inlineSavedAddressMsg'],
  ['Work ', 'inlineSavedAddressMsg'],
  ['CABIN', undefined],
  ['Home!', 'specialCharErr'],
  ['A name of twenty-one c', 'specialCharErr'],
])('the name "%s" beside Home, Work and its own, Cabin', (nickName, problem) => {
  // Names are compared trimmed and in lower case: "Work " is found at index 1, not at Cabin's 2,
  // so it is taken; "CABIN" is found at 2, its own place, and may stay.
  const others = { savedNames: ['Home', 'Work', 'Cabin'], ownName: 'Cabin' };
  expect(checkNameContainSpecialChar(nickName, others, rulesOf('au'))).toBe(problem);
});

test.each([
  ['au', '', 'pinCodeRequiredMessage'],
  ['au', '26010', 'pinCodeErrorMessage'],
  ['au', '2601', undefined],
  ['ca', 'M4P 1E4 ', undefined],
] as const)('in %s the postal code "%s"', (country, code, problem) => {
  // The blank after the Canadian code is trimmed before the pattern sees it.
  expect(checkIfPostalCodeSaved(code, rulesOf(country))).toBe(problem);
});
