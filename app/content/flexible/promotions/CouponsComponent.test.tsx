/*
 * Tests the coupon list as drawn inside the app: where a tap leads, when taps are ignored, what
 * stands in for missing coupons, and which source is picked. Most tests use draw, which feeds the
 * component a plain result that answer can replace later. One test runs a real query instead,
 * because there the component itself has to ask for new coupons. Navigation is spied on and does
 * not happen.
 */
import { QueryClient, useQuery } from '@tanstack/react-query';
import { act, fireEvent, waitFor } from '@testing-library/react-native';

import { renderInApp, tenantOf } from '@/components/testing/renderInApp';
import { CouponRemediation } from '@/domain/coupons/Coupon';
import { PageModuleType, type PromotionListModule } from '@/domain/flexibleContent/models';
import navigation from '@/routes/navigation';
import { storablePlace } from '@/routes/place';

import { getCouponsUseCase } from '../getCouponsUseCase';
import { CouponsComponent, type CouponsResult } from './CouponsComponent';

const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue();
const openPopup = jest.spyOn(navigation, 'navigateToPopup').mockReturnValue();
// Clearing forgets the calls but keeps the mocked return values, so navigation stays switched off
// in all tests.
beforeEach(() => jest.clearAllMocks());

/**
 * The template and the background image matter beyond the drawing: the popup of a deal receives
 * both.
 */
const module: PromotionListModule = {
  type: PageModuleType.Promotion,
  title: 'Deals',
  promoType: 'Public',
  layout: 'List',
  description: null,
  plainTextDescription: null,
  pictogram: null,
  productBackgroundImage: null,
  backgroundStyle: 'Dark',
};
/**
 * The action decides the target: "/pdp/42" leads to the product page with item 42, while
 * "rewardsOverlay/PICNIC" opens the popup of the deal.
 */
const burger = { code: 'BURGER', title: 'Burger', cardActionRNA: '/pdp/42' };
const picnic = { code: 'PICNIC', title: 'Picnic', cardActionRNA: 'rewardsOverlay/PICNIC' };

/**
 * Slices replace the default ones whole, without merging: a test that passes storesReducer must
 * give the store and the order type together if it needs both.
 */
function draw(first: CouponsResult, slices = {}) {
  let result = first;
  // The source reads the variable at each render. Module and source are new values every time, yet
  // the list keeps its state, since neither serves as a component type.
  const element = () => <CouponsComponent module={{ ...module }} getCoupons={() => result} />;
  const screen = renderInApp(element(), {
    appStateReducer: { userStatus: { localized: true } },
    storesReducer: { store: { id: '1' }, disposition: 'delivery' },
    ...slices,
  });
  return {
    ...screen,
    // The result has to be set before the new render, which is when the source reads it.
    answer: (next: CouponsResult) => {
      result = next;
      screen.rerender(element());
    },
  };
}

test('a tap opens the product or the deal', () => {
  const { getByText } = draw({ data: [burger, picnic] });
  fireEvent.press(getByText('Burger'));
  expect(navigate).toHaveBeenCalledWith('PDP', {
    isTileClicked: true,
    isNavigatedFromDeepLink: false,
    itemId: '42',
    productId: 'BURGER',
  });
  fireEvent.press(getByText('Picnic'));
  expect(openPopup).toHaveBeenCalledWith('RewardsActionModal', {
    coupon: picnic,
    productBackgroundImage: null,
    backgroundStyle: 'Dark',
  });
});

test('the page of a deal with an obstacle can be stored, to come back to it after signing in', () => {
  const signIn = new CouponRemediation({ translationKey: 'x' }, true, '', '', undefined, 'warn');
  fireEvent.press(draw({ data: [{ ...picnic, remediations: [signIn] }] }).getByText('Picnic'));
  // The parameters are taken from the recorded call, so the check covers what is really passed to
  // the popup, including the CouponRemediation instance inside the coupon.
  const [name, params] = openPopup.mock.calls[0];
  expect(storablePlace({ routes: [{ name, params }] })?.routes).toHaveLength(1);
});

test('where everybody sees deals, a customer without a store chooses one first', () => {
  // Copies the tenant level by level to switch on one flag, leaving its other settings and the
  // shared object as they are.
  const { componentOptions, ...tenant } = tenantOf('au');
  const coupons = { ...componentOptions?.coupons, showOnlineCouponsNonLocalizedUsers: true };
  const { getByText } = draw(
    { data: [burger] },
    {
      tenantReducer: { ...tenant, componentOptions: { ...componentOptions, coupons } },
      appStateReducer: { userStatus: { localized: false } },
    },
  );
  fireEvent.press(getByText('Burger'));
  // Comparing the whole list of calls also proves that no second popup was opened.
  expect(openPopup.mock.calls).toEqual([['ModalSelectOrderType']]);
});

// Loading alone does not block taps: the store and the order type stay the same here, so the
// coupons on screen still belong to the order.
test.each([
  ['the list', { isFetching: true }, {}],
  ['the menu', {}, { menuReducer: { isLoading: true } }],
  ['the content', {}, { contentReducer: { isContentfulLoading: true } }],
])('a tap counts while %s is read again for the same order', (_, result, slices) => {
  fireEvent.press(draw({ data: [picnic], ...result }, slices).getByText('Picnic'));
  expect(openPopup).toHaveBeenCalledTimes(1);
});

