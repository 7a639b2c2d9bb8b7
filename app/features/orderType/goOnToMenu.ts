/*
 * Chooses the next screen once an order is confirmed. `goOnToMenu` goes through the possible
 * errands in a fixed order: an explicit wish, a return to promos, home or an offer, a waiting
 * dish, a waiting coupon, and finally the plain menu. What was waiting is kept as flags in the
 * cart and tenant state, and the branch that serves an errand also clears its flag. State is read
 * again after waits, since the order or menu may have changed meanwhile.
 */
import type { Dispatch } from 'redux';

import { getProductDataFromLegacyConditions } from '@/domain/coupons/conditions';
import { currentState } from '@/domain/selectors';
import {
  addItemToCartAction,
  type CartState,
  resetFlagNonLocalizedAddCartAction,
  resetHiddenCouponDetails,
  setHiddenCouponDisposition,
} from '@/features/basket';
import {
  fetchItemDetailsAction,
  loadCurrentMenu,
  menuPayloadOf,
  recommendedProductAction,
  selectLack,
  selectMenuItem,
} from '@/features/menu';
import { popUpNavigation, stackNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { answerTo } from '@/store/answerTo';
import { selectDisposition, selectStore } from '@/store/selectors';
import {
  promosandrewards,
  promosandrewardsFromHome,
  promosandrewardsFromOfferPage,
} from '@/store/tenant/actions';
import { getDisplayDispositionType } from '@/utils/ordering/dispositions';

import type { Confirmed } from './confirmOrder';
import { selectCart, selectOrderContext } from './selectors';

function openMenu(params?: object) {
  const state = currentState();
  // When the tenant wants no toast this is falsy, and spreading it below adds nothing.
  const toast = state.tenantReducer.componentOptions.showToastAfterLocalization && {
    isShowToast: true,
    selectedDisposition: getDisplayDispositionType(selectDisposition(state)),
    storeData: selectStore(state),
  };
  const { geolocationResult } = selectOrderContext(state);
  // `params` comes last and so wins over the toast and the location.
  navigation.navigate(tabNavigation.Order, { geolocationResult, ...toast, ...params });
}

/**
 * Adds a dish that was chosen before there was a store, if this one has it. At another price it asks
 * first.
 */
async function comparePriceAndNavigate(dispatch: Dispatch, isWanted: () => boolean) {
  // This snapshot is kept on purpose: the waiting dish is still read from it after the reset
  // further down.
  const cart = selectCart(currentState());
  const { addCartItemId: itemId } = cart;
  const hasMenu = Boolean(itemId) && (await loadCurrentMenu());
  if (!isWanted()) return;

  // Read anew, because the menu has been loaded since the snapshot above.
  const state = currentState();
  const canBeHad = hasMenu && !selectLack(state, itemId);
  const item = canBeHad ? selectMenuItem(state, itemId) : undefined;
  // A dish without a price counts as 0, so with 500 in the cart it leads to the price prompt.
  const price = item?.availability?.[0]?.price ?? 0;
  // The cart may hold the price as text: `'500'` has to become 500 for the strict comparison. Text
  // that is no number becomes NaN, which differs from every price and so also asks.
  const cartItemPrice = Number(cart.addCartItemPrice);
  if (item && price !== cartItemPrice) {
    // The menu does not open yet: it would forget the waiting dish, which the prompt needs.
    navigation.navigateToPopup(popUpNavigation.ModalPriceChangeConfirm, {
      cartItemID: itemId,
      cartItemPrice,
      cartItemPriceWithoutTax: Number(cart.addCartItemPriceWithoutTax),
      menuItemID: item.id,
      menuItemPrice: price,
      menuItemName: item.name ?? '',
    });
    return;
  }

  // From here on the dish is dealt with one way or another, so it is forgotten before any screen
  // opens and cannot be offered again on the next confirmation.
  dispatch(resetFlagNonLocalizedAddCartAction());
  // Without a menu nobody can say whether the store has the dish, so the menu opens with its
  // category and name instead of reporting it as unavailable.
  if (!hasMenu) {
    openMenu({
      categoryName: cart.addCartItemCategory,
      itemName: cart.addCartItemName,
      action: cart.addCartLinkAction,
      fromNonLocalizedFlow: true,
    });
  } else if (!item) {
    dispatch(recommendedProductAction({ channel: 'app', service: selectDisposition(state) }));
    navigation.navigate(popUpNavigation.ModalProductNotAvailabeComponent);
  } else if (cart.addCartCustomizable) {
    const asked = fetchItemDetailsAction({ ...menuPayloadOf(state), itemId });
    const details = await answerTo(dispatch, asked);
    // The dish is already forgotten at this point; a customer who has moved on is just not taken
    // to another screen.
    if (!isWanted()) return;
    // The menu opens first, so it is where the customer ends up if the details fail to load.
    openMenu();
    if (details.ok) navigation.navigate(stackNavigation.ProductCustomization, { id: itemId });
  } else {
    const { tenantId } = state.tenantReducer;
    const line = { Id: itemId, categoryId: cart.addCartSectionName, quantity: 1, modGrps: [] };
    // The basket is taken from the newer state, not from the snapshot made before the menu was
    // loaded.
    const params = { basketId: selectCart(state).cartData.id ?? '' };
    dispatch(addItemToCartAction({ tenantId, params }, [line]));
    openMenu();
  }
}

type HiddenCoupon = CartState['hiddenCouponDetails'][number];

/** Opens the dish of a coupon from a link, at the coupon's price. */
export function deeplinkNavigationPDP(coupon: HiddenCoupon): void {
  const { code, itemDetails, promotionDetails } = coupon;
  const itemId = itemDetails?.[0]?.id;
  // A coupon without a dish opens nothing and leaves the current screen as it is.
  if (!itemId) return;
  navigation.navigate(stackNavigation.PDP, {
    itemId,
    productsData: getProductDataFromLegacyConditions(promotionDetails?.conditions),
    itemPromoData: itemDetails,
    discountCode: code,
    isNavigatedFromDeepLink: true,
    isFromPromos: true,
  });
}

/** Opens the dish of a coupon that waited until the customer had switched to its order type. */
function openHiddenCoupon(dispatch: Dispatch): void {
  openMenu();
  // The coupon has to be read before the reset below removes it. The menu is opened beforehand, so
  // the dish is the last screen opened.
  deeplinkNavigationPDP(selectCart(currentState()).hiddenCouponDetails[0]);
  dispatch(resetHiddenCouponDetails());
  dispatch(setHiddenCouponDisposition(false));
}

/** Leads on from a confirmed order: to what the customer was about to do, or else to the menu. */
export async function goOnToMenu(
  dispatch: Dispatch,
  { step }: Confirmed,
  isWanted: () => boolean = () => true,
  wish?: object,
): Promise<void> {
  if (!isWanted()) return;
  // A wish skips every errand below and leaves their flags standing.
  if (wish) return openMenu(wish);
  const state = currentState();
  const { addCartFlag, isHiddenCouponDisposition, hiddenCouponDetails } = selectCart(state);
  const { isNavigateFromPromos, isNavigateFromHome, componentOptions } = state.tenantReducer;
  // True only for a new order at a tenant without the schedule-or-order-now function. The promos
  // branch needs it true and the offers branch needs it false, while home takes either. After a
  // `retime` none of the three applies.
  const goesBack =
    step === 'create' && !componentOptions.app.storeSearch.enableScheduleOrderNowFunctionality;

  if (goesBack && isNavigateFromPromos) {
    dispatch(promosandrewards(false));
    navigation.navigate(tabNavigation.Home);
    navigation.navigate(tabNavigation.Promos);
  } else if (step === 'create' && isNavigateFromHome) {
    dispatch(promosandrewardsFromHome(false));
    navigation.navigate(tabNavigation.Home);
  } else if (step === 'create' && !goesBack && state.tenantReducer.isNavigateFromOffers) {
    dispatch(promosandrewardsFromOfferPage(false));
    navigation.navigate(stackNavigation.OfferDeal);
  } else if (addCartFlag) {
    // Comes before the coupon, so if both are waiting the dish is served and the coupon stays in
    // the cart state.
    await comparePriceAndNavigate(dispatch, isWanted);
  } else if (step !== 'create' && isHiddenCouponDisposition && hiddenCouponDetails[0]?.code) {
    openHiddenCoupon(dispatch);
  } else {
    openMenu();
  }
}
