import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { useLastAnswer } from '@/components/hooks/useLastAnswer';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import type { Accuracy, Coordinates } from '@/records/shared';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { scaledHeight } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import findLocation, { type DevicePosition } from './findLocation';
import { PinMap } from './PinMap';
import { type LooseNumber, normalizeCoordinate } from './rules/coordinates';

/** A point under either pair of names. */
interface GivenLocation {
  lat?: LooseNumber;
  lng?: LooseNumber;
  latitude?: LooseNumber;
  longitude?: LooseNumber;
}

interface Props {
  location?: GivenLocation;
  /** Asks for the address of a point at which the customer has put the pin. */
  getFormatedAddress?: (point: Coordinates & Accuracy, useLatLngForReverseGeocode: boolean) => void;
  /** Called once the phone has said where it is. The screen then finds the address, too. */
  useCurrentLocationPress?: () => void;
  /** The phone does not say where it is. */
  showLocationPopup?: () => void;
  /** Room for what lies over the upper part of the map. */
  paddingOffset?: number;
  /** The screen has just found the customer: the pin goes there. */
  isUseMyLocationClicked?: boolean;
  setUseMyLocationClicked?: (isClicked: boolean) => void;
}

const NOWHERE: GivenLocation = {};

const pointOf = ({ lat, lng, latitude, longitude }: GivenLocation) =>
  normalizeCoordinate({ latitude: lat ?? latitude, longitude: lng ?? longitude });

/** The map on which a customer shows where an order shall go. */
export default function DeliveryMapViewAu({
  location = NOWHERE,
  getFormatedAddress,
  useCurrentLocationPress: goOnFromPosition,
  showLocationPopup,
  paddingOffset = 0,
  isUseMyLocationClicked = false,
  setUseMyLocationClicked,
}: Props) {
  const tenant = useTenant();
  const { moveMarkerOnMapScroll, showPlacePinHint } = tenant.componentOptions.app.storeSearch;
  const given = pointOf(location);
  /** Where the customer has put the pin, or the phone has. */
  const [picked, setPicked] = useState(given);
  /** The phone does not say where it is: there has to be a map to put the pin on. */
  const [isDenied, setDenied] = useState(false);
  const pin = picked ?? given ?? (isDenied ? pointOf(tenant.defaultLocation) : undefined);
  const { latitude, longitude } = given ?? {};
  const isElsewhere = pin?.latitude !== latitude || pin?.longitude !== longitude;
  if (given && isUseMyLocationClicked && isElsewhere) setPicked(given);

  const askForAddress = (point: Coordinates & Accuracy) =>
    getFormatedAddress?.(point, tenant.useLatLngForReverseGeocode);

  const { ask, forget } = useLastAnswer();
  const findMe = () => {
    const ifLast = ask();
    void findLocation({
      successCallback: ifLast(({ coords: { latitude, longitude, accuracy } }: DevicePosition) => {
        setPicked({ latitude, longitude });
        // The address moves with the pin.
        if (tenant.isCurrentLocationPressEnabled) goOnFromPosition?.();
        else askForAddress({ latitude, longitude, accuracy });
      }),
      errorCallback: ifLast(() => {
        // A pin that was put before stays, and with it its address.
        setDenied(true);
        showLocationPopup?.();
      }),
    });
  };

  const findIfUnknown = useEffectEvent(() => {
    if (given) forget();
    else findMe();
  });
  useEffect(() => void findIfUnknown(), [latitude, longitude]);

  const answerScreen = useEffectEvent(() => setUseMyLocationClicked?.(false));
  useEffect(() => {
    if (isUseMyLocationClicked) answerScreen();
  }, [isUseMyLocationClicked]);

  return (
    <View style={styles.fill}>
      {pin && (
        <View style={[styles.fill, !moveMarkerOnMapScroll && { paddingTop: paddingOffset }]}>
          <PinMap
            point={pin}
            onMove={(point) => {
              forget();
              setPicked(point);
              askForAddress(point);
            }}
            hasZoomButtons
          />
        </View>
      )}
      <View style={styles.box} pointerEvents="none">
        <Txt look="label" isCentred>
          {translate('placePinAtYourLocation')}
        </Txt>
        {showPlacePinHint && (
          <Txt look="note" isCentred>
            {`(${translate('movePinHint')})`}
          </Txt>
        )}
      </View>
      <TouchableOpacity
        style={styles.locate}
        onPress={findMe}
        accessibilityRole="button"
        accessibilityLabel={translate('useMyLocation')}
      >
        <VynImage
          source={Images.locationCircle}
          isSvgImage
          svgWidth={44}
          svgHeight={44}
          {...hiddenFromReaders}
        />
      </TouchableOpacity>
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  box: {
    position: 'absolute',
    top: scaledHeight(19),
    alignSelf: 'center',
    maxWidth: '80%',
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.LIGHT_GRAY,
    backgroundColor: colors.WHITE,
  },
  locate: { position: 'absolute', left: 20, bottom: 35 },
});
