/*
 * Shows the checkout button with the total, and above it the reasons why the order cannot go
 * ahead. Cart, menu limits and tenant settings are combined into `isBlocked`, which greys out the
 * button; a basket that is still changing disables it as well, but keeps its colour and adds a
 * spinner. The checkout itself is run by the `checkout` object passed in: this component starts it
 * and puts the reason it stopped into words.
 */
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { labelOnPhones, stateForReaders } from '@/components/accessibility';
import { tones, Txt } from '@/components/texts/Txt';
import {
  conversionFactor,
  convertCurrency,
  countText,
  disablePromo,
  orderLimits,
  PromosToast,
  selectCart,
  selectCartCount,
  statusOfOrderStore,
} from '@/features/basket';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { newButtonStyle } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

import { selectEventFallsShort, selectUnavailableLines } from '../availability';
import { validateRestrictedAddOnsInCheckout } from '../rules/lines';
import type { Checkout } from '../screens/useCheckout';
import { OrderNews } from './OrderNews';
import { Alert, layout } from './parts';
import { selectMustSignIn } from './promotions';

/**
 * A sold-out message is shown regardless of settings. For a refusal, `notice` comes first and is
 * always shown, while the plain message needs `saysRefusals`. No stop, or one of another kind,
 * gives undefined and so no alert text.
 */
function messageOf({ stop }: Checkout, saysRefusals: boolean): string | undefined {
  switch (stop?.stop) {
    case 'failed':
      return translate('errorMessageInactive');
    case 'closed':
      return translate('cartStoreClosed');
    case 'reschedule':
      return translate('cartChooseNewTime');
    case 'soldOut':
      return stop.message;
    case 'refused':
      return stop.notice ?? (saysRefusals ? stop.message : undefined);
    default:
      return undefined;
  }
}

/** The checkout button, below the reason why it is disabled. `isBusy` while the basket is changing. */
export function CartCheckOutComponent({
  checkout,
  isBusy,
}: {
  checkout: Checkout;
  /**
   * Disables the button without counting as a reason, so no alert goes with it.
   */
  isBusy: boolean;
}) {
  const tenant = useTenant();
  const { app, cartPage } = tenant.componentOptions;
  const { cartData } = useSelector(selectCart);
  const count = useSelector(selectCartCount);
  const menu = useSelector(
    (state: RootState) => statusOfOrderStore(state.storesReducer)?.summary?.menu,
  );
  const mustSignIn = useSelector(selectMustSignIn);
  // Reduced to a boolean inside the selector on purpose: `selectUnavailableLines` filters into a
  // new array at each call, and returning that would render this component again after every store
  // change.
  const lacksFood = useSelector(
    (state: RootState) => selectUnavailableLines(state).length > 0 || selectEventFallsShort(state),
  );

  // A limit that is absent becomes 0, and a maximum of 0 is read below as no maximum to mention.
  const { minOrderAmount: least = 0, maxOrderAmount: most = 0 } = menu ?? {};
  const { validateSubtotal } = app.cart;
  const { isZeroDollarEnabled } = tenant;
  // The tenant's two settings come after the menu's fields, so they win over fields of the same
  // name. A menu that is not loaded spreads to nothing.
  const limits = orderLimits(cartData, { ...menu, validateSubtotal, isZeroDollarEnabled });
  const isPromoUnmet = disablePromo(cartData.discountLines, {
    mustSignIn,
    validateRemoveCoupon: cartPage.validateRemoveCoupon,
  });
  const hasTooManyAddOns = validateRestrictedAddOnsInCheckout(tenant, cartData);
  // Any one of these is enough. A promotion whose terms are unmet blocks the order even where the
  // tenant hides the toast about it.
  const isBlocked =
    limits.isOutside || isPromoUnmet || lacksFood || hasTooManyAddOns || checkout.isBlocked;

  // Limits are in minor units: with a factor of 100 and the symbol $, 1000 reads as $10.
  const limitText = (amount: number) => `${tenant.currencySymbol}${amount / conversionFactor()}`;
  // `isOutside` alone does not tell which limit was missed. With a minimum of 1000, an amount of
  // 800 is too little; an amount over the maximum has its own alert.
  const isTooLittle = limits.isOutside && limits.amount < least;
  // With a minimum of 1000 and a maximum of 5000 the text names both, $10 and $50; without a
  // maximum it names the minimum alone.
  const tooLittle = most
    ? `${translate('totalOrderErrorBetweenlimit')} ${limitText(least)} ${translate('and')} ${limitText(most)}`
    : `${translate('totalOrderErrorMinimum')} ${limitText(least)}`;
  const total = convertCurrency(cartData.total);
  // Shared by both texts and the spinner, so they stay alike on the red and the grey background.
  const tone = isBlocked ? 'grey' : 'white';

  // Missing food takes the place of the checkout's own message in the first alert, while the
  // alerts for add-ons and limits can appear beside it.
  return (
    <View style={styles.block}>
      <Alert
        message={
          lacksFood ? translate('unavailabeItems') : messageOf(checkout, app.cart.showErrorToast)
        }
      />
      <Alert message={hasTooManyAddOns && translate('adjustAddonQuantity')} />
      <Alert message={isTooLittle && tooLittle} />
      <Alert
        message={
          limits.isAboveMaximum && `${translate('totalPriceErrorMessage')} ${limitText(most)}`
        }
      />
      {isPromoUnmet && app.cart.showPromosUnMetConditionToast && (
        <PromosToast toastMessage={translate('promosUnmetSummaryMessage')} />
      )}
      <OrderNews />
      <Pressable
        role="button"
        {...labelOnPhones(`${translate('cartCheckout')}, ${countText(count)}, ${total}`)}
        {...stateForReaders({ busy: checkout.isRunning })}
        disabled={isBlocked || isBusy}
        onPress={checkout.start}
        style={({ pressed }) => [
          layout.between,
          styles.button,
          newButtonStyle,
          pressed && styles.pressed,
          isBlocked && styles.blocked,
        ]}
        testID="btn-cartCheckout"
      >
        <Txt look="button" tone={tone} style={[layout.shrinks, styles.text]}>
          {translate('cartCheckout')}
        </Txt>
        {(checkout.isRunning || isBusy) && (
          <ActivityIndicator color={tones[tone]} aria-label={translate('loading')} />
        )}
        <Txt look="button" tone={tone} style={styles.text} testID="txt-cartTotal">
          {total}
        </Txt>
      </Pressable>
    </View>
  );
}

/**
 * In the button's style list `blocked` stands last, so its grey replaces both the normal red and
 * the pressed shade.
 */
const styles = StyleSheet.create({
  block: { gap: 8 },
  button: { minHeight: 56, paddingHorizontal: 24, borderRadius: 28, backgroundColor: colors.RED },
  pressed: { backgroundColor: colors.RED_PRESSED_OPACITY },
  blocked: { backgroundColor: colors.INACTIVE_GRAY },
  text: { fontSize: 18, lineHeight: 24 },
});
