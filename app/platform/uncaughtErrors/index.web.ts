export type UncaughtErrorHandler = (error: unknown, isFatal?: boolean) => void;

/** A browser reports the error itself once every listener has heard of it. */
export function handleUncaughtErrors(
  handler: (next: UncaughtErrorHandler) => UncaughtErrorHandler,
): void {
  const handle = handler(() => undefined);
  window.addEventListener('error', (event) => handle(event.error ?? event.message, true));
}
