/*
 * Wraps the gesture library's touchables so that a press is dropped when `isStrayTouch` says so.
 */
import type { ComponentProps } from 'react';
import { TouchableHighlight, TouchableOpacity } from 'react-native-gesture-handler';

import { isStrayTouch } from '@/platform/secondTap';

type Press = ComponentProps<typeof TouchableOpacity>['onPress'];

/**
 * A missing handler stays undefined instead of becoming a function. The check runs at the moment
 * of the press, not at render.
 */
const unlessStray = (press: Press): Press => press && (() => void (isStrayTouch() || press()));

/** Native headers and scrolling parents on iOS let presses through only to these. */
export const GestureHighlight = (props: ComponentProps<typeof TouchableHighlight>) => (
  <TouchableHighlight
    {...props}
    onPress={unlessStray(props.onPress)}
    onLongPress={unlessStray(props.onLongPress)}
  />
);

export const GestureOpacity = (props: ComponentProps<typeof TouchableOpacity>) => (
  <TouchableOpacity {...props} onPress={unlessStray(props.onPress)} />
);
