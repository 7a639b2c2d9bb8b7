/*
 * Shows the fields that complete an address once its street or pin is known: house number, floor,
 * postal code, state, city, delivery option, note and the default box. The form object from the
 * parent holds all the values; the inputs here keep no state and report edits through change or
 * setDefault. Tenant options and the form's rules decide which fields appear, which are locked and
 * which show an error. What the map already knows stays locked where the tenant asks for that.
 */
import { StyleSheet, View } from 'react-native';

import { CheckBoxComponent } from '@/components/choices/CheckBoxComponent';
import { RadioButtonWrapper } from '@/components/choices/RadioButtonWrapper';
import { TextInputWithRightImageComponent } from '@/components/inputs/TextInputWithRightImageComponent';
import { Txt } from '@/components/texts/Txt';
import { useTenant, useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { keepAllowed } from '../rules/addressInfo';
import { labelKeys, pinLabelKeys } from '../rules/validateAddress';
import type { AddressForm } from '../screens/useAddressForm';

/**
 * Shared by the three components below, which each take out of the form just the parts they need.
 */
interface Props {
  form: AddressForm;
}

/**
 * Counted in characters; the house number field uses the same limit.
 */
const LONGEST_FLOOR = 40;

/** What the map knows of the address, and what only the customer knows. */
export function AddressDetails({ form }: Props) {
  // info holds the values as they now stand, while known is asked only whether the map supplied a
  // field. Testing info instead would lock a field after the first character the customer types
  // into it.
  const { info, known, change, rules, problems, isPinMode, placeSelected } = form;
  const options = useTenant().componentOptions.app.address;
  const { addressRegex } = useTenant();
  // Characters allowed in the delivery instructions: 200 when the tenant sets addressValidRemove,
  // otherwise 100.
  const longestNote = useTenantValue('addressValidRemove', false) ? 200 : 100;
  const labels = isPinMode ? pinLabelKeys : labelKeys;
  /** Filled in by the map and locked, unless the map does not know it. */
  const isFixed = (field: 'postalCode' | 'state' | 'city', isDisabled = true) =>
    isDisabled && (!placeSelected || Boolean(known[field]));
  // With the option on, or left undefined, the field is locked until a place is selected, and
  // stays locked if the place came with a postal code. If the place has none, known.postalCode is
  // empty and the customer can type one. With the option set to false it is open from the start.
  const isPostalCodeFixed = isFixed('postalCode', options.disablePostalCodeField);
  // A postal code problem is held back until a place is selected, since the field may still be
  // empty by then. After that it shows if the customer can edit the field, or if the tenant wants
  // the error even on a locked one.
  const postalProblem =
    placeSelected && (options.showPostalCodeError || !isPostalCodeFixed)
      ? problems.postalCode
      : undefined;

  // House number and floor pass through keepAllowed with the tenant's addressRegex before they
  // reach the form; the other inputs hand on their text as it is. A required floor is marked as an
  // error as soon as a place is selected and the floor is empty, without waiting for the customer
  // to touch it.
  return (
    <>
      {form.isHouseAsked && (
        <TextInputWithRightImageComponent
          placeHolderText={translate('houseNumber')}
          value={info.door ?? ''}
          isDisabled={form.isLocating}
          onChangeText={(text) => change({ door: keepAllowed(text, addressRegex) })}
          maxLength={LONGEST_FLOOR}
          errorFlag={form.isHouseUnknown}
          errorMessage={form.isHouseUnknown ? translate('houseNotFound') : undefined}
          testID="txt-houseNumber"
        />
      )}
      <TextInputWithRightImageComponent
        placeHolderText={translate(labels.floor)}
        value={info.floor}
        onChangeText={(text) => change({ floor: keepAllowed(text, addressRegex) })}
        showMandatory={rules.isFloorRequired}
        errorFlag={placeSelected && rules.isFloorRequired && !info.floor}
        maxLength={LONGEST_FLOOR}
        autoComplete="address-line2"
        captionTestID="txt-floorInfoTitle"
        testID="txt-floorInfoValue"
      />
      <View style={styles.pair}>
        <View style={styles.half}>
          <TextInputWithRightImageComponent
            placeHolderText={translate('postalCode')}
            value={info.postalCode}
            onChangeText={(postalCode) => change({ postalCode })}
            isDisabled={isPostalCodeFixed}
            errorFlag={Boolean(postalProblem)}
            errorMessage={postalProblem && translate(postalProblem)}
            maxLength={options.postalCodeLength}
            autoComplete="postal-code"
            captionTestID="txt-postalCodeTitle"
            testID="txt-postalCodeValue"
          />
        </View>
        <View style={styles.half}>
          <TextInputWithRightImageComponent
            placeHolderText={translate('state')}
            value={info.state}
            onChangeText={(state) => change({ state })}
            isDisabled={isFixed('state', options.disableStateField)}
            autoComplete="address-level1"
            captionTestID="txt-stateTitle"
            testID="txt-stateValue"
          />
        </View>
      </View>
      <TextInputWithRightImageComponent
        placeHolderText={translate(labels.city)}
        value={info.city}
        onChangeText={(city) => change({ city })}
        isDisabled={isFixed('city', options.disableCityTownField)}
        autoComplete="address-level2"
        captionTestID={isPinMode ? 'txt-districtTitle' : 'txt-cityTownTitle'}
        testID="txt-cityTownValue"
      />
      {rules.isDeliveryOptionRequired && <DeliveryOptions form={form} />}
      {options.showdeliveryInstructionAddress && (
        <TextInputWithRightImageComponent
          placeHolderText={translate('deliveryInstructionAddress')}
          value={info.deliveryInstructions}
          onChangeText={(deliveryInstructions) => change({ deliveryInstructions })}
          showMandatory={false}
          maxLength={longestNote}
          captionTestID="txt-deliveryInstructionsTitle"
          testID="txt-deliveryInstructionsValue"
        />
      )}
      <DefaultAddressBox form={form} />
    </>
  );
}

/** Two ways to hand an order over. The address keeps the label of the chosen one. */
function DeliveryOptions({ form: { info, change } }: Props) {
  // Built anew on each render, so the push below cannot pile up labels from earlier renders.
  const labels = [translate('leaveatMyDoor'), translate('handItToMe')];
  const chosen = info.deliveryOptions;
  // The address may have been saved in another language.
  if (chosen && !labels.includes(chosen)) labels.push(chosen);
  // The label doubles as the id and as the stored value, so the texts must differ from one
  // another. With a saved label in another language there are three buttons, and the saved one is
  // selected until the customer picks a different one.
  return (
    <View>
      <Txt look="note" tone="grey" style={styles.caption} testID="txt-deliveryOptionsTitle">
        {`${translate('savedDeliveryOptions')}*`}
      </Txt>
      <RadioButtonWrapper
        options={labels.map((label) => ({ id: label, label, selected: label === chosen }))}
        onPress={({ label = '' }) => change({ deliveryOptions: label })}
      />
    </View>
  );
}

/**
 * Holds no tick of its own: the box shows isDefault, and a press passes the new state to
 * setDefault. While isDefaultFixed is set, the customer cannot change it.
 */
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
  caption: { marginBottom: 8 },
  label: { color: colors.BRAND_BLACK },
});
