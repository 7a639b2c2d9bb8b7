/*
 * Checks with fake timers that the loading indicator comes and goes with the store's loading
 * state, and that its time limit hides the picture without ending the loading that `loader`
 * reports.
 */
import { act, screen } from '@testing-library/react-native';

import environment from '@/config/environment';

import { renderInApp } from '../testing/renderInApp';
import { loader, VynActivityIndicator } from './VynActivityIndicator';

const loading = { contentReducer: { isContentfulLoading: true } };
const idle = { contentReducer: { isContentfulLoading: false } };
const isShown = () => screen.queryByLabelText('loading') !== null;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('shows while the app loads, but no longer than a request may take', () => {
  // Serves directly as the timer's delay, so it matches the 20_000 ms advanced below.
  environment.envVars.requestTimeoutSecs = 20_000;
  const { update, unmount } = renderInApp(<VynActivityIndicator />, loading);
  expect(isShown()).toBe(true);
  act(() => jest.advanceTimersByTime(20_000));
  expect(isShown()).toBe(false);
  expect(loader.getLoader).toBe(true);

  act(() => void update(idle));
  expect(loader.getLoader).toBe(false);
  // A new period mounts a new layer, so the earlier timeout does not keep it hidden.
  act(() => void update(loading));
  expect(isShown()).toBe(true);

  unmount();
  expect(loader.getLoader).toBe(true);
  expect(jest.getTimerCount()).toBe(0);
});
