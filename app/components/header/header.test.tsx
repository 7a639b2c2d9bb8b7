/*
 * Tests where the header's buttons lead and what they dispatch. The navigation methods are
 * replaced by silent spies, and destination() reads from them which single way out was taken. The
 * rules are first called directly with tables of cases; after that the buttons are rendered and
 * pressed by their accessible names. The spies are shared by the tests, so their calls are cleared
 * before each one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import type { BasketLine } from '@/records/basket';
import navigation from '@/routes/navigation';

import { renderInApp } from '../testing/renderInApp';
import {
  closeModal,
  navigateBack,
  registerSignIn,
  VynHeaderBackButton,
  VynHeaderCloseButton,
  VynHeaderCloseButtonCallback,
  VynHeaderIconContainer,
  VynReorderBackButton,
  VynReorderCloseButton,
} from '.';

/**
 * The rules look at the number of lines alone, so one incomplete line is enough for a filled
 * basket.
 */
const LINES = [{ quantity: 1 }] as BasketLine[];

const navigate = jest.spyOn(navigation, 'navigate').mockImplementation();
const goBack = jest.spyOn(navigation, 'navigateBack').mockImplementation();
const popToTop = jest.spyOn(navigation, 'navigatePopToTop').mockImplementation();

// Clears the recorded calls but keeps the empty implementations, so real navigation stays switched
// off.
beforeEach(() => jest.clearAllMocks());

/** Where the last press led: a route, "back" or "top". */
function destination(): string | undefined {
  const [route] = navigate.mock.lastCall ?? [];
  // A spy without calls contributes 0 or undefined, which the filter drops. After one navigateBack
  // the list is [undefined, "back", 0] and "back" remains.
  const ways = [route, goBack.mock.calls.length && 'back', popToTop.mock.calls.length && 'top'];
  const taken = ways.filter(Boolean);
  // Fails when a press used two kinds of navigation at once, which returning the first alone would
  // conceal.
  expect(taken.length).toBeLessThan(2);
  return taken[0] as string | undefined;
}

describe('the X', () => {
  // The neutral case: nothing asked for, no basket and no store, which leads back. Each row below
  // states just its differences from it.
  const start = {
    navigateTo: '',
    redirectToCheckout: false,
    foodLines: undefined as BasketLine[] | undefined,
    navigateToHome: false,
    isLocalised: false,
    showGenericMenu: false,
    isNavigateBack: false,
  };

  // The rows fix the precedence. A filled basket with redirectToCheckout beats a named target, a
  // named target beats navigateToHome, and isNavigateBack cancels navigateToHome. The "order"
  // route needs a store or the general menu; otherwise it becomes "home".
  test.each([
    [{}, 'back'],
    [{ navigateToHome: true }, 'home'],
    [{ navigateToHome: true, isNavigateBack: true }, 'back'],
    [{ redirectToCheckout: true, foodLines: LINES, navigateTo: 'more' }, 'Checkout'],
    [{ redirectToCheckout: true, foodLines: [] }, 'back'],
    [{ redirectToCheckout: true, foodLines: [], navigateToHome: true }, 'home'],
    [{ navigateTo: 'more' }, 'more'],
    [{ navigateTo: 'order' }, 'home'],
    [{ navigateTo: 'order', showGenericMenu: true }, 'order'],
    [{ navigateTo: 'order', isLocalised: true }, 'order'],
  ])('with %j leads to %s', (changes, expected) => {
    const at = { ...start, ...changes };
    closeModal(
      at.navigateTo,
      at.redirectToCheckout,
      at.foodLines,
      at.navigateToHome,
      false,
      jest.fn(),
      at.isLocalised,
      at.showGenericMenu,
      at.isNavigateBack,
    );
    expect(destination()).toBe(expected);
  });

  test('ends a pending scroll of the coupon lists, also on its way to the checkout', () => {
    // closeModal dispatches the scroll action if the tenant's options ask for it, so this test
    // depends on the options of the chosen country.
    const cart = { cartReducer: { cartData: { foodLines: LINES } } };
    const { dispatched } = renderInApp(<VynHeaderCloseButton redirectToCheckout />, {
      country: 'in',
      ...cart,
    });
    fireEvent.press(screen.getByRole('button', { name: 'close' }));
    expect(dispatched).toEqual([{ type: 'SCROLL_TO_INDEX', payload: {} }]);
    expect(destination()).toBe('Checkout');
  });
});

