/*
 * Checks what becomes of a meal's selection as options are picked, the size changes, stock runs
 * out or a basket line is read back. The cases build a selection with `mealAfter` from a list of
 * moves (group, option, new quantity), some with exclusions or with groups of their own in place
 * of the shared meal. The result then goes through the rules for pressing, carrying over,
 * completeness, price or payload. `inShort` writes a selection as one line of its chosen options,
 * with a count before × and nested choices in brackets, so that most expectations read as text.
 */
import type { BasketModifierGroup } from '@/records/basket';

import { group, inShort, mealAfter, mealGroups, type Move, option, soldOut } from '../testing/meal';
import { carryOver, keepAllowed, lostIn, quantityAfterPress } from './choices';
import {
  firstIncompleteGroup,
  lacksRequiredOption,
  validateRecipeItemExclusion,
} from './exclusions';
import { getPayload } from '@/features/basket';
import { getExcludedData } from './findings';
import { getModgrpsPrice, unitPriceOf } from './prices';
import { selectionOfLine } from './selection';

const hotWings: Move[] = [
  ['extras', 'wings', 2],
  ['dip', 'chilli', 1],
];

describe('choosing', () => {
  // A row gives the moves, the choice in short and its price. One wings with mayo costs 300, two
  // with chilli 700: the 100 above 600 is the dip, counted once for each of the two.
  it.each<[string, Move[], string, number]>([
    ['nothing', [], 'fries onion pickle', 0],
    ['another side', [['side', 'salad', 1]], 'salad onion pickle', 150],
    ['no onion', [['recipe', 'onion', 0]], 'fries pickle', 0],
    ['a dip for each wing', hotWings, 'fries onion pickle 2×wings(chilli)', 700],
    [
      'an option again, which has forgotten its dip',
      [...hotWings, ['extras', 'wings', 0], ['extras', 'wings', 1]],
      'fries onion pickle wings(mayo)',
      300,
    ],
  ])('%s', (_, moves, chosen, price) => {
    expect(inShort(mealAfter(moves))).toBe(chosen);
    expect(getModgrpsPrice(mealAfter(moves))).toBe(price);
  });

  // Two eggs at 20 come with the product. With the last argument false they are free and 500 stays
  // 500; with true they add 2 × 20.
  it('charges defaults only where the country does', () => {
    const egg = option('egg', 20, { isDefault: true, defaultQuantity: 2 });
    const defaults = mealAfter([], [], [group('top', 0, 3, [egg])]);
    expect(unitPriceOf(500, defaults, defaults, false)).toBe(500);
    expect(unitPriceOf(500, defaults, defaults, true)).toBe(540);
  });

  // An undefined quantity means that the press is refused. With `a` alone, `a` cannot go because
  // the minimum is 1; with `a` and `b`, either may go, but `c` would be a third where 2 is the
  // maximum.
  it('holds only the last tick of a required group, and takes none beyond its maximum', () => {
    const groups = [group('top', 1, 2, [option('a'), option('b'), option('c')])];
    const [one] = mealAfter([['top', 'a', 1]], [], groups);
    const [two] = mealAfter(
      [
        ['top', 'a', 1],
        ['top', 'b', 1],
      ],
      [],
      groups,
    );
    const after = (of: typeof one) => of.modifiers.map((each) => quantityAfterPress(of, each));
    expect(after(one)).toEqual([undefined, 1, 1]);
    expect(after(two)).toEqual([0, 0, undefined]);
  });

  it('takes as many of a default again as there were before another was tried', () => {
    const mayo = option('mayo', 0, { isDefault: true, defaultQuantity: 2 });
    const groups = [group('dips', 1, 2, [mayo, option('chilli')])];
    // While both are chosen, there is room for one of each.
    const [alone] = mealAfter([['dips', 'mayo', 1]], [], groups);
    // Mayo stands at 1 and chilli at 0, so the press brings mayo back to its default quantity of 2
    // instead of being refused.
    expect(quantityAfterPress(alone, alone.modifiers[0])).toBe(2);
  });

  it('returns to a hidden default when what took its place is taken back', () => {
    const plain = option('plain', 0, { isDefault: true, isHidden: true });
    const groups = [group('bun', 1, 1, [plain, option('seeded', 50)])];
    const [seeded] = mealAfter([['bun', 'seeded', 1]], [], groups);
    // The group needs one option, yet its only visible tick may be taken off, because the hidden
    // default steps in and the minimum is still met.
    expect(quantityAfterPress(seeded, seeded.modifiers[1])).toBe(0);
    const moves: Move[] = [
      ['bun', 'seeded', 1],
      ['bun', 'seeded', 0],
    ];
    expect(inShort(mealAfter(moves, [], groups))).toBe('plain');
  });

  // Minimum and maximum are both 2, so a swap has to pass through a group that is one short. With
  // fries off, slaw may go as well, and both fries and salad can be added.
  it('can change a group of exactly two, one after the other', () => {
    const isDefault = true;
    const sides = [option('fries', 0, { isDefault }), option('slaw', 0, { isDefault })];
    const groups = [group('sides', 2, 2, [...sides, option('salad')])];
    const pressed = (moves: Move[]) => {
      const [now] = mealAfter(moves, [], groups);
      return now.modifiers.map((each) => quantityAfterPress(now, each));
    };
    expect(pressed([])).toEqual([0, 0, undefined]);
    expect(pressed([['sides', 'fries', 0]])).toEqual([1, 0, 1]);
  });
});

