import { record } from '@/platform/recorder';

/**
 * What the start asks of analytics, which registers itself when its module loads; until then its
 * part does nothing but leave a trace in the recorder.
 */

export type EventParameters = Record<string, unknown>;

/** One entry a provider: its name and the function that gives its kit. */
export type ProviderEntry = Record<string, () => unknown>;

export interface AnalyticsPort {
  logEvent: (name: string, parameters: EventParameters) => void;
  /** Replaces the kits that receive events, and which of them do so by default. */
  setProviders: (entries: ProviderEntry[], defaults: string[]) => void;
  deregisterProviders: () => void;
  logEmbeddedErrorMessage: (title: string, message: string) => void;
  isSurveyKitWanted: () => boolean;
  startSurveyKit: () => Promise<void>;
}

const trace =
  (call: string) =>
  (...details: unknown[]) =>
    record('analytics', call, ...details);

export const analytics: AnalyticsPort = {
  logEvent: trace('logEvent'),
  setProviders: trace('setProviders'),
  deregisterProviders: trace('deregisterProviders'),
  logEmbeddedErrorMessage: trace('logEmbeddedErrorMessage'),
  isSurveyKitWanted: () => false,
  startSurveyKit: async () => undefined,
};

export function registerAnalytics(port: AnalyticsPort): void {
  Object.assign(analytics, port);
}
