import { captureEvent, captureException, init, type ErrorEvent } from '@sentry/react-native';

import { buildKey, TENANT_CODE } from '@/config/build';

import { redact } from './redact';
import type { Report } from './types';

/**
 * What the client would gather by itself: every request, tap and console line, and the page's
 * address, which may hold a sign-in's code. A browser's uncaught errors are handed to it instead.
 */
const UNWANTED = [
  'Breadcrumbs',
  'HttpContext',
  'BrowserApiErrors',
  'BrowserSession',
  'GlobalHandlers',
];

/** Every event passes here last, those that the client makes itself too. */
function withoutPersonalData({ sdkProcessingMetadata, user, ...event }: ErrorEvent): ErrorEvent {
  const clean = redact(event);
  // A phone is often named after its owner.
  delete clean.contexts?.device?.name;
  return { ...clean, sdkProcessingMetadata };
}

function send(report: Report): void {
  if ('event' in report) {
    captureEvent(report.event);
    return;
  }
  const { error, context, isCrash } = report;
  captureException(error, {
    captureContext: { extra: context, level: isCrash ? 'fatal' : 'error' },
    mechanism: { type: 'generic', handled: !isCrash },
  });
}

/** Starts the vendor's client, for errors alone. Returns the way to hand it a report. */
export function startClient(dsn: string): (report: Report) => void {
  init({
    dsn,
    environment: `${buildKey('ENVIRONMENT', 'DEV')}_${TENANT_CODE}`,
    sendDefaultPii: false,
    sendClientReports: false,
    enableAutoSessionTracking: false,
    enableAutoPerformanceTracing: false,
    enableNativeNagger: false,
    // A native crash is sent past `beforeSend`, and would take the addresses of requests along.
    maxBreadcrumbs: 0,
    integrations: (all) => all.filter(({ name }) => !UNWANTED.includes(name)),
    beforeSend: withoutPersonalData,
  });
  return send;
}
