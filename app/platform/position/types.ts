export interface DevicePosition {
  coords: { latitude: number; longitude: number; accuracy: number | null };
  timestamp: number;
}

/** How long to wait for a position … */
export const PATIENCE_MILLIS = 15_000;
/** … and how old a known one may be to be used instead. */
export const GREATEST_AGE_MILLIS = 10_000;
