import { buildKey } from '@/config/build';
import { connect } from '@/platform/monitoring/connect';
import { redact, redactText } from '@/platform/monitoring/redact';
import type { MonitoringEvent, Report } from '@/platform/monitoring/types';
import { record } from '@/platform/recorder';

export { REDACTED, redact, redactText } from '@/platform/monitoring/redact';

let send: ((report: Report) => void) | undefined;

/** Neither the start of monitoring nor a report may become a failure of its own. */
function quietly(step: () => void): void {
  try {
    step();
  } catch (error) {
    console.warn('Error monitoring failed', error);
  }
}

/** Connects to the error-monitoring service, if the build names one. */
export function startMonitoring(): void {
  const dsn = buildKey('SENTRY_DSN');
  if (dsn) quietly(() => (send = connect(dsn)));
}

/** Reports an error that nothing caught. It is fatal if the app cannot go on. */
export function captureUncaught(error: unknown, isFatal = false): void {
  quietly(() => send?.({ error, isCrash: isFatal }));
}

/** Sends an event to error monitoring, without anything that is the customer's own. */
export function captureEvent(event: MonitoringEvent): void {
  const clean = redact(event);
  record('monitoring', 'captureEvent', clean);
  quietly(() => send?.({ event: clean }));
}

/**
 * Reports an error that the app caught but did not expect. The app goes on as if nothing had
 * happened, so the development server's console says it too.
 */
export function captureException(error: unknown, context?: Record<string, unknown>): void {
  const { name, message, stack } = error instanceof Error ? error : describe(error);
  const report = { name, message: redactText(message), stack: stack && redactText(stack) };
  record('monitoring', 'captureException', report, redact(context));
  quietly(() => send?.({ error, context: redact(context) }));
  if (process.env.NODE_ENV === 'development') {
    console.warn(report.stack ?? `${name}: ${report.message}`, redact(context));
  }
}

const describe = (thrown: unknown) => ({
  name: 'Error',
  message: typeof thrown === 'string' ? thrown : (JSON.stringify(thrown) ?? String(thrown)),
  stack: undefined,
});
