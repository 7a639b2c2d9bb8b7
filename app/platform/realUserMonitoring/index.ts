import { record } from '@/platform/recorder';
import { handleUncaughtErrors } from '@/platform/uncaughtErrors';
import { watchRequests, type WebRequest } from '@/platform/webRequests';

/** What an event carries beside the kit's own fields. */
export type EventContext = Record<string, unknown>;

export interface MonitoredError {
  message: string;
  context?: EventContext;
}

/** One web request of the app, with what was sent and what came back. */
export interface MonitoredResource {
  url: string;
  method: string;
  context?: EventContext;
  request?: {
    method: string;
    status: number;
    requestHeaders?: unknown;
    responseHeaders?: unknown;
    response?: unknown;
  };
}

export interface Instrumentation {
  trackErrors: boolean;
  trackInteractions: boolean;
  trackResources: boolean;
  errorEventMapper: (event: MonitoredError) => MonitoredError | null;
  resourceEventMapper: (event: MonitoredResource) => MonitoredResource | null;
}

export interface MonitoringConfiguration {
  clientToken: string;
  environment: string;
  applicationId: string;
  trackInteractions: boolean;
  trackResources: boolean;
  trackErrors: boolean;
  trackingConsent: 'granted' | 'pending' | 'not-granted';
  site: string;
  nativeCrashReportEnabled: boolean;
  sessionSamplingRate: number;
  trackBackgroundEvents: boolean;
  nativeViewTracking: boolean;
}

interface ReplayOptions {
  replaySampleRate: number;
  touchPrivacy: 'SHOW' | 'HIDE';
  textAndInputPrivacy: 'MASK_ALL' | 'MASK_ALL_INPUTS' | 'MASK_SENSITIVE_INPUTS';
  imagePrivacy: 'MASK_ALL' | 'MASK_NONE';
}

interface NavigationSource {
  addListener: (event: 'state', listener: () => void) => () => void;
  getCurrentRoute: () => { name: string } | undefined;
}

let instrumentation: Instrumentation | undefined;
let isInitialized = false;
let tellInitialized: (() => void) | undefined;

function reportError(error: unknown): void {
  const message = error instanceof Error ? error.message : String(error);
  const event = instrumentation?.errorEventMapper({ message });
  if (event) record('monitoring', 'error', event);
}

/** Reports an answered request; one that went wrong with what the answer says. */
async function reportResource(sent: WebRequest, answered: Promise<Response>): Promise<void> {
  const answer = await answered;
  const event = instrumentation?.resourceEventMapper({
    url: sent.url,
    method: sent.method,
    request: {
      method: sent.method,
      status: answer.status,
      requestHeaders: sent.headers,
      responseHeaders: Object.fromEntries(answer.headers.entries()),
      response: answer.status === 200 ? undefined : await answer.clone().text(),
    },
  });
  if (event) record('monitoring', 'resource', event);
}

/**
 * Real-user monitoring: views, errors and requests of a sampled share of sessions. An event leaves
 * the app only through the mappers of the instrumentation.
 */
export const realUserMonitoring = {
  instrument: (mappers: Instrumentation, onInitialized: () => void) => {
    instrumentation = mappers;
    tellInitialized = onInitialized;
  },
  initialize: async (configuration: MonitoringConfiguration) => {
    isInitialized = true;
    record('monitoring', 'initialize', { ...configuration, clientToken: '' });
    if (configuration.trackErrors) {
      handleUncaughtErrors((next) => (error, isFatal) => {
        reportError(error);
        next(error, isFatal);
      });
    }
    if (configuration.trackResources) {
      watchRequests((sent, answer) => void reportResource(sent, answer).catch(() => undefined));
    }
    tellInitialized?.();
  },
  enableReplay: async (options: ReplayOptions) => record('monitoring', 'enableReplay', options),
  /**
   * Reports each screen that comes to the front. Frames are routes that hold others: one stands in
   * front until its first screen has loaded. Returns the way to stop.
   */
  trackViews: (container: NavigationSource, frames: readonly string[]) => {
    let front: string | undefined;
    // The state also changes when a screen in front gets other parameters.
    const tell = () => {
      const name = container.getCurrentRoute()?.name;
      if (!isInitialized || !name || name === front || frames.includes(name)) return;
      front = name;
      record('monitoring', 'view', name);
    };
    tell();
    return container.addListener('state', tell);
  },
};
