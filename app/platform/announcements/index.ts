import { AccessibilityInfo } from 'react-native';

/** Has a screen reader say something, as soon as it has finished what it is saying. */
export const announce = (words: string): void =>
  AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: true });
