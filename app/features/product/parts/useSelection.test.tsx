/*
 * Checks what becomes of an edited line's choices when options have run out and the customer moves
 * to a larger size. Both tests render the regular size with the line, hold the choices, then
 * render the large size without it.
 */
import { act } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';
import type { BasketModifierGroup } from '@/records/basket';

import { group, inShort, option, soldOut } from '../testing/meal';
import { RunOutNotice } from './useLimitToast';
import { useSelection } from './useSelection';

/**
 * The period starts at 0 and ends far ahead, so that the exclusions are in force while the tests
 * run.
 */
const runOut = (...ids: string[]) => ({
  menuReducer: {
    exclusionsResponse: soldOut(...ids).map((one) => ({
      ...one,
      startDateInEpoch: 0,
      endDateInEpoch: 4e9,
    })),
  },
});

test('what has run out of an edited line is named in each size, but nothing that nobody sees', () => {
  // It is in the line and has run out like the cheese, so only its being hidden keeps it out of
  // the notice.
  const hidden = option('binder', 0, { isDefault: true, isHidden: true });
  const modgrps = [group('extras', 0, 3, [option('cheese'), option('egg'), hidden])];
  const modifiers = ['cheese', 'egg', 'binder'].map((id) => ({ id, quantity: 1, isAdded: true }));
  const inLine = [{ id: 'extras', modifiers }] as BasketModifierGroup[];
  let choices = {} as ReturnType<typeof useSelection>;
  function Page({ size }: { size: string }) {
    choices = useSelection({ id: size, modgrps }, size === 'regular' ? inLine : undefined, 0);
    return <RunOutNotice options={choices.ranOut} />;
  }
  const { getByText, rerender } = renderInApp(<Page size="regular" />, runOut('cheese', 'binder'));
  getByText('cheese: currentlyUnavailable');
  // Must come before the change of size: the large page gets no line, and without held choices it
  // would start from its defaults.
  act(choices.holdChoices);
  rerender(<Page size="large" />);
  getByText('cheese: currentlyUnavailable');
  // In the order cheese, egg, binder: the two that ran out fall to 0 and the egg keeps its 1.
  expect(choices.selection[0].modifiers.map(({ quantity }) => quantity)).toEqual([0, 1, 0]);
});

test.each([
  ['after the line was made', true, 'onion'],
  ['before it', false, ''],
])('what has run out %s costs the larger size nothing else', (_, isHeld, named) => {
  const isDefault = true;
  const regular = [group('recipe', 0, 5, [option('onion', 0, { isDefault }), option('cheese')])];
  const large = [
    { ...regular[0], modifiers: [...regular[0].modifiers, option('bacon', 0, { isDefault })] },
  ];
  // The flag alone tells the cases apart: the line either had the onion or was made without it.
  const onion = { id: 'onion', quantity: 1, isAdded: isHeld };
  const inLine = [{ id: 'recipe', modifiers: [onion] }] as BasketModifierGroup[];
  let choices = {} as ReturnType<typeof useSelection>;
  function Page({ size }: { size: string }) {
    const modgrps = size === 'regular' ? regular : large;
    choices = useSelection({ id: size, modgrps }, size === 'regular' ? inLine : undefined, 0);
    return null;
  }
  const { rerender } = renderInApp(<Page size="regular" />, runOut('onion'));
  act(choices.holdChoices);
  rerender(<Page size="large" />);
  // Bacon is a default that the regular size never offered, so its absence from the line must not
  // count as a refusal.
  expect(inShort(choices.selection)).toBe('bacon');
  expect(choices.ranOut.map(({ id }) => id).join()).toBe(named);
});
