import { exclusionItemData } from '@/features/menu';
import type { BasketModifierGroup } from '@/records/basket';
import type { Availability, ModifierGroup, ProductContent } from '@/records/menu';
import type { KeyValue, LocalisedText } from '@/records/shared';
import { displayNameOf } from '@/utils/ordering/displayName';

import { getExcludedItems } from './exclusions';
import { shownPriceOf } from './prices';
import type { Exclusions, OptionRecord } from './records';

/*
 * What a customer has chosen of a product is one value: its groups, each option with its quantity.
 * Price, messages and request bodies are computed from it; `choices.ts` changes it.
 */

export interface Option {
  id: string;
  name: string;
  /** As the country shows prices. */
  unitPrice: number;
  quantity: number;
  contentData: ProductContent;
  imageName?: LocalisedText[];
  /** Its own groups are not as they come. */
  edited: boolean;
  /** Its own groups. They count only while the option is chosen. */
  modgrps: Selection;
  additionalProperties?: KeyValue[];
  availability?: Availability[];
  isDefault?: boolean;
  defaultQuantity?: number;
  size?: string;
  isHidden?: boolean;
}

export interface Group {
  id: string;
  name: string;
  modifiers: Option[];
  additionalProperties?: KeyValue[];
  /** Units in all; 0 for no limit. */
  max: number;
  min: number;
}

export type Selection = Group[];

/** An option of the menu with what a basket line says of it. */
type LineOption = Omit<OptionRecord, 'modgrps'> & {
  quantity?: number;
  isAdded?: boolean;
  modgrps?: LineGroup[];
};
type LineGroup = Omit<ModifierGroup, 'modifiers'> & { modifiers: LineOption[] };

interface Reading {
  exclusions: Exclusions;
  isEditing: boolean;
  isNested: boolean;
}

function getQuantity(option: LineOption, { min, max }: LineGroup, reading: Reading): number {
  // In a group for a single option, a default that has run out stays chosen, and the group shows a
  // warning.
  if (exclusionItemData(reading.exclusions, option.id) && min !== 1 && max !== 1) return 0;
  const byDefault = option.isDefault ? (option.defaultQuantity ?? 1) : 0;
  if (!reading.isEditing) return byDefault;
  if (option.isAdded) return option.quantity ?? 0;
  return reading.isNested && !option.custom ? byDefault : 0;
}

function getModifiers(group: LineGroup, reading: Reading): Option[] {
  const { exclusions, isEditing } = reading;
  const removed = getExcludedItems(exclusions);
  return (group.modifiers ?? [])
    .filter(({ id }) => !exclusionItemData(removed, id))
    .map((option) => ({
      id: option.id,
      name: displayNameOf(option),
      unitPrice: shownPriceOf(option),
      quantity: getQuantity(option, group, reading),
      contentData: option.content ?? {},
      imageName: option.imageName,
      edited:
        isEditing &&
        (option.modgrps ?? []).some(({ modifiers }) => modifiers.some(({ custom }) => custom)),
      modgrps: getInitalModifierLst(option.modgrps, exclusions, isEditing, true),
      additionalProperties: option.additionalProperties,
      availability: option.availability,
      isDefault: option.isDefault,
      defaultQuantity: option.defaultQuantity,
      size: option.size,
      isHidden: option.isHidden,
    }));
}

/** The product as it comes or, for editing, as `getCutomizedModGrpCart` read it from a line. */
export function getInitalModifierLst(
  groups: LineGroup[] | undefined,
  exclusions: Exclusions,
  isEditing = false,
  isNested = false,
): Selection {
  return (groups ?? []).map((group) => ({
    id: group.id,
    name: displayNameOf(group),
    modifiers: getModifiers(group, { exclusions, isEditing, isNested }),
    additionalProperties: group.additionalProperties,
    max: group.max ?? 0,
    min: group.min ?? 0,
  }));
}

function getL3ScreenCartData(option: LineOption, inLine: BasketModifierGroup[] = []): LineOption {
  if (!option.modgrps?.length || inLine.length === 0) return option;
  return { ...option, modgrps: getCutomizedModGrpCart(option.modgrps, inLine, true) };
}

/** The menu's groups with the choices of a basket line. A group that the line lacks is still offered. */
function getCutomizedModGrpCart(
  groups: LineGroup[] | undefined,
  inLine: BasketModifierGroup[] | undefined,
  isNested = false,
): LineGroup[] {
  return (groups ?? []).map((group) => {
    const held = inLine?.find(({ id }) => id === group.id)?.modifiers ?? [];
    if (held.length === 0) return group;
    const isChanged = isNested && held.some(({ custom }) => custom);
    const modifiers = group.modifiers.map((option) => {
      const own = held.find(({ id }) => id === option.id);
      if (!own) return { ...option, quantity: 0, custom: isChanged };
      const { quantity = 1, isAdded = true, custom, modGrps } = own;
      return { ...getL3ScreenCartData(option, modGrps), quantity, isAdded, custom };
    });
    return { ...group, modifiers };
  });
}

/** What the customer chose for a line of the basket. */
export const selectionOfLine = (
  groups: ModifierGroup[] | undefined,
  inLine: BasketModifierGroup[] | undefined,
  exclusions: Exclusions,
): Selection => getInitalModifierLst(getCutomizedModGrpCart(groups, inLine), exclusions, true);

export const chosenOf = ({ modifiers }: Group): Option[] =>
  modifiers.filter(({ quantity }) => quantity > 0);

const choicesIn = (selection: Selection): unknown[] =>
  selection.map((group) =>
    chosenOf(group).map(({ id, quantity, modgrps }) => [id, quantity, choicesIn(modgrps)]),
  );

export const isSameSelection = (one: Selection, other: Selection): boolean =>
  JSON.stringify(choicesIn(one)) === JSON.stringify(choicesIn(other));
