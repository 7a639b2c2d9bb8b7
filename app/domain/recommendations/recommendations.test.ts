/*
 * Checks which recommendation rule wins and what the hook delivers in the end. The first two tests
 * call selectType directly with rules from the small helpers; the third runs the hook over a fake
 * back end and prepared slices, and so covers the request order, the encoded address and the merge
 * with menu and exclusions.
 */
import { waitFor } from '@testing-library/react-native';

import { fakeBackend } from '@/api/testing/fakeBackend';
import { nativeConfigHolder } from '@/config/configHolder';

import { becomeUser, guest } from '../testing/customer';
import { screenWith } from '../testing/hooks';
import { useGetRecommendedProductsUseCase } from './recommendedProducts';
import { selectType } from './selectType';

const HOUR = 3600;
const now = Math.floor(Date.now() / 1000);
const items = (...ids: string[]) => ids.map((id) => ({ id }));
/**
 * An endDateTime of 0 means no end, so a rule holds unless a test gives it a past time.
 */
const rule = (recommendationType: string, id: string, endDateTime = 0) => ({
  recommendationType,
  endDateTime,
  recommendedItems: items(id),
  restrictedItems: null,
});
/**
 * Knows no menu content, so items keep what their rule gave them.
 */
const context = { itemContent: () => undefined };
const ids = (rules: object[], type: string) => {
  const details = { recommendationRules: rules as never, exclusionsResponse: [] };
  const { recommendedItems } = selectType(details, type, 'burger', context);
  return recommendedItems?.map(({ id }) => id);
};

test('the last rule of a type that holds now decides', () => {
  expect(ids([rule('addons', 'dip'), rule('addons', 'fries')], 'addons')).toEqual(['fries']);
  // The ended rule stands last and is passed over for 'large'. Alone, it leaves no rule to
  // present, so the result is an empty object and the ids are undefined.
  const ended = rule('upsell', 'old', now - HOUR);
  expect(ids([rule('upsell', 'large', now + HOUR), ended], 'upsell')).toEqual(['large']);
  expect(ids([ended], 'upsell')).toBeUndefined();
});

test('of all types, a rule that has ended empties its own', () => {
  // Under 'all' the last rule of a type wins even when it has ended, so 'large' is lost and upsell
  // stays as an empty list.
  const recommendationRules = [
    rule('upsell', 'large'),
    rule('upsell', 'old', now - HOUR),
    rule('addons', 'dip'),
  ];
  expect(
    selectType({ recommendationRules: recommendationRules as never }, 'all', 'burger', context),
  ).toMatchObject({
    upsell: { recommendedItems: [] },
    addons: { recommendedItems: [{ id: 'dip', parentId: 'burger' }] },
  });
});

test('recommended products look as in the menu, without what is sold out', async () => {
  becomeUser(guest);
  const configuration = { TENANT_OS_ENDPOINT_BASE_URL: 'http://os/' };
  nativeConfigHolder.setEnvConfigs({ responseStr: JSON.stringify(configuration) });
  const recommendationRules = [
    {
      recommendationType: 'addons',
      name: [{ value: 'Goes well' }],
      recommendedItems: items('dip', 'cola'),
      restrictedItems: [{ id: 'tart-prod' }, { id: 'new', content: { caloricValue: 1 } }],
    },
  ];
  const sent = fakeBackend(({ url }) => ({
    body: url.endsWith('item-exclusions')
      ? [{ itemId: 'cola', startDateInEpoch: now, endDateInEpoch: now + HOUR }]
      : { recommendationRules },
  }));
  const products = ['dip', 'tart'].map((id) => ({
    id: `${id}-prod`,
    content: { caloricValue: id },
  }));
  // The basket needs store id, channel and service, or no exclusions would be requested.
  const { use } = screenWith({
    storesReducer: { store: { summary: { menu: { catalogs: ['Menu A', 'Menu B'] } } } },
    menuReducer: { response: { categories: [{ categories: [{ products }] }] } },
    cartReducer: { cartData: { store: { storeId: 'S' }, channel: 'app', service: 'pickup' } },
  });

  const { result } = use(() => useGetRecommendedProductsUseCase('burger/1', 'addons'));
  await waitFor(() => expect(result.current.isSuccess).toBe(true));
  // Exclusions are awaited before the item is asked for, so the order is fixed. The slash in
  // 'burger/1' is encoded and stays within one segment.
  expect(sent.map(({ url }) => url.split('/').slice(-2))).toEqual([
    ['pickup', 'item-exclusions'],
    ['items', 'burger%2F1'],
  ]);
  // 'cola' is excluded. 'dip' finds its content under 'dip-prod', 'tart-prod' under its own id,
  // and 'new', which the menu lacks, keeps the content of its rule.
  expect(result.current.data).toEqual({
    recommendationType: 'addons',
    name: [{ value: 'Goes well' }],
    recommendedItems: [
      { id: 'dip', content: { caloricValue: 'dip' } },
      { id: 'tart-prod', content: { caloricValue: 'tart' } },
      { id: 'new', content: { caloricValue: 1 } },
    ].map((item) => ({ ...item, ruleName: [{ value: 'Goes well' }], parentId: 'burger/1' })),
  });
});
