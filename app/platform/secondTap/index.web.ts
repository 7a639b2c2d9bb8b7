import type { ViewProps } from 'react-native';

import { beginTouch, endTouch, forgetTouches } from './rule';

const CONTROLS = 'a, button, input, select, textarea, [tabindex="0"]';

function isStrayTap(event: PointerEvent): boolean {
  const place = { x: event.clientX, y: event.clientY };
  const control = (event.target as Element).closest?.(CONTROLS) ?? undefined;
  const isStray = beginTouch({ ...place, time: event.timeStamp, control });
  endTouch(place);
  return isStray;
}

let isStray = false;

// Buttons stop their events, so these listeners have to come first.
const listenFirst = { capture: true };
window.addEventListener(
  'pointerup',
  (up) => {
    // A button that is off hears no click, and yet was tapped.
    if (up.pointerType !== 'mouse') isStray = isStrayTap(up);
  },
  listenFirst,
);
const stopStray = (event: MouseEvent) => {
  if (!isStray) return;
  event.preventDefault();
  event.stopPropagation();
};
window.addEventListener(
  'click',
  (click) => {
    // Keyboards and screen readers have no place.
    if (click.detail === 0) return;
    // Tests move a mouse faster than any finger. Only the browser knows which clicks are a double one.
    if (click.pointerType === 'mouse' && click.detail === 1) forgetTouches();
    // While a page is busy, a finger is lifted twice before the first click has changed what lies there.
    isStray = isStrayTap(click);
    stopStray(click);
  },
  listenFirst,
);
// It follows the second click, even if the first one hit something else. Maps zoom in at it.
window.addEventListener('dblclick', stopStray, listenFirst);

/** Browsers need no view for it. */
export const touchGuard: ViewProps = {};
