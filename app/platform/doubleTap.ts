const DOUBLE_TAP_MILLIS = 500;

/** For browsers: the second half of a double tap would go to what the first half has uncovered. */
export function keepDoubleTap(): void {
  const end = () => document.removeEventListener('click', stop, true);
  function stop(click: MouseEvent) {
    // The first tap of another one is meant for what is there now.
    if (click.detail < 2) return end();
    click.preventDefault();
    click.stopPropagation();
  }
  document.addEventListener('click', stop, true);
  setTimeout(end, DOUBLE_TAP_MILLIS);
}
