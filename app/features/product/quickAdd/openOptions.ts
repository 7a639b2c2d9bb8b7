import { currentState } from '@/domain/selectors';
import { fetchItemDetailsAction, menuPayloadOf } from '@/features/menu';
import type { BasketLine } from '@/records/basket';
import type { MenuItem } from '@/records/menu';
import { stackNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { ScreenParams } from '@/routes/params';

import type { PromotionParams } from '../rules/promotion';
import { ask } from './order';

/** What the options screen hands back after it has added a line. */
export interface AddedWithOptions {
  showIndulgentAddOns?: boolean;
  itemSelectedId?: string;
  recommendedAddonsProductsData?: MenuItem[];
}

/** The screen on which the customer pressed. */
export interface Origin {
  /** False once the customer has left it: a late answer then opens nothing. */
  isWanted?: () => boolean;
  /** Asks the customer before a change that takes their gift cards off. */
  mayChangeBasket?: () => Promise<boolean>;
  /** The route that the options screen's X leads back to, where that is not the menu. */
  screenName?: string;
  onGoBack?: (added: AddedWithOptions) => void;
}

async function open(
  itemId: string,
  params: ScreenParams['ProductCustomization'],
  origin: Origin,
): Promise<boolean> {
  const { isWanted = () => true, onGoBack } = origin;
  const details = await ask(fetchItemDetailsAction({ ...menuPayloadOf(currentState()), itemId }));
  if (details.ok && isWanted())
    navigation.navigate(stackNavigation.ProductCustomization, { ...params, onGoBack });
  return details.ok;
}

/**
 * Opens the options screen for a new line of an item, unless the customer has left. Says whether the item's
 * details could be had.
 */
export const openOptions = (itemId: string, origin: Origin = {}, deal: PromotionParams = {}) =>
  open(
    itemId,
    {
      itemSelectedId: itemId,
      ...deal,
      ...(origin.screenName && { screenName: origin.screenName }),
    },
    origin,
  );

/** The same for a line of the basket; the screen comes back to the menu. */
export const navigateToMiniCustomizationPageEditFlow = (
  { id: basketLineItemId, item, quantity }: BasketLine,
  origin: Origin = {},
) =>
  open(
    item.id,
    { id: item.id, item, edit: true, basketLineItemId, quantity, screenName: tabNavigation.Order },
    origin,
  );
