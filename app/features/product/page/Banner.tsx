/*
 * Shows a single message that says why a product cannot be ordered, or nothing when no reason
 * applies. Flags taken from the product, the store and the tenant's settings feed a chain of
 * conditions, and the first one that holds supplies the text. The error look goes with a blocked
 * product, unless the customer is asked for an order type instead.
 */
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { selectIsLocalized } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { PdpToastWithoutModal } from '../parts/errorToasts';
import { MARGIN } from '../parts/looks';
import { lacksRequiredOption, validateRecipeItemExclusion } from '../rules/exclusions';
import type { Product } from './useProduct';

interface Props {
  product: Product;
  hasStore: boolean;
  isFromLink?: boolean;
}

/** Names the main reason why the product cannot be ordered as it is. */
export function Banner({ product, hasStore, isFromLink }: Props) {
  const { exclusions, selection, price, itemId } = product;
  // The product can be available while the chosen size has sold out, so both are asked.
  const isOutOfStock = product.isOutOfStock || product.soldOut.includes(itemId);
  const isLocalized = useSelector(selectIsLocalized);
  const asksForMethod = useTenantValue('componentOptions.app.pdp.showPickupMethodMessage', false);
  const isBlocked = isOutOfStock || lacksRequiredOption(exclusions, selection);
  // Before an order type is chosen, "out of stock" would be a guess.
  const needsMethod = isBlocked && isFromLink && asksForMethod && !isLocalized;
  const isError = isBlocked && !needsMethod;

  // The order sets the priority, because || stops at the first truthy text. A blocked product with
  // a price of 0 shows the out-of-stock text, not the one about the price.
  const message =
    (isError && translate('outOfStockProductText')) ||
    (needsMethod && translate('pickupMethodMessage')) ||
    (validateRecipeItemExclusion(exclusions, selection) && translate('outOfStockItemText')) ||
    (price === 0 && translate('zeroPriceToast')) ||
    (!hasStore && translate('pdpChooseStore'));
  if (!message) return null;
  return (
    <PdpToastWithoutModal
      toastMessage={message}
      toastStyle={[styles.banner, isError && styles.error]}
      showProductUnavailableToast={isError}
    />
  );
}

const styles = StyleSheet.create({
  banner: { marginTop: 12, marginBottom: 0, marginHorizontal: MARGIN },
  error: {
    borderWidth: 1,
    borderColor: colors.RED_ORANGE,
    backgroundColor: colors.ERROR_RED_ORANGE_BACKGROUND,
  },
});
