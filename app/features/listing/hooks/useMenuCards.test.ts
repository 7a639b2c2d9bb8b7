import { act, renderHook } from '@testing-library/react-native';

import { useMenuCards } from './useMenuCards';

jest.mock('@/features/product', () => ({
  quickAdd: () => new Promise((resolve) => setTimeout(() => resolve('added'), 50)),
  shownBeforeAdding: () => undefined,
  useAddDialogs: () => ({ acceptsPrice: async () => true }),
}));

type Handlers = ReturnType<typeof useMenuCards>['handlers'];

const add = (id: string) => (handlers: Handlers) => handlers.isStoreClosedThenShowModel({ id });
const count = (id: string, customizable: boolean) => (handlers: Handlers) =>
  handlers.updateQuantityPlpPage({ id, customizable, increment: true });

test.each([
  ['adds another dish', add('cola'), ['cola']],
  ['opens the lines of a meal', count('meal', true), []],
])('who adds a dish and at once %s gets no add-ons for it', async (_name, next, expected) => {
  jest.useFakeTimers();
  const { result } = await renderHook(() => useMenuCards(() => true, jest.fn()));
  const seen: unknown[] = [];
  for (let millis = 0; millis < 2000; millis += 50) {
    await act(async () => {
      if (millis === 0) void add('burger')(result.current.handlers);
      if (millis === 400) void next(result.current.handlers);
      await jest.advanceTimersByTimeAsync(50);
    });
    const offered = result.current.addOns?.itemSelectedId;
    if (offered !== seen.at(-1)) seen.push(offered);
  }
  expect(seen).toEqual(expected);
});
