/*
 * Runs the sagas for looking up a member and giving a voucher away against a fake backend and a
 * store that holds only the rewards subsystem. Each test dispatches real actions and then checks
 * the callbacks, the state or the body that was sent.
 */
import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import environment from '@/config/environment';
import { RESET_CUSTOMER_INFO } from '@/store/actionTypes';
import { answerTo } from '@/store/answerTo';
import { settle, testStore } from '@/store/testing/testStore';

import { donateLoyalityCoupons, validateLoyalityUser } from './actions';
import { rewardsSubsystem } from './store';

function start(answer: FakeAnswer) {
  configureApi();
  environment.envVars = {
    ...environment.envVars,
    authBaseUrl: 'https://id.example/protocol/openid-connect/token',
  };
  return { sent: fakeBackend(() => answer), store: testStore([rewardsSubsystem]).store };
}

const joined = { body: { rewardsUnlock: true } };

// Only a 404 with a body means that the friend is unknown. No answer at all and a server error
// must not be shown as a missing account.
test.each<[FakeAnswer, boolean]>([
  [{ status: 404, body: { errorCode: 'UNKNOWN_CUSTOMER' } }, true],
  [{ answers: 'none' }, false],
  [{ status: 500, body: { errorCode: 'BROKEN' } }, false],
])('after %j the friend has no account: %s', async (answer, isUnknown) => {
  const errorCallback = jest.fn();
  start(answer).store.dispatch(validateLoyalityUser({ email: 'a@b.c', errorCallback }));
  await settle(10);
  // Comparing the whole list of calls also proves that the callback ran exactly once.
  expect(errorCallback.mock.calls.map((call) => call[1])).toEqual([isUnknown]);
});

// If the second look-up cancelled the first, one page would wait for its callback forever.
test('two look-ups at once are both answered', async () => {
  const { store } = start(joined);
  const successCallback = jest.fn();
  store.dispatch(validateLoyalityUser({ email: 'a@b.c', successCallback }));
  store.dispatch(validateLoyalityUser({ email: 'me@b.c', isOwn: true, successCallback }));
  await settle(10);
  expect(successCallback).toHaveBeenCalledTimes(2);
});

test('the next person does not inherit a membership that was on its way', async () => {
  const { store } = start(joined);
  store.dispatch(validateLoyalityUser({ email: 'me@b.c', isOwn: true }));
  // The reset comes while the look-up is still under way, so its answer must no longer reach the
  // state.
  store.dispatch({ type: RESET_CUSTOMER_INFO });
  await settle(10);
  expect(store.getState().loyalityReducer.response).toEqual({});
});

// A 201 counts as a failure, although HTTP places it among the successes: the saga accepts 200
// alone.
test.each([
  [200, true],
  [201, false],
])('a donation answered with %i has succeeded: %s', async (status, ok) => {
  const { store, sent } = start({ status, body: {} });
  const gift = { couponCode: 'V', customerId: 'C', amount: 990 };
  const donation = donateLoyalityCoupons({ tenantId: 'T', ...gift });
  expect(await answerTo(store.dispatch, donation)).toMatchObject({ ok });
  // The tenant's id is in the action but must stay out of the body.
  expect(JSON.parse(sent[0].body ?? '')).toEqual(gift);
});
