/*
 * Lists the collection points of a pickup as radio cards, with a number plate field for the curb
 * side and an optional instruction. The selected point, plate and instruction are held by the
 * form: a press or a typed text goes to choose, and the new choices come back as props and redraw
 * the cards.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Icon } from '@/components/pictures/Icon';
import { Txt } from '@/components/texts/Txt';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { type Drawing, Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { cleanPlate, CURB_SIDE } from '../rules/choices';
import type { Form } from '../screens/useChoices';
import { Block, Entry, looks } from './parts';

/**
 * The undefined in the type makes the lookup allow for a point that is not listed here.
 */
const known: Record<string, [titleKey: string, icon: Drawing] | undefined> = {
  'in-store': ['inStorePickUp', Images.pickUpInStore],
  'drive-thru': ['driveThruPickUp', Images.pickUpDriveThru],
  [CURB_SIDE]: ['curbsidePickUp', Images.pickUpCurbSide],
  'dine-in': ['dineIn', Images.dineIn],
};

/** How a pickup is collected: at the counter, from the car … */
export function PickupMethodComponent({ form: { points, choices, choose } }: { form: Form }) {
  const { showAddPickUpInstructions } = useTenant();

  function card(point: string) {
    // An unlisted point still gets a card that can be chosen, with the 'not-defined' title key and
    // the in-store icon.
    const [titleKey, icon] = known[point] ?? ['not-defined', Images.pickUpInStore];
    const isSelected = point === choices.collectionPoint;
    // The plate field stands outside the Pressable, so touching it is not a press on the radio. It
    // appears only while the curb side is selected, and each change is stored after cleanPlate, so
    // the field shows the cleaned text.
    return (
      <View key={point} style={[looks.card, isSelected && styles.selected]}>
        <Pressable
          role="radio"
          aria-checked={isSelected}
          onPress={() => choose({ collectionPoint: point })}
          style={looks.row}
          testID={`pickup-method-card-${point}`}
        >
          <View style={[styles.circle, isSelected && styles.filled]} />
          <Icon source={icon} size={40} />
          <Txt look="name" style={looks.fill} testID="txt-selectPickupMethodTitle">
            {translate(titleKey)}
          </Txt>
        </Pressable>
        {isSelected && point === CURB_SIDE && (
          <Entry
            label={translate('carNumberPlate')}
            value={choices.carPlate}
            onChangeText={(typed) => choose({ carPlate: cleanPlate(typed) })}
            maxLength={10}
            testID="input-carPlate"
          />
        )}
      </View>
    );
  }

  // The points are copied first because sort works in place and would reorder the form's own
  // array. Comparing b with a gives descending order by id: 'in-store', 'drive-thru', 'dine-in'.
  return (
    <Block title={translate('selectPickupMethod')} titleTestID="txt-selectPickupMethod">
      <View role="radiogroup" style={styles.list} testID="pickup-method-list">
        {[...points].sort((a, b) => b.localeCompare(a)).map(card)}
      </View>
      {showAddPickUpInstructions && (
        <Entry
          label={translate('pickupInstructionPlaceholder')}
          showMandatory={false}
          value={choices.pickupInstruction}
          onChangeText={(pickupInstruction) => choose({ pickupInstruction })}
          maxLength={255}
          testID="input-pickupInstruction"
        />
      )}
    </Block>
  );
}

/**
 * The radio dot is made from the border alone: a width of 6 on each side of a 20 wide circle
 * leaves an opening of 8. filled and selected must come last in their style arrays to override the
 * base border.
 */
const styles = StyleSheet.create({
  list: { gap: 8 },
  selected: { borderColor: colors.BRAND_BLACK },
  circle: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 1,
    borderColor: colors.DARK_GRAY,
  },
  filled: { borderWidth: 6, borderColor: colors.BRAND_BLACK },
});
