/*
 * Runs the mileage subsystem in a test store against a fake backend. Each test starts with its own
 * answer function, sends actions and looks at the state that comes back or at the requests that
 * went out. The answer function is asked for each request, so a test can change its variables
 * between two sends to change what the service says. Some answers never come, which holds a saga
 * at a chosen point.
 */
import {
  configureApi,
  type FakeAnswer,
  fakeBackend,
  type SentRequest,
} from '@/api/testing/fakeBackend';
import * as types from '@/store/actionTypes';
import { settle, testStore } from '@/store/testing/testStore';

import * as actions from '../actions';
import { mileageSubsystem } from '../store';

beforeEach(configureApi);

/**
 * The slash in the uuid is there to show that addresses escape it.
 */
const member = { MilesUUID: 'u/1', MilesMemberId: '7' };
const lookUp = actions.getUserInfoFromUserMiles();

function start(answer: (request: SentRequest) => FakeAnswer) {
  const sent = fakeBackend(answer);
  const { store, actions: passed } = testStore([mileageSubsystem]);
  return {
    passed,
    // Leaves the method and the path after 'jp-loyalty', in the order sent.
    calls: () => sent.map(({ method, url }) => `${method} ${url.split('jp-loyalty')[1]}`),
    async send<Action extends { type: string }>(action: Action) {
      store.dispatch(action);
      // Without this wait the state would be read before the sagas had dealt with their answers.
      await settle(30);
      const { loyaltyMileageReducer, errorReducer } = store.getState();
      return { ...loyaltyMileageReducer, raised: errorReducer.errorCode };
    },
  };
}

test('a look-up fans out; failures keep what was read; it all leaves with the member', async () => {
  let status = 200;
  const { send, calls } = start(({ url }) => {
    if (url.endsWith('/user')) return { body: member };
    // The past history takes its dates from this start, which gives the range expected below.
    const period = { user: { starts_at: '2025-04-01T12:00' } };
    // The rank carries the status of its round. Finding 200 after the second round shows that the
    // first data outlived the failures.
    const list = [{ rank: status }];
    return { status, body: { pickedData: url.endsWith('ranking/u%2F1') ? period : list } };
  });
  await send(lookUp);
  // The look-up itself and the nine reads that follow from it.
  expect(calls()).toHaveLength(10);
  expect(calls()).toContain(
    'GET /user/miles/history/u%2F1?&toIssueDate=20250401&fromIssueDate=20240401',
  );
  status = 500;
  expect(await send(lookUp)).toMatchObject({ overAllRankingData: [{ rank: 200 }], raised: 500 });
  const left = await send({ type: types.RESET_CUSTOMER_INFO });
  expect([left.userMiles, left.overAllRankingData]).toEqual([{}, undefined]);
});

// Only an answer that knows no member leads to a new account: a 404 with a body, or a good status
// without a MilesUUID. A 500 or a missing answer stops after one request. After the creation there
// is one more look-up, and then an end even if it finds nobody.
test.each<[FakeAnswer, string[]]>([
  [{ status: 500, body: { success: false } }, ['GET /user']],
  [{ answers: 'none' }, ['GET /user']],
  [{ status: 404, body: { success: false } }, ['GET /user', 'POST /user', 'GET /user']],
  [{ body: {} }, ['GET /user', 'POST /user', 'GET /user']],
])('a look-up that is always answered %j ends', async (answer, expected) => {
  const { send, calls } = start(() => answer);
  expect((await send(lookUp)).userMiles).toEqual({});
  expect(calls()).toEqual(expected);
});

test('a call for a member who has left says nothing to the next one', async () => {
  // The unlink request is still open when the member leaves, so any status found afterwards would
  // belong to the wrong person.
  const { send } = start(() => ({ answers: 'never' }));
  await send(actions.unlinkCard('vyn'));
  expect((await send({ type: types.RESET_CUSTOMER_INFO })).linkingStatus).toBeUndefined();
});