describe('the back arrow', () => {
  // Row four differs from the X: with an empty basket the checkout flow leads home even though
  // "more" was named. With lines in the basket, the named target or a plain step back applies
  // again.
  test.each([
    ['', false, 'back', undefined],
    ['popToTop', false, 'top', undefined],
    ['more', false, 'more', undefined],
    ['more', true, 'home', undefined],
    ['more', true, 'more', LINES],
    ['', true, 'back', LINES],
  ])('to "%s", from a checkout flow: %s, leads to %s', (target, toCheckout, expected, lines) => {
    navigateBack(target, toCheckout, lines);
    expect(destination()).toBe(expected);
  });

  test('turns back the pages of a web view first', () => {
    const webView = { current: { goBack: jest.fn() } };
    navigateBack('', false, undefined, webView, { canGoBack: true });
    expect(webView.current.goBack).toHaveBeenCalledTimes(1);
    // The press was used up inside the web page, so the screen itself must not have moved.
    expect(destination()).toBeUndefined();
    navigateBack('', false, undefined, webView, { canGoBack: false });
    expect(destination()).toBe('back');
  });

  test('takes one of two quick presses where a second would leave two screens', () => {
    // Fake timers must be in place before the button is rendered, since its first press starts the
    // timer that unlocks it.
    jest.useFakeTimers();
    const before = jest.fn();
    renderInApp(<VynHeaderBackButton applyDebounce addtionalBackClick={before} />);
    const press = () => fireEvent.press(screen.getByRole('button', { name: 'goBack' }));

    press();
    act(() => jest.advanceTimersByTime(300));
    // 300 ms after the first press the lock of 500 ms still holds, so neither the extra callback
    // nor the navigation runs.
    press();
    expect(before).toHaveBeenCalledTimes(1);
    act(() => jest.advanceTimersByTime(300));
    // Now 600 ms have passed and the lock has ended, which brings the count of steps back to two.
    press();
    expect(goBack).toHaveBeenCalledTimes(2);
    jest.useRealTimers();
  });
});

test('a callback may keep the way out to itself', () => {
  const { rerender } = renderInApp(<VynHeaderCloseButtonCallback closeCallback={() => true} />);
  fireEvent.press(screen.getByRole('button'));
  // Must be checked before the second press, because the spies are not cleared within a test.
  expect(destination()).toBeUndefined();
  rerender(<VynHeaderCloseButtonCallback />);
  fireEvent.press(screen.getByRole('button'));
  expect(destination()).toBe('back');
});

describe('leaving a quick reorder', () => {
  // Compared as an ordered list, so the order in which the actions are dispatched is part of the
  // test. The first one gives back the order type that the record carries.
  const leaving = [
    { type: 'SELECTED_DISPOSITION', payload: { selectedDisposition: 'delivery' } },
    {
      type: 'REORDER_STORE_DISPOSITION',
      payload: { disposition: '', store: {}, geolocationResult: [] },
    },
    { type: 'SET_REORDER', payload: { reorder: false } },
  ];

  test('by the X leads to where it began, and leaves the cart alone', () => {
    const dispatch = jest.fn();
    const record = { dispatch, disposition: 'delivery', navigateTo: 'account' };
    renderInApp(<VynReorderCloseButton {...record} />);
    fireEvent.press(screen.getByRole('button', { name: 'close' }));
    // The dispatch mock records each call as a list of arguments; the action is the first.
    const actions = dispatch.mock.calls.map(([action]) => action);
    expect(actions).toEqual(leaving);
    expect(destination()).toBe('account');
  });

  test('by the arrow leaves the basket alone', () => {
    const dispatch = jest.fn();
    const record = { dispatch, disposition: 'delivery' };
    renderInApp(<VynReorderBackButton {...record} />);
    fireEvent.press(screen.getByRole('button', { name: 'goBack' }));
    expect(dispatch.mock.calls.map(([action]) => action)).toEqual(leaving);
    expect(destination()).toBe('back');
  });
});

test('the account icon signs a guest in and shows a member the account', () => {
  const signIn = jest.fn();
  // Replaces the sign-in function held at module level, which stays in place for whatever renders
  // afterwards.
  registerSignIn(signIn);
  const press = () => fireEvent.press(screen.getByRole('button', { name: 'account' }));
  const { update } = renderInApp(<VynHeaderIconContainer />);
  press();
  expect(signIn).toHaveBeenCalledTimes(1);
  expect(destination()).toBeUndefined();

  // The void makes the callback return undefined, so act runs synchronously whatever update
  // returns.
  act(() => void update({ appStateReducer: { userStatus: { loggedIn: true } } }));
  press();
  // Still one call from the guest's press: the member's press took the other branch.
  expect(signIn).toHaveBeenCalledTimes(1);
  expect(destination()).toBe('account');
});
