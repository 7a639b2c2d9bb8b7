import { getLatestPrice } from '@/utils/ordering/prices';

import { getValueByKey } from './records';
import { chosenOf, type Group, type Selection } from './selection';

/* The options screen shows a selection flat: one section a group, at whatever depth it lies. */

/** An option's own groups follow the group that holds it, while that option is chosen. */
export const sectionsOf = (selection: Selection): Group[] =>
  selection.flatMap((group) => [
    group,
    ...chosenOf(group).flatMap(({ modgrps }) => sectionsOf(modgrps)),
  ]);

export const isUpdated = ({ modifiers }: Group): boolean =>
  modifiers.some(({ quantity, isDefault = false }) => quantity > 0 !== isDefault);

/** The `modGrps` of the options screen's requests. */
export const flatPayloadOf = (selection: Selection) =>
  sectionsOf(selection).map((group) => ({
    id: group.id,
    isUpdated: isUpdated(group),
    modifiers: chosenOf(group).map(({ id, quantity, availability, additionalProperties }) => {
      const withoutTax = getValueByKey(additionalProperties, 'pricewithouttax');
      return {
        id,
        quantity,
        price: getLatestPrice(availability),
        priceWithoutTax: withoutTax ? parseInt(withoutTax, 10) : null,
      };
    }),
  }));

/** The sizes that a section's options come in, each price once. None may cost less than the default. */
export function sizesOf({ modifiers }: Group) {
  const least = modifiers.find(({ isDefault }) => isDefault)?.unitPrice ?? Infinity;
  return modifiers
    .filter(
      (option) =>
        option.size &&
        option ===
          modifiers.find((one) => one.size === option.size && one.unitPrice === option.unitPrice),
    )
    .map(({ size = '', unitPrice }) => ({ size, unitPrice, disabled: unitPrice < least }));
}

export type SizeChoice = ReturnType<typeof sizesOf>[number];
