/*
 * Brings the cart up to date on each visit and raises the short messages that belong to it. On
 * focus, `refresh` logs the view, resets some flags and starts the requests for content, menu,
 * basket, store and capacity without waiting for any of them. Separate effects look for an edited
 * line, a newly taken coupon, a changed number of units and a freshly added item. They check focus
 * too, so a cart that stays mounted behind another page does not speak.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Dispatch } from 'redux';

import { logViewCartEvent } from '@/analytics';
import { useWaitingRoom } from '@/components/hooks/useWaitingRoom';
import { CHECKOUT_QUEUE, ITEMUPDATED } from '@/config/appConstants';
import { getContentCall } from '@/content/home/actions';
import { dealText } from '@/domain/coupons/texts';
import { currentState } from '@/domain/selectors';
import {
  askForEventStock,
  checkOrderCapacity,
  checkStoreStatus,
  hideAddtoCartToadAction,
  isApplied,
  type LeftOut,
  resetCartToInitialState,
  selectCart,
  selectCartCount,
  setLeftOut,
  totalQuantity,
} from '@/features/basket';
import { fetchCurrentMenu, recommendedProductAction, selectFlatMenu } from '@/features/menu';
import { resetPostOrder } from '@/features/orders';
import type { DiscountLine } from '@/records/basket';
import { tabNavigation } from '@/routes/names';
import { CLEAR_GIFTCARD_BALANCE } from '@/store/actionTypes';
import { setNavigateToAction } from '@/store/appState';
import { store } from '@/store/handle';
import { selectDisposition, selectIsLocalized, selectIsLoggedIn } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { getContentFulObject } from '@/utils/cms/cmsQueries';
import { getDataFromAsync, saveDataToAsync } from '@/utils/device/storage';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';

import { heldBasket, readBasket, removeCode } from '../requests';

const ADDED_MESSAGE_MILLIS = 2000;

/** The cart names a coupon that it has taken out, for the food costs more without it. */
function nameLeftOut({ title, couponCode = '' }: DiscountLine): LeftOut {
  // Coupons already named for this same basket are kept, and the new one is added behind them. If
  // "A" was told before and "B" goes now, the names are "A" and "B"; if "A" goes once more, the
  // set keeps it single. A notice for another basket is ignored.
  const { leftOut, leftOutBefore, cartData } = selectCart(currentState());
  const { id: basketId = '' } = cartData;
  const told = [leftOut, leftOutBefore].find(
    (before) => before?.areCodes && before.basketId === basketId,
  );
  const names = [...new Set([...(told?.names ?? []), dealText(title) || couponCode])];
  return { basketId, names, areCodes: true };
}

/** Reads the basket. Some countries then remove a coupon that no longer counts. */
async function readAndTidyBasket(dispatch: Dispatch): Promise<void> {
  // Without a basket, or when reading it fails, nothing is judged: a coupon must not be removed on
  // the strength of old data.
  if (!heldBasket().id || !(await readBasket()).ok) return;
  if (!tenantOption('componentOptions.cartPage.validateRemoveCoupon', false)) return;
  // Takes the first line that is not applied. The notice is stored only once its removal has
  // succeeded, so the cart does not name a coupon that is still there.
  const invalid = heldBasket().discountLines?.find((line) => !isApplied(line));
  if (invalid && (await removeCode(invalid.couponCode)).ok)
    dispatch(setLeftOut(nameLeftOut(invalid)));
  dispatch(resetCartToInitialState());
}

function refresh(dispatch: Dispatch): void {
  // A snapshot from before the dispatches below; the logged event and the parameters of the
  // content request are built from it.
  const state = currentState();
  const { currencyConversionFactor, currencyShortName = '' } = state.tenantReducer;
  // An empty basket logs no view. The event describes the basket as held now, since the fresh read
  // starts only further down.
  if (selectCartCount(state) > 0) {
    logViewCartEvent(
      heldBasket(),
      currencyConversionFactor,
      currencyShortName,
      selectFlatMenu(state).itemMapById,
    );
  }
  dispatch(setNavigateToAction(tabNavigation.Cart));
  dispatch({ type: CLEAR_GIFTCARD_BALANCE });
  dispatch(hideAddtoCartToadAction());
  dispatch(
    getContentCall({
      object: getContentFulObject(),
      contentFull: { content_type: 'landingPage', 'fields.channel': 'app', include: '5' },
      userParams: { loggedIn: selectIsLoggedIn(state), localized: selectIsLocalized(state) },
    }),
  );
  const service = selectDisposition(state);
  // Recommendations depend on the kind of service, so they wait until one has been chosen.
  if (service) dispatch(recommendedProductAction({ channel: 'app', service }));
  dispatch(fetchCurrentMenu());
  void readAndTidyBasket(dispatch);
  void checkStoreStatus(dispatch);
  void checkOrderCapacity(dispatch);
}

