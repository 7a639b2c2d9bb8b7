import type { Coordinates } from '@/records/shared';

import type { MapRegion } from './types';

/** The smallest and the largest span of a map, in degrees: a doorstep and half a country. */
const NEAREST = 0.0005;
const WIDEST = 10;
/** Leaves room at the edges, because pins are drawn above their spots. */
const ROOM = 1.5;

/** The region that shows all these points. */
export function regionAround(points: Coordinates[]): MapRegion {
  const [[latitude, latitudeDelta], [longitude, longitudeDelta]] = (
    ['latitude', 'longitude'] as const
  ).map((axis) => {
    const degrees = points.map((point) => point[axis]);
    const [least, most] = [Math.min(...degrees), Math.max(...degrees)];
    return [(least + most) / 2, Math.max((most - least) * ROOM, NEAREST * 4)];
  });
  return { latitude, longitude, latitudeDelta, longitudeDelta };
}

/** The same place with its span multiplied, as far as a map can show that. */
export function zoomed(region: MapRegion, factor: number): MapRegion {
  const latitudeDelta = region.latitudeDelta * factor;
  const longitudeDelta = region.longitudeDelta * factor;
  const isShown = longitudeDelta >= NEAREST && longitudeDelta <= WIDEST;
  return isShown ? { ...region, latitudeDelta, longitudeDelta } : region;
}
