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

interface SentGroup {
  id: string;
  isUpdated: boolean;
  modifiers: {
    id: string;
    quantity: number;
    price: number;
    priceWithoutTax: number | null;
    modgrps?: SentGroup[];
  }[];
}

/** @param inside which of an option's own groups are sent inside it */
const sentGroup = (group: Group, inside: (modgrps: Selection) => Selection): SentGroup => ({
  id: group.id,
  isUpdated: isUpdated(group),
  modifiers: chosenOf(group).map((option) => {
    const withoutTax = getValueByKey(option.additionalProperties, 'pricewithouttax');
    const own = inside(option.modgrps);
    return {
      id: option.id,
      quantity: option.quantity,
      price: getLatestPrice(option.availability),
      priceWithoutTax: withoutTax ? parseInt(withoutTax, 10) : null,
      ...(own.length > 0 && { modgrps: own.map((one) => sentGroup(one, (all) => all)) }),
    };
  }),
});

/**
 * The `modGrps` of the options screen's requests: one entry a section. An option's own group whose id
 * another section has as well is sent inside the option, for nothing else would tell the two apart.
 */
export function flatPayloadOf(selection: Selection): SentGroup[] {
  const ids = sectionsOf(selection).map(({ id }) => id);
  const isRepeated = ({ id }: Group) => ids.indexOf(id) !== ids.lastIndexOf(id);
  const beside = (groups: Selection): SentGroup[] =>
    groups.flatMap((group) => [
      sentGroup(group, (own) => own.filter(isRepeated)),
      ...beside(
        chosenOf(group).flatMap(({ modgrps }) => modgrps.filter((own) => !isRepeated(own))),
      ),
    ]);
  return beside(selection);
}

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