// The dip group takes 1 to 3, so 0 is too few and 4 too many, and both make the selection
// incomplete.
it.each([
  [0, 'extras'],
  [1, undefined],
  [2, undefined],
  [3, undefined],
  [4, 'extras'],
])('wings that take one to three dips can be ordered with %i or not', (dips, incomplete) => {
  const ownGroups = [group('dip', 1, 3, [option('mayo'), option('chilli')])];
  const groups = [group('extras', 0, 3, [option('wings', 300, { modgrps: ownGroups })])];
  // Mayo gets at most one and chilli the rest: 4 dips become 1 mayo and 3 chilli, while 0 leaves
  // both at 0.
  const chosen = mealAfter(
    [
      ['extras', 'wings', 1],
      ['dip', 'mayo', Math.min(dips, 1)],
      ['dip', 'chilli', Math.max(dips - 1, 0)],
    ],
    [],
    groups,
  );
  // It is the outer group that is named, not the dip group inside the wings where the count is
  // wrong.
  expect(firstIncompleteGroup([], chosen)?.id).toBe(incomplete);
  expect(getExcludedData(chosen[0], [])).toHaveLength(incomplete ? 1 : 0);
});

describe('another size', () => {
  const isDefault = true;
  // The larger meal has other ids for its side (`side-L`, `fries-L`), whose `dname` values match
  // the ids of the smaller one. It shares the recipe group, has no salad or wings, and adds bacon
  // and cola as defaults.
  const large = [
    group('side-L', 1, 1, [option('fries-L', 0, { isDefault, dname: [{ value: 'fries' }] })]),
    mealGroups[1],
    group('extras', 0, 3, [option('cheese', 120), option('bacon', 0, { isDefault })]),
    group('drink', 1, 1, [option('cola', 0, { isDefault })]),
  ];
  const named = [{ ...large[0], dname: [{ value: 'side' }] }, ...large.slice(1)];
  const defaults = mealAfter([], [], named);

  // Columns are the moves on the smaller meal, the carried selection, the chosen options that were
  // lost and the ingredients whose removal was lost. Bacon and cola appear in all rows, as new
  // defaults do not count as declined. Where salad cannot be carried, the side falls back to its
  // default.
  it.each<[string, Move[], string, string[], string[]]>([
    ['nothing', [], 'fries-L onion pickle bacon cola', [], []],
    [
      'no onion and cheese',
      [
        ['recipe', 'onion', 0],
        ['extras', 'cheese', 2],
      ],
      'fries-L pickle 2×cheese bacon cola',
      [],
      [],
    ],
    [
      'what it lacks',
      [['side', 'salad', 1], ...hotWings],
      'fries-L onion pickle bacon cola',
      ['salad', 'wings'],
      [],
    ],
  ])('keeps %s', (_, moves, chosen, lost, leftOut) => {
    const picked = { groups: mealAfter(moves), defaults: mealAfter([]) };
    const carried = carryOver(picked, defaults, []);
    expect(inShort(carried)).toBe(chosen);
    expect(lostIn(picked, carried)).toEqual({ chosen: lost, leftOut });
  });

  // `large.slice(2)` has neither side nor recipe. Only the onion is reported: fries are gone too,
  // but they were an untouched default and no choice of the customer's.
  it('names an ingredient that was left out and cannot be there', () => {
    const picked = { groups: mealAfter([['recipe', 'onion', 0]]), defaults: mealAfter([]) };
    expect(lostIn(picked, carryOver(picked, mealAfter([], [], large.slice(2)), []))).toEqual({
      chosen: [],
      leftOut: ['onion'],
    });
  });
});

