/*
 * Offers tips for the driver as tiles and, for the "other" tile, a field for an amount of the
 * customer's own. The chosen option belongs to the parent: it arrives as selectedOption and
 * changes through onSelect. OwnAmount keeps only the typed text and whether a tip was added, and
 * it reads from the option's value whether the amount is confirmed. Adding therefore locks the
 * field through the parent, and editing unlocks it by sending NO_AMOUNT.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { ActionButton } from '@/components/buttons/ActionButton';
import { Txt } from '@/components/texts/Txt';
import { conversionFactor, convertCurrency } from '@/features/basket';
import type { Order, TippingOption } from '@/records/order';
import { useTenant } from '@/store/tenant';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import {
  customTipProblem,
  getFormattedCustomValue,
  isNotNow,
  NO_AMOUNT,
  OTHER_TIP,
  withPoint,
} from '../rules/tips';
import { Block, BlockLink, Entry, looks } from './parts';
import { Tile, tiles } from './Tile';

interface Props {
  order: Order;
  selectedOption?: TippingOption;
  onSelect: (option: TippingOption) => void;
  onToast: (text: string) => void;
}

/**
 * The two special options are recognised before the charge type matters, so their stored values
 * are not shown as amounts. For 'composite', a value of 15 gives "15%" with the calculated amount
 * as detail; other percentage types get an empty detail.
 */
function getOptionsText(option: TippingOption, type: Order['driverTippingChargeType']) {
  if (isNotNow(option)) return { text: translate('notNow') };
  if (option.name === OTHER_TIP) return { text: translate('other') };
  if (type === 'absolute') return { text: convertCurrency(option.value) };
  return {
    text: `${option.value}%`,
    detail: type === 'composite' ? convertCurrency(option.calculatedValue) : '',
  };
}

/** The option has no amount while one is being typed, so that nothing is paid meanwhile. */
function OwnAmount({ order, option, onSelect, onToast }: Props & { option: TippingOption }) {
  const { currencySymbol, componentOptions } = useTenant();
  const factor = conversionFactor();
  const isConfirmed = option.value !== NO_AMOUNT;
  // Read only when the component mounts: a stored 250 with a factor of 100 starts as "2.5". Later
  // changes of the option do not overwrite what is typed.
  const [text, setText] = useState(isConfirmed ? String(option.value / factor) : '');
  // Stays true after the first tip, so the button says update instead of add once the customer has
  // pressed edit.
  const [wasAdded, setAdded] = useState(isConfirmed);
  const problem = customTipProblem(text, factor, order.subTotal);
  // An empty field has to be ruled out separately, since it may have no problem to report and
  // still holds no amount to add.
  const isClear = text !== '' && problem === '';
  const amount = isClear ? convertCurrency(getFormattedCustomValue(text, factor)) : '';

  function add() {
    setAdded(true);
    // Sends a copy with the new value and keeps the name, which is what the tile's selection is
    // matched on.
    onSelect({ ...option, value: getFormattedCustomValue(text, factor) });
    onToast(translate('tipAddedToastMessage'));
  }

  // A typed text that fails the tenant's pattern is ignored and the field keeps its previous text;
  // without a pattern all input is accepted. withPoint is applied only for the test, so the text
  // stays as typed. Pressing edit keeps the text, because only the option's value changes.
  return (
    <>
      <Entry
        label={`${translate('tipAmount')} (${currencySymbol})`}
        showMandatory={false}
        value={text}
        onChangeText={(typed) =>
          (componentOptions.checkout.tippingRegex?.test(withPoint(typed)) ?? true) && setText(typed)
        }
        problem={problem && translate(problem)}
        isDisabled={isConfirmed}
        isEnabled={!isConfirmed && text !== ''}
        imageSource={Images.darkCancel}
        isSvgImage
        onPressRightIcon={() => setText('')}
        maxLength={10}
        captionTestID="txt-tipAmount"
        keyboardType="decimal-pad"
        testID="txt-deliveryTipAmount"
      />
      {isConfirmed ? (
        <BlockLink
          text={translate('edit')}
          onPress={() => onSelect({ ...option, value: NO_AMOUNT })}
          testID="btn-editDriverTip"
        />
      ) : (
        <ActionButton
          text={`${translate(wasAdded ? 'updateDriverTip' : 'addDriverTip')} ${amount}`.trim()}
          onPress={add}
          disabled={!isClear}
          style={looks.wide}
          testID="btn-addDriverTip"
        />
      )}
    </>
  );
}

export function DriverTipping(props: Props) {
  const { order, selectedOption, onSelect, onToast } = props;
  // isSelected marks the options that are offered, not the customer's choice; that is
  // selectedOption.
  const offered = order.driverTippingChargeOption?.filter(({ isSelected }) => isSelected) ?? [];
  return (
    <Block title={translate('tipYourDriver')} titleTestID="txt-tipYourDriver">
      <Txt look="detail" tone="grey" testID="txt-tipYourDriverDesc">
        {translate('tipYourDriverDesc')}
      </Txt>
      <View role="radiogroup" style={tiles.grid}>
        {offered.map((option) => {
          // A tip equal to the subtotal passes, since only a larger value exceeds it: 500 against
          // 500 is allowed, 501 is not. Without a subtotal nothing exceeds. An exceeding tile
          // stays pressable so that it can explain itself with a toast.
          const exceeds = option.value > (order.subTotal ?? Infinity);
          return (
            <Tile
              key={option.name}
              {...getOptionsText(option, order.driverTippingChargeType)}
              isSelected={option.name === selectedOption?.name}
              isFaint={exceeds}
              onPress={() =>
                exceeds ? onToast(translate('tipExceedsSubtotal')) : onSelect(option)
              }
              testID="btn-driverTip"
            />
          );
        })}
      </View>
      {selectedOption?.name === OTHER_TIP && <OwnAmount {...props} option={selectedOption} />}
    </Block>
  );
}
