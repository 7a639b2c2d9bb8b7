/*
 * Draws minus, count and plus for one option. It keeps no quantity of its own: a press reports the
 * wanted total through onChange, and the new count comes back as a prop. Plus has a second role,
 * since in a full group it calls setLimitToast instead of adding.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { Icon } from '@/components/pictures/Icon';
import { Txt } from '@/components/texts/Txt';
import { type Drawing, Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

interface Props {
  quantity: number;
  productName: string;
  /** Of this one option, once it is chosen; a maximum of 0 is none. */
  min: number;
  max: number;
  /** The whole group is full: plus then says so instead of adding. */
  disableAddFlag: boolean;
  /**
   * Gets the new total, not the difference.
   */
  onChange: (quantity: number) => void;
  setLimitToast: () => void;
}

const setConditionForPlusActive = (count: number) => (count ? Images.redActivePlus : Images.pluse);

/** The stepper for the quantity of an option. */
export function VynQuantityStepper(props: Props) {
  const { quantity, productName, min, max, disableAddFlag, onChange } = props;
  // Compared with 0 and not with min, because minus still works at the minimum: it then takes the
  // option off altogether. With min 2, a quantity of 3 goes to 2, and the next press goes from 2
  // straight to 0.
  const isAtMin = quantity <= 0;
  // The test for max > 0 keeps an option without a maximum from counting as full at once.
  const isAtMax = max > 0 && quantity >= max;
  const spoken = (text: string, isOff: boolean) =>
    `${text}${productName}${isOff ? ` ${translate('disabled')}` : ''}`;

  // Plus stays pressable while disableAddFlag is set, although it looks inactive, because a
  // disabled button would swallow the press and the toast would not appear. It is really disabled
  // just when the option's own maximum is reached and the group is not full.
  return (
    <View style={styles.stepper}>
      <Step
        icon={isAtMin ? Images.minuseGray : Images.redActiveMinus}
        label={spoken(translate('Decrease Quantity by 1 for'), isAtMin)}
        disabled={isAtMin}
        onPress={() => onChange(quantity > min ? quantity - 1 : 0)}
        testID="btn-pdpDecreaseQuantity"
      />
      <Txt look="strong" isCentred style={styles.count} testID="txt-pdpQuantity">
        {quantity}
      </Txt>
      <Step
        icon={disableAddFlag || isAtMax ? Images.plusInactive : setConditionForPlusActive(quantity)}
        label={spoken(translate('Increase Quantity by 1 for'), disableAddFlag)}
        disabled={isAtMax && !disableAddFlag}
        onPress={disableAddFlag ? props.setLimitToast : () => onChange(quantity + 1)}
        testID="btn-pdpIncreaseQuantity"
      />
    </View>
  );
}

interface StepProps {
  icon: Drawing;
  label: string;
  disabled: boolean;
  onPress: () => void;
  testID: string;
}

/**
 * The rest props carry disabled, onPress and testID to the touchable. The icon is 30 wide inside a
 * touch area of 44 by 44.
 */
const Step = ({ icon, label, ...rest }: StepProps) => (
  <TouchableOpacity style={styles.step} accessibilityRole="button" aria-label={label} {...rest}>
    <Icon source={icon} size={30} />
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  stepper: { flexDirection: 'row', alignItems: 'center' },
  step: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  count: { minWidth: 28, fontSize: 18 },
});
