import { isShopBuild } from '@/config/build';

/** One call that the app made to an outside kit, as tests and developers read it. */
interface RecordedCall {
  facility: string;
  call: string;
  details: unknown[];
  at: number;
}

type Listener = (event: never) => void;

const MOST_KEPT = 1000;

/**
 * Remembers what the app asks of the kits that have no service behind them here (marketing,
 * analytics, crash reports …) and lets a test play such a kit: `send('notifications', {…})` is a
 * notification that the user opens. Production builds remember nothing and take no events.
 */
const calls: RecordedCall[] = [];
const listeners = new Map<string, Set<Listener>>();
const isRecording = !isShopBuild();

export function record(facility: string, call: string, ...details: unknown[]): void {
  if (!isRecording) return;
  calls.push({ facility, call, details, at: Date.now() });
  if (calls.length > MOST_KEPT) calls.splice(0, calls.length - MOST_KEPT);
}

export function recordedCalls(facility?: string): RecordedCall[] {
  return calls.filter((entry) => !facility || entry.facility === facility);
}

export function clearRecordedCalls(): void {
  calls.length = 0;
}

/** Hears what a test sends in the name of a facility. Returns the way to stop. */
export function listenForPlayed<Event>(
  facility: string,
  listener: (event: Event) => void,
): () => void {
  const group = listeners.get(facility) ?? new Set();
  listeners.set(facility, group);
  group.add(listener as Listener);
  return () => group.delete(listener as Listener);
}

export function send(facility: string, event: unknown): void {
  listeners.get(facility)?.forEach((listener) => listener(event as never));
}

declare global {
  var __vynRecorder:
    | {
        calls: typeof recordedCalls;
        clear: typeof clearRecordedCalls;
        send: typeof send;
      }
    | undefined;
}

if (isRecording) {
  globalThis.__vynRecorder = { calls: recordedCalls, clear: clearRecordedCalls, send };
}
