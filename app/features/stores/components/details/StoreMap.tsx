import { StyleSheet } from 'react-native';

import { VynImage } from '@/components/VynImage';
import { PlatformMap } from '@/platform/map';
import type { Coordinates } from '@/records/shared';
import { useTenantValue } from '@/store/tenant';
import { Images } from '@/theme/images';
import { scaledHeight } from '@/theme/scale';

/** Degrees: a few streets around the store. */
const SPAN = 0.012;

interface Props {
  location: Coordinates;
  name: string;
}

/** Where the store is. The map stays still, so that the page scrolls below the finger. */
export function StoreMap({ location, name }: Props) {
  const isGoogle = useTenantValue(
    'componentOptions.app.storeSearch.useGoogleMapsForLocalizationiOS',
    false,
  );
  return (
    <PlatformMap
      style={styles.map}
      region={{ ...location, latitudeDelta: SPAN, longitudeDelta: SPAN }}
      pins={[{ ...location, id: 'store', title: name }]}
      renderPin={() => <VynImage source={Images.locationPinRed} isSvgImage />}
      isGoogle={isGoogle}
      isStill
    />
  );
}

export const MAP_HEIGHT = scaledHeight(205);

const styles = StyleSheet.create({ map: { height: MAP_HEIGHT } });
