/*
 * Draws the line that confirms an added add-on, or null when there is nothing to say, so that it
 * takes up no room. The caller holds the text and its timing.
 */
import { StyleSheet, View } from 'react-native';

import { LiveText } from '@/components/messages/LiveText';
import { Icon } from '@/components/pictures/Icon';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';

import { looks, MARGIN } from '../parts/looks';

/** Confirms that an add-on is in the basket. */
export const renderAddToCartToastMessageForAddOns = (isShown: boolean, message: string) =>
  isShown ? (
    <View style={[looks.row, styles.message]} testID="txt-addonsAdded">
      <Icon source={Images.rightTick} size={18} />
      <LiveText look="label" style={looks.shrink}>
        {message}
      </LiveText>
    </View>
  ) : null;

/**
 * The side padding is the `MARGIN` that the sheet's list uses, which keeps their edges in line.
 */
const styles = StyleSheet.create({
  message: { paddingVertical: 12, paddingHorizontal: MARGIN, backgroundColor: colors.WARM_GRAY },
});
