import { isValidElement, type ReactNode } from 'react';
import { AccessibilityInfo, type AccessibilityState, Platform, type View } from 'react-native';

/** For pictures and touch targets that only repeat what their surroundings already say. */
export const hiddenFromReaders = {
  accessible: false,
  importantForAccessibility: 'no',
  'aria-hidden': true,
} as const;

/** A control's state in the form that phones and browsers both read. */
export const stateForReaders = (state: AccessibilityState = {}) => ({
  accessibilityState: state,
  'aria-busy': state.busy,
  'aria-checked': state.checked,
  'aria-expanded': state.expanded,
  'aria-selected': state.selected,
});

/** Marks the current one of several buttons. Browsers know "selected" only for tabs and options. */
export const currentForReaders = (isCurrent: boolean) =>
  Platform.OS === 'web'
    ? { 'aria-current': isCurrent }
    : { accessibilityState: { selected: isCurrent } };

/** Moves screen readers and keyboards to an element, when the one that they were at is gone. */
export function takeFocusTo(element: View | null): void {
  if (Platform.OS === 'web') element?.focus();
  else if (element) AccessibilityInfo.sendAccessibilityEvent(element, 'focus');
}

/**
 * The name of a button with several texts. Browsers read the texts themselves, so that people who
 * use voice control can say what they see.
 */
export const labelOnPhones = (label?: string) =>
  Platform.OS === 'web' ? {} : { accessibilityLabel: label };

/** Also for voice control: a button's name must contain the words that it shows. */
export const nameWith = (shown: string, label: string) =>
  Platform.OS !== 'web' || label.toLowerCase().includes(shown.toLowerCase())
    ? label
    : `${shown}, ${label}`;

/** The words of a label or a message that is more than a text. */
export function wordsIn(node: ReactNode): string {
  if (typeof node === 'string' || typeof node === 'number') return String(node);
  if (Array.isArray(node)) return node.map(wordsIn).join('');
  if (isValidElement<{ children?: ReactNode }>(node)) return wordsIn(node.props.children);
  return '';
}
