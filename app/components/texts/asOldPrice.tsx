import { Platform, StyleSheet, Text } from 'react-native';

import { translate } from '@/utils/language/translation';

/**
 * The words of a price that is struck through, for a `Text`: screen readers do not say that it is, and
 * would leave their users with two prices.
 */
export const asOldPrice = (price: string) =>
  Platform.OS === 'web'
    ? {
        // Browsers pass over the label of a plain text.
        children: (
          <>
            <Text style={styles.unseen}>{translate('oldPrice')} </Text>
            {price}
          </>
        ),
      }
    : { accessibilityLabel: `${translate('oldPrice')} ${price}`, children: price };

const styles = StyleSheet.create({
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', opacity: 0 },
});
