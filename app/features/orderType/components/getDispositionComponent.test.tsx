/*
 * Renders the header for four kinds of page, first for a customer without an order and then for
 * one with an order, and checks that exactly one fitting bar appears.
 */
import { screen } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';

import { getDispositionModuleHeader } from './getDispositionComponent';

// The string becomes a bare element that can be counted by type. OrdersUnderWay is absent from
// this mock, which works because the header is built with an empty screenName and so leaves it
// out.
jest.mock('./LocalDispositionStarter', () => ({ LocalDispositionStarter: 'OrderInHand' }));

const start = { fields: { title: 'APP - Disposition - Start Order' } };
const change = { fields: { name: 'APP - Disposition - Change' } };

test.each([
  ['the page for customers without an order', [start]],
  ['the page for those with one', [{ fields: {} }, change]],
  ['a page without a bar', [{ fields: {} }]],
  ['no page', undefined],
])('%s has the one bar that fits the order', (_, blocks) => {
  const draw = (localized: boolean) =>
    renderInApp(<>{getDispositionModuleHeader(blocks)}</>, {
      appStateReducer: { userStatus: { localized } },
    });
  const { unmount } = draw(false);
  expect(screen.getAllByTestId('btn-startYourOrder')).toHaveLength(1);
  unmount();
  draw(true);
  expect(screen.queryByTestId('btn-startYourOrder')).toBeNull();
  expect(screen.UNSAFE_getAllByType('OrderInHand' as never)).toHaveLength(1);
});
