/*
 * Checks what the account functions hand to logEvent, which is mocked, and which calls reach the
 * marketing platform, which are recorded. A test puts a customer in place through the helpers,
 * runs a function and reads the calls in order.
 */
import { setMarketingAllowed } from '@/platform/marketing';
import { clearRecordedCalls, recordedCalls } from '@/platform/recorder';
import { connectHelpers } from '@/utils/ports';

import * as account from './account';
import { logEvent } from './logEvent';
import { holdMenuState } from '../testing/menuState';

// With the mock nothing passes through the catalogue, so the placeholders are seen just as the
// account functions wrote them.
jest.mock('./logEvent');
const logged = () => jest.mocked(logEvent).mock.calls as [string, Record<string, unknown>?][];
const last = () => logged().at(-1)!;

beforeEach(() => {
  jest.mocked(logEvent).mockClear();
  clearRecordedCalls();
  holdMenuState();
});

const claims = { email: 'mia@vyn.example', phone_number: '+61400', login_method: 'mobile' };
/**
 * Only the middle part of the token holds claims, as base64 JSON; the header and signature around
 * the dots stay empty.
 */
const token = `.${btoa(JSON.stringify(claims))}.`;
const signIn = (customer: object = {}) =>
  connectHelpers({
    authentication: () => ({ accessToken: token, customerId: 'c1', ...customer }),
  });

test('a registration is told once, with what the country wants to know', () => {
  signIn({ birthYear: '1990', birthMonth: '4', birthDay: '12', loyaltyFlag: 'true' });
  setMarketingAllowed(true);
  account.signUpAnalytic();
  expect(logged().map(([name]) => name)).toEqual(['registrationFinish', 'completeRegistration']);
  expect(logged()[0][1]).toMatchObject({
    '%userID%': 'c1',
    '%date_of_birth%': '1990-4-12',
    '%loyalty_member%': true,
  });
  // The claims say 'mobile', so 'email' here shows the conversion by loginCheck.
  expect(last()[1]).toMatchObject({ '%loginMethod%': 'email' });
  expect(recordedCalls('marketing')).toMatchObject([{ call: 'changeUser', details: ['c1'] }]);

  // The first registration logged two events, so index 2 is the second one's registrationFinish.
  holdMenuState({}, { registrationAnalyticsWithDetails: false });
  account.signUpAnalytic();
  expect(logged()[2][1]).toEqual({
    '%userID%': 'c1',
    '%emailId%': 'mia@vyn.example',
    '%eventType%': 5,
  });
});

test('a customer without an id is nobody to the marketing platform', () => {
  signIn({ customerId: '' });
  account.signUpAnalytic();
  expect(logged()[0][1]).toMatchObject({ '%userID%': 'NA', '%date_of_birth%': 'NA' });
  expect(recordedCalls('marketing')).toEqual([]);
});

// In the last row the phone number is withheld and no email is given, so the id is dropped as
// well.
test.each([
  [{ email: 'mia@vyn.example' }, 'c1', ''],
  [{ phoneNumber: '1' }, 'c1', '1'],
  [{ phoneNumber: '1', passPhNo: false }, null, ''],
])('a customer known by %p is named by id or not', (person, customer_id, PhoneNumber) => {
  account.logChangeUser({ customerId: 'c1', ...person });
  expect(last()[1]?.['%userAttributes%']).toMatchObject({ customer_id, PhoneNumber });
});
