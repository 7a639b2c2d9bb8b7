/*
 * Draws a box that opens into a list of sizes with their extra prices. Picking a row hands the
 * size to the caller through onChoose and closes the list. Whether the list is open is kept here,
 * while the chosen size belongs to the caller and comes back as a prop.
 */
import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { stateForReaders } from '@/components/accessibility';
import { Icon } from '@/components/pictures/Icon';
import { Txt } from '@/components/texts/Txt';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { looks, MARGIN } from '../parts/looks';
import { writeMoney } from '../rules/prices';
import type { SizeChoice } from '../rules/sections';

interface Props {
  sizes: SizeChoice[];
  /**
   * Missing until the customer picks a size; the closed box then shows the upSize text instead of
   * a size and price.
   */
  chosen?: SizeChoice;
  onChoose: (size: SizeChoice) => void;
}

/** Narrows a section's cards to one size. It chooses no option. */
export function SizeDropDown({ sizes, chosen, onChoose }: Props) {
  const tenant = useTenant();
  const [isOpen, setOpen] = useState(false);
  // Used by the closed box and by the rows, so a size's price reads the same in both.
  const extra = ({ unitPrice }: SizeChoice) => `+${writeMoney(unitPrice, tenant)}`;
  // The key joins size and price, so one size at two prices still gives two keys: M at 0 is M0, M
  // at 50 is M50. The tick and the checked state compare the size alone. Disabled sizes stay in
  // the list, greyed, but take no press.
  return (
    <View style={styles.box}>
      <TouchableOpacity
        style={[looks.row, styles.row]}
        onPress={() => setOpen(!isOpen)}
        accessibilityRole="button"
        {...stateForReaders({ expanded: isOpen })}
        testID="btn-sizeDropDown"
      >
        <Txt look="label" style={looks.fill}>
          {chosen ? `${chosen.size}: ${extra(chosen)}` : translate('upSize')}
        </Txt>
        <Icon source={isOpen ? Images.dropDownExpand : Images.dropDownCollapse} />
      </TouchableOpacity>
      {isOpen &&
        sizes.map((size) => (
          <TouchableOpacity
            key={`${size.size}${size.unitPrice}`}
            style={[looks.row, looks.lineAbove, styles.row]}
            onPress={() => {
              onChoose(size);
              setOpen(false);
            }}
            disabled={size.disabled}
            accessibilityRole="radio"
            {...stateForReaders({ checked: size.size === chosen?.size })}
          >
            <Txt
              look={size.disabled ? 'detail' : 'label'}
              tone={size.disabled ? 'grey' : 'black'}
              style={looks.fill}
            >
              {size.size}
            </Txt>
            {size.unitPrice > 0 && (
              <Txt look="detail" tone="grey">
                {extra(size)}
              </Txt>
            )}
            {size.size === chosen?.size && <Icon source={Images.selectionCheckbox} size={18} />}
          </TouchableOpacity>
        ))}
    </View>
  );
}

/**
 * The row style serves the closed box and the list alike, which keeps both at least 44 high to
 * touch.
 */
const styles = StyleSheet.create({
  box: {
    marginHorizontal: MARGIN,
    marginBottom: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.LIGHT_GRAY,
  },
  row: { minHeight: 44, paddingHorizontal: 12 },
});
