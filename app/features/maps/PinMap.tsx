import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { type MapRegion, PlatformMap } from '@/platform/map';
import { zoomed } from '@/platform/map/regions';
import type { Coordinates } from '@/records/shared';
import { selectMarket } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { Images } from '@/theme/images';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { translate } from '@/utils/language/translation';
import { isSamePoint } from '@/utils/places/geoToSearch';

import { MapFrame } from './MapFrame';
import { AfriGisMapWebView } from './webMap/AfriGisMapWebView';
import { ZoomButtons } from './ZoomButtons';

interface Props {
  point: Coordinates;
  /** Told where the customer has put the pin. */
  onMove: (point: Coordinates) => void;
  /** The pin is confirmed and does not move any more. */
  isLocked?: boolean;
  hasZoomButtons?: boolean;
}

/** Near enough to tell one door from the next. */
const SPAN = 0.001;

const around = ({ latitude, longitude }: Coordinates): MapRegion => ({
  latitude,
  longitude,
  latitudeDelta: SPAN,
  longitudeDelta: SPAN,
});

/**
 * A map on which the customer puts a pin. It moves below a pin that stays in its middle, or the pin is
 * dragged, or put where the map is touched, as the country prefers. Fills the space that it is given.
 */
export function PinMap({ point, onMove, isLocked = false, hasZoomButtons = false }: Props) {
  const { useAfriGis, componentOptions } = useTenant();
  const options = componentOptions.app.storeSearch;
  const authKey = useSelector((state: RootState) => state.afriGisTokenReducer.apiKey ?? '');
  const [isDragging, setDragging] = useState(false);
  const [region, setRegion] = useState(() => around(point));
  const [shown, setShown] = useState(point);
  if (!isSamePoint(shown, point)) {
    setShown(point);
    if (!isSamePoint(region, point)) setRegion(around(point));
  }

  const isPinFixed = options.moveMarkerOnMapScroll ?? false;
  const isTapped = !isPinFixed && !isLocked && !options.disableTapOnMapToMoveMarker;
  return (
    <MapFrame>
      {(onError) =>
        useAfriGis ? (
          // The page of this service knows no other way to move its pin.
          <AfriGisMapWebView
            region={point}
            authKey={authKey}
            mapStyle={styles.fill}
            onMarkerPress={(_index, moved) => onMove(moved)}
            onMapError={onError}
            enableDragOnMap={!isLocked}
            enableStaticMarker
          />
        ) : (
          <>
            <PlatformMap
              style={styles.fill}
              region={region}
              pins={isPinFixed ? [] : [{ ...point, id: 'delivery', title: translate('mapLabel') }]}
              renderPin={() => <DeliveryPin />}
              onPinDrag={(_pin, dropped) => {
                setDragging(!dropped);
                if (dropped) onMove(dropped);
              }}
              onPress={isTapped ? onMove : undefined}
              onRegionChange={(moved) => {
                setRegion(moved);
                if (isPinFixed) onMove({ latitude: moved.latitude, longitude: moved.longitude });
              }}
              onError={onError}
              isStill={isLocked}
              isZoomable={!(isDragging && options.disableMapZoomWhilePinDragging)}
              isGoogle={options.useGoogleMapsForLocalizationiOS}
            />
            {isPinFixed && (
              <View style={styles.pin} pointerEvents="none">
                <DeliveryPin />
              </View>
            )}
            {hasZoomButtons && (
              <ZoomButtons
                onZoomIn={() => setRegion(zoomed(region, 0.5))}
                onZoomOut={() => setRegion(zoomed(region, 2))}
              />
            )}
          </>
        )
      }
    </MapFrame>
  );
}

const PIN = 48;

/** The CMS's picture of a pin, or else the app's own. */
function DeliveryPin() {
  const picture = useSelector(selectMarket).deliveryMapPin;
  const uri = cmsPictureUri(picture?.fields?.file?.url);
  return (
    <VynImage
      source={uri ? { uri } : Images.markerActive}
      isSvgImage
      width={PIN}
      height={PIN}
      svgWidth={PIN}
      svgHeight={PIN}
      {...hiddenFromReaders}
    />
  );
}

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
