import { tenantCodes, tenantRecord } from '../../../backend/shared/tenants';
import { nationalDigits } from './phoneNumber';

const rulesOf = (tenant: (typeof tenantCodes)[number]) => {
  const { app, checkout } = tenantRecord(tenant).componentOptions;
  return { code: app.checkout.countrycode, expression: checkout.phoneNumberRegExp };
};

test.each([
  ['za', '+27 82 123 4567', '0821234567'],
  ['za', '+27 (0)82 123 4567', '0821234567'],
  ['za', '0027821234567', '0821234567'],
  // Typed without the plus, which a number pad lacks.
  ['za', '278 212 34567', '0821234567'],
  ['za', '082 123 4567', '0821234567'],
  ['za', '082 123 45678', '08212345678'],
  ['za', '+44 7700 900123', '447700900123'],
  ['in', '+91 98765 43210', '9876543210'],
  ['in', '9198765432', '9198765432'],
  ['in', '09876543210', '9876543210'],
  ['in', '०९८७६५४३२१०', '9876543210'],
  ['th', '+66 81 234 5678', '0812345678'],
  ['jp', '+81 90-1234-5678', '09012345678'],
  ['jp', '０９０ー１２３４ー５６７８', '09012345678'],
  ['ca', '+1 (415) 555-0132', '4155550132'],
  ['au', '+61 412 345 678', '0412345678'],
  ['au', '0441234567 8', '04412345678'],
  ['au', '', ''],
] as const)('%s: "%s" is %s', (tenant, typed, number) => {
  expect(nationalDigits(typed, rulesOf(tenant))).toBe(number);
});
