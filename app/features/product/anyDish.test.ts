/*
 * Makes dishes from numbered seeds, presses choices on them as a customer would, and compares what
 * the screen shows with the line that the back end's own code makes of the order. faultOf takes
 * one dish through all of this: choosing, ordering, ordering again, editing and changing size. It
 * returns words for the first thing that differs, or undefined. The test runs it over the seeds
 * for both ways of ordering, after setting the tenant of the country that the way belongs to.
 */
import { initialState as tenants } from '@/config/tenants';
import { getPayload } from '@/features/basket';
import type { BasketModifierGroup, LineRequest } from '@/records/basket';
import type { MenuItem, MenuModifier } from '@/records/menu';
import { holdState } from '@/store/testing/holdState';

import type { KeptBasket } from '../../../backend/baskets/kept';
import { unitOf } from '../../../backend/baskets/lines';
import type { Offered } from '../../../backend/catalogue/lookup';
import { carryOver, type Change, changeSelection, keepAllowed } from './rules/choices';
import { firstIncompleteGroup, totalOf } from './rules/exclusions';
import { shownPriceOf, unitPriceOf } from './rules/prices';
import type { Exclusions } from './rules/records';
import { flatPayloadOf, sectionsOf } from './rules/sections';
import {
  chosenOf,
  getInitalModifierLst,
  type Option,
  type Selection,
  selectionOfLine,
} from './rules/selection';
import { anyDish, dice, inOtherSize } from './testing/anyDish';
import { cardPresses, pagePresses } from './testing/presses';

/*
 * Dishes as a chain's people may type them, ordered in both ways: on the dish's page, and on the
 * options screen. `DISHES=5000` tries more of them, `DISH=123` one alone.
 */
const one = process.env.DISH;
const count = one ? 1 : Number(process.env.DISHES ?? 200);
/**
 * Without DISH these are 0 to 199; with DISH=123 only 123, as count is then 1.
 */
const seeds = Array.from({ length: count }, (_, place) => Number(one ?? 0) + place);

const isOut = (exclusions: Exclusions, { id }: { id: string }) =>
  exclusions?.some(({ itemId }) => itemId === id) ?? false;

type Choices = (string | number | Choices)[][];

/**
 * Gives the basket's groups the same shape as shown gives the screen's, since the two are compared
 * as JSON text. One group with option a taken twice becomes [[["a",2]]]; the groups inside an
 * option follow its quantity. A missing quantity counts as 1.
 */
const held = (groups: BasketModifierGroup[] = []): Choices[] =>
  groups.map(({ modifiers }) =>
    modifiers
      .filter(({ isAdded }) => isAdded)
      .map(({ id, quantity = 1, modGrps }) => [id, quantity, ...held(modGrps)]),
  );
const shown = (selection: Selection): Choices[] =>
  selection.map((group) =>
    chosenOf(group).map(({ id, quantity, modgrps }) => [id, quantity, ...shown(modgrps)]),
  );

/** Whether the rules allow an order: what is left and in sight can fill every required group. */
const canBeFilled = (exclusions: Exclusions, groups: Selection): boolean =>
  groups.every(
    ({ min, modifiers }) => min === 0 || modifiers.some((option) => canBeHad(exclusions, option)),
  );
/**
 * Calls canBeFilled for the groups inside, and that calls back for their options. It ends at an
 * option without groups, or with optional ones only, as those need nothing.
 */
const canBeHad = (exclusions: Exclusions, option: Option): boolean =>
  !option.isHidden && !isOut(exclusions, option) && canBeFilled(exclusions, option.modgrps);

/** How far a choice is from what can be ordered: what lies further out comes first. */
const troublesIn = (exclusions: Exclusions, selection: Selection, weight = 1000): number =>
  selection.reduce((sum, group) => {
    const { min, max, modifiers } = group;
    const total = totalOf(modifiers);
    // Counts the options missing below min or in excess of max, where a max of 0 sets no limit.
    // With min 1, max 2 and a total of 4 it is 2.
    const wrong = Math.max(min - total, 0) + (max > 0 ? Math.max(total - max, 0) : 0);
    const chosen = chosenOf(group);
    const out = chosen.filter((option) => !canBeHad(exclusions, option)).length;
    // Each level down weighs a tenth: 1000, then 100, then 10. So putting an outer group right
    // usually outweighs the new gaps which that opens further in.
    const inner = chosen.map(({ modgrps }) => troublesIn(exclusions, modgrps, weight / 10));
    return sum + (wrong + out) * weight + inner.reduce((all, one) => all + one, 0);
  }, 0);

const ways = {
  page: { country: 'au', presses: pagePresses, payload: getPayload },
  'options screen': { country: 'in', presses: cardPresses, payload: flatPayloadOf },
} as const;

/** The groups that hold other options than before, of those that are still there. */
function changedGroups(before: Selection, after: Selection): string[] {
  // A group that was not there before is compared with itself below, so groups that appear with a
  // newly chosen option do not count as changed.
  const held = new Map(sectionsOf(before).map((group) => [group.key, inGroup(group)]));
  return sectionsOf(after)
    .filter((group) => (held.get(group.key) ?? inGroup(group)) !== inGroup(group))
    .map(({ key }) => key);
}
const inGroup = ({ modifiers }: Selection[number]) =>
  modifiers.map(({ quantity }) => quantity).join();

