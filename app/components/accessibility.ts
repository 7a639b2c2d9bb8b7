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

/** The one in force among buttons that turn pages. Browsers let only tabs and options be selected. */
export const currentForReaders = (isCurrent: boolean) =>
  Platform.OS === 'web'
    ? { 'aria-current': isCurrent }
    : { accessibilityState: { selected: isCurrent } };

/** Where screen readers and keyboards go on once what they were at is gone. */
export function takeFocusTo(element: View | null): void {
  if (Platform.OS === 'web') element?.focus();
  else if (element) AccessibilityInfo.sendAccessibilityEvent(element, 'focus');
}

/**
 * The name of a button that is made of several texts. A browser reads the texts themselves, so that
 * somebody who steers by voice can say what they see.
 */
export const labelOnPhones = (label?: string) =>
  Platform.OS === 'web' ? {} : { accessibilityLabel: label };

/** For the same people: a name holds the words that its button shows. */
export const nameWith = (shown: string, label: string) =>
  Platform.OS !== 'web' || label.toLowerCase().includes(shown.toLowerCase())
    ? label
    : `${shown}, ${label}`;
