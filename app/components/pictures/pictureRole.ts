import type { AccessibilityRole } from 'react-native';

/** What a screen reader is told that a picture is. */
export const pictureRole = (role: AccessibilityRole): AccessibilityRole => role;
