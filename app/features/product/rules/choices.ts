import { exclusionItemData } from '@/features/menu';

import {
  hasTooMany,
  isAvailable,
  needsExactlyOne,
  shouldShowRemovedItem,
  totalOf,
} from './exclusions';
import { type Exclusions, getValueByKey } from './records';
import {
  chosenOf,
  type Group,
  isSameOption,
  isSameSelection,
  type Option,
  type Selection,
  twinOf,
} from './selection';

/** A customer's move on one option: how many of it, or the choices in its own groups. */
export type Change = { groupKey: string; optionId: string } & (
  { quantity: number } | { modgrps: Selection }
);

export const withId = <Entry extends { id: string }>(list: Entry[] | undefined, id: string) =>
  list?.find((entry) => entry.id === id);

export const withKey = (groups: Selection | undefined, key: string) =>
  groups?.find((group) => group.key === key);

function withOwnGroups(option: Option, modgrps: Selection, asItComes: Selection): Option {
  return { ...option, modgrps, edited: !isSameSelection(modgrps, asItComes) };
}

function changeOption(option: Option, group: Group, change: Change, byDefault?: Option): Option {
  const asItComes = byDefault?.modgrps ?? [];
  const dropped = { ...option, quantity: 0, edited: false, modgrps: asItComes };
  if (group.key !== change.groupKey) {
    if (option.quantity === 0) return option;
    return withOwnGroups(option, changeSelection(option.modgrps, change, asItComes), asItComes);
  }
  if ('modgrps' in change) {
    return option.id === change.optionId
      ? withOwnGroups(option, change.modgrps, asItComes)
      : option;
  }
  if (option.id !== change.optionId) {
    if (group.max !== 1) return option;
    // Nobody can tick what is hidden: it returns when what took its place is taken back.
    return change.quantity === 0 && option.isHidden && byDefault ? byDefault : dropped;
  }
  return change.quantity > 0 ? { ...option, quantity: change.quantity } : dropped;
}

/**
 * The one way in which a selection changes; the group may lie at any depth. An option that is taken
 * back forgets the choices in its own groups.
 */
export function changeSelection(
  selection: Selection,
  change: Change,
  defaults: Selection,
): Selection {
  return selection.map((group) => {
    const asItComes = withKey(defaults, group.key)?.modifiers;
    const modifiers = group.modifiers.map((option) =>
      changeOption(option, group, change, withId(asItComes, option.id)),
    );
    return { ...group, modifiers };
  });
}

/**
 * The same group or option of another size: its id may differ, its name does not. Of several with one
 * name, each is that of its place among them.
 */
function counterpartIn<Entry extends { id: string; name: string }>(
  list: Entry[] = [],
  siblings: Entry[],
  place: number,
): Entry | undefined {
  const { id, name } = siblings[place];
  if (withId(list, id)) return twinOf(siblings, place, list, (one) => one.id === id);
  const isInBoth = (one: Entry) => withId(list, one.id) && withId(siblings, one.id);
  return twinOf(siblings, place, list, (one) => one.name === name && !isInBoth(one));
}

/** Lays the choices made in a group over the same group as it can be had now. */
const keepInGroup = (before: Group, group: Group, exclusions: Exclusions): Group => ({
  ...group,
  modifiers: group.modifiers.map((option, place) => {
    const { quantity = 0, modgrps = [] } =
      counterpartIn(before.modifiers, group.modifiers, place) ?? {};
    const isOut = exclusionItemData(exclusions, option.id) && !needsExactlyOne(group);
    if (quantity === 0 || isOut) return { ...option, quantity: 0 };
    const own = keepAllowed(modgrps, option.modgrps, exclusions);
    return withOwnGroups({ ...option, quantity }, own, option.modgrps);
  }),
});

/** Lays a customer's choices over the product as it can be had now, as far as they are still allowed. */
export function keepAllowed(
  picked: Selection,
  defaults: Selection,
  exclusions: Exclusions,
): Selection {
  return defaults.map((group, place) => {
    const before = counterpartIn(picked, defaults, place);
    return before ? keepInGroup(before, group, exclusions) : group;
  });
}

/**
 * Carries the choices made for one size over to another. What the customer did not change is as the new size
 * brings it, where the group has room for that; and so is a group whose choices do not suffice there.
 */
