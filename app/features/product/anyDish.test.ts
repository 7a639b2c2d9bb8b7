import { initialState as tenants } from '@/config/tenants';
import { getPayload } from '@/features/basket';
import type { BasketModifierGroup, LineRequest } from '@/records/basket';
import type { MenuModifier } from '@/records/menu';
import { holdState } from '@/store/testing/holdState';

import type { Offered, Shelf } from '../../../backend/catalogue/lookup';
import { unitOf } from '../../../backend/baskets/lines';
import type { KeptBasket } from '../../../backend/baskets/kept';
import { groupFor } from './groups/ItemModifier';
import { type Change, changeSelection, keepAllowed, quantityAfterPress } from './rules/choices';
import {
  getModGrpsExcludedData,
  isAvailable,
  firstIncompleteGroup,
  hasTooMany,
  totalOf,
} from './rules/exclusions';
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
import { anyDish, dice } from './testing/anyDish';

/*
 * Dishes as a chain's people may type them, ordered in both ways: on the dish's page, and on the
 * options screen. `DISHES=5000` tries more of them, `DISH=123` one alone.
 */
const one = process.env.DISH;
const count = one ? 1 : Number(process.env.DISHES ?? 200);
const seeds = Array.from({ length: count }, (_, place) => Number(one ?? 0) + place);

const isOut = (exclusions: Exclusions, { id }: { id: string }) =>
  exclusions?.some(({ itemId }) => itemId === id) ?? false;

/** The moves that the page's buttons make. */
function pageMoves(selection: Selection, exclusions: Exclusions, defaults: Selection): Change[] {
  return selection.flatMap((group) =>
    group.modifiers.flatMap((option): Change[] => {
      if (option.isHidden || isOut(exclusions, option)) return [];
      const cannotBeMade = getModGrpsExcludedData(option, exclusions);
      if (cannotBeMade && option.quantity === 0) return [];
      const place = { groupId: group.key, optionId: option.id };
      const row = groupFor(option, group, exclusions);
      const counts =
        row.control === 'stepper'
          ? [
              ...(row.isFull || (row.most > 0 && option.quantity >= row.most)
                ? []
                : [option.quantity + 1]),
              ...(option.quantity > 0
                ? [option.quantity > row.least ? option.quantity - 1 : 0]
                : []),
            ]
          : row.isFixed || row.quantityAfterPress === undefined
            ? []
            : [row.quantityAfterPress];
      const own = defaults
        .find(({ key }) => key === group.key)
        ?.modifiers.find(({ id }) => id === option.id)?.modgrps;
      const inner =
        option.quantity > 0 && own && !cannotBeMade
          ? pageMoves(option.modgrps, exclusions, own).map((move) => ({
              ...place,
              modgrps: changeSelection(option.modgrps, move, own),
            }))
          : [];
      return [...counts.map((quantity) => ({ ...place, quantity })), ...inner];
    }),
  );
}

/** The moves that the cards of the options screen make. */
const cardMoves = (selection: Selection, exclusions: Exclusions): Change[] =>
  sectionsOf(selection).flatMap((group) =>
    group.modifiers.flatMap((option) => {
      const quantity = quantityAfterPress(group, option, exclusions);
      if (option.isHidden || quantity === undefined) return [];
      if (!isAvailable(option, exclusions) && option.quantity === 0) return [];
      return { groupId: group.key, optionId: option.id, quantity };
    }),
  );

type Choices = (string | number | Choices)[][];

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
    (group) =>
      (group.min === 0 || group.modifiers.some((option) => canBeHad(exclusions, option))) &&
      !hasTooMany({ ...group, modifiers: group.modifiers.filter(({ isHidden }) => isHidden) }),
  );
const canBeHad = (exclusions: Exclusions, option: Option): boolean =>
  !option.isHidden && !isOut(exclusions, option) && canBeFilled(exclusions, option.modgrps);

