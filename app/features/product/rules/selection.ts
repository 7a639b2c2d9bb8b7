import { exclusionItemData } from '@/features/menu';
import type { BasketModifierGroup } from '@/records/basket';
import type { Availability, ModifierGroup, ProductContent } from '@/records/menu';
import type { KeyValue, LocalisedText } from '@/records/shared';
import { displayNameOf } from '@/utils/ordering/displayName';

import { getExcludedItems, needsExactlyOne } from './exclusions';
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
  /** Its own place in the product, which may hold a group of this id more than once. */
  key: string;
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
  newKey: (id: string) => string;
}

/** Keys for the groups of one product, in the order of the menu: the id, and from the second on a number. */
function newKeys(): Reading['newKey'] {
  const counts = new Map<string, number>();
  return (id) => {
    const number = (counts.get(id) ?? 0) + 1;
    counts.set(id, number);
    return number === 1 ? id : `${id}#${number}`;
  };
}

function getQuantity(option: LineOption, group: LineGroup, reading: Reading): number {
  if (exclusionItemData(reading.exclusions, option.id) && !needsExactlyOne(group)) return 0;
  const byDefault = option.isDefault ? (option.defaultQuantity ?? 1) : 0;
  if (!reading.isEditing) return byDefault;
  if (option.isAdded) return option.quantity ?? 0;
  return reading.isNested && !option.custom ? byDefault : 0;
}

function getModifiers(group: LineGroup, reading: Reading): Option[] {
  const { exclusions, isEditing } = reading;
  const removed = getExcludedItems(exclusions);
  return (
    (group.modifiers ?? [])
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
        modgrps: groupsOf(option.modgrps, { ...reading, isNested: true }),
        additionalProperties: option.additionalProperties,
        availability: option.availability,
        isDefault: option.isDefault,
        defaultQuantity: option.defaultQuantity,
        size: option.size,
        isHidden: option.isHidden,
      }))
      // Only now: what a store has taken off the menu changes no group's key.
      .filter(({ id }) => !exclusionItemData(removed, id))
  );
}

const groupsOf = (groups: LineGroup[] | undefined, reading: Reading): Selection =>
  (groups ?? []).map((group) => ({
    id: group.id,
    key: reading.newKey(group.id),
    name: displayNameOf(group),
    modifiers: getModifiers(group, reading),
    additionalProperties: group.additionalProperties,
    max: group.max ?? 0,
    min: group.min ?? 0,
  }));

/** The product as it comes or, for editing, as `getCutomizedModGrpCart` read it from a line. */
export const getInitalModifierLst = (
  groups: LineGroup[] | undefined,
  exclusions: Exclusions,
  isEditing = false,
  isNested = false,
): Selection => groupsOf(groups, { exclusions, isEditing, isNested, newKey: newKeys() });

/** Which entry of another list is like the one at a place; of several, that of its place among them. */
export function twinOf<One, Other>(
  list: One[],
  place: number,
  others: Other[] = [],
  isAlike: (entry: One | Other) => boolean,
): Other | undefined {
  return others.filter(isAlike)[list.slice(0, place).filter(isAlike).length];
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
  return (groups ?? []).map((group, place, all) => {
    const held = twinOf(all, place, inLine, ({ id }) => id === group.id)?.modifiers ?? [];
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

/** Hidden options are not shown, and neither is a group of nothing else. */
export const isInSight = ({ modifiers }: Group): boolean =>
  modifiers.some(({ isHidden }) => !isHidden);

const choicesIn = (selection: Selection): unknown[] =>
  selection.map((group) => chosenOf(group).map(choicesOf));
const choicesOf = ({ id, quantity, modgrps }: Option) => [id, quantity, choicesIn(modgrps)];

export const isSameSelection = (one: Selection, other: Selection): boolean =>
  JSON.stringify(choicesIn(one)) === JSON.stringify(choicesIn(other));

export const isSameOption = (one: Option, other: Option): boolean =>
  JSON.stringify(choicesOf(one)) === JSON.stringify(choicesOf(other));
