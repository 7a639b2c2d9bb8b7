/*
 * Settles what monitoring reports and with which settings it runs. The two mappers clean each
 * event and add the address of the session recording; they travel in `datadogAutoInstrumentation`,
 * which `MonitoringProvider` hands over together with a callback to `onSDKInitialized`. Reporting
 * itself starts with `initializeApp`, and replay is switched on in that callback. The mappers
 * share one piece of state, the last recording address that arrived.
 */
import endpointCatalogue, { type EndpointDescriptor } from '@/api/endpoints';
import { DATADOG_SITE_US1 } from '@/config/appConstants';
import { buildKey, TENANT_CODE } from '@/config/build';
import { configKeyCatalogue as keys } from '@/config/keys';
import { configAsNumber } from '@/config/reader';
import { redactText } from '@/platform/monitoring';
import {
  realUserMonitoring,
  type Instrumentation,
  type MonitoredError,
  type MonitoredResource,
  type MonitoringConfiguration,
} from '@/platform/realUserMonitoring';
import { sessionRecording } from '@/platform/sessionRecording';

import {
  filterSensitiveBodyData,
  filterSensitiveHeadersData,
  parseResponseBody,
} from './redaction';

let fullstoryURL: string | undefined;

/** The recording's address as far as it is known; it is asked for anew, but not waited for. */
function getOrFetchFullstoryURL(): string {
  // The mappers return their event at once and cannot await this. The second handler takes a
  // rejection, which would otherwise count as unhandled and could be reported as an error itself.
  sessionRecording.getCurrentSessionURL().then(
    (url) => {
      // An empty answer does not wipe out an address that is already known.
      fullstoryURL = url || fullstoryURL;
    },
    () => undefined,
  );
  // This is what earlier calls have brought in: the first event says 'NAN', and a later one has
  // the address once an answer has arrived.
  return fullstoryURL ?? 'NAN';
}

function errorEventMapper(event: MonitoredError): MonitoredError {
  return {
    ...event,
    message: redactText(event.message),
    context: { ...event.context, fullstoryURL: getOrFetchFullstoryURL() },
  };
}

/** These services may repeat the card that they were sent. */
const cardServices = (Object.values(endpointCatalogue) as Partial<EndpointDescriptor>[]).flatMap(
  ({ holdsCard, url }) => (holdsCard && url ? url : []),
);
/**
 * The catalogue holds paths and events hold whole URLs, so a path counts wherever it occurs in the
 * URL.
 */
const holdsCard = (url: string) => cardServices.some((path) => url.includes(path));

function resourceEventMapper(event: MonitoredResource): MonitoredResource {
  // Takes the raw request out of the event, so that only the filtered copies in `context` go
  // along.
  const { request, ...kept } = event;
  if (!request) return event;
  // The body is added only for a status other than 200 and a service without card data: a 409 from
  // such a service has a `responseBody`, while with 200 the spread of `false` adds no key at all.
  const context = {
    ...event.context,
    fullstoryURL: getOrFetchFullstoryURL(),
    requestHeaders: filterSensitiveHeadersData(request.requestHeaders),
    responseHeaders: filterSensitiveHeadersData(request.responseHeaders),
    ...(request.status !== 200 &&
      !holdsCard(event.url) && {
        responseBody: filterSensitiveBodyData(parseResponseBody(request.response)),
      }),
  };
  return { ...kept, url: redactText(event.url), context };
}

/** What is reported without further calls; every event passes the mappers before it leaves. */
export const datadogAutoInstrumentation: Instrumentation = {
  trackErrors: true,
  trackInteractions: true,
  trackResources: true,
  errorEventMapper,
  resourceEventMapper,
};

/**
 * The environment joins two values, so "test" and the tenant "au" give "test_au".
 */
function createDatadogConfig(sessionSamplingRate: number): MonitoringConfiguration {
  return {
    clientToken: buildKey('DATADOG_CLIENT_TOKEN', ''),
    environment: `${buildKey('ENVIRONMENT', '')}_${TENANT_CODE}`,
    applicationId: buildKey('DATADOG_APPLICATION_ID', ''),
    trackInteractions: true,
    trackResources: true,
    trackErrors: true,
    trackingConsent: 'granted',
    site: DATADOG_SITE_US1,
    nativeCrashReportEnabled: true,
    sessionSamplingRate,
    trackBackgroundEvents: true,
    nativeViewTracking: true,
  };
}

/** Starts monitoring for the given share of sessions, in percent. */
export async function initializeApp(sessionSamplingRate: number): Promise<void> {
  await realUserMonitoring.initialize(createDatadogConfig(sessionSamplingRate));
}

/**
 * The fallback rate of 0 means no replays unless the configuration sets a share. Typed text is
 * masked in them; touches and images are shown.
 */
export async function onSDKInitialized(): Promise<void> {
  await realUserMonitoring.enableReplay({
    replaySampleRate: configAsNumber(keys.DATADOG_SESSION_REPLAY_SAMPLE_RATE, 0),
    touchPrivacy: 'SHOW',
    textAndInputPrivacy: 'MASK_ALL_INPUTS',
    imagePrivacy: 'MASK_NONE',
  });
}
