/*
 * Runs the coupon hooks against a fake back end, from the Redux state and the signed-in user to
 * the requests sent and the lists returned. Answers are chosen by a part of the address, and each
 * request is recorded, so a test can check both what was asked and what was shown. The main
 * concern is the cache: lists of one customer or basket must not appear for another, while the
 * large menu is shared. Answers, user and language live outside the tests and are set anew before
 * each one.
 */
import { act, waitFor } from '@testing-library/react-native';

import { fakeBackend, type FakeAnswer } from '@/api/testing/fakeBackend';
import { nativeConfigHolder } from '@/config/configHolder';
import environment from '@/config/environment';

import { forgetMemberQueries } from '../requests/memberQueries';
import { ana, becomeUser, guest } from '../testing/customer';
import { screenWith } from '../testing/hooks';
import {
  useGetApplicableCouponsUseCase,
  useGetMenuCouponsUseCase,
  useGetPromotionLoggedInUseCase,
  useGetPromotionUseCase,
} from './useCases';

/**
 * The slash in the id and the space in the catalogue's name show whether paths are escaped.
 */
const basket = {
  id: 'B/1',
  service: 'pickup',
  channel: 'app',
  catalog: 'Menu A',
  store: { storeId: 'S1' },
  foodLines: [],
};
const withBasket = (changes = {}) => ({ cartReducer: { cartData: { ...basket, ...changes } } });
const publicDeals = { promoType: 'Public', layout: 'List' };

const answers: Record<string, FakeAnswer> = {};
/**
 * The first key found in the address decides, and an address that matches none gets a 404.
 */
const sent = fakeBackend(({ url }) => {
  const found = Object.keys(answers).find((part) => url.includes(part));
  return found ? answers[found] : { status: 404 };
});
const paths = () => sent.map(({ url }) => url.replace('http://os/', ''));

// Tests overwrite answers, language and user, so these are put back here. The list of requests is
// emptied in place, because the fake back end keeps adding to that same array.
beforeEach(() => {
  const configuration = { TENANT_OS_ENDPOINT_BASE_URL: 'http://os/' };
  nativeConfigHolder.setEnvConfigs({ responseStr: JSON.stringify(configuration) });
  environment.envVars = { language: 'en-AU' };
  becomeUser(guest);
  sent.length = 0;
  Object.assign(answers, {
    'item-exclusions': { body: [{ itemId: 'I' }] },
    coupons: { body: [null, { code: 'BASKET' }] },
    promotions: { body: [{ code: 'DEAL' }, { code: 'EARNED', isRewards: true }] },
  });
});

// Two deals are answered, but the public list must leave out the reward. Even a guest's request
// carries a bearer token.
test('without a basket, customers see the promotions and no store is asked', async () => {
  const { use } = screenWith();
  const { result } = use(() => useGetPromotionUseCase(publicDeals));
  await waitFor(() => expect(result.current.data).toMatchObject([{ code: 'DEAL' }]));
  expect(paths()).toEqual(['v1/promotions']);
  expect(sent[0].headers).toMatchObject({
    Authorization: expect.stringMatching(/^Bearer header\./),
    'x-tenant-id': expect.any(String),
    'x-language': 'en-AU',
  });
  expect(sent[0].headers).not.toHaveProperty('app-source');
});

// One order type that the country takes is enough: EITHER stays for its pickup, while TABLE has
// nothing else to offer.
test('a deal for an order type that the country lacks is not listed', async () => {
  const dealFor = (code: string, ...services: string[]) => {
    const condition = { name: 'ValidService', parameter: JSON.stringify(services) };
    return { code, promotionDetails: { conditions: [condition] } };
  };
  const deals = [dealFor('TABLE', 'dine-in'), dealFor('EITHER', 'dine-in', 'pickup')];
  answers.promotions = { body: deals };
  const { use } = screenWith();
  const { result } = use(() => useGetPromotionUseCase(publicDeals));
  await waitFor(() => expect(result.current.data).toMatchObject([{ code: 'EITHER' }]));
});

/**
 * Both helpers return functions, because the table below is built before any test runs; a change
 * made there directly would be undone by the setup or leak into other tests.
 */
const nextBasket = (changes: object) => () => withBasket(changes);
const sameBasket = (change: () => void) => () => {
  change();
  return withBasket();
};

