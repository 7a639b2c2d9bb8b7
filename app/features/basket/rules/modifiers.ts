import type { Basket, BasketLine, BasketModifier, BasketModifierGroup } from '@/records/basket';
import { getKeyValue } from '@/utils/ordering/itemProperties';

export interface ModifierRow {
  id: string;
  name: string;
  /** "2x ", or empty. */
  prefix: string;
  /** Of all its units; 0 for a free one. */
  price: number;
  /** An ingredient of the recipe that is left out. */
  isRemoved: boolean;
  depth: number;
}

const isIngredient = ({ customProperties }: BasketModifier) =>
  getKeyValue(customProperties, 'defaultreason') === 'RECIPE';

/** Only a default that was taken out has `isAdded: false`; not every service sets it on the others. */
export const isChosen = ({ isAdded }: BasketModifier): boolean => isAdded !== false;

/** What was chosen for a line. Of a recipe only what is left out is worth a row. */
export function modifierRows(groups: BasketModifierGroup[] = [], depth = 0): ModifierRow[] {
  return groups.flatMap(({ modifiers = [] }) => {
    const isRecipe = modifiers.every(isIngredient);
    return modifiers.flatMap(
      ({ id, name, dname, quantity = 1, unitPrice = 0, isAdded, modGrps }) => {
        const isRemoved = isAdded === false;
        const row: ModifierRow = {
          id,
          name: dname?.[0]?.value ?? name ?? '',
          prefix: depth === 0 || quantity > 1 ? `${quantity}x ` : '',
          price: unitPrice * quantity,
          isRemoved,
          depth,
        };
        return [...(isRecipe === isRemoved ? [row] : []), ...modifierRows(modGrps, depth + 1)];
      },
    );
  });
}

const choicesOf = (groups: BasketModifierGroup[] = []): string[] =>
  groups.flatMap(({ id: group, modifiers }) =>
    modifiers
      .filter(isChosen)
      .flatMap(({ id, quantity = 1, modGrps }) => [
        `${group} ${id} ${quantity}`,
        ...choicesOf(modGrps),
      ]),
  );

/** The same for every line of a dish with the same choices. */
export const dishOf = ({ item }: BasketLine): string =>
  [item?.id, ...choicesOf(item?.modGrps).sort()].join();

/** Changes with every dish, number and choice, but not with the order in which the service lists them. */
export const dishesKeyOf = ({ foodLines = [] }: Partial<Basket>): string =>
  foodLines
    .map((line) => `${line.quantity} ${dishOf(line)}`)
    .sort()
    .join();

/** Whether something chosen, at any depth, has run out. Some countries only mind whole groups. */
export function validateModifierExclusion(
  excludedIds: readonly string[],
  groups: (BasketModifierGroup & { quantity?: number })[] = [],
  mindsOnlyGroups = false,
): boolean {
  const isOut = ({ id, quantity = 0 }: { id: string; quantity?: number }) =>
    quantity > 0 && excludedIds.includes(id);
  return groups.some(
    (group) =>
      isOut(group) ||
      group.modifiers?.some((modifier) =>
        isOut(modifier)
          ? !mindsOnlyGroups
          : validateModifierExclusion(excludedIds, modifier.modGrps, mindsOnlyGroups),
      ),
  );
}
