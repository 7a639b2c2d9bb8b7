/*
 * Checks when surveys are set up and shown, by the calls that the survey kit records. Each test
 * starts with the switch on and a customer signed in. The remembered user lives in the surveys
 * module and is not reset in between: the last test expects a set-up, so the one before must end
 * with nobody remembered.
 */
import { nativeConfigHolder } from '@/config/reader';
import { clearRecordedCalls, recordedCalls } from '@/platform/recorder';
import { surveys } from '@/platform/surveys';
import { connectHelpers } from '@/utils/ports';

import { holdMenuState } from './testing/menuState';
import {
  evaluateAndDisplayIntercept,
  initializeQualtrics,
  isInitialized,
  isQualtricsEnabled,
} from './surveys';

jest.mock('@/platform/dialog', () => ({ askQuestion: async () => true }));

const configure = (QUALTRICS_ENABLED: string) =>
  nativeConfigHolder.setEnvConfigs({
    responseStr: JSON.stringify({ QUALTRICS_ENABLED, QUALTRICS_PROJECT_ID: 'project' }),
  });
/**
 * The login flag decides whether surveys are on and the email for whom the kit is set up, so both
 * change together.
 */
const signIn = (email: string) => {
  connectHelpers({ authentication: () => ({ email }) });
  holdMenuState({ appStateReducer: { userStatus: { loggedIn: email !== '' } } });
};
const calls = () => recordedCalls('surveys').map(({ call, details }) => [call, ...details]);

beforeEach(() => {
  // Blanks and capitals do not matter in the switch, but the word does: 'yes' leaves surveys off.
  configure(' TRUE ');
  signIn('mia@vyn.example');
  clearRecordedCalls();
});

test('surveys need their switch and a signed-in customer', () => {
  expect(isQualtricsEnabled()).toBe(true);
  signIn('');
  expect(isQualtricsEnabled()).toBe(false);
  signIn('mia@vyn.example');
  configure('yes');
  expect(isQualtricsEnabled()).toBe(false);
});

test('only a successful set-up is remembered, and an earlier customer is forgotten', async () => {
  const initialize = jest.spyOn(surveys, 'initializeProject');
  // No results at all count as a failure; every() alone would accept an empty list.
  initialize.mockResolvedValueOnce({});
  await expect(initializeQualtrics()).rejects.toThrow('Qualtrics initialization failed');
  expect(isInitialized()).toBe(false);

  await initializeQualtrics();
  await expect(initializeQualtrics()).resolves.toEqual({ success: true });
  // The third request finds the same customer remembered and does not reach the kit.
  expect(initialize).toHaveBeenCalledTimes(2);

  signIn('kai@vyn.example');
  initialize.mockResolvedValueOnce({ project: { passed: false } });
  // The former customer is forgotten before the kit is asked, so a failure leaves nobody. It
  // reaches the caller because the set-up is awaited, unlike the steps after it.
  await expect(evaluateAndDisplayIntercept('order', {})).rejects.toThrow();
  expect(isInitialized()).toBe(false);
});

test('a survey that is due learns of the order before it shows', async () => {
  await evaluateAndDisplayIntercept('order', { basketSize: 2, city: 'Perth' });
  // Showing the survey is not awaited, so its calls need another tick.
  await new Promise(process.nextTick);
  // The first argument is empty because the configuration above names no brand.
  expect(calls()).toEqual([
    ['initializeProject', '', 'project', 'mia@vyn.example'],
    ['evaluateIntercept', 'order'],
    ['setNumber', 'basketSize', 2],
    ['setString', 'city', 'Perth'],
    ['display', 'order'],
    ['answer', 'order', true],
  ]);

  clearRecordedCalls();
  jest.spyOn(surveys, 'evaluateIntercept').mockResolvedValueOnce({ passed: false });
  await evaluateAndDisplayIntercept('order', { basketSize: 2 });
  await new Promise(process.nextTick);
  // The customer is still set up and the evaluation is mocked, so a survey that is not due leaves
  // no call at all.
  expect(calls()).toEqual([]);
});
