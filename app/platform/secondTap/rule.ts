interface Place {
  x: number;
  y: number;
}

/** A finger that comes down. */
interface Touch extends Place {
  /** In milliseconds. */
  time: number;
  /** What it would press, if anything. */
  control?: unknown;
}

const MILLIS = 500;
const REACH = 24;

const isNear = (one: Place, other: Place) => Math.hypot(one.x - other.x, one.y - other.y) < REACH;

let last: Touch | undefined;
let present: { touch: Touch; isStray: boolean } | undefined;

/**
 * People tap twice by habit, and again when an answer is late, while pages move under their fingers. So
 * whoever taps at once at the same place, and would press another control, did not mean that one.
 * Returns whether it is so.
 */
export function beginTouch(touch: Touch): boolean {
  const isStray =
    last !== undefined &&
    touch.control !== last.control &&
    touch.time - last.time < MILLIS &&
    isNear(touch, last);
  present = { touch, isStray };
  return isStray;
}

/** Only a finger that is lifted where it came down has tapped. Others have scrolled. */
export function endTouch(place: Place): void {
  if (!present || !isNear(present.touch, place)) return;
  const { touch, isStray } = present;
  // Who goes on tapping still means what they tapped first.
  if (isStray) last = { ...touch, control: last?.control };
  else if (touch.control !== undefined) last = touch;
}

/** The next touch begins anew, wherever it is. */
export function forgetTouches(): void {
  last = undefined;
}
