import type { AccessibilityRole } from 'react-native';

/** The role that screen readers announce for a picture. */
export const pictureRole = (role: AccessibilityRole): AccessibilityRole => role;
