/*
 * Draws the cart's empty state: a picture, a heading, a button that starts an order and a block of
 * suggested products. The button's way on depends on a tenant option and on whether the user is
 * localized, both read while rendering.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { EventType, logEvent } from '@/analytics';
import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { PDPUpsellComponent } from '@/features/product';
import { popUpNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectIsLocalized } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

export function EmptyCart() {
  const isLocalized = useSelector(selectIsLocalized);
  // The cart options steer the button, and the home options choose between the two banners.
  const { cart, home } = useTenant().componentOptions.app;

  // The event is logged before the branch, so both ways are counted. The order type pop-up opens
  // when the tenant navigates by localization and the user is not localized yet; the other three
  // combinations lead to the order tab.
  function startOrder() {
    logEvent('startOrder', { '%eventType%': EventType.Other });
    if (cart.navigateUsingLocalization && !isLocalized)
      navigation.navigateToPopup(popUpNavigation.ModalSelectOrderType);
    else navigation.navigate(tabNavigation.Order);
  }

  // The picture is hidden from screen readers, which leaves the level-one heading to carry the
  // message.
  return (
    <>
      <View style={styles.block}>
        <VynImage
          source={home.hideBrandMark ? Images.vynBannerNew : Images.vynBanner}
          svgWidth={210}
          svgHeight={194}
          {...hiddenFromReaders}
        />
        <Txt look="heading" aria-level={1} isCentred testID="txt-yourCartEmpty">
          {translate('yourCartEmpty')}
        </Txt>
        <ActionButton
          text={translate('startOrder')}
          onPress={startOrder}
          isMain
          style={styles.button}
          testID="btn-emptyCartStartOrder"
        />
      </View>
      <PDPUpsellComponent
        isFromCustomerRecommendation={false}
        route={tabNavigation.Cart}
        showCount={false}
      />
    </>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 20, padding: 32 },
  button: { paddingHorizontal: 40 },
});
