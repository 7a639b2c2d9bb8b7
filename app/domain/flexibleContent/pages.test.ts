/*
 * Tests the page query from the hook down to the request, against a fake backend. The backend asks
 * for the answer through a function, so a test can swap it between requests to act out a failure,
 * a removal or a busy CMS. The recorded requests tell a fresh load from cached data. User,
 * language and configuration are set again before each test.
 */
import { act, waitFor } from '@testing-library/react-native';

import { fakeBackend, type FakeAnswer } from '@/api/testing/fakeBackend';
import { nativeConfigHolder } from '@/config/configHolder';
import environment from '@/config/environment';

import { ana, becomeUser, guest } from '../testing/customer';
import { screenWith } from '../testing/hooks';
import { useGetFlexibleContentPageUseCase } from './pages';

/**
 * A reference as the CMS sends it, with an id in place of the content, which has to be looked up
 * under includes.
 */
const link = (linkType: string, id: string) => ({ sys: { type: 'Link', linkType, id } });
const entry = (id: string, type: string, fields: object) => ({
  sys: { type: 'Entry', id, contentType: link('ContentType', type) },
  fields,
});
/**
 * The links run from page to tout to pictogram to asset, so the picture's address arrives only if
 * they are resolved at every level.
 */
const reply = {
  items: [entry('page', 'fctLandingPage', { title: 'Deals', modules: [link('Entry', 'tout')] })],
  includes: {
    Entry: [
      entry('tout', 'fctPageModuleFlexibleTout', { column1: [link('Entry', 'picture')] }),
      entry('picture', 'fctModuleComponentPictogram', { name: 'P', image: link('Asset', 'bun') }),
    ],
    Asset: [
      {
        sys: { type: 'Asset', id: 'bun' },
        fields: { file: { url: '//x/bun.png', details: { image: { width: 1, height: 1 } } } },
      },
    ],
  },
};

let answer: FakeAnswer;
const sent = fakeBackend(() => answer);

beforeEach(() => {
  // Emptied in place, because this very array is the one that the backend fills.
  sent.length = 0;
  becomeUser(guest);
  environment.envVars = { language: 'fr-CA' };
  const configuration = {
    CONTENTFUL_BASE_URL: 'http://cms/',
    CONTENTFUL_SPACE: 'vyn',
    CONTENTFUL_ENVIRONMENT: 'live',
    CONTENTFUL_ACCESS_TOKEN: 'token',
  };
  // The base address ends in a slash, and the request expected below shows that it is not doubled.
  nativeConfigHolder.setEnvConfigs({ responseStr: JSON.stringify(configuration) });
});

// Done here and not at the end of the test, so that a failing test does not leave fake timers to
// the next one.
afterEach(() => void jest.useRealTimers());

test('a page is found by its title, and outlives a failed refresh but not its removal', async () => {
  answer = { body: reply };
  const { result } = screenWith().use(() => useGetFlexibleContentPageUseCase('Deals & more'));
  const page = {
    title: 'Deals',
    modules: [{ column1: [{ image: { url: '//x/bun.png' } }], column2: [] }],
  };
  await waitFor(() => expect(result.current.data).toMatchObject(page));
  // The "&" in the title has to arrive as %26, or it would split the query into two parameters.
  expect(sent[0].url).toBe(
    'http://cms/spaces/vyn/environments/live/entries?include=10&access_token=token' +
      '&content_type=fctLandingPage&fields.title=Deals%20%26%20more&locale=fr-CA',
  );

  // A refused request and a reply that makes no page both count as failures, so the page from
  // before stays.
  for (const failure of [{ status: 401 }, { body: { items: [{ fields: {} }] } }]) {
    answer = failure;
    await act(() => result.current.refetch());
    expect(result.current.data).toMatchObject(page);
  }
  // An empty reply is a valid answer that says the page is gone. It shows as null, since undefined
  // stands for data that has not loaded.
  answer = { body: { items: [] } };
  await act(() => result.current.refetch());
  await waitFor(() => expect(result.current.data).toBeNull());
});

test('a page comes although the CMS was busy at first', async () => {
  jest.useFakeTimers();
  answer = { status: 503 };
  const { result } = screenWith().use(() => useGetFlexibleContentPageUseCase('Deals'));
  // The first request has to be out before the answer changes, or the test could pass without any
  // retry.
  await waitFor(() => expect(sent).toHaveLength(1));
  answer = { body: reply };
  await waitFor(() => expect(result.current.data).toMatchObject({ title: 'Deals' }), {
    timeout: 5000,
  });
});

test.each([
  ['another language', () => (environment.envVars = { language: 'en-CA' })],
  ['a member, even one without a name', () => becomeUser({ sub: 'm', email: 'm@vyn.example' })],
])('%s gets a page of their own', async (_, change) => {
  answer = { body: reply };
  const { use, set } = screenWith({ cartReducer: {} });
  const { result } = use(() => useGetFlexibleContentPageUseCase('Deals'));
  await waitFor(() => expect(result.current.data).toBeTruthy());

  sent.length = 0;
  change();
  // The new state equals the old one. It is set to make the hook run again and notice the change,
  // which was not made through set.
  act(() => void set({ cartReducer: {} }));
  // While the new page loads, the page made for the previous language or user must not remain on
  // view.
  expect(result.current.data).toBeUndefined();
  await waitFor(() => expect(result.current.data).toBeTruthy());
  expect(sent).toHaveLength(1);
});

test('a member sees their coupons as soon as the basket brings them', async () => {
  becomeUser(ana);
  const list = { promoType: 'Private', title: 'Yours', emptyFallback: link('Entry', 'none') };
  const page = { title: 'Deals', modules: [link('Entry', 'list')] };
  const Entry = [
    entry('list', 'fctPageModuleCouponList', list),
    entry('none', 'fctPageModuleFlexibleTout', { title: 'None yet' }),
  ];
  answer = { body: { items: [entry('page', 'fctLandingPage', page)], includes: { Entry } } };
  const localized = { appStateReducer: { userStatus: { localized: true } } };
  const { use, set } = screenWith({ ...localized, cartReducer: {} });
  const { result } = use(() => useGetFlexibleContentPageUseCase('Deals'));
  const shown = () => result.current.data?.modules.map(({ title }) => title);
  await waitFor(() => expect(shown()).toEqual(['None yet']));
  // The backend's answer stays the same, so the switch from the fallback to the list has to come
  // from the coupon code in the store.
  act(() => void set({ cartReducer: { cartData: { customer: { couponCodes: ['C1'] } } } }));
  await waitFor(() => expect(shown()).toEqual(['Yours']));
});
