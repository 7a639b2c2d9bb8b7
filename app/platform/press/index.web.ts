/** The longest time between lifting the finger and the click. After a scroll no click comes. */
const CLICK_MILLIS = 100;

let isPressing = false;
/** Set from the moment when the finger is lifted. */
let timer: ReturnType<typeof setTimeout> | undefined;
const waiting = new Set<() => void>();

function end(): void {
  clearTimeout(timer);
  timer = undefined;
  isPressing = false;
  const runs = [...waiting];
  waiting.clear();
  runs.forEach((run) => run());
}

function endIn(millis: number): void {
  clearTimeout(timer);
  timer = setTimeout(end, millis);
}

// Buttons stop their events, so these listeners have to come first.
const listenFirst = { capture: true };
window.addEventListener(
  'pointerdown',
  () => {
    // A second tap must find what the first one has changed.
    end();
    isPressing = true;
  },
  listenFirst,
);
window.addEventListener('pointerup', () => endIn(CLICK_MILLIS), listenFirst);
window.addEventListener('pointercancel', end, listenFirst);
window.addEventListener('click', () => timer && endIn(0), listenFirst);

const TICKED = '[role=checkbox], [role=radio], [role=switch]';
// Buttons hear the space bar by themselves. What can be ticked hears only Enter.
window.addEventListener('keydown', (event) => {
  const place = event.target as HTMLElement;
  if (event.key !== ' ' || !place.matches(TICKED)) return;
  // It would scroll the page.
  event.preventDefault();
  if (!event.repeat) place.click();
});

/**
 * Runs what switches buttons off, once no finger is down: a browser forgets a press on a button that
 * is switched off before the finger is up.
 */
export function betweenPresses(run: () => void): void {
  if (isPressing) waiting.add(run);
  else run();
}
