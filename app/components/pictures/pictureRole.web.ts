import type { AccessibilityRole } from 'react-native';

/**
 * In a browser the role decides the element: with "button" a picture would be a real button, which
 * must not be inside another one and would take the keyboard's focus.
 */
export const pictureRole = (role: AccessibilityRole): AccessibilityRole =>
  role === 'button' ? 'image' : role;