describe('what has run out', () => {
  const picked = mealAfter([['side', 'salad', 1], ['extras', 'cheese', 1], ...hotWings]);

  // Columns are the exclusions, what stays chosen, the first incomplete group and whether a
  // required option is out of stock. Cheese and onion simply drop out, whereas salad and chilli
  // stay chosen when sold out and make their outer group incomplete. An entry with nothing but an
  // `itemId` takes salad out of the selection altogether, so the side is incomplete without
  // counting as out of stock.
  it.each([
    [soldOut('cheese'), 'salad onion pickle 2×wings(chilli)', undefined, false],
    [soldOut('onion'), 'salad pickle cheese 2×wings(chilli)', undefined, false],
    [soldOut('salad'), 'salad onion pickle cheese 2×wings(chilli)', 'side', true],
    [soldOut('chilli'), 'salad onion pickle cheese 2×wings(chilli)', 'extras', true],
    [[{ itemId: 'salad' }], 'onion pickle cheese 2×wings(chilli)', 'side', false],
  ])('%j leaves the other choices', (exclusions, chosen, incomplete, isOutOfStock) => {
    const kept = keepAllowed(picked, mealAfter([], exclusions), exclusions);
    expect(inShort(kept)).toBe(chosen);
    expect(firstIncompleteGroup(exclusions, kept)?.id).toBe(incomplete);
    expect(lacksRequiredOption(exclusions, kept)).toBe(isOutOfStock);
  });

  // Onion comes with the meal, so its absence matters to somebody who has changed nothing; cheese
  // does not.
  it('is told of an ingredient that is off, but not of an extra that nobody chose', () => {
    const tells = (id: string) =>
      validateRecipeItemExclusion(soldOut(id), mealAfter([], soldOut(id)));
    expect([tells('onion'), tells('cheese')]).toEqual([true, false]);
  });
});

describe('a basket line', () => {
  // The groups stand in another order than in the menu, so matching them by position would fail.
  // Onion still has quantity 1, and only `isAdded: false` says that it was taken off.
  const line: BasketModifierGroup[] = [
    {
      id: 'extras',
      modifiers: [
        {
          id: 'wings',
          quantity: 2,
          isAdded: true,
          custom: true,
          modGrps: [
            { id: 'dip', modifiers: [{ id: 'chilli', quantity: 1, isAdded: true, custom: true }] },
          ],
        },
      ],
    },
    { id: 'side', modifiers: [{ id: 'fries', quantity: 1, isAdded: true }] },
    {
      id: 'recipe',
      modifiers: [
        { id: 'onion', quantity: 1, isAdded: false, custom: true },
        // The least that a service has to send of a choice.
        { id: 'pickle' },
      ],
    },
  ];
  // Writes a group as its option ids, each followed by one list for each nested group: wings with
  // chilli become `['wings', ['chilli']]`.
  const ids = (groups: ReturnType<typeof getPayload>): unknown[] =>
    groups.map(({ modifiers }) => modifiers.flatMap(({ id, modgrps }) => [id, ...ids(modgrps)]));

  // Onion is not added and so reads as 0, while the bare pickle entry counts as added once. Mayo,
  // which the line lacks, stays at 0 because the chilli beside it is marked `custom`; otherwise
  // the dip would return to its default.
  it('is restored by the ids of its groups', () => {
    expect(inShort(selectionOfLine(mealGroups, line, []))).toBe('fries pickle 2×wings(chilli)');
  });

  // The order is that of the line, not of the menu.
  it('is sent again without what was taken off', () => {
    expect(ids(getPayload(line, true))).toEqual([['wings', ['chilli']], ['fries'], ['pickle']]);
  });

  // Extras has nothing chosen and is still sent, with an empty list. `toEqual` ignores undefined
  // properties, but any further field with a value would fail here.
  it('is made of every group, and of the chosen options alone', () => {
    const payload = getPayload(mealAfter([['recipe', 'onion', 0]]));
    expect(ids(payload)).toEqual([['fries'], ['pickle'], []]);
    expect(payload[0].modifiers).toEqual([
      { id: 'fries', name: 'fries', unitPrice: 0, quantity: 1, isAdded: true, modgrps: [] },
    ]);
  });
});
