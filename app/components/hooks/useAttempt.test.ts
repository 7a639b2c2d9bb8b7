/*
 * Drives the rendered `useAttempt` hook as a screen would, through its `run` and `isRunning`, with
 * promises from `pending` that hold an attempt open until the test lets it end.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useAttempt } from './useAttempt';

function pending() {
  let finish = () => {};
  // A promise runs its executor at once, so `finish` is already the real `resolve` when it is
  // returned.
  const promise = new Promise<void>((resolve) => (finish = resolve));
  return { promise, finish };
}

test('two presses before anything is drawn run the steps once', async () => {
  const { result } = renderHook(useAttempt);
  const { promise, finish } = pending();
  const steps = jest.fn(() => promise);
  // Both presses use the `run` of one render, so a newly drawn `isRunning` can't be what stops the
  // second.
  const { run } = result.current;
  act(() => {
    void run(steps);
    void run(steps);
  });
  expect(steps).toHaveBeenCalledTimes(1);
  expect(result.current.isRunning).toBe(true);
  await act(async () => finish());
  expect(result.current.isRunning).toBe(false);
});

test('steps that throw free the attempt', async () => {
  const { result } = renderHook(useAttempt);
  // If `run` passed the rejection on, the test would fail here, before the second attempt.
  await act(() => result.current.run(() => Promise.reject(new Error('broken'))));
  expect(await act(() => result.current.run(async () => 'again'))).toBe('again');
});

test('steps learn that their screen is gone', async () => {
  const { result, unmount } = renderHook(useAttempt);
  const { promise, finish } = pending();
  let outcome: Promise<boolean | undefined> | undefined;
  act(() => {
    outcome = result.current.run((isWanted) => promise.then(isWanted));
  });
  unmount();
  finish();
  expect(await outcome).toBe(false);
});
