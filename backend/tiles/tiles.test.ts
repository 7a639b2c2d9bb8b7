/*
 * Checks that toPlan undoes fromPlan to within a tenth of a pixel, and that the tile at an address
 * carries its street's name.
 */
import { placeAt, positionOf } from '../places/gazetteer';
import { BASE_ZOOM, fromPlan, toPlan, toWorld } from './geometry';
import { drawTile } from './streets';

test('the bent town leads back to its plan', () => {
  const plan = toPlan(toWorld({ latitude: -35, longitude: 149 }));
  const [x, y] = toPlan(fromPlan(plan));
  expect(Math.hypot(x - plan[0], y - plan[1])).toBeLessThan(0.1);
});

test.each([
  ['au', '38 Lonsdale Street', 'Lonsdale Street'],
  ['jp', '丸の内1丁目5-1', '丸の内1丁目'],
] as const)('%s: the map names the street of "%s" there', (code, address, name) => {
  const position = positionOf(placeAt(code, address)!);
  // World pixels are those of BASE_ZOOM, so dividing by the tile's 256 gives its column and row.
  const [column, row] = toWorld(position).map((at) => Math.floor(at / 256));
  expect(drawTile(BASE_ZOOM, column, row)).toContain(name);
});
