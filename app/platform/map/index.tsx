import { lazyMap } from './lazyMap';

export type { MapPin, MapProps, MapRegion } from './types';

export const PlatformMap = lazyMap(async () => (await import('./PhoneMap')).PhoneMap);
