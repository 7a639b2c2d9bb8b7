export type UncaughtErrorHandler = (error: unknown, isFatal?: boolean) => void;

/** Puts `handler` before the one that is installed, which it gets and should call. */
export function handleUncaughtErrors(
  handler: (next: UncaughtErrorHandler) => UncaughtErrorHandler,
): void {
  ErrorUtils.setGlobalHandler(handler(ErrorUtils.getGlobalHandler()));
}
