/*
 * Keeps the bag, utensils and donation in step with the food in a basket. Lines are told apart by
 * the name and price of their unit, not by a stored kind. pack works on the lines as they stand,
 * so it has to run after they have changed, and the caller says whether the first food has just
 * arrived.
 */
import type { Shelf } from '../catalogue/lookup';
import { tenantRecord } from '../shared/tenants';
import type { KeptBasket, KeptLine } from './kept';
import { newLine, utensilOf } from './lines';
import { packingOf } from './terms';

/** Each with the item that stands for going without it. */
const UTENSILS = { Forks: '*No Forks', Ketchup: '*No Ketchups', Napkins: '*No Napkins' };

const nameOf = ({ unit }: KeptLine) => unit.item.name;

export const isCharity = ({ tenantCode }: KeptBasket, line: KeptLine) =>
  nameOf(line) === tenantRecord(tenantCode).addLumen;

export const isBag = ({ tenantCode }: KeptBasket, line: KeptLine) =>
  nameOf(line) === tenantRecord(tenantCode).carryBag;

const isUtensil = ({ unit }: KeptLine) =>
  unit.unitPrice === 0 && Boolean(utensilOf(unit.item.name));

const isFood = (kept: KeptBasket, line: KeptLine) =>
  !isCharity(kept, line) && !isBag(kept, line) && !isUtensil(line);

export const hasFood = (kept: KeptBasket) => kept.lines.some((line) => isFood(kept, line));

/**
 * Gives a list of one or none, so an item that isn't available adds nothing. newLine can still
 * throw if a default option is refused.
 */
function lineNamed(kept: KeptBasket, name: string, shelf: Shelf): KeptLine[] {
  const offered = shelf.findByName(name);
  if (offered?.state !== 'available') return [];
  return [newLine(kept, { Id: offered.item.id, quantity: 1 }, shelf)];
}

/** Adds utensils and a mandatory bag with the first food, and removes all extras with the last. */
export function pack(kept: KeptBasket, shelf: Shelf, isFirstFood: boolean): void {
  if (!hasFood(kept)) {
    // Charity and bag lines go too, since neither counts as food.
    Object.assign(kept, { lines: [], donation: 0 });
    return;
  }
  const { isMandatoryPaperBag, isUtensilsAvailable, isUtensilsMandatory } = packingOf(kept.shop);
  if (isUtensilsAvailable && (isFirstFood || isUtensilsMandatory)) {
    for (const name of Object.keys(UTENSILS)) {
      // Compares kinds, not names: "*No Forks" also counts as forks, so a customer who declined
      // them isn't given them again.
      const isThere = kept.lines.some(
        (line) => isUtensil(line) && utensilOf(nameOf(line)) === utensilOf(name),
      );
      if (!isThere) kept.lines.push(...lineNamed(kept, name, shelf));
    }
  }
  if (!isMandatoryPaperBag) {
    // At pickup an optional bag stays as chosen.
    if (kept.service !== 'pickup') kept.lines = kept.lines.filter((line) => !isBag(kept, line));
  } else if (!kept.lines.some((line) => isBag(kept, line))) {
    kept.lines.push(...lineNamed(kept, tenantRecord(kept.tenantCode).carryBag, shelf));
  }
}

/** A utensil has no quantity 0. Sending 1 for one that has 1 turns it into its "no …" item. */
export function setQuantity(kept: KeptBasket, line: KeptLine, quantity: number, shelf: Shelf) {
  const name = nameOf(line);
  // Other items match no pair, so both names are undefined and only the quantity changes.
  const [wanted, without] = Object.entries(UTENSILS).find((pair) => pair.includes(name)) ?? [];
  // Going back from a "no" item takes a quantity above 1.
  const turns = name === without ? quantity > 1 : line.quantity === 1 && quantity === 1;
  const twinName = name === without ? wanted : without;
  const [twin] = twinName && turns ? lineNamed(kept, twinName, shelf) : [];
  // The twin starts at its own quantity of 1 under the old line's id.
  Object.assign(line, twin ? { ...twin, id: line.id } : { quantity });
}
