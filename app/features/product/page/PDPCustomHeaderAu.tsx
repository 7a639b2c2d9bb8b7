/*
 * Draws the sizes of a product as a group of radio rows and reports a press through onChoose. It
 * keeps no state: the tick moves when the parent passes a new selectedItemId. A row that can be
 * had shows its price and energy, or its description where it has no price, and a sold-out row
 * shows a notice instead.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { stateForReaders } from '@/components/accessibility';
import { Txt } from '@/components/texts/Txt';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import { Energy } from '../parts/Energy';
import { looks, MARGIN } from '../parts/looks';
import { Tick } from '../parts/pictures';
import { writeMoney } from '../rules/prices';
import type { SizeRow } from '../rules/sizes';

interface Props {
  upsizeData: SizeRow[];
  /**
   * Compared with the id of a row. If no row matches, none is ticked.
   */
  selectedItemId: string;
  /** The ids of those that cannot be had. */
  soldOut: string[];
  /** No other can be chosen yet. */
  isOff: boolean;
  /**
   * Not called for the chosen size, a sold-out one, or while isOff holds, since those rows are
   * disabled.
   */
  onChoose: (size: SizeRow) => void;
}

/** The sizes of a product. */
export const PDPCustomHeaderAu = ({
  upsizeData,
  selectedItemId,
  soldOut,
  isOff,
  onChoose,
}: Props) => (
  <View style={looks.lineAbove} role="radiogroup">
    {upsizeData.map((size) => {
      const isChosen = size.id === selectedItemId;
      // A size can be chosen and sold out at once. It then keeps its tick beside the grey title,
      // while a sold-out size that is not chosen has no radio mark.
      const isSoldOut = soldOut.includes(size.id);
      return (
        <TouchableOpacity
          key={size.id}
          style={[looks.row, looks.lineBelow, styles.size, isOff && !isChosen && styles.off]}
          onPress={() => onChoose(size)}
          disabled={isChosen || isSoldOut || isOff}
          accessibilityRole="radio"
          aria-label={[size.title, isSoldOut && translate('productUnavailable')]
            .filter(Boolean)
            .join(', ')}
          {...stateForReaders({ checked: isChosen })}
          testID={`touchable-${size.id}`}
        >
          <View style={looks.fill}>
            <Txt look="strong" tone={isSoldOut ? 'grey' : 'black'} testID="txt-pdpUpSizeTitle">
              {size.title}
            </Txt>
            {isSoldOut ? (
              <Txt look="detail" tone="grey">
                {translate('productUnavailable')}
              </Txt>
            ) : (
              <Description {...size} />
            )}
          </View>
          {(isChosen || !isSoldOut) && <Tick isOn={isChosen} isRadio />}
        </TouchableOpacity>
      );
    })}
  </View>
);

function Description({ desc, price, kjValue }: SizeRow) {
  const tenant = useTenant();
  // Tests for undefined, not for a falsy value, so a price of 0 is still written as money. A row
  // with neither price nor description gets no second line.
  if (price === undefined) {
    return desc ? (
      <Txt look="detail" tone="grey" testID="txt-pdpUpSizeDesc">
        {desc}
      </Txt>
    ) : null;
  }
  return (
    <View style={looks.row}>
      <Txt look="label" testID="txt-pdpUpSizePrice">
        {writeMoney(price, tenant)}
      </Txt>
      <Energy value={kjValue} isAfterText={price > 0} />
    </View>
  );
}

const styles = StyleSheet.create({
  size: { minHeight: 64, paddingVertical: 10, paddingHorizontal: MARGIN },
  off: { opacity: 0.5 },
});
