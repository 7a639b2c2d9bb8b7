import { useEffect, useRef, useState } from 'react';

import { currentState } from '@/domain/selectors';
import {
  type AddedWithOptions,
  type AddToCartRequest,
  filterItemsBasedOnId,
  navigateToMiniCustomizationPageEditFlow,
  type Origin,
  type QuantityStep,
  quickAdd,
  reasonOfFailure,
  shownBeforeAdding,
  toggleFavouriteItem,
  updateModifierQuantity,
  useAddDialogs,
} from '@/features/product';
import type { MenuProduct } from '@/records/menu';
import { selectBasket } from '@/store/selectors';

import { notePress, useOnceCalm } from './useOnceCalm';

/** The sheet with the basket's lines of one item: to count them, or to choose one to edit. */
export interface LinesSheet {
  itemId: string;
  mode: 'quant' | 'edit';
}

/** What the buttons on the cards do, and the sheets and suggestions that they open. */
export function useMenuCards(isFocused: boolean, tell: (message: string) => void) {
  const { mayChangeBasket, acceptsPrice, dialogs } = useAddDialogs();
  const [sheet, setSheet] = useState<LinesSheet>();
  /** The item that was added last, which has its suggestions under it. */
  const [currentSelectedItem, setCurrentSelectedItem] = useState<string>();
  const [addOns, setAddOns] = useState<AddedWithOptions>();
  /** The customer's stay on the menu, and the item whose card they have pressed last. */
  const stay = useRef<{ itemId?: string }>({});
  useEffect(() => {
    if (!isFocused) return undefined;
    return () => {
      stay.current = {};
      // They must not find them here later, after paying.
      setAddOns(undefined);
    };
  }, [isFocused]);

  function offerAddOns(added: AddedWithOptions) {
    if (!added.showIndulgentAddOns || !added.itemSelectedId) return;
    setCurrentSelectedItem(added.itemSelectedId);
    setAddOns(added);
  }

  function openSheet(opened: LinesSheet) {
    setAddOns(undefined);
    setSheet(opened);
  }

  /** Each press on an item's card begins here. What it opens later is only for those who have stayed. */
  function press(itemId: string): Origin {
    const since = stay.current;
    since.itemId = itemId;
    notePress();
    setAddOns((offered) => (offered?.itemSelectedId === itemId ? offered : undefined));
    return {
      // Who has been away and presses the same card again gets the answer that is still on its way.
      isWanted: () => stay.current === since || stay.current.itemId === itemId,
      onGoBack: offerAddOns,
      mayChangeBasket,
    };
  }

  const handlers = {
    /** Adds the dish, or tells the customer that the store is closed or the dish's hours are over. */
    async isStoreClosedThenShowModel(request: AddToCartRequest) {
      const origin = press(request.id);
      const shown = shownBeforeAdding(request.id, request.shownPrice);
      const outcome = await quickAdd(request, origin);
      if (outcome === 'failed') tell(await reasonOfFailure(request.id));
      if (outcome === 'needsOptions') setCurrentSelectedItem(request.id);
      if (outcome !== 'added' || !(await acceptsPrice(shown))) return;
      setCurrentSelectedItem(request.id);
      // Whoever has gone on to another dish may have its sheet open.
      if (stay.current.itemId === request.id)
        setAddOns({ showIndulgentAddOns: true, itemSelectedId: request.id });
    },
    async updateQuantityPlpPage(step: QuantityStep) {
      press(step.id);
      if (step.customizable) return openSheet({ itemId: step.id, mode: 'quant' });
      const shown = shownBeforeAdding(step.id, step.shownPrice);
      const outcome = await updateModifierQuantity(step, mayChangeBasket);
      if (outcome === 'failed') tell(await reasonOfFailure(step.id));
      if (outcome === 'changed') await acceptsPrice(shown);
    },
    editSelection(itemId: string) {
      const origin = press(itemId);
      const lines = filterItemsBasedOnId(selectBasket(currentState())?.foodLines, itemId);
      if (lines.length === 1 && lines[0].quantity === 1) {
        void navigateToMiniCustomizationPageEditFlow(lines[0], origin);
      } else openSheet({ itemId, mode: 'edit' });
    },
    async onPressHeartIcon({ items }: MenuProduct) {
      const message = await toggleFavouriteItem(items[0]);
      if (message) tell(message);
    },
  };

  return {
    handlers,
    press,
    currentSelectedItem: useOnceCalm(currentSelectedItem),
    sheet,
    closeSheet: () => setSheet(undefined),
    mayChangeBasket,
    dialogs,
    addOns,
    offerAddOns,
    closeAddOns: () => setAddOns(undefined),
  };
}

export type CardHandlers = ReturnType<typeof useMenuCards>['handlers'];
