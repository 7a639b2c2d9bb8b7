/*
 * Builds dishes for tests from a seed, so that the same seed gives the same dish again. `anyDish`
 * takes each choice from one stream of `dice`, whose state moves on with each draw, and nests its
 * groups in up to three layers. Ids come from short lists, so one group or option can turn up in
 * several places. `inOtherSize` renames the ids of dish and exclusions alike, so that they still
 * match each other.
 */
import type { MenuItem, MenuModifier, ModifierGroup } from '@/records/menu';

import type { Exclusions } from '../rules/records';

/** Numbers that look random, and are the same for the same seed. */
export function dice(seed: number) {
  let state = seed;
  const next = () => {
    // `| 0` wraps the sum to 32 bits, so the state stays a whole number however often it is drawn
    // from.
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    // `>>> 0` makes the number unsigned, so the result is at least 0 and less than 1, and
    // `below(count)` never reaches `count`.
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4_294_967_296;
  };
  const below = (count: number) => Math.floor(next() * count);
  return {
    below,
    chance: (part: number) => next() < part,
    // An empty list gives undefined, which is why `anyGroup` checks `within` before it draws from
    // it.
    oneOf: <Entry>(list: readonly Entry[]) => list[below(list.length)],
    someOf: <Entry>(count: number, make: (place: number) => Entry) =>
      Array.from({ length: count }, (_, place) => make(place)),
  };
}

const OPTIONS = ['cola', 'water', 'mild', 'hot', 'fries', 'salad', 'egg'];
const GROUPS = ['Drink', 'Dip', 'Side'];
const LIMITS = [
  {},
  { peroptionmaximum: 0, peroptionminimum: 0, maxdistinctoptions: 0 },
  { peroptionmaximum: 2 },
];

interface Served {
  item: MenuItem;
  exclusions: Exclusions;
}

/** The same dish in a size whose groups and options have other ids. */
export const inOtherSize = (served: Served): Served =>
  JSON.parse(JSON.stringify(served), (key, value) =>
    key === 'id' || key === 'itemId' ? `${value}-L` : value,
  );

/** What people type: groups that are used twice, names and options that occur again, odd limits. */
export function anyDish(seed: number): Served {
  const { below, chance, oneOf, someOf } = dice(seed);
  const recipe = [{ key: 'defaultreason', value: 'RECIPE' }];

  // The order of the draws is part of the result: one more call of `chance` or `below` in here
  // changes the dishes of existing seeds.
  function anyGroup(id: string, within: ModifierGroup[]): ModifierGroup {
    const isRecipe = chance(0.15);
    const first = below(OPTIONS.length);
    const modifiers = someOf(1 + below(4), (place): MenuModifier => {
      // At most four neighbours out of seven names, so no id occurs twice in one group. From 5 on,
      // three places give salad, egg and cola.
      const name = OPTIONS[(first + place) % OPTIONS.length];
      const isDefault = isRecipe || chance(0.3);
      // What nobody sees leaves room for others, and has no choices of its own.
      const isHidden = place === 1 && chance(0.25);
      const hasGroups = within.length > 0 && !isHidden && chance(0.4);
      return {
        id: name,
        dname: [{ value: name }],
        availability: [{ price: oneOf([0, 0, 50, 120]) }],
        isDefault,
        defaultQuantity: !isHidden && chance(0.15) ? 2 : 1,
        isHidden,
        additionalProperties: isRecipe ? recipe : [],
        modgrps: hasGroups ? someOf(1 + below(2), () => oneOf(within)) : [],
      };
    });
    // The sum in `max` comes before `||`: with a `min` of 0 and a draw of 0 it becomes 1, so a
    // `max` of 0 comes from the 0.1 chance alone.
    const min = isRecipe ? 0 : oneOf([0, 0, 1, 1, 1, 2]);
    return {
      id,
      dname: [{ value: oneOf(GROUPS) }],
      min,
      max: chance(0.1) ? 0 : min + below(3) || 1,
      additionalProperties: Object.entries(oneOf(LIMITS)).map(([key, value]) => ({
        key,
        value: String(value),
      })),
      modifiers,
    };
  }

  // Built from the inside out: each layer holds groups of the layers made before it, so no group
  // can contain itself.
  const innermost = someOf(2, (place) => anyGroup(`C${place}`, []));
  const inner = someOf(2, (place) => anyGroup(`B${place}`, innermost));
  const outer = someOf(2, (place) => anyGroup(`A${place}`, [...inner, ...innermost]));
  const known = [...outer, ...inner, ...innermost];
  return {
    item: {
      id: 'dish',
      name: 'Dish',
      availability: [{ price: 2000 }],
      modgrps: someOf(1 + below(4), () => oneOf(known)),
    },
    exclusions: OPTIONS.filter(() => chance(0.12)).map((itemId) => ({
      itemId,
      nonAvailabilityCode: chance(0.7) ? 'NA' : 'DISCONTINUED',
    })),
  };
}
