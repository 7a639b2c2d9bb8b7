import { Platform, type Role } from 'react-native';

import { translate } from '@/utils/language/translation';

/**
 * The words of a price that is struck through, for a `Text`. Screen readers do not see the line, and
 * would leave their users with two prices.
 */
export const asOldPrice = (price: string) => ({
  children: price,
  // Browsers have a role for it, and pass over the label of a plain text.
  ...(Platform.OS === 'web'
    ? { role: 'deletion' as Role }
    : { accessibilityLabel: `${translate('oldPrice')} ${price}` }),
});
