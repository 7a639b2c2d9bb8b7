/*
 * Checks the price texts by drawing `renderPrice` with a fixed price of 1500 minor units and a
 * factor of 100, that is $15.00, and varying only the properties and the tax flag.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { convertCurrency, renderPrice } from './priceTexts';

const former = (value: string) => [{ key: 'baseprice', value }];
const draw = (properties: { key: string; value: string }[], withoutTax = false) =>
  render(renderPrice([{ price: 1500 }], properties, {}, 'AUD', 'en-AU', 100, withoutTax));

const isStruck = (text: string) =>
  StyleSheet.flatten(screen.getByText(text).props.style).textDecorationLine === 'line-through';

test('writes amounts as the country does, without a blank in them', () => {
  expect(convertCurrency(1500, 'INR', 'en-IN', 100)).toBe('₹15.00');
  expect(convertCurrency(undefined, 'INR', 'en-IN', 100)).toBe('₹0.00');
});

test('strikes a former price through, and tells screen readers', () => {
  // The first `baseprice` entry counts, and its fraction is cut off: 1999.9 becomes 1999, or
  // $19.99.
  draw([...former('1999.9'), ...former('1')]);
  expect(isStruck('$15.00')).toBe(false);
  expect(isStruck('$19.99')).toBe(true);
  expect(screen.getByLabelText(/^.+ \$19\.99$/)).toHaveTextContent('$19.99');
});

// As numbers these are 0, 0 and NaN, and none is greater than 0.
test.each(['0', ' ', 'none'])('takes "%s" for no former price', (value) => {
  draw(former(value));
  expect(screen.getAllByText(/\$/)).toHaveLength(1);
});

test('shows the price without tax where the country wants it', () => {
  draw([{ key: 'pricewithouttax', value: '1300' }], true);
  expect(screen.getByText('$13.00')).toBeOnTheScreen();
});
