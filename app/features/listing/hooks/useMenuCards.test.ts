/*
 * Plays timed presses and absences against the card hook on fake timers, and checks whose add-ons
 * and suggestions come up, and when. The product feature is mocked, while the hooks that handle
 * presses and calm are the real ones. Each table row maps milliseconds to deeds, which `watch`
 * carries out in steps of 100 over five seconds.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useMenuCards } from './useMenuCards';
import { useOnceCalm } from './useOnceCalm';

jest.mock('@/features/product', () => ({
  // Adding takes 200 ms, so leaving at 100 falls before the dish is in and leaving at 400 after
  // it.
  quickAdd: () => new Promise((resolve) => setTimeout(() => resolve('added'), 200)),
  updateModifierQuantity: async () => 'changed',
  shownBeforeAdding: () => undefined,
  useAddDialogs: () => ({ acceptsPrice: async () => true }),
}));

type Press = (cards: ReturnType<typeof useMenuCards>) => Promise<unknown>;
/** What the customer does, and when. */
type Deeds = Record<number, Press | 'leaves' | 'returns'>;

const add =
  (id: string): Press =>
  ({ handlers }) =>
    handlers.isStoreClosedThenShowModel({ id });
const count =
  (id: string, customizable = false): Press =>
  ({ handlers }) =>
    handlers.updateQuantityPlpPage({ id, customizable, increment: true });

/** When the add-ons of which dish would come up, and when the suggestions under it. */
async function watch(deeds: Deeds) {
  jest.useFakeTimers();
  const { result, rerender } = await renderHook(
    ({ isFocused }: { isFocused: boolean }) => {
      const cards = useMenuCards(isFocused, jest.fn());
      // The card hook hands out the add-ons at once but its suggestions only once calm, so the
      // wait is added here for the add-ons alone.
      return { cards, addOns: useOnceCalm(cards.addOns?.itemSelectedId) };
    },
    { initialProps: { isFocused: true } },
  );
  const seen = { addOns: [] as string[], suggestions: [] as string[] };
  for (let millis = 0; millis <= 5000; millis += 100) {
    const deed = deeds[millis];
    if (typeof deed === 'string') await rerender({ isFocused: deed === 'returns' });
    await act(async () => {
      // Not awaited, because the deed can finish only when the clock below moves on.
      if (typeof deed === 'function') void deed(result.current.cards);
      // The state is read 99 ms into a step and the last millisecond follows afterwards. A change
      // due at exactly 1200 is thus noted under 1200, not under 1100.
      await jest.advanceTimersByTimeAsync(99);
    });
    const { cards, addOns } = result.current;
    for (const [list, id] of [
      [seen.addOns, addOns],
      [seen.suggestions, cards.currentSelectedItem],
    ] as const)
      if (id && !list.at(-1)?.startsWith(id)) list.push(`${id} ${millis}`);
    await act(() => jest.advanceTimersByTimeAsync(1));
  }
  return [seen.addOns, seen.suggestions];
}

// Each expected time lies 1200 ms after the last press: presses at 0, 1100 and 2200 give 3400.
// Leaving the menu costs the add-ons but not the suggestions.
test.each<[string, Deeds, string[], string[]]>([
  ['adds a dish', { 0: add('burger') }, ['burger 1200'], ['burger 1200']],
  [
    'goes on tapping calmly',
    { 0: add('burger'), 1100: count('burger'), 2200: count('burger') },
    ['burger 3400'],
    ['burger 3400'],
  ],
  [
    'adds another dish at once',
    { 0: add('burger'), 400: add('cola') },
    ['cola 1600'],
    ['cola 1600'],
  ],
  [
    'opens the lines of a meal',
    { 0: add('burger'), 400: count('meal', true) },
    [],
    ['burger 1600'],
  ],
  [
    'looks into the cart until the dish is in',
    { 0: add('burger'), 100: 'leaves', 300: 'returns' },
    [],
    ['burger 1200'],
  ],
  [
    'looks into the cart before the add-ons come',
    { 0: add('burger'), 400: 'leaves', 600: 'returns' },
    [],
    ['burger 1200'],
  ],
])('who %s sees what goes with the dish once they tap no more', async (_, deeds, ...expected) => {
  expect(await watch(deeds)).toEqual(expected);
});
