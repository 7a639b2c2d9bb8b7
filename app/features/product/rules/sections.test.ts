/*
 * Checks what is sent for a selection and which sizes are listed. The selections start from the
 * defaults and change through `changeSelection`, so the payload is tested on states that a series
 * of choices leads to.
 */
import type { ModifierGroup } from '@/records/menu';

import { changeSelection } from './choices';
import { flatPayloadOf, sizesOf } from './sections';
import { getInitalModifierLst } from './selection';

const option = (id: string, price = 0, more = {}) => ({ id, availability: [{ price }], ...more });
const isDefault = true;
const dip: ModifierGroup = {
  id: 'dip',
  min: 1,
  max: 1,
  modifiers: [option('mild', 0, { isDefault }), option('hot', 30)],
};
const defaults = getInitalModifierLst(
  [
    {
      id: 'side',
      min: 1,
      max: 1,
      modifiers: [option('fries', 0, { isDefault }), option('wedges', 200, { modgrps: [dip] })],
    },
    { id: 'extras', min: 0, max: 2, modifiers: [option('egg'), option('cheese'), option('onion')] },
  ],
  [],
);
/**
 * Each pick works on the result of the one before, so wedges has to be picked before anything in
 * its dip group.
 */
const choose = (...picks: [string, string][]) =>
  picks.reduce(
    (was, [groupKey, optionId]) =>
      changeSelection(was, { groupKey, optionId, quantity: 1 }, defaults),
    defaults,
  );
const sent = (...picks: [string, string][]) =>
  flatPayloadOf(choose(...picks)).map(
    ({ id, modifiers }) => `${id}:${modifiers.map((one) => one.id)}`,
  );

test('an option’s own group is sent beside the others, and only while that option is chosen', () => {
  expect(sent()).toEqual(['side:fries', 'extras:']);
  expect(sent(['side', 'wedges'], ['dip', 'hot'])).toEqual(['side:wedges', 'dip:hot', 'extras:']);
  expect(sent(['side', 'wedges'], ['dip', 'hot'], ['side', 'fries'])).toEqual(sent());
});

test('sizes are listed once a price, and none that costs less than the default can be chosen', () => {
  const modifiers = [
    option('a', 100, { size: 'S' }),
    option('b', 150, { size: 'M', isDefault }),
    option('c', 150, { size: 'M' }),
    option('d', 250, { size: 'M' }),
  ];
  const [drinks] = getInitalModifierLst([{ id: 'drink', min: 1, max: 1, modifiers }], []);
  // b and c share the price 150 and give one row, while d has the same size at 250 and gets its
  // own. The last value is true for 100 because that is below the default's 150.
  expect(sizesOf(drinks).map(Object.values)).toEqual([
    ['S', 100, true],
    ['M', 150, false],
    ['M', 250, false],
  ]);
});
