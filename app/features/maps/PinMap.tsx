import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/VynImage';
import { type MapRegion, PlatformMap } from '@/platform/map';
import type { Coordinates } from '@/records/shared';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { Images } from '@/theme/images';

import { AfriGisMapWebView } from './webMap/AfriGisMapWebView';

interface Props {
  point: Coordinates;
  /** Told where the customer has put the pin. */
  onMove: (point: Coordinates) => void;
  /** The pin is settled. */
  isLocked?: boolean;
}

/** Near enough to tell one door from the next. */
const SPAN = 0.001;
const around = ({ latitude, longitude }: Coordinates): MapRegion => ({
  latitude,
  longitude,
  latitudeDelta: SPAN,
  longitudeDelta: SPAN,
});

const isSamePoint = (a: Coordinates, b: Coordinates) =>
  a.latitude === b.latitude && a.longitude === b.longitude;

/** A pin over the middle of a map that moves below it. Fills the space that it is given. */
export function PinMap({ point, onMove, isLocked = false }: Props) {
  const useAfriGis = useTenantValue('useAfriGis', false);
  const isGoogle = useTenantValue(
    'componentOptions.app.storeSearch.useGoogleMapsForLocalizationiOS',
    false,
  );
  const authKey = useSelector((state: RootState) => state.afriGisTokenReducer.apiKey ?? '');
  const [region, setRegion] = useState(() => around(point));
  if (!isSamePoint(region, point)) setRegion(around(point));

  if (useAfriGis) {
    return (
      <AfriGisMapWebView
        region={point}
        authKey={authKey}
        mapStyle={styles.fill}
        onMarkerPress={(_index, moved) => onMove(moved as Coordinates)}
        enableDragOnMap={!isLocked}
        enableStaticMarker
      />
    );
  }
  return (
    <View style={styles.fill}>
      <PlatformMap
        style={styles.fill}
        region={region}
        renderPin={() => null}
        onRegionChange={(moved) => {
          setRegion(moved);
          onMove({ latitude: moved.latitude, longitude: moved.longitude });
        }}
        isStill={isLocked}
        isGoogle={isGoogle}
      />
      <View style={styles.pin} pointerEvents="none" {...hiddenFromReaders}>
        <VynImage source={Images.locationPinRed} isSvgImage svgWidth={PIN} svgHeight={PIN} />
      </View>
    </View>
  );
}

const PIN = 48;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // Its tip stands on the middle of the map.
  pin: {
    position: 'absolute',
    left: '50%',
    top: '50%',
    width: PIN,
    height: PIN,
    marginLeft: -PIN / 2,
    marginTop: -PIN,
  },
});
