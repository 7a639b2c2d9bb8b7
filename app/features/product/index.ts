/*
 * A product: its card, its page with sizes and options, what is offered with it, and the ways in which
 * it becomes a line of the basket.
 */

// ---- Options, and how a request carries them
export { getInitalModifierLst } from './rules/selection';

// ---- What it costs
export { shownPriceOf } from './rules/prices';

// ---- What the store has run out of
export { getItemExclusionData } from './rules/exclusions';

// ---- Add-ons and their limits
export {
  checkIfRestrictedAddOnsShouldBeDisabled,
  getItemQuantityFromFoodLines,
  getQuantityOfRestrictedAddOns,
  getQuantityOfRestrictedAddOnsByParentId,
  getRestrictedAddonsInCart,
  isRestrictedAddon,
} from './rules/restrictedAddOns';

// ---- Into the basket without the product's page
export { addLines } from './quickAdd/addLines';
export { shownBeforeAdding } from './adding/priceCheck';
export { isSoldOut, reasonOfFailure, redeemCode } from './adding/steps';
export { useAddDialogs } from './adding/useAddDialogs';
export { ensureBasket } from './quickAdd/ensureBasket';
export { addWaitingLines } from './quickAdd/waitingLines';
export * from './quickAdd/events';
export * from './quickAdd/expiryGates';
export { toggleFavouriteItem } from './quickAdd/favourite';
export * from './quickAdd/openOptions';
export { filterItemsBasedOnId, selectIsStoreClosed, selectQuantity } from './quickAdd/order';
export * from './quickAdd/quantityStep';
export * from './quickAdd/quickAdd';
export { getFilteredRecommendedItemsPLP } from './quickAdd/recommendations';

// ---- The card, and the sheets around it
export { FavouriteItemHeart } from './card/FavouriteItemHeart';
export { ProductListCard } from './card/ProductListCard';
export { deepLinkModel } from './card/prompts/notAvailable';
export { PromptBody, PromptHeading } from './card/prompts/PromptTexts';
export { showIfModalIsDisplayed } from './card/prompts/severalLines';
export { StoreOffline } from './card/prompts/StoreOffline';
export { chooseEventStore, SwitchToEventPrompt } from './card/prompts/SwitchToEventPrompt';
export { cardAvailability, getProductContent } from './card/rules/availability';
export { VegMark } from './card/VegMark';

// ---- What is offered with a product, and the news that one cannot be had
export { ItemUnavailableModal } from './adding/ItemUnavailableModal';
export { PDPAddOnsComponent } from './addOns/PDPAddOnsComponent';
export { PDPUpsellComponent } from './carousel/PDPUpsellComponent';

// ---- What its screens are opened with
export type { PDPParams } from './page/params';
