import { Platform } from 'react-native';

import { announce } from '@/platform/announcements';
import { translate } from '@/utils/language/translation';

import { controlOf } from '../rules/choices';
import { chosenOf, type Group, type Option } from '../rules/selection';

/** Only in browsers with a name: on phones it would be one more stop, right after the group's head. */
export const asGroupOf = (group: Group) =>
  controlOf(group) === 'radio' && {
    role: 'radiogroup' as const,
    'aria-label': Platform.OS === 'web' ? group.name : undefined,
  };

/** Tells who cannot see it that the option just pressed takes the place of another. */
export function tellReplaced(group: Group, pressed: Option): void {
  if (controlOf(group) !== 'radio') return;
  const former = chosenOf(group).find(({ id, isHidden }) => id !== pressed.id && !isHidden);
  if (!former) return;
  announce(translate('choiceInsteadOf', { chosen: pressed.name, former: former.name }));
}
