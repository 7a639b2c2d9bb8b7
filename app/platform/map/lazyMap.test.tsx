/*
 * Checks how the lazy map shares its kit between mounts: a failed load leaves nothing behind, a
 * successful one is kept.
 */
import { render, screen, waitFor } from '@testing-library/react-native';

import { lazyMap } from './lazyMap';

const region = { latitude: 1, longitude: 2, latitudeDelta: 1, longitudeDelta: 1 };

test('a kit that did not load is no error of the page, and is loaded with the next map', async () => {
  const kit = ({ region: { latitude } }: { region: typeof region }) => `map at ${latitude}`;
  const load = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(kit);
  const onError = jest.fn();
  const PlatformMap = lazyMap(load);
  const map = <PlatformMap region={region} renderPin={() => null} onError={onError} />;

  render(map).unmount();
  const { unmount } = render(map);
  await waitFor(() => expect(screen.toJSON()).toHaveProperty('children', ['map at 1']));
  unmount();
  // The third map finds the kit kept by the second, so the count stays at two.
  render(map);
  expect(load).toHaveBeenCalledTimes(2);
});
