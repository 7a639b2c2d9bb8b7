/*
 * Lays out a label, an optional remove button and up to two amounts, the old one struck through
 * before the current one. Amounts arrive as finished text, so nothing is calculated or formatted
 * here.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { TouchReach } from '@/components/buttons/TouchReach';
import { VynImage } from '@/components/pictures/VynImage';
import { asOldPrice } from '@/components/texts/asOldPrice';
import { Txt } from '@/components/texts/Txt';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

export interface PriceRowProps {
  /**
   * Also completes the spoken name of the remove button, whose picture is hidden from screen
   * readers.
   */
  label: string;
  /**
   * Only undefined leaves the amount out; an empty text still draws its element.
   */
  value?: string;
  /** What it would have cost. */
  struck?: string;
  /** In the customer's favour. */
  isSaving?: boolean;
  /**
   * Giving it is what draws the cross, so leave it out for a row that must stay.
   */
  onRemove?: () => void;
  /** Of the label; the amount's ends in "Value". */
  testID: string;
  /**
   * Replaces the derived id: without it, a row with "txt-tax" has its amount under "txt-taxValue".
   */
  valueTestID?: string;
}

/** One row of a bill. */
export const PriceRow = (props: PriceRowProps) => (
  <View style={styles.row}>
    <Txt look="detail" tone="grey" style={styles.label} testID={props.testID}>
      {props.label}
    </Txt>
    {props.onRemove && (
      <Pressable
        onPress={props.onRemove}
        role="button"
        accessibilityLabel={`${translate('remove')} ${props.label}`}
        testID="btn-removeCoupon"
      >
        <VynImage source={Images.darkCancel} svgWidth={16} svgHeight={16} {...hiddenFromReaders} />
        <TouchReach height={16} width={16} />
      </Pressable>
    )}
    <View style={styles.amounts}>
      {props.struck && (
        <Txt
          look="detail"
          tone="grey"
          style={styles.struck}
          testID="txt-cartStrikeValue"
          {...asOldPrice(props.struck)}
        />
      )}
      {props.value !== undefined && (
        <Txt
          look="detail"
          tone={props.isSaving ? 'green' : 'black'}
          testID={props.valueTestID ?? `${props.testID}Value`}
        >
          {props.value}
        </Txt>
      )}
    </View>
  </View>
);

/**
 * The automatic left margin of `amounts` takes up the free width, which keeps the amounts at the
 * right edge with or without a remove button. A long label shrinks, and the row wraps if that is
 * not enough.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  label: { flexShrink: 1 },
  amounts: { flexDirection: 'row', gap: 8, marginLeft: 'auto' },
  struck: { textDecorationLine: 'line-through' },
});
