/*
 * Draws stores as pins on one of two maps, the AfriGis web page or the platform's own, as the
 * tenant's settings choose. Changed props go through `followInputs` into the `view` state, which
 * holds the pins, the selected pin and the region together. Presses, and on the platform map the
 * customer's own moves, write to that same state. The maps are therefore fed from `view` and not
 * straight from the props, and a move by the customer stays until a press or a changed input
 * replaces it.
 */
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useSelector } from 'react-redux';

import { VynImage } from '@/components/pictures/VynImage';
import { accessibilityRoles } from '@/config/appConstants';
import { PlatformMap } from '@/platform/map';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { scaledHeight, scaledWidth } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import { MapFrame } from './MapFrame';
import {
  firstView,
  followInputs,
  type MapCentre,
  type MapInputs,
  type PinnedStore,
  selectPin,
} from './rules/storePins';
import { StorePin } from './StorePin';
import { AfriGisMultipleMarker } from './webMap/AfriGisMultipleMarker';

interface Props {
  locations?: PinnedStore[];
  /** The pin that stands out. */
  currentIndex?: number;
  /** Told which pin the customer has pressed. */
  onChangeRegion: (index: number) => void;
  getCurrentLocation?: () => void;
  /** There are no stores to show. */
  isError?: boolean;
  /** The middle of a map without stores. */
  location?: MapCentre;
  /** Offers buttons to zoom, where the map is a web page. */
  enableZoom?: boolean;
  /** Degrees that the map shows. It takes no touches then, and the page scrolls below the finger. */
  span?: number;
}

/**
 * One shared array, because `isSame` compares lists by identity. A literal `[]` as the default
 * would be new in each render, and the state updates during rendering would never settle.
 */
const NONE: PinnedStore[] = [];
const NOWHERE: MapCentre = {};
const MAPS_OPTION = 'componentOptions.app.storeSearch.useGoogleMapsForLocalizationiOS';

/** Stores on a map, which fills the space that it is given. */
export default function StoresMapView({
  locations = NONE,
  currentIndex = 0,
  onChangeRegion,
  getCurrentLocation,
  isError = false,
  location = NOWHERE,
  enableZoom = true,
  span,
}: Props) {
  const useAfriGis = useTenantValue('useAfriGis', false);
  // Matters only while `useAfriGis` is false, since the AfriGis map takes no such option.
  const isGoogle = useTenantValue(MAPS_OPTION, false);
  const authKey = useSelector((state: RootState) => state.afriGisTokenReducer?.apiKey ?? '');

  const inputs: MapInputs = { locations, currentIndex, isError, location };
  const [followed, setFollowed] = useState(inputs);
  // Without a third argument `followInputs` counts each input as new, so the first render already
  // has its pins.
  const [view, setView] = useState(() => followInputs(firstView, inputs));
  // State set during rendering makes React render again before it shows anything, so a new list
  // does not appear with old pins. `followed` has to change too, or this condition would stay
  // true.
  if (!isSame(inputs, followed)) {
    setFollowed(inputs);
    setView(followInputs(view, inputs, followed));
  }
  // The AfriGis map is given the first pin before `region`, so its page text stays the same when
  // only the selection moves.
  const { pins, selected, region } = view;

  // Moves the map at once, without waiting for the caller to send the index back as
  // `currentIndex`. If it does come back, the same pin is simply selected again.
  const pressPin = (index: number) => {
    setView(selectPin(view, index));
    onChangeRegion(index);
  };

  // `region` is missing when `isError` comes with a `location` that has no valid coordinates. The
  // button is left out then as well, so the space stays empty.
  return (
    <View style={styles.fill}>
      {region && (
        <MapFrame>
          {(onMapError) => (
            <View style={styles.fill} pointerEvents={span ? 'none' : 'auto'}>
              {useAfriGis ? (
                <AfriGisMultipleMarker
                  region={pins[0] ?? region}
                  locationsList={pins}
                  currLoc={selected}
                  authKey={authKey}
                  mapStyle={styles.fill}
                  onMarkerPress={pressPin}
                  onMapError={onMapError}
                  enableZoom={enableZoom}
                />
              ) : (
                <PlatformMap
                  style={styles.fill}
                  region={span ? { ...region, latitudeDelta: span, longitudeDelta: span } : region}
                  pins={pins}
                  renderPin={(_pin, index) => <StorePin isSelected={index === selected} />}
                  onPinPress={(_pin, index) => pressPin(index)}
                  onRegionChange={(moved) => setView({ ...view, region: moved })}
                  onError={onMapError}
                  isGoogle={isGoogle}
                />
              )}
            </View>
          )}
        </MapFrame>
      )}
      {!isError && (
        <TouchableOpacity
          style={styles.locate}
          onPress={getCurrentLocation}
          accessibilityRole={accessibilityRoles.button}
          accessibilityLabel={translate('useMyLocation')}
        >
          <VynImage source={Images.locationWhiteIcon} svgWidth={24} svgHeight={24} />
        </TouchableOpacity>
      )}
    </View>
  );
}

/**
 * Compares the centre by its values, so a caller may build a new `location` object for each
 * render. The list is compared by identity: one that is changed in place goes unnoticed.
 */
const isSame = (a: MapInputs, b: MapInputs) =>
  a.locations === b.locations &&
  a.currentIndex === b.currentIndex &&
  a.isError === b.isError &&
  a.location.lat === b.location.lat &&
  a.location.lng === b.location.lng;

/**
 * The button takes its width from `scaledHeight` too, which keeps it square, and a radius of 22
 * for a side of 44 makes it a circle.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  locate: {
    position: 'absolute',
    left: scaledWidth(20),
    bottom: scaledHeight(10),
    width: scaledHeight(44),
    height: scaledHeight(44),
    borderRadius: scaledHeight(22),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.BRAND_BLACK,
  },
});
