export interface DevicePosition {
  coords: { latitude: number; longitude: number; accuracy: number | null };
  timestamp: number;
}

/** A position takes at most so long … */
export const PATIENCE_MILLIS = 15_000;
/** … and may be so old. */
export const GREATEST_AGE_MILLIS = 10_000;