/** Called as the customer leaves the cart, which has shown by then that the order's gift card failed. */
function resetPostOrderOnWicodeFail(dispatch: Dispatch): void {
  if (store?.getState().postOrderReducer?.orderAccepted?.isWicodeFinaliseFailed)
    dispatch(resetPostOrder());
}

/** The product's page leaves a mark when it has changed a line. */
async function wasLineEdited(): Promise<boolean> {
  // Converting to text lets a stored boolean and a stored word count alike.
  if (String((await getDataFromAsync(ITEMUPDATED))[ITEMUPDATED]) !== 'true') return false;
  // The mark is wiped before the option is looked up, so it also goes where no message is shown,
  // and one edit cannot be announced on two visits.
  await saveDataToAsync(ITEMUPDATED, false);
  return tenantOption('componentOptions.app.cart.showToastAfterItemCustomized', false);
}

/** A coupon has just been taken, here or on a page of offers, in a country that says so. */
function selectIsCouponNew(state: RootState): boolean {
  // Only the last discount line is examined, as the one taken most recently. With no lines at all
  // the answer is false.
  const { isCouponApplied, cartData } = selectCart(state);
  const last = cartData.discountLines?.at(-1);
  const { showCouponAppliedToast } = state.tenantReducer.componentOptions.app.cart;
  return showCouponAppliedToast && isCouponApplied && last !== undefined && isApplied(last);
}

/** Brings basket, menu and store up to date whenever the customer comes to the cart. */
export function useCartVisit(isFocused: boolean, say: (message: string) => void): void {
  const dispatch = useDispatch();
  useWaitingRoom(CHECKOUT_QUEUE, isFocused);
  // `useFocusEffect` runs again when its callback changes. Without `useCallback`, each render of
  // the focused cart would start the whole refresh anew.
  useFocusEffect(
    useCallback(() => {
      refresh(dispatch);
      return () => resetPostOrderOnWicodeFail(dispatch);
    }, [dispatch]),
  );

  // An effect event reads the latest `say` without becoming a dependency, so the storage is read
  // when focus changes and not whenever the caller passes a new function.
  const sayEdited = useEffectEvent(() => say(translate('cartEditLineItemConfirmationtext')));
  useEffect(() => {
    if (isFocused) void wasLineEdited().then((wasEdited) => wasEdited && sayEdited());
  }, [isFocused]);

  const isCouponNew = useSelector(selectIsCouponNew);
  const sayApplied = useEffectEvent(() => say(translate('couponSuccess')));
  useEffect(() => {
    // A coupon taken on another page waits here until the cart is in front, and is announced then
    // if the selector still holds.
    if (!isFocused || !isCouponNew) return;
    sayApplied();
    dispatch(resetCartToInitialState());
  }, [dispatch, isFocused, isCouponNew]);

  // Selects a plain number, so a new basket object with the same total neither renders again nor
  // asks for the stock again.
  const units = useSelector((state: RootState) =>
    totalQuantity(selectCart(state).cartData.foodLines),
  );
  useEffect(() => {
    if (isFocused) askForEventStock(dispatch);
  }, [dispatch, isFocused, units]);

  const { isItemAdded } = useSelector(selectCart);
  useEffect(() => {
    // Clears the flag after two seconds. Leaving the cart cancels the timer, and the next visit
    // clears the flag itself in `refresh`.
    if (!isItemAdded || !isFocused) return;
    const timer = setTimeout(() => dispatch(hideAddtoCartToadAction()), ADDED_MESSAGE_MILLIS);
    return () => clearTimeout(timer);
  }, [dispatch, isItemAdded, isFocused]);
}
