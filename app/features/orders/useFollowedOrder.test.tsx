/*
 * Checks the hook through a small page that prints nothing but the order's status. The tests
 * render it over a preset store, then change the store, the focus, the open pages or the answer of
 * the mocked `answerTo`. Fake time sets off the reads, and the number of `answerTo` calls or the
 * dispatched actions show what the hook did.
 */
import { useIsFocused } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { renderInApp } from '@/components/testing/renderInApp';
import { answerTo } from '@/store/answerTo';

import { useFollowedOrder } from './useFollowedOrder';

// Only the focus is replaced, so that a test can lay another page on top; the rest of the module
// stays real because the app's wrapper may need it.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: jest.fn(() => true),
}));
jest.mock('@/store/answerTo');

function Following({ polls = false }) {
  const { order } = useFollowedOrder('A', { pollAfter: () => (polls ? 1000 : null) });
  return <Text>{order?.status}</Text>;
}

/**
 * Both ids matter: the hook takes the order by `orderAccepted.id`, and on closing compares its own
 * id with `followedOrderId` before it resets the slice.
 */
const following = (id: string, status: string) => ({
  appStateReducer: { userStatus: { loggedIn: true } },
  postOrderReducer: { followedOrderId: id, orderAccepted: { id, status } },
});
/**
 * The async variant also lets promises settle between timers, so the mocked answer has arrived
 * when this ends.
 */
const pass = () => act(() => jest.advanceTimersByTimeAsync(1000));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('another order and a failed read leave the page as it is; the poll ends with the page', async () => {
  const read = jest.mocked(answerTo).mockResolvedValue({ ok: false } as never);
  const { update, unmount } = renderInApp(<Following polls />, following('A', 'cooking'));
  act(() => void update(following('B', 'cancelled')));
  await pass();
  expect(screen.getByText('cooking')).toBeTruthy();

  read.mockResolvedValue({ ok: true, response: { id: 'A', status: 'ready' } } as never);
  await pass();
  expect(screen.getByText('ready')).toBeTruthy();

  unmount();
  await pass();
  expect(read).toHaveBeenCalledTimes(2);
});

test('a page that does not poll reads on as long as nobody can be sure that the order stands', async () => {
  const statuses = ['processing', 'payment-failed'];
  jest
    .mocked(answerTo)
    .mockReset()
    .mockImplementation(
      async () => ({ ok: true, response: { id: 'A', status: statuses.shift() } }) as never,
    );
  const { update, rerender } = renderInApp(<Following />, following('A', 'processing'));
  act(() => void update(following('', '')));
  // Goes in steps because React renders what changed as each `act` ends, and only that render sets
  // the timer for the next read.
  const passMinutes = async () => {
    for (let minute = 0; minute < 5; minute += 1) {
      await act(() => jest.advanceTimersByTimeAsync(60_000));
    }
  };
  // Another page lies on it.
  jest.mocked(useIsFocused).mockReturnValue(false);
  rerender(<Following />);
  await passMinutes();
  expect(answerTo).not.toHaveBeenCalled();
  jest.mocked(useIsFocused).mockReturnValue(true);
  rerender(<Following />);
  await passMinutes();
  expect(screen.getByText('payment-failed')).toBeTruthy();
  expect(answerTo).toHaveBeenCalledTimes(2);
});

// Both pages add 'A' to the hook's shared list. Closing the receipt leaves one entry, so nothing
// is dispatched; closing the summary removes the last.
test('the slice keeps the order until its last page closes', () => {
  const pages = (...names: string[]) => (
    <>
      {names.map((name) => (
        <Following key={name} />
      ))}
    </>
  );
  const { rerender, dispatched } = renderInApp(
    pages('summary', 'receipt'),
    following('A', 'ready'),
  );
  rerender(pages('summary'));
  expect(dispatched).toEqual([]);
  rerender(pages());
  expect(dispatched).toEqual([{ type: 'RESET_POST_ORDER' }]);
});
