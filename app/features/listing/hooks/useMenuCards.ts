import { useRef, useState } from 'react';

import { pause } from '@/auth/pause';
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

/** People go on tapping a plus. A sheet that came up under their finger would take these taps. */
const CALM_MILLIS = 500;

/** What the buttons on the cards do, and the sheets and suggestions that they open. */
export function useMenuCards(isWanted: () => boolean, tell: (message: string) => void) {
  const { acceptsPrice, dialogs } = useAddDialogs();
  const [sheet, setSheet] = useState<LinesSheet>();
  /** The item that was added last, which has its suggestions under it. */
  const [currentSelectedItem, setCurrentSelectedItem] = useState<string>();
  const [addOns, setAddOns] = useState<AddedWithOptions>();
  /** Each press on a card is an object of its own. */
  const lastPress = useRef<{ itemId: string }>(undefined);

  function offerAddOns(added: AddedWithOptions) {
    if (!added.showIndulgentAddOns || !added.itemSelectedId) return;
    setCurrentSelectedItem(added.itemSelectedId);
    setAddOns(added);
  }
  const origin: Origin = { isWanted, onGoBack: offerAddOns };

  function notePress(itemId: string) {
    lastPress.current = { itemId };
    setAddOns(undefined);
  }

  /** Whether a dish is the last one that was pressed, once the presses are over. */
  async function isPressedLast(itemId: string): Promise<boolean> {
    let press;
    do {
      press = lastPress.current;
      await pause(CALM_MILLIS);
    } while (lastPress.current !== press);
    return press?.itemId === itemId;
  }

  const handlers = {
    /** Adds the dish, or tells the customer that the store is closed or the dish's hours are over. */
    async isStoreClosedThenShowModel(request: AddToCartRequest) {
      notePress(request.id);
      const shown = shownBeforeAdding(request.id, request.shownPrice);
      const outcome = await quickAdd(request, origin);
      if (outcome === 'failed') tell(await reasonOfFailure(request.id));
      if (outcome === 'needsOptions') setCurrentSelectedItem(request.id);
      if (outcome !== 'added' || !(await acceptsPrice(shown))) return;
      setCurrentSelectedItem(request.id);
      // Whoever has gone on to another dish may have its sheet open.
      if ((await isPressedLast(request.id)) && isWanted())
        setAddOns({ showIndulgentAddOns: true, itemSelectedId: request.id });
    },
    async updateQuantityPlpPage(step: QuantityStep) {
      notePress(step.id);
      if (step.customizable) return setSheet({ itemId: step.id, mode: 'quant' });
      const shown = shownBeforeAdding(step.id, step.shownPrice);
      const outcome = await updateModifierQuantity(step);
      if (outcome === 'failed') tell(await reasonOfFailure(step.id));
      if (outcome === 'changed') await acceptsPrice(shown);
    },
    editSelection(itemId: string) {
      notePress(itemId);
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
