import type { Report } from './types';

const MOST_WAITING = 30;

/** A browser fetches the client with the first report: most visits never need it. */
export function connect(dsn: string): (report: Report) => void {
  const waiting: Report[] = [];
  let send: ((report: Report) => void) | undefined;

  async function deliver(): Promise<void> {
    const { startClient } = await import('./client');
    send ??= startClient(dsn);
    waiting.splice(0).forEach(send);
  }

  function take(report: Report): void {
    if (waiting.length < MOST_WAITING) waiting.push(report);
    // Without a network the reports wait, and leave with the next one.
    deliver().catch(() => undefined);
  }

  window.addEventListener('unhandledrejection', ({ reason }) => take({ error: reason }));
  return take;
}
