/*
 * Draws what a customer sees when items in the order can no longer be had because their hours have
 * ended. The three components keep no state: the caller decides when they appear, and hands in the
 * handler that removes the items. `DynamicMenuDescription` shows texts it is given, while the two
 * boxes translate their own and share one row layout. Only the error in the checkout leads
 * somewhere by itself, through its link to the cart.
 */
import { StyleSheet, Text, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { LiveText } from '@/components/messages/LiveText';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import type { AlertView } from '../timeWindows/alerts';
import { navigateToCartForOrderReview } from '../timeWindows/waysOn';

/** The body of a question in cart and checkout. */
export const DynamicMenuDescription = ({
  primaryText,
  secondaryText,
  imageSource,
}: Omit<AlertView, 'buttonText'>) => (
  <View style={styles.description}>
    {imageSource ? (
      <VynImage
        source={{ uri: imageSource }}
        style={styles.picture}
        resizeMode="contain"
        {...hiddenFromReaders}
      />
    ) : null}
    <Txt look="title" isCentred aria-level={2}>
      {primaryText}
    </Txt>
    <Txt look="detail" isCentred>
      {secondaryText}
    </Txt>
  </View>
);

/** In the cart, while it holds something whose hours have ended. */
export const RemoveUnavailableItems = ({ onPress }: { onPress: () => void }) => (
  <View style={[styles.box, styles.grey]}>
    <View style={styles.texts}>
      <Txt look="label">{translate('removeAllUnavailableItem')}</Txt>
      <Txt look="detail">{translate('menuKickedInUnavailableCart')}</Txt>
      <Txt look="detail">{translate('removeUnavailableItemsInCart')}</Txt>
    </View>
    <ActionButton
      text={translate('remove')}
      label={translate('removeAllUnavailableItem')}
      onPress={onPress}
      style={styles.remove}
      testID="btn-removeUnavailableItems"
    />
  </View>
);

/** In the checkout, after the customer has declined to review the order. */
export function DynamicMenuError({ show }: { show: boolean }) {
  // While hidden it leaves no empty box behind. Once shown, the link sits inside the sentence as
  // nested text, so that it wraps with the words around it; the spaces written out beside it are
  // needed, because JSX drops white space at line breaks. The arrow function keeps the press event
  // from being passed on as an argument.
  if (!show) return null;
  return (
    <View style={[styles.box, styles.red]}>
      <VynImage source={Images.redExclamatory} isSvgImage {...hiddenFromReaders} />
      <LiveText look="detail" role="alert" style={styles.texts}>
        {translate('checkoutUnavailable')}{' '}
        <Text style={styles.link} role="link" onPress={() => navigateToCartForOrderReview()}>
          {translate('cart')}
        </Text>{' '}
        {translate('toContinue')}
      </LiveText>
    </View>
  );
}

/**
 * `texts` takes the width that the icon or the button leaves free, so long translations wrap
 * instead of pushing the button out of the row.
 */
const styles = StyleSheet.create({
  description: { alignItems: 'center', gap: 12 },
  picture: { width: 80, height: 80 },
  box: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: 8 },
  grey: { backgroundColor: colors.WARM_GRAY },
  red: { backgroundColor: colors.ERROR_PINK_BACKGROUND },
  texts: { flex: 1 },
  remove: { paddingHorizontal: 16 },
  link: { textDecorationLine: 'underline' },
});
