import { StyleSheet, Text, View } from 'react-native';

import { CheckBoxComponent } from '@/components/CheckBoxComponent';
import { RadioButtonWrapper } from '@/components/RadioButtonWrapper';
import { useTenant, useTenantValue } from '@/store/tenant';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { BrandSansRegular } from '@/theme/fonts';
import { translate } from '@/utils/translation';

import { keepAllowed } from '../rules/addressInfo';
import { labelKeys, pinLabelKeys } from '../rules/validateAddress';
import type { AddressForm } from '../screens/useAddressForm';
import { FormField } from './FormField';

interface Props {
  form: AddressForm;
}

const LONGEST_FLOOR = 40;

/** What the map knows of the address, and what only the customer knows. */
export function AddressDetails({ form }: Props) {
  const { info, known, change, rules, problems, isPinMode, placeSelected } = form;
  const options = useTenant().componentOptions.app.address;
  const { addressRegex } = useTenant();
  const longestNote = useTenantValue('addressValidRemove', false) ? 200 : 100;
  const labels = isPinMode ? pinLabelKeys : labelKeys;
  /** Left to the map, unless that does not know it. */
  const isFixed = (field: 'postalCode' | 'state' | 'city', isDisabled = true) =>
    isDisabled && (!placeSelected || Boolean(known[field]));
  const isPostalCodeFixed = isFixed('postalCode', options.disablePostalCodeField);
  const postalProblem =
    placeSelected && (options.showPostalCodeError || !isPostalCodeFixed)
      ? problems.postalCode
      : undefined;

  return (
    <>
      <FormField
        label={translate(labels.floor)}
        value={info.floor}
        onChange={(text) => change({ floor: keepAllowed(text, addressRegex) })}
        isRequired={rules.isFloorRequired}
        isInvalid={placeSelected && rules.isFloorRequired && !info.floor}
        maxLength={LONGEST_FLOOR}
        titleID="txt-floorInfoTitle"
        testID="txt-floorInfoValue"
      />
      <View style={styles.pair}>
        <View style={styles.half}>
          <FormField
            label={translate('postalCode')}
            value={info.postalCode}
            onChange={(postalCode) => change({ postalCode })}
            isRequired
            isReadOnly={isPostalCodeFixed}
            problem={postalProblem && translate(postalProblem)}
            maxLength={options.postalCodeLength}
            titleID="txt-postalCodeTitle"
            testID="txt-postalCodeValue"
          />
        </View>
        <View style={styles.half}>
          <FormField
            label={translate('state')}
            value={info.state}
            onChange={(state) => change({ state })}
            isRequired
            isReadOnly={isFixed('state', options.disableStateField)}
            titleID="txt-stateTitle"
            testID="txt-stateValue"
          />
        </View>
      </View>
      <FormField
        label={translate(labels.city)}
        value={info.city}
        onChange={(city) => change({ city })}
        isRequired
        isReadOnly={isFixed('city', options.disableCityTownField)}
        titleID={isPinMode ? 'txt-districtTitle' : 'txt-cityTownTitle'}
        testID="txt-cityTownValue"
      />
      {rules.isDeliveryOptionRequired && <DeliveryOptions form={form} />}
      {options.showdeliveryInstructionAddress && (
        <FormField
          label={translate('deliveryInstructionAddress')}
          value={info.deliveryInstructions}
          onChange={(text) => change({ deliveryInstructions: keepAllowed(text, addressRegex) })}
          maxLength={longestNote}
          titleID="txt-deliveryInstructionsTitle"
          testID="txt-deliveryInstructionsValue"
        />
      )}
      <DefaultAddressBox form={form} />
    </>
  );
}

/** Two ways to hand an order over, which are kept as they are written. */
function DeliveryOptions({ form: { info, change } }: Props) {
  const labels = [translate('leaveatMyDoor'), translate('handItToMe')];
  const chosen = info.deliveryOptions;
  // The address may have been saved in another language.
  if (chosen && !labels.includes(chosen)) labels.push(chosen);
  return (
    <View>
      <Text
        style={[appStyles.body_small_r, BrandSansRegular(), styles.caption]}
        testID="txt-deliveryOptionsTitle"
      >
        {`${translate('savedDeliveryOptions')}*`}
      </Text>
      <RadioButtonWrapper
        options={labels.map((label) => ({ id: label, label, selected: label === chosen }))}
        onPress={({ label = '' }) => change({ deliveryOptions: label })}
      />
    </View>
  );
}

function DefaultAddressBox({ form: { isDefault, isDefaultFixed, setDefault } }: Props) {
  return (
    <CheckBoxComponent
      selected={isDefault}
      disabled={isDefaultFixed}
      label={translate('makeDefaultAddress')}
      labelStyle={styles.label}
      onPress={({ checked }) => setDefault(checked)}
    />
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 20 },
  half: { flex: 1 },
  caption: { marginBottom: 8, textAlign: 'left', color: colors.DARK_GRAY },
  label: { color: colors.BRAND_BLACK },
});
