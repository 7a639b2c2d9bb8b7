import { StyleSheet, View } from 'react-native';

import { translate } from '@/utils/translation';

import type { AddressForm } from '../screens/useAddressForm';
import { DeliveryNotice } from './DeliveryNotice';
import { FormField } from './FormField';
import { PlaceSuggestions } from './PlaceSuggestions';

/** The street is typed, and then picked from what the map service knows. */
export function AddressSearch({ form }: { form: AddressForm }) {
  const { info, placeSelected, isLocating, given } = form;
  return (
    <View style={styles.search}>
      <FormField
        label={translate('addressLabel')}
        value={info.address}
        onChange={form.typeAddress}
        isRequired
        isReadOnly={isLocating || (placeSelected && !given)}
        hint={translate('addressHint')}
        onClear={form.resetAddressField}
        testID="txt-addressInfoValue"
      />
      <PlaceSuggestions form={form} />
      <DeliveryNotice answer={form.check.answer} />
    </View>
  );
}

const styles = StyleSheet.create({ search: { gap: 8 } });
