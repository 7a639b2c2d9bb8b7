/*
 * Checks the member code and the linking messages against a real store under a faked clock.
 * Actions are sent by hand in place of the service's answers, and pass moves the clock inside act
 * so that the hooks have settled before each expectation.
 */
import { act, render, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import * as types from '@/store/actionTypes';
import { testStore } from '@/store/testing/testStore';

import { linkCardStatusMsg } from '../actions';
import { selectMileage } from '../slices/loyaltyMileageReducer';
import { mileageSubsystem } from '../store';
import { StatusNotice } from './InformationNotification';
import { useMileage } from './useMileage';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
// The payload comes back unencrypted, so the expected codes below can be read.
jest.mock('../rules/cipher', () => ({ encryptQrCode: (payload: string) => payload }));

// Five minutes before the new year, so that the first code's 900 seconds run past midnight: its
// expiry reads 250101001000, ten past twelve on 1 January 2025.
beforeEach(() => jest.useFakeTimers({ now: new Date('2024-12-31T23:55:00') }));
afterEach(() => jest.useRealTimers());

const pass = (seconds: number) => act(() => void jest.advanceTimersByTime(seconds * 1000));

/** No workers run: nothing that is asked for is ever answered. */
async function start() {
  const { store, rehydrated } = testStore([{ ...mileageSubsystem, watchers: [] }]);
  await rehydrated;
  return {
    status: () => selectMileage(store.getState()).linkingStatus,
    send: (action: { type: string; payload?: object }) => act(() => void store.dispatch(action)),
    wrapper: ({ children }: { children: ReactNode }) => (
      <Provider store={store}>{children}</Provider>
    ),
  };
}

test('the code follows its countdown and the cards, without waiting for the service', async () => {
  const { send, wrapper } = await start();
  const hold = (userMiles: object) =>
    send({ type: types.GET_USER_INFO_FROM_MILES_SUCCESS, payload: { userMiles } });
  const { result } = renderHook(useMileage, { wrapper });
  hold({ PontaId: '5' });
  send({ type: types.GET_USER_MILES_SUCCESS, payload: { pickedData: { current_mile: 1 } } });

  // After 899 of 900 seconds one is left, and the expiry is still that of the first window.
  pass(899);
  expect(result.current).toMatchObject({ code: 'R01ED250101001000P5', timerSeconds: 1 });
  // The last second opens a new window at 00:10, which moves the expiry to 00:25 and sets the
  // countdown back to 900.
  pass(1);
  expect(result.current).toMatchObject({ code: 'R01ED250101002500P5', timerSeconds: 900 });
  // Losing the PontaId drops the P5 at the end at once, with the same expiry and no tick needed.
  hold({});
  expect(result.current.code).toBe('R01ED250101002500');
  send({ type: types.RESET_CUSTOMER_INFO });
  expect(result.current.code).toBe('');
});

test('each message has its own five seconds, and outlives the form that showed it', async () => {
  const { send, status, wrapper } = await start();
  const form = render(<StatusNotice onlyFailures />, { wrapper });
  send(linkCardStatusMsg({ success: false, message: 'first' }));
  pass(4);
  send(linkCardStatusMsg({ success: false, message: 'second' }));
  // Eight seconds in, the first message's time ended at the fifth, yet the second still stands
  // because its own runs until the ninth.
  pass(4);
  form.unmount();
  expect(status()).toMatchObject({ message: 'second' });

  render(<StatusNotice />, { wrapper });
  pass(5);
  expect(status()).toEqual({});
});
