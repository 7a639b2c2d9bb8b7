import { record } from '@/platform/recorder';

/** A kit of which only the calls matter: each is recorded and answers nothing. */
export type RecordingKit = Record<string, (...details: unknown[]) => Promise<void>>;

function recordingKit(facility: string): RecordingKit {
  return new Proxy({} as RecordingKit, {
    get:
      (_, call) =>
      async (...details: unknown[]) =>
        record(facility, String(call), ...details),
  });
}

export const googleAnalytics = recordingKit('GA4');
export const branchAnalytics = recordingKit('Branch');
export const mParticle = recordingKit('MParticle');
export const appsFlyer = recordingKit('AppFlyer');

/** The kinds of events that mParticle tells apart. */
export const EventType = {
  Navigation: 1,
  Search: 3,
  UserContent: 5,
  UserPreference: 6,
  Other: 8,
} as const;
