/*
 * Draws a form for one delivery address around a single `form` object from `useAddressForm`, which
 * the parts below read and call. In pin mode the map comes first and the detail fields wait until
 * the address is confirmed; otherwise the search and the details show together. The same state
 * decides whether the button under the scrolling part saves or confirms. The parts keep no state
 * of their own, so a change made in one reaches the others through the hook.
 */
import { useLayoutEffect } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';

import { VynHeaderCloseButton, VynHeaderTitle } from '@/components/header';
import { TextInputWithRightImageComponent } from '@/components/inputs/TextInputWithRightImageComponent';
import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { Txt } from '@/components/texts/Txt';
import { status } from '@/config/appConstants';
import navigationService from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { AddressDetails } from '../components/AddressDetails';
import { AddressFormMapPinLocation } from '../components/AddressFormMapPinLocation';
import { AddressSearch } from '../components/AddressSearch';
import { DeliveryNotice } from '../components/DeliveryNotice';
import { FormButtons } from '../components/FormButtons';
import { labelKeys, pinLabelKeys } from '../rules/validateAddress';
import { type AddressForm, type AddressFormParams, useAddressForm } from './useAddressForm';

/**
 * One shared object, so that the hook receives the same reference on each render of a route
 * without params. An inline `{}` would be new every time and would look like a change to anything
 * that compares it.
 */
const NO_PARAMS: AddressFormParams = {};
/** Adds an address to the member's address book, or changes one. */
export function ModalAddressForm({
  route,
  navigation,
}: ScreenProps<AddressFormParams | undefined>) {
  const form = useAddressForm(route.params ?? NO_PARAMS);
  const title = translate(route.params?.isEdit ? 'editAddress' : 'addNewAddress');
  // A layout effect runs before the screen is painted, so the header does not first appear with
  // another title. It runs again when the title changes, for example from adding to editing.
  useLayoutEffect(() => {
    navigation.setOptions({
      headerTitle: () => <VynHeaderTitle headerTitle={title} />,
      headerRight: () => <VynHeaderCloseButton />,
    });
  }, [navigation, title]);

  // Outside pin mode this is true from the start. In pin mode it turns true with the confirmation,
  // which brings up the details. Saving needs one thing more: while `isHouseAsked` is set, the
  // confirm button stays even though the details already show.
  const isPlaced = !form.isPinMode || form.isAddressConfirmed;
  return (
    <View style={styles.page}>
      <ScrollView
        bounces={false}
        automaticallyAdjustKeyboardInsets
        // A browser scrolls by itself to the field that somebody types into, which would count as a drag.
        keyboardDismissMode={Platform.OS === 'web' ? 'none' : 'on-drag'}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        {form.problems.nickName === 'inlineSavedAddressMsg' && (
          <InlineAlertComponent type={status.error} message={translate('nameExistMsgSaved')} />
        )}
        <Txt
          look="note"
          tone="grey"
          accessibilityLabel={`${translate('addressLabel')}. ${translate('mandatoryFields')}`}
          testID="txt-addressLabel"
        >
          {translate('mandatoryFields')}
        </Txt>
        <NickName form={form} />
        {form.isPinMode ? <AddressFormMapPinLocation form={form} /> : <AddressSearch form={form} />}
        {isPlaced && <AddressDetails form={form} />}
      </ScrollView>
      {isPlaced && !form.isHouseAsked ? <SaveButton form={form} /> : <ConfirmButton form={form} />}
    </View>
  );
}

interface PartProps {
  form: AddressForm;
}

/**
 * `isNickNameRequired` outranks the tenant's `nickNameOptional`: the label, the mandatory mark,
 * the length limit and the test ID follow the rule whenever it is set.
 */
function NickName({ form: { info, change, problems, rules } }: PartProps) {
  const { app, checkout } = useTenant().componentOptions;
  const { nickNameOptional, addressNickNameCharacterLimit } = app.address;
  // The field disappears only if the name is neither optional nor required. With
  // `nickNameOptional` false and the rule true, it still shows, as a mandatory one.
  if (!nickNameOptional && !rules.isNickNameRequired) return null;
  return (
    <TextInputWithRightImageComponent
      placeHolderText={translate(
        rules.isNickNameRequired ? 'addressNickName' : 'addressNickNameOptional',
      )}
      value={info.nickName}
      onChangeText={(nickName) => change({ nickName })}
      showMandatory={rules.isNickNameRequired}
      errorFlag={Boolean(problems.nickName)}
      errorMessage={problems.nickName && translate(problems.nickName)}
      maxLength={
        rules.isNickNameRequired ? checkout.nameCharacterLimit : addressNickNameCharacterLimit
      }
      captionTestID="txt-nickNameTitle"
      testID={rules.isNickNameRequired ? 'txt-nickNameMandatory' : 'txt-nickNameOptinal'}
    />
  );
}

/**
 * Takes no arguments, so whatever a button hands to `onCancel` does not reach `navigateBack`.
 */
const goBack = () => navigationService.navigateBack();

function SaveButton({ form }: PartProps) {
  const { problems, placeSelected, isPinMode } = form;
  // Just the first missing field is named beside the button; once it is filled in, the next one
  // takes its place. Before a place is selected the empty list leaves `missing` undefined, so no
  // field is named.
  const [missing] = placeSelected ? problems.missing : [];
  return (
    <FormButtons
      label={translate('save')}
      onPress={form.save}
      onCancel={goBack}
      isEnabled={form.isSaveEnabled}
      isBusy={form.isBusy}
      missing={missing && translate((isPinMode ? pinLabelKeys : labelKeys)[missing])}
      testID="btn-saveAddressForm"
    >
      <HeldUp form={form} />
    </FormButtons>
  );
}

/** Confirms the pin, or the house in a street. Only then does the form ask for the rest. */
function ConfirmButton({ form }: PartProps) {
  // One button serves two steps. `isHouseAsked` picks the handler and the matching condition
  // together, so change both when a step changes.
  const { isHouseAsked, info, isLocating } = form;
  // Blanks do not count as a house number: '  ' is trimmed to '' and gives false, as an undefined
  // door does.
  const isNamed = Boolean(info.door?.trim());
  // A place selected earlier is not enough while the phone is still being located, since its
  // position could yet replace that place.
  const isPinned = form.placeSelected && !form.isFindingPhone;
  return (
    <FormButtons
      label={translate('confirm')}
      onPress={isHouseAsked ? form.confirmHouse : form.confirm}
      onCancel={goBack}
      isEnabled={!isLocating && (isHouseAsked ? isNamed : isPinned)}
      isBusy={form.isBusy}
      missing={isHouseAsked && !isNamed ? translate('houseNumber') : undefined}
      testID="btn-confirmAddressForm"
    >
      <HeldUp form={form} />
    </FormButtons>
  );
}

/** Once more beside the button: the notice at the address may be out of sight. */
const HeldUp = ({ form: { isHeldUp, check } }: PartProps) =>
  isHeldUp && <DeliveryNotice answer={check.answer} />;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  content: { flexGrow: 1, gap: 14, padding: 20, paddingTop: 14 },
});
