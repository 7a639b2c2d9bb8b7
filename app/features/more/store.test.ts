import { configureApi, fakeBackend } from '@/api/testing/fakeBackend';
import * as types from '@/store/actionTypes';
import { answerTo } from '@/store/answerTo';
import { settle, testStore } from '@/store/testing/testStore';

import { submitFeedback } from './actions';
import { emptyEnquiry, enquiryBody } from './rules/enquiry';
import { helpSubsystem } from './store';

beforeEach(configureApi);

const page = { fields: { title: 'Page' } };
const all = { items: [page] };

function newStore() {
  const { store } = testStore([helpSubsystem]);
  return async (type: string, slice: string, getEntries: () => Promise<unknown>) => {
    store.dispatch({ type, payload: { object: { getEntries }, contentFull: {} } });
    await settle(5);
    return Reflect.get(store.getState(), slice);
  };
}
const refuse = () => Promise.reject(new Error('offline'));

test.each([
  [types.GET_FAQ, 'ourFaqReducer', { ourFaqResp: all }],
  [types.GET_CONTACT_US, 'contactUsReducer', { contactUsResp: all }],
  [types.GET_TERMS_OF_USE, 'termsOfUseReducer', { termsResponseData: all }],
  [types.GET_PRIVACY_POLICY, 'privacyPolicyReducer', { privacyPolicyResp: all }],
  [types.GET_PROTECTED_DISCLOSURE, 'protectedDisclosureReducer', { protectedDisclosureResp: all }],
  [types.GET_BRAND_PAGE_CONTENT, 'brandPageReducer', { headerData: page.fields }],
  [types.GET_APP_RATINGS_CONTENT, 'appRatingsReducer', { data: page.fields }],
])('%s fills %s, and a failure leaves what is there', async (type, slice, response) => {
  const ask = newStore();
  expect(await ask(type, slice, async () => all)).toMatchObject({ response, error: false });
  expect(await ask(type, slice, refuse)).toMatchObject({ response, error: true });
});

test('no entry is a failure for a brand page, but not for help', async () => {
  const ask = newStore();
  const none = async () => ({ items: [] });
  expect((await ask(types.GET_BRAND_PAGE_CONTENT, 'brandPageReducer', none)).error).toBe(true);
  expect((await ask(types.GET_HELP_CONTENT, 'helpReducer', none)).helpError).toBe(false);

  await ask(types.GET_HELP_CONTENT, 'helpReducer', async () => all);
  expect(await ask(types.GET_HELP_CONTENT, 'helpReducer', refuse)).toEqual({
    helpResponse: { Help: page },
    helpError: true,
  });
});

test.each([
  [201, true],
  [204, false],
  [400, false],
  [503, false],
])('an enquiry answered %i counts as sent: %s', async (status, ok) => {
  fakeBackend(() => ({ status, body: {} }));
  const { store } = testStore([helpSubsystem]);
  const payload = enquiryBody(emptyEnquiry, 'en-US');
  const sent = await answerTo(store.dispatch, submitFeedback({ tenantId: 'T', payload }));
  expect(sent.ok).toBe(ok);
});
