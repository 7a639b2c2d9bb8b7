import type { GestureResponderEvent, ViewProps } from 'react-native';

import { beginTouch, endTouch } from './rule';

/** React's record of something drawn. Nothing else leads from a touch to the control around it. */
interface Drawn {
  return: Drawn | null;
  stateNode?: { canonical?: { nativeTag: number; currentProps: Record<string, unknown> } } | null;
}

/** The control as a whole: what it shows may be drawn anew with each press. */
function controlAt(event: GestureResponderEvent): number | undefined {
  let drawn = (event as { _targetInst?: Drawn | null })._targetInst;
  for (; drawn; drawn = drawn.return) {
    const view = drawn.stateNode?.canonical;
    if (view?.currentProps.onClick || view?.currentProps.onGestureHandlerStateChange)
      return view.nativeTag;
  }
  return undefined;
}

const placeOf = ({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) => ({ x, y });

/** How long after its touch a gesture ends, at most. */
const GESTURE_MILLIS = 100;
let isStrayUntil = 0;
const endStray = () => {
  if (isStrayUntil) isStrayUntil = Date.now() + GESTURE_MILLIS;
};

/**
 * For the outermost view. It is asked first about every touch, also in windows, and takes the stray ones
 * from the controls. It leaves alone the presses of screen readers, which touch nothing. But React Native
 * keeps lists still inside the view that has a touch, so a stray one that turns into a swipe scrolls nothing.
 */
export const touchGuard: ViewProps = {
  onStartShouldSetResponderCapture(event) {
    const { timestamp: time } = event.nativeEvent;
    const isStray = beginTouch({ ...placeOf(event), time, control: controlAt(event) });
    isStrayUntil = isStray ? Infinity : 0;
    return isStray;
  },
  onTouchEnd(event) {
    endStray();
    endTouch(placeOf(event));
  },
  onTouchCancel: endStray,
};

/** For buttons that hear gestures, which nobody can take from them. */
export const isStrayTouch = (): boolean => Date.now() < isStrayUntil;
