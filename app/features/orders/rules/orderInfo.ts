import { sharedConstants } from '@/config/sharedConstants';

const pointNamed =
  (name: string) =>
  <Point extends { collectionPointName?: string }>(points?: Point[] | null): Point | null =>
    points?.findLast(({ collectionPointName }) => collectionPointName === name) ?? null;

export const getInstore = pointNamed(sharedConstants.inStore);
export const getDriveThru = pointNamed(sharedConstants.driveThruCollectionPoint);
export const getCurbside = pointNamed(sharedConstants.curbside);

/** A tip takes the place of the one that the total holds already. */
export function getTotalWithDriveTip(
  total: number,
  isTippingEnabled: boolean,
  tip?: number | string | null,
  previousTip?: number | string | null,
): number {
  if (!isTippingEnabled) return total;
  return Number(total) + Number(tip ?? 0) - Math.max(Number(previousTip ?? 0), 0);
}
