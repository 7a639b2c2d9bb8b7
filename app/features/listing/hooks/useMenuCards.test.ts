import { act, renderHook } from '@testing-library/react-native';

import { useMenuCards } from './useMenuCards';

const mockAnswers: Record<string, number> = { burger: 50, cola: 50 };
jest.mock('@/features/product', () => ({
  quickAdd: ({ id }: { id: string }) =>
    new Promise((resolve) => setTimeout(() => resolve('added'), mockAnswers[id])),
  shownBeforeAdding: () => undefined,
  useAddDialogs: () => ({ acceptsPrice: async () => true }),
}));

test('of two dishes that are added one right after the other, the last one offers its add-ons', async () => {
  jest.useFakeTimers();
  const { result } = await renderHook(() => useMenuCards(() => true, jest.fn()));
  const press = (id: string) => void result.current.handlers.isStoreClosedThenShowModel({ id });
  const seen: unknown[] = [];
  for (let millis = 0; millis < 2000; millis += 50) {
    await act(async () => {
      if (millis === 0) press('burger');
      if (millis === 400) press('cola');
      await jest.advanceTimersByTimeAsync(50);
    });
    const offered = result.current.addOns?.itemSelectedId;
    if (offered !== seen.at(-1)) seen.push(offered);
  }
  expect(seen).toEqual(['cola']);
});
