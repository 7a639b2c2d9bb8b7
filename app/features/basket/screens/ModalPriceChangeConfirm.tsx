/*
 * Shows the dish that waits in the cart state with its price at the chosen store and, struck
 * through, its former price, and carries on with it when the customer agrees. The route params
 * bring the prices and a fallback name, while what gets added comes from the `addCart…` fields of
 * the cart state. Confirming sends one of two requests: a plain dish goes straight into the
 * basket, a customizable one has its details fetched first. The waiting product is cleared after a
 * successful answer, so a refusal or a cancel leaves it in place.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { useAttempt } from '@/components/hooks/useAttempt';
import { asOldPrice } from '@/components/texts/asOldPrice';
import { Txt } from '@/components/texts/Txt';
import { addCartErrorCode } from '@/config/sharedConstants/errorCodes';
import { currentState } from '@/domain/selectors';
import { fetchItemDetailsAction, menuPayloadOf, selectMenuItem } from '@/features/menu';
import type { BasketRefusal } from '@/records/basket';
import { popUpNavigation, stackNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { answerTo } from '@/store/answerTo';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';
import { displayNameOf } from '@/utils/ordering/displayName';
import { getPriceWithoutTax } from '@/utils/ordering/prices';

import { addItemToCartAction, resetFlagNonLocalizedAddCartAction } from '../actions';
import { CartLandingProductImage, CartLineItemImageComponent } from '../components/linePictures';
import { convertCurrency } from '../money';
import { selectCart } from '../selectors';

/**
 * Prices can arrive as text as well as numbers. `cartItemPrice` and `cartItemPriceWithoutTax` are
 * the two forms of the former price, of which one is shown.
 */
interface PriceChange {
  cartItemID?: string;
  menuItemID?: string;
  cartItemPrice?: number | string;
  cartItemPriceWithoutTax?: number | string;
  menuItemPrice?: number | string;
  menuItemName?: string;
}

const openMenu = () => navigation.navigate(tabNavigation.Order);

/** Asks whether to add a dish that was chosen before there was a store, and has another price there. */
export function ModalPriceChangeConfirm({ route }: ScreenProps<PriceChange | undefined>) {
  // The params can be missing altogether. The empty object keeps the destructuring from throwing,
  // and the prices are then undefined.
  const { cartItemPrice, cartItemPriceWithoutTax, menuItemPrice, menuItemName } =
    route.params ?? {};
  const dispatch = useDispatch();
  const { run, isRunning } = useAttempt();
  const cart = useSelector(selectCart);
  const itemId = cart.addCartItemId;
  const item = useSelector((state: RootState) => selectMenuItem(state, itemId));
  const isBeforeTax = useTenantValue('displayPriceWithoutTax', true);
  const price = getPriceWithoutTax(isBeforeTax, item?.additionalProperties, menuItemPrice, true);
  // Follows the same tax setting as `price`, so that the two amounts can be compared. "4.50"
  // becomes 4.5; a missing or unreadable value gives NaN and ends up as 0.
  const formerPrice = Number(isBeforeTax ? cartItemPriceWithoutTax : cartItemPrice) || 0;

  const goOn = () =>
    run(async (isWanted) => {
      // With no product waiting there is nothing to send, so the button just leads to the menu.
      if (!itemId) return openMenu();
      // Read at the press and not at the render, so the request goes out with the menu data of
      // that moment.
      const menu = menuPayloadOf(currentState());
      const basket = { tenantId: menu.tenantId, params: { basketId: cart.cartData.id ?? '' } };
      const line = { Id: itemId, categoryId: cart.addCartSectionName, quantity: 1, modGrps: [] };
      // A customizable dish is not added here, because its options are still to be chosen on the
      // next screen. The line with quantity 1 and no modifiers is for the other dishes.
      const asked = cart.addCartCustomizable
        ? fetchItemDetailsAction({ ...menu, itemId })
        : addItemToCartAction(basket, [line]);
      const answer = await answerTo<unknown, BasketRefusal>(dispatch, asked);
      if (!answer.ok) {
        // One refusal has a pop-up of its own. After others the screen stays as it is, and the
        // customer can press again because the product still waits.
        if (answer.response?.errorCode === addCartErrorCode)
          navigation.navigate(popUpNavigation.ModalProductNotAvailabeComponent);
        return;
      }
      // Comes before the `isWanted` check: the request has succeeded, so the product must stop
      // waiting even if nobody needs the navigation any more. `cart` and `itemId` are values from
      // the render and can still be read after this reset.
      dispatch(resetFlagNonLocalizedAddCartAction());
      if (!isWanted()) return;
      openMenu();
      if (cart.addCartCustomizable)
        navigation.navigate(stackNavigation.ProductCustomization, { id: itemId });
    });

  // The picture and name saved with the waiting product come first. The menu item is the fallback
  // and may itself be missing, hence the empty object.
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Txt look="heading" aria-level={1} isCentred style={styles.title}>
        {translate('selectedItemHas')}
        {'\u00a0'}
        <Text style={styles.accent}>{translate('changedPrice')}</Text>
      </Txt>
      <Txt look="detail" tone="grey" isCentred>
        {translate('menuPricingVaries')}
      </Txt>
      <View style={[styles.row, styles.dish]}>
        {cart.addCartImageUri ? (
          <CartLineItemImageComponent
            formedImageURI={cart.addCartImageUri}
            noImage={cart.addCartNoImageUri}
          />
        ) : (
          <CartLandingProductImage item={item ?? {}} />
        )}
        <View style={styles.half}>
          <Txt look="name">{cart.addCartItemName || menuItemName || displayNameOf(item)}</Txt>
          <View style={styles.row}>
            <Txt look="name" tone="red">
              {convertCurrency(price)}
            </Txt>
            <Txt
              look="detail"
              tone="grey"
              style={styles.struck}
              {...asOldPrice(convertCurrency(formerPrice))}
            />
          </View>
        </View>
      </View>
      <View style={styles.row}>
        <ActionButton
          text={translate('Cancel')}
          onPress={openMenu}
          style={styles.half}
          testID="cancelPrice"
        />
        <ActionButton
          text={translate('Okay')}
          onPress={goOn}
          isMain
          disabled={isRunning}
          style={styles.half}
          testID="okayPrice"
        />
      </View>
    </ScrollView>
  );
}

/**
 * `half` serves the dish's text and both buttons: with `flex: 1`, two buttons share a row equally,
 * and the text takes the room that the picture leaves.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: colors.WHITE },
  content: { gap: 16, padding: 20 },
  title: { textTransform: 'uppercase' },
  accent: { color: colors.RED },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  dish: { padding: 12, borderRadius: 8, backgroundColor: colors.WARM_GRAY },
  half: { flex: 1 },
  struck: { textDecorationLine: 'line-through' },
});
