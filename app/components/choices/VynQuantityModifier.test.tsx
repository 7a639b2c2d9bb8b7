/*
 * Renders the stepper inside the app's providers with a chosen tenant, then checks which buttons
 * are enabled, how the count moves and what is reported. The table covers the bounds one by one;
 * the later tests cover presses, the notice about the maximum and the spoken labels.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { renderInApp, tenantOf } from '../testing/renderInApp';
import { VynQuantityModifier } from './VynQuantityModifier';

type Props = ComponentProps<typeof VynQuantityModifier>;

const minus = () => screen.getByTestId('btn-decraseQuantity');
const plus = () => screen.getByTestId('btn-increaseQuantity');
const count = () => screen.getByTestId('txt-updatedQuantity').props.children;

const stepper = (props: Props, tenant = tenantOf('au')) =>
  renderInApp(<VynQuantityModifier {...props} />, { tenantReducer: tenant });

/**
 * Gives minus first, then plus: 'false,true' means that minus is disabled and plus can be pressed.
 */
const enabled = () =>
  [minus(), plus()].map((button) => !button.props.accessibilityState?.disabled).join();

const au = tenantOf('au');
/** Countries differ in whether the last item can be removed, and in the limit of a line. */
const removable = tenantOf('in');
const limitedTo5 = { ...au, maxItemCountPerLineItem: 5 };

// Bounds come as text, number or false, as menu data has them. In the row with the line limit, the
// quantity is the default 1 but `totalCount` is 5, which reaches the limit and disables plus;
// minus is disabled because this tenant keeps the last item.
test.each<[string, Props, typeof au, string]>([
  ['the lowest count', {}, au, 'false,true'],
  ['a count in between', { quantity: 2 }, au, 'true,true'],
  ['the last item where it can be removed', {}, removable, 'true,true'],
  ['a minimum', { quantity: 2, minQuantity: '2' }, au, 'false,true'],
  ['a minimum of false', { quantity: 0, minQuantity: false }, removable, 'false,true'],
  ['a maximum', { quantity: 3, maxQuantity: '3' }, au, 'true,false'],
  ['no maximum', { quantity: 3, maxQuantity: false }, au, 'true,true'],
  ['the limit of a line', { totalCount: 5 }, limitedTo5, 'false,false'],
  ['a product that is not to be had', { quantity: 2, disabledAddToCart: true }, au, 'false,false'],
])('minus and plus at %s', (_, props, tenant, expected) => {
  stepper(props, tenant);
  expect(enabled()).toBe(expected);
});

test('on a product’s page the count follows the presses', () => {
  const onAdd = jest.fn();
  stepper({ quantity: 2, onAdd });
  fireEvent.press(plus());
  expect(onAdd).toHaveBeenCalledWith(3, 2);
  expect(count()).toBe(3);
});

// Both presses start from the unchanged 2, so both ask for 3. The count moves when the new
// `quantity` arrives.
test('on a list the count waits for the basket', () => {
  const onAdd = jest.fn();
  const { rerender } = stepper({ quantity: 2, onAdd, isFromPLP: true });
  fireEvent.press(plus());
  fireEvent.press(plus());
  expect(onAdd.mock.calls).toEqual([
    [3, 2],
    [3, 2],
  ]);
  expect(count()).toBe(2);
  rerender(<VynQuantityModifier quantity={3} isFromPLP />);
  expect(count()).toBe(3);
});

// Plus is disabled in both renders, but the first has no maximum to speak of. The second has 3 of
// at most 3.
test('asks for a word about the limit, but only where there is one', () => {
  const renderMaxLimitToast = jest.fn();
  const { rerender } = stepper({ quantity: 3, disabledAddToCart: true, renderMaxLimitToast });
  expect(renderMaxLimitToast).not.toHaveBeenCalled();
  rerender(<VynQuantityModifier quantity={3} maxQuantity={3} {...{ renderMaxLimitToast }} />);
  expect(renderMaxLimitToast).toHaveBeenCalledTimes(1);
});

// The default quantity of 1 can't be lowered for this tenant, so minus carries the extra word. The
// expected texts are translation keys followed by the product's name.
test('tells readers what it counts and what cannot be pressed', () => {
  stepper({ productName: 'Burger' });
  expect(minus().props.accessibilityLabel).toBe('cartMinusBlackBurger disabled');
  expect(plus().props.accessibilityLabel).toBe('cartAddBurger');
});
