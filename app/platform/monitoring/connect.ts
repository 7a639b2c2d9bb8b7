import type { Report } from './types';

/** A phone starts the client at once: it hears crashes of native code and dropped promises itself. */
export function connect(dsn: string): (report: Report) => void {
  /* eslint-disable-next-line @typescript-eslint/no-require-imports -- not run without an address */
  const { startClient } = require('./client') as typeof import('./client');
  return startClient(dsn);
}
