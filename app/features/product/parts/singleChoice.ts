import { useState } from 'react';
import { Platform } from 'react-native';

import { useAnnouncement } from '@/components/messages/useAnnouncement';
import { translate } from '@/utils/language/translation';

import { chosenOf, type Group } from '../rules/selection';

/** Of several options only one can be chosen: for screen readers they are radio buttons. */
export const isSingleChoice = ({ max, modifiers }: Group): boolean =>
  max === 1 && modifiers.length > 1;

/** Only in browsers with a name: on phones it would be one more stop, right after the group's head. */
export const asGroupOf = (group: Group) =>
  isSingleChoice(group) && {
    role: 'radiogroup' as const,
    'aria-label': Platform.OS === 'web' ? group.name : undefined,
  };

/** Tells who cannot see it that a choice has taken the place of another. */
export function useReplacedChoice(group: Group): void {
  const chosen = isSingleChoice(group) ? (chosenOf(group)[0]?.name ?? '') : '';
  const [last, setLast] = useState({ chosen, former: '' });
  if (last.chosen !== chosen) setLast({ chosen, former: last.chosen });
  const { former } = last;
  useAnnouncement(chosen && former ? translate('choiceInsteadOf', { chosen, former }) : '');
}
