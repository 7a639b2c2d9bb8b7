/*
 * Turns presses on a card into navigation, changes to the order and dialogs. An add passes its
 * checks in a fixed order: store looked at, store chosen, options needed, basket free to change,
 * and only then the request. Both ways of changing the order note the shown price beforehand and
 * have it accepted afterwards. What went wrong ends up in one dialog state, which the card draws.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useAttempt } from '@/components/hooks/useAttempt';
import { currentState } from '@/domain/selectors';
import { setFlagNonLocalizedAddCartAction } from '@/features/basket';
import { stackNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectIsLocalized, selectLookedAt } from '@/store/selectors';
import { translate } from '@/utils/language/translation';

import { shownBeforeAdding } from '../adding/priceCheck';
import { hasRunOut, isSoldOut } from '../adding/steps';
import { useAddDialogs } from '../adding/useAddDialogs';
import type { PDPParams } from '../page/params';
import { addLines } from '../quickAdd/addLines';
import { openOptions } from '../quickAdd/openOptions';
import { updateModifierQuantity } from '../quickAdd/quantityStep';
import { chooseOrderType } from '../quickAdd/quickAdd';
import { shownPriceOf } from '../rules/prices';
import type { ProductItem } from '../rules/records';
import { firstPriceOf, logCardAdd, logCardOpened, type Placement } from './events';

/** What a card of the carousel does when it, its button or its stepper is pressed. */
export function useCardPresses(product: ProductItem, price: number, placement: Placement) {
  const { id, customizable = false } = product;
  const { route, isFromPdp, addonItems, selectedItem } = placement;
  const dispatch = useDispatch();
  const isLocalized = useSelector(selectIsLocalized);
  const { run } = useAttempt();
  const { mayChangeBasket, acceptsPrice, dialogs } = useAddDialogs();
  // One state for both dialogs, so opening one replaces the other.
  const [dialog, setDialog] = useState<'soldOut' | 'severalLines'>();

  function openPdp() {
    logCardOpened(product);
    navigation.navigate(stackNavigation.PDP, {
      itemId: id,
      screenNames: translate('upSellTitle'),
      isFromRecommendation: true,
      isFromPdp,
      addonItems,
      selectedItem,
    } satisfies PDPParams);
  }

  function waitForStore() {
    dispatch(
      setFlagNonLocalizedAddCartAction({
        itemId: id,
        itemPrice: firstPriceOf(product),
        setFlag: true,
        customizable,
        priceWithoutTaxValue: shownPriceOf(product),
      }),
    );
    // Comes after the dispatch, so the product and its prices are already stored when the customer
    // starts to choose an order type.
    chooseOrderType();
  }

  const addToCart = () =>
    run(async (isWanted) => {
      // Another store's menu is only looked at: the dish would go into the order at the own store.
      if (selectLookedAt(currentState())) return;
      logCardAdd(product, placement);
      // The order of these lines matters: without a store there is nothing to add to yet, and a
      // customizable product must go to its options before a line without modifiers is built.
      if (!isLocalized) return waitForStore();
      if (customizable) return openOptions(id, { isWanted });
      if (!(await mayChangeBasket())) return;
      // Must be taken before the request, since acceptsPrice needs the figure from before the
      // addition.
      const shown = shownBeforeAdding(id, price);
      const added = await addLines([{ Id: id, quantity: 1, modGrps: [] }]);
      // The press may have been overtaken while the request ran. Past this point the code asks
      // questions, navigates or opens dialogs, which a stale press must not do.
      if (!isWanted()) return;
      if (added.ok) {
        if (!(await acceptsPrice(shown))) return;
        // Under a product the customer stays where they are.
        if (route === stackNavigation.PDP && !isFromPdp) navigation.navigate(tabNavigation.Order);
      } else if (added.step === 'basket') chooseOrderType();
      else if (isSoldOut(added.response)) setDialog('soldOut');
    });

  async function updateQuantity(increment: boolean) {
    const shown = shownBeforeAdding(id, price);
    // The basket question is handed over and not awaited here, so updateModifierQuantity decides
    // when to ask it.
    const outcome = await updateModifierQuantity({ id, customizable, increment }, mayChangeBasket);
    if (outcome === 'changed') await acceptsPrice(shown);
    // All else is said by the pop-up of the failed request.
    if (outcome === 'failed' && (await hasRunOut(id))) setDialog('soldOut');
    if (outcome === 'severalLines') setDialog(outcome);
    // Only this outcome goes through run, because openOptions needs an isWanted to ask.
    if (outcome === 'needsOptions') await run((isWanted) => openOptions(id, { isWanted }));
  }

  const closeModal = () => setDialog(undefined);
  function moveToCart() {
    // Closed first, as the card can stay mounted behind the cart and would otherwise still show
    // the dialog on return.
    closeModal();
    navigation.navigate(tabNavigation.Cart);
  }

  return { openPdp, addToCart, updateQuantity, dialog, dialogs, closeModal, moveToCart };
}
