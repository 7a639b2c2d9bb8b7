/*
 * Holds useOffersDeals to the rule that only the newest request counts. The mocked getOffersDeals
 * leaves its first call pending, a change of customer brings a second call that resolves with
 * true, and the first then resolves with false. The hook must stay loaded and not failed.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { basketSubsystem } from '@/features/basket/store';
import { setUserParams } from '@/store/appState';
import { testStore } from '@/store/testing/testStore';

import { getOffersDeals } from '../steps/lists';
import { useOffersDeals } from './useOffersDeals';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('../steps/lists', () => ({
  getOffersDeals: jest.fn(),
  removeNotAvailableCoupon: jest.fn(),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Matches the hook's settling time of 1000 ms, so its timer fires. The async variant also lets
 * promise callbacks run, which a resolved answer needs to reach the state.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));

test('a basket that could not be made in the end does not undo a later answer', async () => {
  const { store } = testStore([{ ...basketSubsystem, watchers: [] }]);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  let failToMakeBasket: (wasSent: boolean) => void = () => undefined;
  jest
    .mocked(getOffersDeals)
    .mockReturnValueOnce(new Promise((resolve) => (failToMakeBasket = resolve)))
    .mockResolvedValue(true);
  const { result } = renderHook(useOffersDeals, { wrapper });
  await settle();
  expect(result.current.isLoading).toBe(true);

  // Both flags are part of the hook's question, so its effect starts a new timer and asks again.
  act(() => void store.dispatch(setUserParams({ loggedIn: true, localized: true })));
  await settle();
  expect(result.current.isLoading).toBe(false);
  await act(async () => failToMakeBasket(false));
  expect(result.current).toMatchObject({ isLoading: false, hasFailed: false });
});
