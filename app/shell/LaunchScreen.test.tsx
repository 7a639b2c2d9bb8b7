/*
 * Checks when the app hides the platform's launch screen, with a mocked hide function and a clock
 * that the tests move by hand.
 */
import { act, render, screen } from '@testing-library/react-native';

import { hideLaunchScreen } from '@/platform/launchScreen';

import { LaunchScreen } from './LaunchScreen';

jest.mock('@/platform/launchScreen', () => ({ hideLaunchScreen: jest.fn(async () => undefined) }));

beforeEach(() => {
  jest.useFakeTimers();
  // `isHidden` counts calls, so those of an earlier test must go.
  jest.mocked(hideLaunchScreen).mockClear();
});
afterEach(() => jest.useRealTimers());

const isHidden = () => jest.mocked(hideLaunchScreen).mock.calls.length > 0;

test('the platform’s launch screen stays until there is something to say', async () => {
  await render(<LaunchScreen isOnline={false} />);
  // The offline limit is 2000 ms: 1900 falls short of it, and 200 more make 2100.
  await act(async () => jest.advanceTimersByTime(1900));
  expect(isHidden()).toBe(false);
  await act(async () => jest.advanceTimersByTime(200));
  expect(isHidden()).toBe(true);
  screen.getByText(/No internet connection/);
});

test('it goes at once for a page that lies over it, such as that of a failed start', async () => {
  await render(<LaunchScreen isSilent />);
  expect(isHidden()).toBe(true);
});
