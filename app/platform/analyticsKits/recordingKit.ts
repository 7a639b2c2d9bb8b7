import { record } from '@/platform/recorder';

/** A kit of which only the calls matter: each is recorded and answers nothing. */
type RecordingKit<Call extends string> = Record<Call, (...details: unknown[]) => Promise<void>>;

export function recordingKit<Call extends string>(
  facility: string,
  calls: readonly Call[],
): RecordingKit<Call> {
  return Object.fromEntries(
    calls.map((call) => [
      call,
      async (...details: unknown[]) => record(facility, call, ...details),
    ]),
  ) as RecordingKit<Call>;
}
