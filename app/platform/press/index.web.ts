/** How long after the finger has gone up its click may come; after a scroll none does. */
const CLICK_MILLIS = 100;

let isPressing = false;
/** Runs from when the finger is up. */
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

// Buttons keep their events to themselves, so these listen before them.
const listenFirst = { capture: true };
window.addEventListener(
  'pointerdown',
  () => {
    // The second tap of two finds the button as the first has left it.
    end();
    isPressing = true;
  },
  listenFirst,
);
window.addEventListener('pointerup', () => endIn(CLICK_MILLIS), listenFirst);
window.addEventListener('pointercancel', end, listenFirst);
window.addEventListener('click', () => timer && endIn(0), listenFirst);

/**
 * Runs what switches buttons off, once no finger is down: a browser forgets a press on a button that
 * is switched off before the finger is up.
 */
export function betweenPresses(run: () => void): void {
  if (isPressing) waiting.add(run);
  else run();
}
