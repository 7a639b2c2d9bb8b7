import { randomUUID } from 'expo-crypto';

import { record } from '@/platform/recorder';

const session = randomUUID();
let isRunning = false;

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
    record('sessionRecording', 'identify', userId, attributes),
  event: (name: string, properties: Record<string, unknown> = {}) =>
    record('sessionRecording', 'event', name, properties),
  /** Where this session can be watched; empty while nothing is recorded. */
  getCurrentSessionURL: async () => (isRunning ? `session/${session}` : ''),
};

export type SessionRecording = typeof sessionRecording;
