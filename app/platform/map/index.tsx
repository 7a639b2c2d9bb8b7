/*
 * Exports a map whose kit is imported when first needed.
 */
import { lazyMap } from './lazyMap';

export type { MapPin, MapRegion } from './types';

export const PlatformMap = lazyMap(async () => (await import('./PhoneMap')).PhoneMap);
