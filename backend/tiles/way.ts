import { BLOCK, fromPlan, type Point, streetAt, toPlan } from './geometry';

/** The street nearest to a place on the plan, upright or not. */
function nearestStreet(at: number): number {
  const index = Math.round(at / BLOCK);
  const near = [index - 1, index, index + 1].map(streetAt);
  return near.reduce((best, one) => (Math.abs(one - at) < Math.abs(best - at) ? one : best));
}

const PARTS = 12;

/** The way from one place to another as a rider goes: along a street, and round one corner. */
export function streetsBetween(from: Point, to: Point): Point[] {
  const [[x, y], [toX, toY]] = [toPlan(from), toPlan(to)];
  const [across, up] = [nearestStreet(y), nearestStreet(toX)];
  const corners: Point[] = [
    [x, y],
    [x, across],
    [up, across],
    [up, toY],
    [toX, toY],
  ];
  return corners.slice(1).flatMap(([endX, endY], index) => {
    const [startX, startY] = corners[index];
    return Array.from({ length: PARTS + 1 }, (_, part): Point => {
      const share = part / PARTS;
      return fromPlan([startX + (endX - startX) * share, startY + (endY - startY) * share]);
    });
  });
}