/** The line that the development back end makes of a request. */
function lineOf(item: MenuItem, exclusions: Exclusions, country: 'au' | 'in', modGrps: unknown[]) {
  const pricesOf = (one: MenuItem | MenuModifier) => {
    const price = shownPriceOf(one);
    return { price, priceWithoutTax: price, isSoldOut: isOut(exclusions, one) };
  };
  const place = { product: { id: 'product', items: [item] }, category: { id: 'category' } };
  const offered: Offered = { item, ...place, ...pricesOf(item), state: 'available' };
  // The shelf holds this one dish and gives it for whatever is asked. Only an option can be sold
  // out here, through pricesOf and the exclusions.
  const find = () => offered;
  const shelf = { find, findByName: find, option: pricesOf, isSoldOut: () => false };
  const asked: LineRequest = { Id: item.id, quantity: 1, modGrps };
  return unitOf({ tenantCode: country } as KeptBasket, asked, shelf);
}

function faultOf(way: keyof typeof ways, seed: number): string | undefined {
  const { country, presses, payload } = ways[way];
  const { item, exclusions } = anyDish(seed);
  const { chance, oneOf } = dice(seed);
  const defaults = getInitalModifierLst(item.modgrps, exclusions);
  const after = (was: Selection, press: Change) =>
    keepAllowed(changeSelection(was, press, defaults), defaults, exclusions);

  // A few presses at random; then the customer goes on until the dish can be added.
  let selection = defaults;
  const isPossible = canBeFilled(exclusions, defaults);
  // A dish that cannot be filled gets 50 presses and then passes without a fault, as nobody could
  // order it. One that can be filled gets 1000 before it is reported.
  const patience = isPossible ? 1000 : 50;
  // Makes at least five rounds, even if the dish is complete from the start, so that more than the
  // defaults gets tested. After that it stops once no group is incomplete.
  for (let count = 0; count < 5 || firstIncompleteGroup(exclusions, selection); count++) {
    const possible = presses(selection, exclusions, defaults);
    if (count === patience || (possible.length === 0 && count >= 5)) {
      return isPossible ? `can never be bought: ${JSON.stringify(shown(selection))}` : undefined;
    }
    if (possible.length === 0) continue;
    const next = after(selection, oneOf(possible));
    const changed = changedGroups(selection, next);
    // A press may alter its own group only. A second one changing with it would be a choice the
    // customer never made.
    if (changed.length > 1) return `one press changes the groups ${changed.join(' and ')}`;
    const isBetter = troublesIn(exclusions, next) <= troublesIn(exclusions, selection);
    // The first five presses are kept whatever they do. Later ones must not make things worse,
    // except now and then, which lets the walk leave a choice that no single good press improves.
    if (count < 5 || isBetter || chance(0.05)) selection = next;
  }

  const { unit, refusal } = lineOf(item, exclusions, country, payload(selection));
  if (refusal || !unit) return `is refused: ${refusal?.message}`;
  const choices = JSON.stringify(shown(selection));
  const inBasket = JSON.stringify(held(unit.item.modGrps));
  if (inBasket !== choices) return `shows ${choices}, and the basket holds ${inBasket}`;

  // Sends the basket's own groups back as a new order. The whole unit has to match, so its price
  // is compared as well.
  const again = lineOf(item, exclusions, country, getPayload(unit.item.modGrps, true)).unit;
  if (JSON.stringify(again) !== JSON.stringify(unit)) return 'is another dish when ordered again';

  // The price is reckoned from the choice without exclusions, not from defaults, which were made
  // with them.
  const asSold = getInitalModifierLst(item.modgrps, []);
  const price = unitPriceOf(shownPriceOf(item), selection, asSold, false);
  if (unit.unitPrice !== price) return `shows ${price}, and the basket charges ${unit.unitPrice}`;

  const inLine = selectionOfLine(item.modgrps, unit.item.modGrps, []);
  const edited = keepAllowed(inLine, defaults, exclusions);
  if (JSON.stringify(shown(edited)) !== choices)
    return `was ${choices}, and its edit shows ${JSON.stringify(shown(edited))}`;

  const other = inOtherSize({ item, exclusions });
  const otherDefaults = getInitalModifierLst(other.item.modgrps, other.exclusions);
  const carried = shown(
    carryOver({ groups: selection, defaults }, otherDefaults, other.exclusions),
  );
  // Ids in the other size end in -L. Taking that off before the closing quote turns "cheese-L"
  // into "cheese", so both sizes can be compared as text.
  const inOther = JSON.stringify(carried).replaceAll('-L"', '"');
  return inOther === choices ? undefined : `was ${choices}, and in another size ${inOther}`;
}

test.each(['page', 'options screen'] as const)(
  'any dish can be ordered on the %s: the basket holds and costs what is shown',
  (way) => {
    holdState({ tenantReducer: tenants[ways[way].country] });
    // A dish without a fault adds an empty list, which flatMap drops. What remains starts with the
    // seed, ready to be given as DISH.
    const faults = seeds.flatMap((seed) => {
      const fault = faultOf(way, seed);
      return fault ? `${seed} ${fault}` : [];
    });
    expect(faults).toEqual([]);
  },
);
