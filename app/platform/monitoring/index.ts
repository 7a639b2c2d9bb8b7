import { redact, redactText } from '@/platform/monitoring/redact';
import { record } from '@/platform/recorder';

export { REDACTED, redact, redactText } from '@/platform/monitoring/redact';

export interface MonitoringException {
  type: string;
  value: string;
  mechanism?: { type: string; handled: boolean };
}

/** One event of the error-monitoring service. */
export interface MonitoringEvent {
  message: string;
  exception?: { values: MonitoringException[] };
  /** Events with equal fingerprints are one problem. */
  fingerprint?: string[];
  request?: { url: string; method: string; headers: Record<string, string> };
  contexts?: Record<string, object>;
  tags?: Record<string, string>;
}

/** Sends an event to error monitoring, without anything that is the customer's own. */
export function captureEvent(event: MonitoringEvent): void {
  record('monitoring', 'captureEvent', redact(event));
}

/**
 * Reports an error that the app caught but did not expect. The app goes on as if nothing had
 * happened, so the development server's console says it too.
 */
export function captureException(error: unknown, context?: Record<string, unknown>): void {
  const { name, message, stack } = error instanceof Error ? error : describe(error);
  const report = { name, message: redactText(message), stack: stack && redactText(stack) };
  record('monitoring', 'captureException', report, redact(context));
  if (process.env.NODE_ENV === 'development') {
    console.warn(report.stack ?? `${name}: ${report.message}`, redact(context));
  }
}

const describe = (thrown: unknown) => ({
  name: 'Error',
  message: typeof thrown === 'string' ? thrown : (JSON.stringify(thrown) ?? String(thrown)),
  stack: undefined,
});
