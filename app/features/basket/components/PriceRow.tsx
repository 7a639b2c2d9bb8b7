import { Pressable, StyleSheet, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { TouchReach } from '@/components/buttons/TouchReach';
import { VynImage } from '@/components/pictures/VynImage';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { CartText } from './CartText';

export interface PriceRowProps {
  label: string;
  value?: string;
  /** What it would have cost. */
  struck?: string;
  /** In the customer's favour. */
  isSaving?: boolean;
  onRemove?: () => void;
  removeLabel?: string;
  /** Of the label; the amount's ends in "Value". */
  testID: string;
  valueTestID?: string;
}

/** One row of a bill. */
export const PriceRow = (props: PriceRowProps) => (
  <View style={styles.row}>
    <CartText testID={props.testID}>{props.label}</CartText>
    {props.onRemove && (
      <Pressable
        onPress={props.onRemove}
        role="button"
        accessibilityLabel={props.removeLabel ?? `${translate('remove')} ${props.label}`}
        testID="btn-removeCoupon"
      >
        <VynImage source={Images.darkCancel} svgWidth={16} svgHeight={16} {...hiddenFromReaders} />
        <TouchReach height={16} width={16} />
      </Pressable>
    )}
    <View style={styles.amounts}>
      {Boolean(props.struck) && (
        <CartText style={styles.struck} testID="txt-cartStrikeValue">
          {props.struck}
        </CartText>
      )}
      {props.value !== undefined && (
        <CartText
          color={props.isSaving ? colors.SAFE_GREEN : colors.BRAND_BLACK}
          testID={props.valueTestID ?? `${props.testID}Value`}
        >
          {props.value}
        </CartText>
      )}
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  amounts: { flexDirection: 'row', gap: 8, marginLeft: 'auto' },
  struck: { textDecorationLine: 'line-through' },
});
