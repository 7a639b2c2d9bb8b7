/*
 * Checks whether currentPosition returns the position that the device remembers or a newly
 * measured one, telling the two apart by their accuracy alone.
 */
import * as Location from 'expo-location';

import { currentPosition } from './index';

jest.mock('expo-location', () => ({
  Accuracy: { High: 4, Highest: 5 },
  getLastKnownPositionAsync: jest.fn(),
  getCurrentPositionAsync: jest.fn(),
}));

const at = (accuracy: number | null) =>
  ({ coords: { latitude: 1, longitude: 2, accuracy }, timestamp: 0 }) as Location.LocationObject;

test.each([
  ['a precise position that it knows', at(20), at(5), 20],
  ['one that says nothing of its accuracy', at(null), at(5), null],
  ['a new one, if it knows only a rough one', at(1500), at(5), 5],
  ['the rough one, if no new one comes', at(1500), undefined, 1500],
  ['a new one, if it knows none', null, at(1500), 1500],
])('the device gives %s', async (_, known, fresh, accuracy) => {
  jest.mocked(Location.getLastKnownPositionAsync).mockResolvedValue(known);
  const asked = jest.mocked(Location.getCurrentPositionAsync);
  // Without a fresh position the new request fails, so the row with 1500 and undefined must fall
  // back to the remembered 1500.
  if (fresh) asked.mockResolvedValue(fresh);
  else asked.mockRejectedValue(new Error('No position'));
  expect((await currentPosition()).coords.accuracy).toBe(accuracy);
});
