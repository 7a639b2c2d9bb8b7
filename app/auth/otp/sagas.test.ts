/*
 * Dispatches actions into a store that holds the auth subsystem, answers the requests from a fake
 * back end, and looks at what comes out: the request, the callbacks, the guest's slice and the
 * global error code. The store is shared by the tests, so state from one is still there in the
 * next. A test that depends on a clean value has to reset it first.
 */
import { registerTokenProvider } from '@/api/tokenProvider';
import { type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import { setErrorCode } from '@/store/errors';
import { settle, testStore } from '@/store/testing/testStore';

import { validateKioskAction } from '../kiosk/validate';
import { authSubsystem } from '../store';
import { configureAuth } from '../testing/identityProvider';
import { generateOTP, getGuestOtpToken, validateOTP } from './actions';

/**
 * Both callbacks report to the same mock, so one look at its calls proves which of them ran, and
 * that it ran once.
 */
const outcome = jest.fn();
const sucessCallBack = () => outcome('success');
const errorCallBack = () => outcome('failure');
const { store, actions } = testStore([authSubsystem]);
const slice = () => store.getState().guestOtpReducer;

beforeEach(() => {
  outcome.mockClear();
  configureAuth();
  registerTokenProvider(() => ({ checkAndGetAuthToken: async () => 'token', authTokens: {} }));
});

/**
 * Gives the same answer to whatever is requested, waits until the sagas have settled, and returns
 * the recorded requests.
 */
async function send(action: { type: string }, answer: FakeAnswer) {
  const sent = fakeBackend(() => answer);
  store.dispatch(action);
  await settle(5);
  return sent;
}

const generate = generateOTP({
  accessToken: 'T1',
  phone: '0812345678',
  countrycode: '66',
  sucessCallBack,
  errorCallBack,
});
/**
 * These names go beside the payload; the request for a code carries its callbacks inside the
 * payload, under other names.
 */
const callbacks = { successCallback: sucessCallBack, errorCallback: errorCallBack };
const validate = {
  ...validateOTP({ accessToken: 'T1', otpId: 'O1', otp: '1234' }),
  ...callbacks,
};

test('any status but 200 for the service’s token is shown', async () => {
  await send(getGuestOtpToken(), { body: { access_token: 'T1' } });
  expect(slice().tokenResponse).toEqual({ access_token: 'T1' });
  // A 201 is a failure here even though it brings a token: T2 is not stored, and T1 from the first
  // answer is forgotten.
  for (const status of [201, 500]) {
    await send(getGuestOtpToken(), { status, body: { access_token: 'T2' } });
    expect(slice()).toMatchObject({
      tokenResponse: {},
      error: true,
      isGuestOtpTokenLoading: false,
    });
    expect(store.getState().errorReducer.errorCode).toBe(status);
  }
});

test('a code that is on the phone stays valid when another one cannot be sent', async () => {
  const [request] = await send(generate, { body: { otp_id: 'O1' } });
  expect(request.url).toBe('https://app.example/api/v1/zevu-service/otp-generate');
  expect(JSON.parse(request.body!)).toEqual({
    accessToken: 'T1',
    phone: '0812345678',
    countrycode: '66',
  });
  expect(outcome.mock.calls).toEqual([['success']]);

  // The second answer has no error status and fails for want of a body. After each of the three,
  // O1 must still be there, or the code on the phone could no longer be checked.
  const failures: FakeAnswer[] = [{ status: 500, body: {} }, { body: '' }, { answers: 'none' }];
  for (const answer of failures) {
    outcome.mockClear();
    await send(generate, answer);
    expect(outcome.mock.calls).toEqual([['failure']]);
    expect(slice()).toMatchObject({
      generateOTPResponse: { otp_id: 'O1' },
      isGuestOtpGenerateLoading: false,
    });
  }
});

test.each<[string, FakeAnswer]>([
  ['success', { body: { any: 'thing' } }],
  ['failure', { status: 400, body: {} }],
  ['failure', { status: 201, body: {} }],
  ['failure', { answers: 'none' }],
])('the check of a code ends in %s for %j, without a global error', async (expected, answer) => {
  // The store goes on writing to this same array, so it is emptied in place and not replaced.
  actions.length = 0;
  const [request] = await send(validate, answer);
  expect(JSON.parse(request.body!)).toEqual({ accessToken: 'T1', otpId: 'O1', otp: '1234' });
  expect(outcome.mock.calls).toEqual([[expected]]);
  expect(actions.map(({ type }) => type)).not.toContain('ERROR_CODE');
});

// An empty body is a success here, unlike for the codes. A 401 reaches the global error, and a
// request without an answer is shown as 404.
test.each<[string, FakeAnswer, number | undefined]>([
  ['success', { body: '' }, undefined],
  ['failure', { status: 201, body: {} }, undefined],
  ['failure', { status: 400, body: {} }, undefined],
  ['failure', { status: 401, body: {} }, 401],
  ['failure', { answers: 'none' }, 404],
])('a kiosk’s sign-in ends in %s for %j', async (expected, answer, shown) => {
  // Takes away the error code that an earlier test or row has left, which the rows expecting none
  // would otherwise find.
  store.dispatch(setErrorCode());
  const [request] = await send(
    {
      ...validateKioskAction({ tenantId: 'T', customerId: 'M 1', sessionId: 'K7Q2M9' }),
      ...callbacks,
    },
    answer,
  );
  // The blank in the customer's id is escaped in the address but stays as it is in the header.
  expect(request).toMatchObject({
    url: 'https://os.example/v1/customers/kiosk-login/M%201',
    headers: { 'x-tenant-id': 'T', 'x-user-id': 'M 1', Authorization: 'Bearer token' },
    body: '{"sessionId":"K7Q2M9"}',
  });
  expect(outcome.mock.calls).toEqual([[expected]]);
  // A mistyped code is not told as trouble with the service.
  expect(store.getState().errorReducer.errorCode).toBe(shown);
});
