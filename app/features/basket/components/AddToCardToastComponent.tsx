/*
 * Shows a black bar over the foot of a page while the cart holds something. The outer component
 * decides whether there is a bar at all, and the inner one reads the cart and draws it. On its
 * left stands either news about the last change or the cost so far, and on its right the button
 * that opens the cart.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { LiveText } from '@/components/messages/LiveText';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { newButtonStyle } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { translate, useLanguage } from '@/utils/language/translation';

import { convertCurrency } from '../money';
import { countText, selectCart, selectCartCount } from '../selectors';

/**
 * An added dish goes before an updated one if both flags are set. Undefined means no news, and the
 * bar then shows the cost.
 */
function getMessageText(isToastShow: boolean, isItemUpdated: boolean): string | undefined {
  if (isToastShow) return translate('addedToCart');
  return isItemUpdated ? translate('itemUpdated') : undefined;
}

function Bar({ isToastShow, count }: { isToastShow: boolean; count: number }) {
  // `isItemUpdated` comes from the slice, whereas `isToastShow` is handed down by the page, so the
  // two kinds of news are switched on and off in different places.
  const { cartData, isItemUpdated } = useSelector(selectCart);
  const isBeforeTax = useTenantValue('displayPriceWithoutTaxInHomeBanner', false);
  const { subtotal = 0, taxTotal = 0 } = cartData;
  const news = getMessageText(isToastShow, isItemUpdated);
  // With a subtotal of 20 and taxes of 2, the bar shows 20 if the tenant wants prices before tax,
  // and 22 otherwise. Missing amounts count as 0.
  const amount = convertCurrency(isBeforeTax ? subtotal : subtotal + taxTotal);
  // The button's label for screen readers holds the count and the amount, so the cost can be heard
  // even while news has taken its place on screen. The text and the arrow inside the button are
  // hidden from readers, or they would repeat that label.
  return (
    <View style={styles.bar}>
      <View style={styles.texts}>
        {news ? (
          <LiveText look="name" tone="white" testID="txt-yourOrderToast">
            {news}
          </LiveText>
        ) : (
          <>
            <Txt look="name" tone="white" testID="txt-yourOrderToast">
              {translate('yourOrder')}
            </Txt>
            <Txt look="detail" tone="white" testID="txt-toastTotalCost">
              {translate('totalCost')} {amount}
            </Txt>
          </>
        )}
      </View>
      <Pressable
        onPress={() => navigation.navigate(tabNavigation.Cart)}
        role="button"
        accessibilityLabel={`${translate('viewCart')}, ${countText(count)}, ${amount}`}
        accessibilityHint={translate('viewCartHint')}
        style={({ pressed }) => [styles.button, newButtonStyle, pressed && styles.pressed]}
        testID="btn-goToCart"
      >
        <Txt look="button" testID="btn-toastViewCart" {...hiddenFromReaders}>
          {translate('viewCart')}
        </Txt>
        <VynImage
          source={Images.rightArrowIcon}
          svgWidth={12}
          svgHeight={12}
          testID="img-rightArrow"
          {...hiddenFromReaders}
        />
      </Pressable>
    </View>
  );
}

/** The bar at the foot of pages with dishes: what the order costs so far, and the way to it. */
export function AddToCardToastComponent({ isToastShow = false }: { isToastShow?: boolean }) {
  const language = useLanguage();
  const count = useSelector(selectCartCount);
  // Both are needed to hide the bar: the tenant's setting and a secret menu that is showing.
  // Without the setting the bar stays over that menu.
  const givesWay = useTenantValue('componentOptions.app.addToCart.shouldCheckSecretMenu', false);
  const isSecretShown = useSelector((state: RootState) => state.SecretMenuReducer?.showSecretMenu);
  // Must stay below the hooks, which have to run in the same order at each render.
  if (count <= 0 || (givesWay && isSecretShown)) return null;
  // The language is the key, so a change of it mounts a new bar whose texts are translated afresh.
  return <Bar key={language} isToastShow={isToastShow} count={count} />;
}

/**
 * The bar is positioned absolutely and takes no room in the page's layout, so the page itself must
 * leave space below its last dish.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    // The bar is drawn before the dishes, but lies over them.
    zIndex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 12,
    rowGap: 4,
    minHeight: 64,
    paddingHorizontal: 20,
    paddingVertical: 8,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: colors.BRAND_BLACK,
  },
  // Where the window is narrow, or its texts are large, the button stands below them.
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 110 },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 18,
    borderRadius: 22,
    backgroundColor: colors.WHITE,
  },
  pressed: { backgroundColor: colors.WHITE_PRESSED_OPACITY },
});