// Each row changes one part of the cache key of these lists, so the hook has to move to an entry
// that holds no data yet.
test.each([
  ['basket', nextBasket({ id: 'B2' })],
  ['store', nextBasket({ store: { storeId: 'S2' } })],
  ['order type', nextBasket({ service: 'delivery' })],
  ['language', sameBasket(() => (environment.envVars = { language: 'fr-CA' }))],
  ['customer', sameBasket(() => becomeUser({ sub: 'guest-2' }))],
])('another %s does not show the coupons of the last one', async (_, next) => {
  const { use, set } = screenWith(withBasket());
  const { result } = use(() => useGetApplicableCouponsUseCase(publicDeals));
  await waitFor(() => expect(result.current.data).toMatchObject([{ code: 'BASKET' }]));
  // The order is fixed, since the list is requested only after the exclusions have arrived.
  expect(paths()).toEqual([
    'v1/stores/S1/app/pickup/item-exclusions',
    'v1/baskets/B%2F1/applicable-coupons',
  ]);

  // The next request is left without an answer, so any data seen afterwards could only be the
  // previous list.
  answers.coupons = { answers: 'none' };
  await act(async () => void set(next()));
  expect(result.current.data).toBeUndefined();
});

// The promotions themselves are answered well; the failing exclusions alone must turn the result
// into an error, with no partial list.
test('one failing request fails the list', async () => {
  answers['item-exclusions'] = { status: 404 };
  const { result } = screenWith(withBasket()).use(() => useGetPromotionUseCase(publicDeals));
  await waitFor(() => expect(result.current.isError).toBe(true));
  expect(result.current.data).toBeUndefined();
});

test("members' deals are asked for members only, and are gone when they leave", async () => {
  const rewards = { promoType: 'Private', layout: 'Single' };
  const { use, set, client } = screenWith(withBasket());
  const { result } = use(() => useGetPromotionLoggedInUseCase(rewards));
  // For a guest the query is disabled, so nothing is being fetched.
  expect(result.current.fetchStatus).toBe('idle');

  becomeUser(ana);
  // The user is kept outside the store, so a new state is set to make the hook read the context
  // again.
  act(() => void set(withBasket()));
  await waitFor(() => expect(result.current.data).toMatchObject([{ code: 'EARNED' }]));
  expect(paths()).toContain('v1/promotions/ana-1');

  // This entry lacks the mark that the coupon hooks put on their queries, and so has to outlast
  // the member's departure.
  client.setQueryData(['storeAvailability', 'S1'], {});
  await act(() => forgetMemberQueries(client));
  expect(
    client
      .getQueryCache()
      .getAll()
      .map(({ queryKey }) => queryKey[0]),
  ).toEqual(['storeAvailability']);
});

// The menu has seven products, of which this layout shows five. Their category lies below a root
// category, so it has to be found at depth.
test('menu coupons follow the basket without a new request', async () => {
  const products = Array.from({ length: 7 }, (_, index) => ({
    id: `P${index}`,
    items: [{ id: `I${index}` }],
  }));
  const category = { id: 'burgers', url: 'burgers', products };
  answers.catalogs = { body: { id: 'M', categories: [{ id: 'root', categories: [category] }] } };
  const module = { promoType: 'Menu', category: 'burgers', layout: 'Single' };
  const { use, set, client } = screenWith(withBasket());
  const { result } = use(() => useGetMenuCouponsUseCase(module));
  await waitFor(() => expect(result.current.data).toHaveLength(5));
  expect(sent[0].url).toMatch(/v1\/catalogs\/[^/]+\/Menu%20A$/);

  // The basket is no part of the menu's key: the cached menu is mapped again with the new context,
  // and I1 marks the second product.
  act(() => void set(withBasket({ foodLines: [{ id: 'L', quantity: 1, item: { id: 'I1' } }] })));
  expect(result.current.data?.map(({ inCart }) => inCart)).toEqual([
    false,
    true,
    false,
    false,
    false,
  ]);
  expect(sent).toHaveLength(1);

  // A menu is large: the device keeps it once, for all baskets and lists.
  act(() => void set(withBasket({ id: 'B2', service: 'delivery' })));
  // A category that the menu lacks gives an empty list. Neither it nor the new basket and order
  // type adds a cache entry, because the key holds only tenant, catalogue and language.
  const { result: other } = use(() => useGetMenuCouponsUseCase({ ...module, category: 'drinks' }));
  expect(result.current.data).toHaveLength(5);
  expect(other.current.data).toEqual([]);
  expect(client.getQueryCache().getAll()).toHaveLength(1);
});