/** How far a choice is from what can be ordered: what lies further out comes first. */
const troublesIn = (exclusions: Exclusions, selection: Selection, weight = 1000): number =>
  selection.reduce((sum, group) => {
    const { min, max, modifiers } = group;
    const total = totalOf(modifiers);
    const wrong = Math.max(min - total, 0) + (max > 0 ? Math.max(total - max, 0) : 0);
    const chosen = chosenOf(group);
    const out = chosen.filter((option) => !canBeHad(exclusions, option)).length;
    const inner = chosen.map(({ modgrps }) => troublesIn(exclusions, modgrps, weight / 10));
    return sum + (wrong + out) * weight + inner.reduce((all, one) => all + one, 0);
  }, 0);

const ways = {
  page: { country: 'au', moves: pageMoves, payload: getPayload },
  options: { country: 'in', moves: cardMoves, payload: flatPayloadOf },
} as const;

function faultOf(way: keyof typeof ways, seed: number): string | undefined {
  const { country, moves, payload } = ways[way];
  const { item, exclusions } = anyDish(seed);
  const { chance, oneOf } = dice(seed);
  const defaults = getInitalModifierLst(item.modgrps, exclusions);
  const after = (was: Selection, move: Change) =>
    keepAllowed(changeSelection(was, move, defaults), defaults, exclusions);

  let selection = defaults;
  for (let press = 0; press < 5; press++) {
    const possible = moves(selection, exclusions, defaults);
    if (possible.length > 0 && chance(0.8)) selection = after(selection, oneOf(possible));
  }
  // The customer goes on until the dish can be added.
  for (let press = 0; firstIncompleteGroup(exclusions, selection); press++) {
    if (press === 1000)
      return canBeFilled(exclusions, defaults)
        ? `can never be bought ${JSON.stringify(shown(selection))}`
        : undefined;
    const possible = moves(selection, exclusions, defaults);
    if (possible.length === 0) continue;
    const next = after(selection, oneOf(possible));
    if (chance(0.2) || troublesIn(exclusions, next) <= troublesIn(exclusions, selection))
      selection = next;
  }

  const price = shownPriceOf(item);
  const option = (modifier: MenuModifier) => ({
    price: shownPriceOf(modifier),
    priceWithoutTax: shownPriceOf(modifier),
    isSoldOut: isOut(exclusions, modifier),
  });
  const offered = {
    ...{ item, product: { id: 'p', items: [item] }, category: { id: 'c' } },
    ...{ state: 'available', price, priceWithoutTax: price },
  } as Offered;
  const shelf: Shelf = {
    find: () => offered,
    findByName: () => offered,
    option,
    isSoldOut: () => false,
  };
  const asked = { Id: item.id, quantity: 1, modGrps: payload(selection) } as LineRequest;
  const { unit, refusal } = unitOf({ tenantCode: country } as KeptBasket, asked, shelf);
  if (refusal || !unit) return `is refused: ${refusal?.message}`;

  const shownChoices = JSON.stringify(shown(selection));
  const heldChoices = JSON.stringify(held(unit.item.modGrps));
  if (heldChoices !== shownChoices) return `shows ${shownChoices}, basket holds ${heldChoices}`;
  const asSold = getInitalModifierLst(item.modgrps, []);
  const shownPrice = unitPriceOf(price, selection, asSold, false);
  if (unit.unitPrice !== shownPrice) return `shows ${shownPrice}, basket charges ${unit.unitPrice}`;
  const again = JSON.stringify(shown(selectionOfLine(item.modgrps, unit.item.modGrps, exclusions)));
  return again === shownChoices ? undefined : `was ${shownChoices}, the edit shows ${again}`;
}

test.each(['page', 'options'] as const)(
  'any dish can be ordered on the %s, and the basket holds what is shown',
  (way) => {
    holdState({ tenantReducer: tenants[ways[way].country] });
    const faults = seeds.flatMap((seed) => {
      const fault = faultOf(way, seed);
      return fault ? `${seed} ${fault}` : [];
    });
    expect(faults).toEqual([]);
  },
);
