const DOUBLE_TAP_MILLIS = 500;

/** For browsers: drops a double tap's second click, which would hit what the first uncovered. */
export function keepDoubleTap(): void {
  const end = () => document.removeEventListener('click', stop, true);
  function stop(click: MouseEvent) {
    // This click begins a new tap, so it is meant for what is shown now.
    if (click.detail < 2) return end();
    click.preventDefault();
    click.stopPropagation();
  }
  document.addEventListener('click', stop, true);
  setTimeout(end, DOUBLE_TAP_MILLIS);
}
