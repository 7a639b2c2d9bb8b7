import { exclusionItemData } from '@/features/menu';

import { shouldShowRemovedItem, totalOf } from './exclusions';
import { type Exclusions, getValueByKey } from './records';
import { chosenOf, type Group, isSameSelection, type Option, type Selection } from './selection';

/** A customer's move on one option: how many of it, or the choices in its own groups. */
export type Change = { groupId: string; optionId: string } & (
  { quantity: number } | { modgrps: Selection }
);

export const withId = <Entry extends { id: string }>(list: Entry[] | undefined, id: string) =>
  list?.find((entry) => entry.id === id);

function withOwnGroups(option: Option, modgrps: Selection, asItComes: Selection): Option {
  return { ...option, modgrps, edited: !isSameSelection(modgrps, asItComes) };
}

function changeOption(option: Option, group: Group, change: Change, asItComes: Selection): Option {
  const dropped = { ...option, quantity: 0, edited: false, modgrps: asItComes };
  if (group.id !== change.groupId) {
    if (option.quantity === 0) return option;
    return withOwnGroups(option, changeSelection(option.modgrps, change, asItComes), asItComes);
  }
  if ('modgrps' in change) {
    return option.id === change.optionId
      ? withOwnGroups(option, change.modgrps, asItComes)
      : option;
  }
  if (option.id !== change.optionId) return group.max === 1 ? dropped : option;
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
    const asItComes = withId(defaults, group.id)?.modifiers;
    const modifiers = group.modifiers.map((option) =>
      changeOption(option, group, change, withId(asItComes, option.id)?.modgrps ?? []),
    );
    return { ...group, modifiers };
  });
}

/** The same group or option of another size: its id may differ, its name does not. */
const counterpartIn = <Entry extends { id: string; name: string }>(
  list: Entry[] | undefined,
  { id, name }: { id: string; name: string },
) => withId(list, id) ?? list?.find((entry) => entry.name === name);

/** Lays a customer's choices over the product as it can be had now, as far as they are still allowed. */
export function keepAllowed(
  picked: Selection,
  defaults: Selection,
  exclusions: Exclusions,
): Selection {
  return defaults.map((group) => {
    const before = counterpartIn(picked, group);
    if (!before) return group;
    const isOnlyChoice = chosenOf(before).length === 1;
    const modifiers = group.modifiers.map((option) => {
      const { quantity = 0, modgrps = [] } = counterpartIn(before.modifiers, option) ?? {};
      // A choice that has run out is dropped. It stays only if it is the single one and the group
      // needs one, or it is the default: the group then shows a warning.
      const staysMarked = isOnlyChoice && (group.min === 1 || option.quantity > 0);
      if (quantity === 0 || (exclusionItemData(exclusions, option.id) && !staysMarked)) {
        return { ...option, quantity: 0 };
      }
      const own = keepAllowed(modgrps, option.modgrps, exclusions);
      return withOwnGroups({ ...option, quantity }, own, option.modgrps);
    });
    return { ...group, modifiers };
  });
}

/**
 * Carries the choices made for one size over to another. A group that the customer did not change gets
 * the new size's defaults, and so does one whose choices do not suffice there.
 */
export function carryOver(
  picked: { groups: Selection; defaults: Selection },
  defaults: Selection,
  exclusions: Exclusions,
): Selection {
  const changed = picked.groups.filter((group) => {
    const asItCame = withId(picked.defaults, group.id);
    return !asItCame || !isSameSelection([group], [asItCame]);
  });
  return keepAllowed(changed, defaults, exclusions).map((group, place) =>
    totalOf(group.modifiers) < Math.min(group.min, totalOf(defaults[place].modifiers))
      ? defaults[place]
      : group,
  );
}

/** What was chosen or left out and is not there in another size, by name. */
export const lostIn = (
  picked: { groups: Selection; defaults: Selection },
  selection: Selection,
): { chosen: string[]; leftOut: string[] } => {
  const changed = picked.groups.flatMap((group) => {
    const options = counterpartIn(selection, group)?.modifiers;
    const asItCame = withId(picked.defaults, group.id)?.modifiers;
    return group.modifiers.filter(
      (option) =>
        !counterpartIn(options, option) &&
        option.quantity !== withId(asItCame, option.id)?.quantity &&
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
 * The quantity that a press on an option leads to; undefined where the press changes nothing. A full
 * group takes nothing more. Every choice can be taken back to make room, and the product cannot be
 * added until enough is chosen again. Only the last choice of a group that needs a single one stays.
 */
export function quantityAfterPress(group: Group, option: Option): number | undefined {
  if (option.quantity === 0) return isFull(group) ? undefined : option.defaultQuantity || 1;
  return group.min === 1 && chosenOf(group).length === 1 ? undefined : 0;
}

const limitOf = ({ additionalProperties }: Group | Option, key: string): number =>
  Number(getValueByKey(additionalProperties, key)) || 0;

/** How many of one option a group takes; 0 for no limit. */
export const getModifierMaxLimit = (group: Group, option: Option): number =>
  limitOf(group, 'peroptionmaximum') || limitOf(option, 'peroptionmaximum');

export const getModifierMinLimit = (group: Group): number => limitOf(group, 'peroptionminimum');
