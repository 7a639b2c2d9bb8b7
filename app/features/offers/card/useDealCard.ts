/*
 * Gives a deal's card its state and its handlers for redeeming, removing and starting another
 * order. A press on redeem hands `take` and `askForStore` to `withOrder`, and `take` then picks
 * one path by the answer of `wayOf`. Handlers read the basket and the store's details through
 * `currentState()` when they run, so they don't depend on values from an earlier render.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { currentState } from '@/domain/selectors';
import {
  addEmployeePromoCodeAction,
  addPromoCodeAction,
  removeCouponAction,
  removeEmployeePromoCodeAction,
  removePromoCodeAction,
  selectCart,
} from '@/features/basket';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { answerTo } from '@/store/answerTo';
import { scrollToIndexAfterNavigation } from '@/store/appState';
import { selectBasket } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { promosandrewardsFromHome, promosandrewardsFromOfferPage } from '@/store/tenant/actions';
import { translate } from '@/utils/language/translation';

import { chooserParamsOf, type Deal, productsDataOf, wayOf } from '../rules/deals';
import { selectHeldCodes } from '../selectors';
import { getOffersDeals } from '../steps/lists';
import { canBeHad, priceBeforeDeal, useDealSteps } from '../steps/useDealSteps';
import { chooseOrderType, goToCart, navigateToPDP } from '../steps/ways';

/** What a list of deals knows of the page that shows it. */
export interface Host {
  isFromHomeComponent?: boolean;
  isPLP?: boolean;
  /** The name of the home page's block, to come back to it. */
  scrollToComponentFromHome?: string;
  renderToastMessage?: (message: string) => void;
}

/** What the presses on a card do. */
export function useDealCard(deal: Deal, host: Host) {
  const { code, isEmployee } = deal;
  const dispatch = useDispatch();
  const { tenantId, componentOptions } = useTenant();
  const steps = useDealSteps();
  // Only the first item counts, here and in `take`; an empty list hands on `undefined`.
  const price = priceBeforeDeal(deal.items[0]);
  const [question, setQuestion] = useState<'remove' | 'clearCart'>();

  // The back end applies some deals by itself: the cart's slice gets their codes here.
  const isHeld = useSelector(selectHeldCodes).includes(code);
  // The slice is read when the effect runs and isn't a dependency. Only the field of the deal's
  // own kind is checked: an employee deal is still added when `discountCode` is filled, but not
  // when `employeeDiscountCode` is.
  useEffect(() => {
    const { discountCode, employeeDiscountCode } = selectCart(currentState());
    if (!isHeld || (isEmployee ? employeeDiscountCode : discountCode)) return;
    dispatch(isEmployee ? addEmployeePromoCodeAction(code) : addPromoCodeAction(code));
  }, [isHeld, isEmployee, code, dispatch]);

  // Marks where the customer came from before the choice of order type opens. Home sets its own
  // flag and, if the tenant wants it, the block to scroll to; a host with `isPLP` sets neither
  // flag.
  function askForStore() {
    if (host.isFromHomeComponent) {
      dispatch(promosandrewardsFromHome(true));
      if (componentOptions.app.coupons.scrollAfterNavigation) {
        const componentName = host.scrollToComponentFromHome ?? '';
        dispatch(scrollToIndexAfterNavigation({ componentName, isNavigated: true }));
      }
    } else if (!host.isPLP) dispatch(promosandrewardsFromOfferPage(true));
    chooseOrderType();
  }

  // `isWanted` is a function so that it can be asked after the wait: if it has turned false by
  // then, the item has been added but the cart isn't opened.
  async function take(isWanted: () => boolean) {
    const itemId = deal.items[0]?.id;
    switch (wayOf(deal, { canBeHad, navigateToPDP: componentOptions.app.plp.navigateToPDP })) {
      case 'apply':
        if (await steps.apply(deal))
          host.renderToastMessage?.(translate('promosSuceesToastMessage'));
        return;
      case 'chooser':
        return navigation.navigateToPopup(popUpNavigation.productListModal, {
          ...chooserParamsOf(deal),
          disableBackButton: true,
        });
      case 'unavailable':
        return steps.showUnavailable();
      case 'page':
        return navigateToPDP(itemId, deal);
      case 'options':
        return steps.openOptions(deal, itemId, isWanted);
      case 'add': {
        // A missing, zero or non-numeric quantity counts as 1, since `Number(undefined)` is NaN
        // and falls through `||`; '2' gives 2.
        const quantity = Number(productsDataOf(deal).items?.[0]?.quantity) || 1;
        if ((await steps.addWithCode(deal, itemId, quantity, price)) && isWanted()) goToCart();
      }
    }
  }

  // The slice gives up the code only after an ok answer. On failure the question stays open and
  // the code stays where it is, so the customer can try again.
  async function remove() {
    const basketId = selectBasket(currentState())?.id ?? '';
    const removed = await answerTo(
      dispatch,
      removeCouponAction({ tenantId, basketId, couponCode: code }),
    );
    if (!removed.ok) return;
    setQuestion(undefined);
    dispatch(isEmployee ? removeEmployeePromoCodeAction() : removePromoCodeAction());
    host.renderToastMessage?.(translate('promosRemoveToastMessage'));
    await getOffersDeals();
  }

  /** The customer begins another order. The basket keeps its food until that one is confirmed. */
  function removeAllItem() {
    setQuestion(undefined);
    const { disposition: orderType, geolocationResult } = currentState().storesReducer;
    chooseOrderType({ orderType, geolocationResult, clearsCart: true });
  }

  return {
    question,
    setQuestion,
    isBusy: steps.isRunning,
    dialogs: steps.dialogs,
    redeemOnpress: () => void steps.withOrder(deal, take, askForStore),
    remove: () => void steps.run(remove),
    removeAllItem,
  };
}

export type DealCard = ReturnType<typeof useDealCard>;
