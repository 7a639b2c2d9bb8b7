import { useState } from 'react';

import { currentState } from '@/domain/surroundings';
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

/** The sheet with the basket's lines of one item: to count them, or to choose one to edit. */
export interface LinesSheet {
  itemId: string;
  mode: 'quant' | 'edit';
}

/** What the buttons on the cards do, and the sheets and suggestions that they open. */
export function useMenuCards(isWanted: () => boolean, tell: (message: string) => void) {
  const { acceptsPrice, dialogs } = useAddDialogs();
  const [sheet, setSheet] = useState<LinesSheet>();
  /** The item that was added last, which has its suggestions under it. */
  const [currentSelectedItem, setCurrentSelectedItem] = useState<string>();
  const [addOns, setAddOns] = useState<AddedWithOptions>();

  function offerAddOns(added: AddedWithOptions) {
    if (!added.showIndulgentAddOns || !added.itemSelectedId) return;
    setCurrentSelectedItem(added.itemSelectedId);
    setAddOns(added);
  }
  const origin: Origin = { isWanted, onGoBack: offerAddOns };

  const handlers = {
    /** Adds the dish, or tells the customer that the store is closed or the dish's hours are over. */
    async isStoreClosedThenShowModel(request: AddToCartRequest) {
      setAddOns(undefined);
      const shown = shownBeforeAdding(request.id, request.shownPrice);
      const outcome = await quickAdd(request, origin);
      if (outcome === 'failed') tell(await reasonOfFailure(request.id));
      if (outcome === 'needsOptions') setCurrentSelectedItem(request.id);
      if (outcome === 'added' && (await acceptsPrice(shown)))
        offerAddOns({ showIndulgentAddOns: true, itemSelectedId: request.id });
    },
    async updateQuantityPlpPage(step: QuantityStep) {
      if (step.customizable) return setSheet({ itemId: step.id, mode: 'quant' });
      const shown = shownBeforeAdding(step.id, step.shownPrice);
      const outcome = await updateModifierQuantity(step);
      if (outcome === 'failed') tell(await reasonOfFailure(step.id));
      if (outcome === 'changed') await acceptsPrice(shown);
    },
    editSelection(itemId: string) {
      const lines = filterItemsBasedOnId(selectBasket(currentState())?.foodLines, itemId);
      if (lines.length === 1 && lines[0].quantity === 1) {
        void navigateToMiniCustomizationPageEditFlow(lines[0], origin);
      } else setSheet({ itemId, mode: 'edit' });
    },
    async onPressHeartIcon({ items }: MenuProduct) {
      const message = await toggleFavouriteItem(items[0]);
      if (message) tell(message);
    },
  };

  return {
    handlers,
    origin,
    currentSelectedItem,
    sheet,
    closeSheet: () => setSheet(undefined),
    dialogs,
    addOns,
    offerAddOns,
    closeAddOns: () => setAddOns(undefined),
  };
}

export type CardHandlers = ReturnType<typeof useMenuCards>['handlers'];
