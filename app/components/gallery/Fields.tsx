/*
 * Shows the app's text fields in groups, from plain and form fields to search, coupon, amount and
 * masked ones. Editable samples mostly keep their text in the state of their group: typing stores
 * it, the new value flows back as a prop, and a field's cross stores an empty string. Samples with
 * a fixed value and no change handler show one state, such as wrong or disabled.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';

import { TextInputWithRightImageComponent } from '../inputs/TextInputWithRightImageComponent';
import { VynInput } from '../inputs/VynInput';
import { VyninputSecondary } from '../inputs/VyninputSecondary';
import { VynTextInputMask } from '../inputs/VynTextInputMask';
import VynTextInputWithImage from '../inputs/VynTextInputWithImage';
import VynTextInputWithSecondaryImage from '../inputs/VynTextInputWithSecondaryImage';
import { Example, Section } from './Section';

/**
 * The cross icon shared by the fields that can be emptied. It supplies the picture alone; each
 * field still needs its own `onCloseCrossIcon` to clear the right state.
 */
const clear = { imageSourceCrossIcon: Images.darkCancel, isSvgImage: true };

export function Fields() {
  return (
    <Section id="fields" title="Text fields">
      <StandardFields />
      <FormFields />
      <SearchFields />
      <CodesAndAmounts />
      <MaskedFields />
    </Section>
  );
}

function StandardFields() {
  // Begins filled so that the second field shows its filled look at once. The first field gets no
  // value at all and shows the empty one.
  const [address, setAddress] = useState('12 Harbour Street');
  return (
    <Example name="Standard: empty, filled, wrong, disabled">
      <VynInput placeHolderText="Full name" testID="txt-name" />
      <VynInput
        value={address}
        onChangeText={setAddress}
        placeHolderText="Address"
        onCloseCrossIcon={() => setAddress('')}
        testID="txt-address"
        {...clear}
      />
      <VynInput value="name@" placeHolderText="E-mail" errorFlag />
      <VynInput value="Order 48 215" placeHolderText="Order number" isDisabled />
    </Example>
  );
}

function FormFields() {
  const [name, setName] = useState('');
  const [email, setEmail] = useState('name@');
  return (
    <Example name="In a form: empty, wrong, with a picture, fixed" style={styles.form}>
      <TextInputWithRightImageComponent
        value={name}
        onChangeText={setName}
        placeHolderText="First name"
        accessibilityLabel="First name"
      />
      <TextInputWithRightImageComponent
        value={email}
        onChangeText={setEmail}
        placeHolderText="E-mail"
        errorFlag={!/.@.+\../.test(email)}
        errorMessage="Enter an address like name@example.com."
      />
      <TextInputWithRightImageComponent
        value="Harbour office"
        placeHolderText="Address name"
        showMandatory={false}
        isEnabled
        imageSource={Images.darkCancel}
        isSvgImage
      />
      <TextInputWithRightImageComponent value="Queensland" placeHolderText="State" isDisabled />
    </Example>
  );
}

function SearchFields() {
  // The menu search starts with text, the address search without, so both looks appear side by
  // side. `changeText` is the change handler of these two fields, where the others use
  // `onChangeText`.
  const [query, setQuery] = useState('burger');
  const [place, setPlace] = useState('');
  return (
    <Example name="Searching the menu, an address" style={styles.column}>
      <VynTextInputWithImage
        value={query}
        changeText={setQuery}
        placeHolderText="Search our menu"
        imageSource={Images.searchWhiteIcon}
        isSvgImage
        isAllowClearText
        onClearText={() => setQuery('')}
        containerStyle={styles.search}
        testID="txt-menuSearch"
      />
      <VynTextInputWithSecondaryImage
        value={place}
        changeText={setPlace}
        placeHolderText="Suburb or postcode"
        imageSourceSearch={Images.redLocation}
        onCloseCrossIcon={() => setPlace('')}
        {...clear}
      />
    </Example>
  );
}

function CodesAndAmounts() {
  // Any code counts as wrong as long as it is not empty. Typing therefore keeps the error, and the
  // cross removes both the text and the message.
  const [code, setCode] = useState('BURGER10');
  // Holds the bare amount as text. The “$” is passed separately as `currencySymbol`, so it does
  // not become part of the stored value.
  const [tip, setTip] = useState('5');
  return (
    <Example name="A code that does not hold, an amount, one being applied" style={styles.column}>
      <View>
        <VyninputSecondary
          value={code}
          onChangeText={setCode}
          placeHolderText="Coupon code"
          errorFlag={code !== ''}
          errorMessage="This code is not valid any more."
          onCloseCrossIcon={() => setCode('')}
          {...clear}
        />
      </View>
      <VyninputSecondary
        value={tip}
        onChangeText={setTip}
        placeHolderText="Tip"
        currencySymbol="$"
        keyboardType="decimal-pad"
        maxLength={10}
        onCloseCrossIcon={() => setTip('')}
        {...clear}
      />
      <VyninputSecondary value="SUMMER" placeHolderText="Coupon code" editable={false} {...clear} />
    </Example>
  );
}

function MaskedFields() {
  // Kept as ten bare digits, which the mask groups as 415-555-0132. The handler stores the second
  // argument, the digits, and ignores the first; the groups of the mask add up to the same ten
  // digits.
  const [phone, setPhone] = useState('4155550132');
  // Here the state setter is the handler itself. It takes the first argument and ignores the
  // second, so this field stores a different form of its text than the phone field does.
  const [expiry, setExpiry] = useState('');
  return (
    <Example name="Numbers in groups: a phone, a card’s expiry, one that is only shown">
      <VynTextInputMask
        mask="[000]-[000]-[0000]"
        value={phone}
        onChangeText={(_, digits) => setPhone(digits)}
        placeHolderText="Mobile number"
        inputStyle={styles.masked}
        fsClass="fs-mask"
      />
      <VynTextInputMask
        mask="[00]/[0000]"
        value={expiry}
        onChangeText={setExpiry}
        placeHolderText="MM/YYYY"
        inputStyle={styles.masked}
      />
      <VynTextInputMask
        mask="[0000] [000] [000]"
        value="0412345678"
        placeHolderText="Phone of the order"
        editable={false}
      />
    </Example>
  );
}

/**
 * Two of the masked fields get the underline from `masked` through `inputStyle`; the one that is
 * only shown goes without.
 */
const styles = StyleSheet.create({
  column: { gap: 12 },
  form: { gap: 16 },
  search: { height: 48 },
  masked: { borderBottomWidth: 1, borderBottomColor: colors.BRAND_BLACK },
});
