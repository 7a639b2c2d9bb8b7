import { randomUUID } from 'expo-crypto';

import { buildKey } from '@/config/build';
import { record } from '@/platform/recorder';

const session = randomUUID();
/** Where users are asked for their consent, nothing is recorded before they have given it. */
let isRunning = buildKey('ONETRUST_SDK_ENABLED') !== 'yes';

function tell(call: string, ...details: unknown[]): void {
  if (isRunning) record('sessionRecording', call, ...details);
}

/** The session-recording kit: records what the user does while it runs. */
export const sessionRecording = {
  restart: async () => {
    isRunning = true;
    record('sessionRecording', 'restart');
  },
  shutdown: async () => {
    isRunning = false;
    record('sessionRecording', 'shutdown');
  },
  identify: (userId: string, attributes: Record<string, unknown> = {}) =>
    tell('identify', userId, attributes),
  event: (name: string, properties: Record<string, unknown> = {}) =>
    tell('event', name, properties),
  /** Where this session can be watched; empty while nothing is recorded. */
  getCurrentSessionURL: async () => (isRunning ? `session/${session}` : ''),
};

export type SessionRecording = typeof sessionRecording;
