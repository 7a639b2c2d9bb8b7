import type { AccessibilityRole } from 'react-native';

/**
 * In a browser the role makes the element: a picture would become a real button, which must not
 * stand inside another one and takes the keyboard's focus for nothing.
 */
export const pictureRole = (role: AccessibilityRole): AccessibilityRole =>
  role === 'button' ? 'image' : role;