test('after a change of order type, taps wait for the coupons that belong to it', () => {
  const { getByText, update, answer } = draw({ data: [burger], dataUpdatedAt: 1 });
  // Forgets earlier calls first, so that each answer speaks of this one press.
  const tap = () => {
    navigate.mockClear();
    fireEvent.press(getByText('Burger'));
    return navigate.mock.calls.length === 1;
  };
  expect(tap()).toBe(true);

  // The coupons on screen now date from before the change. Neither a running request nor its end
  // with the old time 1 frees the taps; a later time does.
  act(() => void update({ storesReducer: { store: { id: '1' }, disposition: 'pickup' } }));
  expect(tap()).toBe(false);
  answer({ data: [burger], dataUpdatedAt: 1, isFetching: true });
  expect(tap()).toBe(false);
  answer({ data: [burger], dataUpdatedAt: 1 });
  expect(tap()).toBe(false);
  // One millisecond ahead, so that the answer is later than the change even if both fall within
  // the same millisecond.
  answer({ data: [burger], dataUpdatedAt: Date.now() + 1 });
  expect(tap()).toBe(true);

  act(() => void update({ storesReducer: { store: { id: '2' }, disposition: 'pickup' } }));
  expect(tap()).toBe(false);
  // This answer has no time, which counts as 0, but a different list of coupons is enough to free
  // the taps.
  answer({ data: [burger, picnic] });
  expect(tap()).toBe(true);
});

test('a change that brings no other coupons has them read anew, so that taps count again', async () => {
  // Each request leaves its resolver here, so the test decides when it is answered, and the length
  // tells how many were sent.
  const answers: (() => void)[] = [];
  const queryFn = () =>
    new Promise<(typeof burger)[]>((resolve) => answers.push(() => resolve([burger])));
  // Infinite times keep the query from going stale or leaving a clean-up timer behind. The second
  // request can therefore come only from the component's own refresh.
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  const useDeals = () => useQuery({ queryKey: ['deals'], queryFn, staleTime: Infinity }, client);
  const { findByText, getByText, update } = renderInApp(
    <CouponsComponent module={module} getCoupons={useDeals} />,
  );
  await waitFor(() => expect(answers).toHaveLength(1));
  answers[0]();
  await findByText('Burger');
  act(() => void update({ storesReducer: { store: { id: '2' } } }));
  await waitFor(() => expect(answers).toHaveLength(2));
  fireEvent.press(getByText('Burger'));
  expect(navigate).not.toHaveBeenCalled();
  // The second answer equals the first, so the query keeps the same data object and just its time
  // moves on.
  answers[1]();
  // The press is repeated, because the moment at which the new answer reaches the component is not
  // known.
  await waitFor(() => {
    fireEvent.press(getByText('Burger'));
    expect(navigate).toHaveBeenCalled();
  });
});

// Texts are looked up by their translation keys, which is what the tests get to see on screen.
test('an empty list says so, without a title; one on its way has its title', () => {
  const { queryByText, answer } = draw({ isLoading: true });
  expect(queryByText('Deals')).toBeTruthy();
  answer({ data: [] });
  expect(queryByText('Deals')).toBeNull();
  expect(queryByText('noCouponsAvailableMessageRewards')).toBeTruthy();
});

test('a list that could not be read says so, and is read again on request', () => {
  const refetch = jest.fn();
  const { getByText, getByTestId, queryByText, answer } = draw({ isError: true, refetch });
  expect(queryByText('noCouponsAvailableMessageRewards')).toBeNull();
  fireEvent.press(getByTestId('btn-retryCoupons'));
  expect(refetch).toHaveBeenCalledTimes(1);
  // A new attempt counts as loading although the error is still set, so the notice goes. A paused
  // request brings it back, and coupons already read win over an error.
  answer({ isError: true, isFetching: true });
  expect(queryByText('couponsNotLoaded')).toBeNull();
  answer({ isPaused: true });
  expect(getByText('couponsNotLoaded')).toBeTruthy();
  answer({ data: [burger], isError: true });
  expect(getByText('Burger')).toBeTruthy();
});

test('coupons come from where the user stands', () => {
  // The arguments after the kind are: shown to everyone, localized, logged in. Menu ignores all
  // three, and an unknown kind or null gives no source.
  const sources = [
    getCouponsUseCase('Menu', true, false, false),
    getCouponsUseCase('Public', false, false, false),
    getCouponsUseCase('Private', true, true, false),
    getCouponsUseCase('Public', true, false, true),
    getCouponsUseCase('Public', true, false, false),
    getCouponsUseCase('Loyalty', true, true, true),
    getCouponsUseCase(null, false, true, true),
  ];
  // The sources are hooks, so they are compared by name and not called outside a component.
  expect(sources.map((source) => source?.name)).toEqual([
    'useGetMenuCouponsUseCase',
    'useGetApplicableCouponsUseCase',
    'useGetApplicableCouponsUseCase',
    'useGetPromotionLoggedInUseCase',
    'useGetPromotionUseCase',
    undefined,
    undefined,
  ]);
});
