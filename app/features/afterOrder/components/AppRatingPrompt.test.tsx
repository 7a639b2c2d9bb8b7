/*
 * Checks when the rating prompt asks for a review and what it leaves in storage. Each row seeds
 * the order count and the last asking time, renders the prompt under a fixed clock, then compares
 * both stored values and the number of review requests.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { renderInApp } from '@/components/testing/renderInApp';
import { requestStoreReview } from '@/platform/storeReview';
import { settle } from '@/store/testing/testStore';

import { AppRatingPrompt } from './AppRatingPrompt';

jest.mock('@/platform/storeReview', () => ({ requestStoreReview: jest.fn(async () => undefined) }));

const NOW = Date.parse('2026-03-07T12:00:00Z');
const daysAgo = (days: number) => String(NOW - days * 86_400_000);

/** The base record asks on every third order, at most once in 180 days. */
test.each([
  { name: 'a first order', orders: null, asked: null, asks: false, counted: '1' },
  { name: 'a third order', orders: '2', asked: null, asks: true, counted: '3' },
  { name: 'a sixth order too soon', orders: '5', asked: daysAgo(100), asks: false, counted: '5' },
  { name: 'a sixth order in time', orders: '5', asked: daysAgo(181), asks: true, counted: '6' },
])('$name', async ({ orders, asked, asks, counted }) => {
  jest.mocked(requestStoreReview).mockClear();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(NOW);
  // Storage outlives a render, so counts from the previous row must go first.
  await AsyncStorage.clear();
  if (orders) await AsyncStorage.setItem('totalSuccessfulOrder', orders);
  if (asked) await AsyncStorage.setItem('lastNativeRatingCalled', asked);

  await renderInApp(<AppRatingPrompt />);
  // Counting runs in an effect nobody awaits; storage is read only after it has settled.
  await settle();
  // In the third row 5 + 1 = 6 is due, but 100 days is within 180, so the count stays 5.
  expect(await AsyncStorage.getItem('totalSuccessfulOrder')).toBe(counted);
  expect(requestStoreReview).toHaveBeenCalledTimes(asks ? 1 : 0);
  expect(await AsyncStorage.getItem('lastNativeRatingCalled')).toBe(asks ? String(NOW) : asked);
  clock.mockRestore();
});
