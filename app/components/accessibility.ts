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