export function carryOver(
  picked: { groups: Selection; defaults: Selection },
  defaults: Selection,
  exclusions: Exclusions,
): Selection {
  return defaults.map((group, place) => {
    const before = counterpartIn(picked.groups, defaults, place);
    const formerDefaults = counterpartIn(picked.defaults, defaults, place);
    if (!before || !formerDefaults) return group;
    const kept = keepInGroup(before, group, exclusions);
    const unchanged = keepInGroup(formerDefaults, group, exclusions).modifiers;
    const modifiers = group.modifiers.map((option, at) =>
      isSameOption(kept.modifiers[at], unchanged[at]) ? option : kept.modifiers[at],
    );
    const needed = Math.min(group.min, totalOf(group.modifiers));
    const merged = { ...group, modifiers };
    if (totalOf(modifiers) >= needed && !hasTooMany(merged)) return merged;
    return totalOf(kept.modifiers) < needed ? group : kept;
  });
}

/** What was chosen or left out and is not there in another size, by name. */
export const lostIn = (
  picked: { groups: Selection; defaults: Selection },
  selection: Selection,
): { chosen: string[]; leftOut: string[] } => {
  const changed = picked.groups.flatMap((group, place) => {
    const options = counterpartIn(selection, picked.groups, place)?.modifiers;
    const formerDefaults = withKey(picked.defaults, group.key)?.modifiers;
    return group.modifiers.filter(
      (option, optionPlace) =>
        !counterpartIn(options, group.modifiers, optionPlace) &&
        option.quantity !== withId(formerDefaults, option.id)?.quantity &&
        (option.quantity > 0 || shouldShowRemovedItem(group)),
    );
  });
  const names = (options: Option[]) => options.map(({ name }) => name);
  return {
    chosen: names(changed.filter(({ quantity }) => quantity > 0)),
    leftOut: names(changed.filter(({ quantity }) => quantity === 0)),
  };
};

export type Control = 'radio' | 'checkbox' | 'stepper';

const COUNTING_KEYS = ['peroptionmaximum', 'peroptionminimum', 'maxdistinctoptions'];

const shouldRenderCheckBox = (group: Group): boolean =>
  shouldShowRemovedItem(group) ||
  COUNTING_KEYS.every((key) => getValueByKey(group.additionalProperties, key) === '0');

export function controlOf(group: Group): Control {
  if (group.max === 1) return 'radio';
  return shouldRenderCheckBox(group) ? 'checkbox' : 'stepper';
}

/** A group of one choice is never full: the new one takes the place of the old. */
export const isFull = ({ max, modifiers }: Group): boolean => max > 1 && totalOf(modifiers) >= max;

/**
 * How many of an option a tick takes. Where nothing else is left to fill the group with, that is as
 * many as the group needs.
 */
function unitsOfTick(group: Group, option: Option, exclusions: Exclusions): number {
  const others = group.modifiers.filter(
    (one) =>
      one.id !== option.id && (one.quantity > 0 || (!one.isHidden && isAvailable(one, exclusions))),
  );
  const unitsOf = ({ quantity, defaultQuantity }: Option) => quantity || defaultQuantity || 1;
  const rest = others.reduce((sum, other) => sum + unitsOf(other), 0);
  const room = group.max > 0 ? group.max - totalOf(group.modifiers) + option.quantity : Infinity;
  const most = Math.min(room, getModifierMaxLimit(group, option) || Infinity);
  return Math.min(Math.max(option.defaultQuantity || 1, group.min - rest), most);
}

/** Whether a hidden option takes its place again when the choice is taken back: see `changeOption`. */
const returns = (option: Option, exclusions: Exclusions): boolean =>
  Boolean(option.isHidden && option.isDefault) && isAvailable(option, exclusions);

/**
 * The quantity that a press on an option leads to; undefined where the press changes nothing. A full
 * group takes nothing more. Every choice can be taken back to make room, and the product cannot be
 * added until enough is chosen again. Only the last choice of a group that needs a single one stays: a
 * press on it takes as many as a tick.
 */
export function quantityAfterPress(
  group: Group,
  option: Option,
  exclusions?: Exclusions,
): number | undefined {
  const { min, max, modifiers } = group;
  const { quantity } = option;
  const isAlone = chosenOf(group).length === 1;
  if (max === 1) {
    if (!isAlone || quantity !== 1) return 1;
    return min === 0 || modifiers.some((one) => returns(one, exclusions)) ? 0 : undefined;
  }
  const units = unitsOfTick(group, option, exclusions);
  if (quantity === 0) return isFull(group) ? undefined : units;
  const isLast = min === 1 && isAlone && !isFull(group);
  if ((isLast || totalOf(modifiers) < min) && quantity < units) return units;
  return isLast ? undefined : 0;
}

const limitOf = ({ additionalProperties }: Group | Option, key: string): number =>
  Number(getValueByKey(additionalProperties, key)) || 0;

/** How many of one option a group takes; 0 for no limit. */
export const getModifierMaxLimit = (group: Group, option: Option): number =>
  limitOf(group, 'peroptionmaximum') || limitOf(option, 'peroptionmaximum');

export const getModifierMinLimit = (group: Group): number => limitOf(group, 'peroptionminimum');
