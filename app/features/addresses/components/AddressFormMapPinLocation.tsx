/*
 * Lets the customer find an address by typing a place or using the phone's position, and then
 * adjust it with a pin on a map. Typed text, the point and the confirmation live in the form;
 * usePinLocation adds the location request, its refusal and the way to open the map. Suggestions
 * and the delivery notice sit between the search field and the map. Once the address is confirmed
 * the pin is locked, and changing it means entering the address again.
 */
import { ActivityIndicator, StyleSheet, TouchableOpacity, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import VynTextInputWithSecondaryImage from '@/components/inputs/VynTextInputWithSecondaryImage';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { PinMap } from '@/features/maps';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { scaledHeight } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import type { AddressForm } from '../screens/useAddressForm';
import { usePinLocation } from '../usePinLocation';
import { DeliveryNotice } from './DeliveryNotice';
import { PlaceSuggestions } from './PlaceSuggestions';
import { WayOn } from './WayOn';

/**
 * Where addresses are hard to write down: a place is typed, or the phone says where it is, and the
 * customer brings the pin to the door.
 */
export function AddressFormMapPinLocation({ form }: { form: AddressForm }) {
  // isAddressConfirmed changes several things together: the location link is disabled, the pin is
  // locked, the hint tells how to change the pin, and the map shrinks. isFindingPhone also
  // disables the link, so a second press cannot start another search during the first.
  const { info, point, isAddressConfirmed, isFindingPhone, check } = form;
  // The refusal notice is shown only while the address is empty, so it goes away once the customer
  // starts typing. showMap serves both that notice and the suggestions, as the way on without the
  // phone's position.
  const { isDenied, useMyLocation, showMap } = usePinLocation(form);
  // The spinner and the map take turns. While the phone is being located the spinner shows even if
  // a point from before is still there, so nobody moves a pin that is about to be replaced. With
  // no point and no search under way, neither is drawn.
  return (
    <View style={styles.part} testID="pinLocationTestID">
      <TouchableOpacity
        style={styles.link}
        onPress={useMyLocation}
        disabled={isAddressConfirmed || isFindingPhone}
        accessibilityRole="button"
        accessibilityLabel={translate('useMyLocation')}
      >
        <VynImage source={Images.blackLocationIcon} isSvgImage {...hiddenFromReaders} />
        <Txt look="label" style={styles.linkText} testID="txt-useMyLocation">
          {translate('useMyLocation')}
        </Txt>
      </TouchableOpacity>
      <VynTextInputWithSecondaryImage
        value={info.address}
        changeText={form.typeAddress}
        placeHolderText={translate('search')}
        imageSourceSearch={Images.redLocation}
        imageSourceCrossIcon={Images.darkCancel}
        isSvgImage
        onCloseCrossIcon={form.resetAddressField}
        accessibilityLabel={`${translate('addressLabel')}*`}
        accessibilityHint={translate('addressHint')}
        autoComplete="address-line1"
        containerStyle={styles.field}
      />
      {isDenied && !info.address && (
        <WayOn message={translate('locationDeniedMsg')} label="viewMap" onPress={showMap} />
      )}
      <PlaceSuggestions form={form} onShowMap={showMap} />
      <DeliveryNotice answer={check.answer} />
      {isFindingPhone && (
        <View style={[styles.map, styles.waiting]}>
          <ActivityIndicator
            size="large"
            color={colors.BLACK}
            accessibilityLabel={translate('loading')}
            testID="activity-indicator-id"
          />
        </View>
      )}
      {point && !isFindingPhone && (
        <View testID="mapContainerTestID">
          <Txt look="note" tone="grey" style={styles.hint}>
            {translate(
              isAddressConfirmed ? 'toChangeThisPinReenterAddress' : 'placeThePinAtYourLocation',
            )}
          </Txt>
          <View style={[styles.map, isAddressConfirmed && styles.settled]}>
            <PinMap point={point} onMove={form.movePin} isLocked={isAddressConfirmed} />
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * The waiting box also takes the map style, so it has the map's height and the page does not jump
 * when the map replaces it. In the style list settled comes after map, which lets its 120 override
 * the 210.
 */
const styles = StyleSheet.create({
  part: { gap: 8 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  linkText: { textDecorationLine: 'underline' },
  field: { height: scaledHeight(56), borderBottomColor: colors.BRAND_BLACK },
  map: { height: scaledHeight(210), borderRadius: 8, overflow: 'hidden' },
  // Makes room for the rest of the form.
  settled: { height: scaledHeight(120) },
  waiting: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.WARM_GRAY },
  hint: { marginBottom: 8 },
});