test.each([
  [0, true, 1],
  [500, false, 1],
  [500, true, 3],
])('a card with %d yen, linking %s', async (BalanceAfter, linking, count) => {
  // The look-up that follows a link is left unanswered, so it cannot set off further reads and the
  // list stays at three requests.
  const { send, calls } = start(({ method }) =>
    method === 'GET' ? { answers: 'never' } : { body: { success: true, BalanceAfter } },
  );
  await send(actions.balanceInquiryAPI({ VYN_Card: '8', VYN_PIN: '1', linking }));
  // The rows share one sequence and stop at different points: checking the card, linking it,
  // reading the member again.
  expect(calls()).toEqual(['POST /vyncard', 'POST /user/link/vyn', 'GET /user'].slice(0, count));
  await send({ type: types.RESET_CUSTOMER_INFO });
});

test('a card stays linked although the next look-up does not know it', async () => {
  // The service's member has no PontaId, before or after the link, so the id found below can only
  // come from the link itself.
  const { send } = start(({ method }) => ({ body: method === 'GET' ? member : { success: true } }));
  await send(lookUp);
  expect((await send(actions.linkCard({ pontaAccountID: '1' }))).userMiles.PontaId).toBe('1');
  expect((await send(actions.unlinkCard('ponta'))).userMiles.PontaId).toBeFalsy();
});

test('a bad status is a failure, whatever the body says', async () => {
  // The body claims success and points on purpose: the status of 500 has to outweigh both.
  const { send } = start(() => ({ status: 500, body: { success: true, AvailablePoints: 9 } }));
  const linked = await send(actions.linkCard({ pontaAccountID: '1' }));
  expect(linked).toMatchObject({ linkingStatus: { success: false }, loading: false });
  const asked = await send(actions.pontaBalanceInquiry({ memberId: '1' }));
  expect(asked.pontaBalanceInquiry?.AvailablePoints).toBeUndefined();
});

test('a reply chooses neither the action nor another inquiry', async () => {
  // The reply brings a type and a payload of its own. If they got through, another action would go
  // out, or a second inquiry for member 2, and the count of requests would show it.
  const body = { ResultCode: 'EM01', type: 'OTHER', payload: { memberId: '2' } };
  const { send, calls } = start(() => ({ body }));
  const maintinanceCallback = jest.fn();
  const state = await send(actions.rakutenBalanceInquiry({ memberId: '1', maintinanceCallback }));
  expect(state.rakutenBalanceInquiry).toMatchObject({ ResultCode: 'EM01' });
  expect(maintinanceCallback).toHaveBeenCalledTimes(1);
  expect(calls()).toHaveLength(1);
});

describe('points that pay', () => {
  const payload = { tenantId: 'T', basketId: 'B', webAuthCertificate: 'c', platform: 'ios' };

  // The last column says whether the status is raised in the store; the caller's callback hears of
  // the failure in each row. A 201 fails the balance check, which wants a 200, but is no error to
  // raise.
  test.each([
    [types.POINT_PAYMENT_USER_INFORMATION, 400, false],
    [types.POINT_PAYMENT_USER_INFORMATION, 403, true],
    [types.POINT_MEMBER_ID, 400, true],
    [types.APPLY_PIONT_PAYMENT, 422, false],
    [types.APPLY_PIONT_PAYMENT, 503, true],
    [types.CHECK_BALANCE_PIONT_PAYMENT, 201, false],
  ])('%s fails with %d', async (type, status, isRaised) => {
    const { send } = start(() => ({ status, body: { message: 'no' } }));
    const errorCallback = jest.fn();
    const { raised } = await send({ type, payload, errorCallback });
    expect(errorCallback).toHaveBeenCalledWith({ message: 'no' });
    expect(raised === status).toBe(isRaised);
  });

  test.each([types.APPLY_PIONT_PAYMENT, types.REMOVE_PIONT_PAYMENT])(
    '%s hands on nothing but a basket',
    async (type) => {
      let body: object = { id: 'B' };
      const { send, passed } = start(() => ({ body }));
      await send({ type, payload });
      expect(passed).toContainEqual({ type: `${type}_SUCCESS`, response: body });
      // Still a good status, but with no id the body is not a basket, so the failure action
      // carries it.
      body = { total: 1 };
      await send({ type, payload });
      expect(passed).toContainEqual({ type: `${type}_ERROR`, response: body });
    },
  );
});
