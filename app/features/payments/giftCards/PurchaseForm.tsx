/*
 * Draws the form for buying a gift card: an amount, the recipient and buyer, a message and the pay
 * button. The values belong to the parent: each edit goes out through `onChange` as a whole new
 * form and comes back as `form`. The component itself only remembers which fields were left, so
 * that their errors can be shown. The errors are worked out afresh on each render, and together
 * with the amount they decide whether the button can be pressed.
 */
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { TextInputWithRightImageComponent } from '@/components/inputs/TextInputWithRightImageComponent';
import { VynInput } from '@/components/inputs/VynInput';
import { SectionHeading } from '@/components/page/SectionHeading';
import { Txt } from '@/components/texts/Txt';
import type { GiftCardPurchase } from '@/records/payment';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { looks } from '../components/looks';
import { DigitsField, WideButton } from '../components/parts';
import { type CheckedField, purchaseErrors } from '../rules/purchase';

interface Props {
  form: GiftCardPurchase;
  onChange: (form: GiftCardPurchase) => void;
  /**
   * Each amount serves as a React key, so they must be distinct. The chosen one is found by
   * comparing strings: '500' and '500.00' would be two different amounts.
   */
  amounts: string[];
  /**
   * Disables only the pay button; the fields can still be edited.
   */
  isLocked: boolean;
  /**
   * Takes no argument, since the parent already holds the form from `onChange`.
   */
  onPay: () => void;
}

export function PurchaseForm({ form, onChange, amounts, isLocked, onPay }: Props) {
  const {
    rupeeIcon,
    firstNameRegex,
    componentOptions: { checkout },
  } = useTenant();
  // A field that is left twice is listed twice, which does no harm as the list is only searched.
  const [leftFields, setLeftFields] = useState<CheckedField[]>([]);
  // One entry per checked field, where the empty string means no error.
  const errors = purchaseErrors(form, firstNameRegex, checkout.phoneNumberLength);
  // The amount is tested on its own: with every field valid but `GiftCardAmount` still '', the
  // button stays disabled. Errors count here even for fields that have not been left yet, although
  // those are not shown.
  const isComplete = form.GiftCardAmount !== '' && Object.values(errors).every((error) => !error);
  // The changed values are spread last so that they win: `change({ GiftCardAmount: '500' })`
  // replaces the amount and keeps the rest of the form.
  const change = (changed: Partial<GiftCardPurchase>) => onChange({ ...form, ...changed });

  // Draws the name and the two email fields. The phone number is also a checked field, but it
  // needs a mask and is drawn by `DigitsField` below.
  const field = (name: CheckedField, label: string) => {
    const isName = name === 'BuyerName';
    return (
      <TextInputWithRightImageComponent
        placeHolderText={translate(label)}
        value={form[name]}
        onChangeText={(text) => change({ [name]: isName ? text : text.trim() })}
        onBlur={() => setLeftFields([...leftFields, name])}
        maxLength={isName ? checkout.nameCharacterLimit : checkout.emailCharacterLimit}
        errorFlag={leftFields.includes(name) && errors[name] !== ''}
        errorMessage={errors[name] && translate(errors[name])}
        fsClass="fs-mask"
        testID={`input-${name}`}
      />
    );
  };

  // The amounts act as one radio group: pressing another replaces the choice, and pressing the
  // chosen one again keeps it.
  return (
    <>
      <SectionHeading title={translate('giftAmount')} />
      <View style={looks.wrap} role="radiogroup">
        {amounts.map((amount) => {
          const isChosen = amount === form.GiftCardAmount;
          return (
            <TouchableOpacity
              key={amount}
              accessibilityRole="radio"
              aria-checked={isChosen}
              style={[looks.card, styles.chip, isChosen && styles.chosen]}
              onPress={() => change({ GiftCardAmount: amount })}
              testID="btn-giftAmount"
            >
              <Txt look="name" style={isChosen && styles.chosenText}>{`${rupeeIcon}${amount}`}</Txt>
            </TouchableOpacity>
          );
        })}
      </View>
      <View>
        <SectionHeading title={translate('information')} />
        {field('RecipientEmail', 'recipientemailplaceholder')}
        {field('BuyerName', 'usernameplaceholder')}
        {field('BuyerEmail', 'useremailplaceholder')}
        <DigitsField
          name={`${translate('userphoneplaceholder')}*`}
          mask={checkout.phoneNumberMask}
          isPhone
          value={form.BuyerMobileNumber}
          onChangeText={(_text, BuyerMobileNumber) => change({ BuyerMobileNumber })}
          onBlur={() => setLeftFields([...leftFields, 'BuyerMobileNumber'])}
          error={leftFields.includes('BuyerMobileNumber') && errors.BuyerMobileNumber}
          fsClass="fs-mask"
          testID="input-BuyerMobileNumber"
        />
      </View>
      <View>
        <SectionHeading title={translate('giftMessageTitle')} />
        <VynInput
          placeHolderText={translate('enterMessage')}
          multiline
          showClearIcon={false}
          propInputStyle={[looks.card, styles.message]}
          inputStyle={styles.messageText}
          value={form.Message}
          onChangeText={(Message) => change({ Message })}
          fsClass="fs-mask"
        />
      </View>
      <WideButton
        text={translate('continuePayment')}
        disabled={!isComplete || isLocked}
        onPress={onPay}
        testID="btn-continuePayment"
      />
    </>
  );
}

/**
 * The message text is 16 lower than its box. `textAlignVertical` starts it at the top on Android,
 * where a tall input would otherwise centre it.
 */
const styles = StyleSheet.create({
  chip: {
    flexGrow: 1,
    minHeight: 44,
    paddingHorizontal: 10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  chosen: { borderColor: colors.BRAND_BLACK, backgroundColor: colors.BRAND_BLACK },
  message: { height: 112, marginTop: 12, paddingHorizontal: 12 },
  messageText: { height: 96, textAlignVertical: 'top' },
  chosenText: { color: colors.WHITE },
});
