/*
 * Renders the real tab container with a made-up store and checks which tabs exist and which the
 * bar shows. Each test picks the state of the CMS answer through moreReducer, opens the app and
 * moves fake time on before it looks. Icons on the bar and tabs that can be reached are checked
 * apart, because the container adds tabs that have no icon.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderInApp, tenantOf } from '@/components/testing/renderInApp';
import navigation, { markNavigationReady, tabInFront } from '@/routes/navigation';
import { GET_MORE_CONTENT, REMOVE_All_ITEM } from '@/store/actionTypes';

import { TabContainer } from './TabContainer';

// Jest lifts this call above the imports, so the factory fetches its helper with requireActual
// instead of using an imported name.
jest.mock('./screens', () => jest.requireActual('./testing/blankScreens').blankScreens());
jest.mock('@/content/CMSManager', () => ({ CMSManager: { getInstance: () => ({ client: {} }) } }));

/**
 * marketConfig('home', 'more') gives two icons and a root id of '1'; without ids the root id is
 * null and the icon list is empty.
 */
const marketConfig = (...ids: string[]) => ({
  response: {
    rootSysId: ids.length ? '1' : null,
    moreContent: {
      fields: {
        navigationTray: {
          fields: {
            showLabel: true,
            icons: ids.map((itemId) => ({ fields: { itemId, label: itemId } })),
          },
        },
      },
    },
  },
  error: false,
  isGetMoreContentLoading: false,
});
const unanswered = { response: {}, error: false, isGetMoreContentLoading: true };
const failed = { response: {}, error: true, isGetMoreContentLoading: false };

/**
 * The slices are spread last, so a test can replace the defaults given here.
 */
const open = (slices: object) =>
  renderInApp(
    <NavigationContainer
      ref={(handle) => void navigation.setTopLevelNavigator(handle)}
      onReady={markNavigationReady}
    >
      <TabContainer />
    </NavigationContainer>,
    { country: 'jp', appStateReducer: { userStatus: { localized: true } }, ...slices },
  );

/**
 * The async form also lets promises settle between timers, and act applies the resulting renders.
 */
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
/**
 * queryAllByTestId returns an empty list when nothing matches, so the count can be 0 while the
 * loading page shows.
 */
const items = () => screen.queryAllByTestId('btn-tabIcon').length;

beforeEach(() => jest.useFakeTimers());

describe('without an answer from the CMS', () => {
  test('there are tabs all the same, and it is asked again', async () => {
    const { dispatched, update } = open({ moreReducer: unanswered });
    const answer = (moreReducer: object) => act(async () => void update({ moreReducer }));
    const asked = () => dispatched.filter(({ type }) => type === GET_MORE_CONTENT).length;
    await pass(100);
    expect([items(), asked()]).toEqual([0, 1]);
    await answer(failed);
    expect(items()).toBe(5);
    await pass(2_000);
    expect(asked()).toBe(2);

    await answer(marketConfig('home', 'cart', 'more'));
    expect(items()).toBe(3);
    await answer(marketConfig());
    // An answer without icons leaves the three earlier tabs in place.
    expect(items()).toBe(3);
  });

  // Builds on the test above, which ended with three tabs, so the order of the two matters.
  test('the next start shows the last tabs', async () => {
    open({ moreReducer: unanswered });
    await pass(100);
    expect(items()).toBe(3);
  });
});

test('icons decide only what the bar shows: the app begins at Home, and has a menu and a cart', async () => {
  open({ moreReducer: marketConfig('promos', 'more') });
  await pass(100);
  // Neither icon is Home, so tabNames puts Home in front and the app begins there, though the bar
  // has two items.
  expect([items(), tabInFront()]).toEqual([2, 'home']);
  for (const name of ['order', 'cart'] as const) {
    act(() => navigation.navigate(name));
    expect(tabInFront()).toBe(name);
  }
});

test.each(['in', 'au'] as const)('%s has the offers where its buttons lead', async (country) => {
  open({ tenantReducer: tenantOf(country), moreReducer: marketConfig('home', 'more') });
  await pass(100);
  // Neither tray lists promos, so the tab's presence rests on the tenant's settings alone.
  expect(navigation.isReachable('promos')).toBe(country === 'au');
});

describe('an order of another type', () => {
  const start = () => {
    const { componentOptions, ...tenant } = tenantOf('jp');
    // Copies each level down to app, so the added setting doesn't alter the record that tenantOf
    // returned.
    const app = {
      ...componentOptions.app,
      scheduledDelivery: { clearCartOnChangeDisposition: true },
    };
    return open({
      tenantReducer: { ...tenant, componentOptions: { ...componentOptions, app } },
      moreReducer: marketConfig('home', 'order', 'delivery'),
      storesReducer: { disposition: 'delivery' },
      cartReducer: {
        cartData: { id: 'b1', foodLines: [{ quantity: 1, item: { name: 'Burger' } }] },
      },
    });
  };
  const popUp = jest.spyOn(navigation, 'navigateToPopup').mockImplementation();

  test('takes the customer’s yes along, and leaves the food where it is', async () => {
    const { dispatched } = start();
    await pass(100);
    // Index 1 is the order item, which asks for pickup while the store's disposition is delivery.
    fireEvent.press(screen.getAllByTestId('btn-tabIcon')[1]);
    expect(popUp).not.toHaveBeenCalled();
    fireEvent.press(screen.getByText('continue'));
    expect(popUp).toHaveBeenCalledWith('ModalStoreSelection', {
      orderType: 'pickup',
      clearsCart: true,
    });
    // The wish to empty the cart travels only as clearsCart; pressing continue must not remove
    // anything itself.
    expect(dispatched.map(({ type }) => type)).not.toContain(REMOVE_All_ITEM);
  });
});
