import type { ViewStyle } from 'react-native';

/** What a thumb hits without looking. */
export const TOUCH_SIZE = 44;

/**
 * For a touchable around something small: lets it reach to the size of a thumb without taking more
 * room in the layout. Unlike a touchable's `hitSlop`, browsers know it too.
 */
export function touchRoom(height: number, width = TOUCH_SIZE): ViewStyle {
  const vertical = Math.max(0, (TOUCH_SIZE - height) / 2);
  const horizontal = Math.max(0, (TOUCH_SIZE - width) / 2);
  return {
    marginVertical: -vertical,
    paddingVertical: vertical,
    marginHorizontal: -horizontal,
    paddingHorizontal: horizontal,
  };
}
