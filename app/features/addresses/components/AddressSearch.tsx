/*
 * Shows the search field for a street, with the suggestions for the typed text and the delivery
 * answer below it. Text, selection and check results come from the form, which also receives each
 * edit.
 */
import { StyleSheet, View } from 'react-native';

import { TextInputWithRightImageComponent } from '@/components/inputs/TextInputWithRightImageComponent';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import type { AddressForm } from '../screens/useAddressForm';
import { DeliveryNotice } from './DeliveryNotice';
import { PlaceSuggestions } from './PlaceSuggestions';

/** The street is typed, and then picked from what the map service knows. */
export function AddressSearch({ form }: { form: AddressForm }) {
  // The field is locked while a place is being looked up, and after one is selected, so that the
  // text cannot drift from the selected place. With a given address it stays open even then:
  // placeSelected true and given set leaves only isLocating to lock it.
  const { info, placeSelected, isLocating, given } = form;
  return (
    <View style={styles.search}>
      <TextInputWithRightImageComponent
        placeHolderText={translate('addressLabel')}
        value={info.address}
        onChangeText={form.typeAddress}
        isDisabled={isLocating || (placeSelected && !given)}
        accessibilityHint={translate('addressHint')}
        autoComplete="address-line1"
        isEnabled={info.address !== ''}
        imageSource={Images.darkCancel}
        isSvgImage
        onPressRightIcon={form.resetAddressField}
        testID="txt-addressInfoValue"
      />
      <PlaceSuggestions form={form} />
      <DeliveryNotice answer={form.check.answer} />
    </View>
  );
}

const styles = StyleSheet.create({ search: { gap: 8 } });
