/*
 * A product: its card, its page with sizes and options, what is offered with it, and the ways in which
 * it becomes a line of the basket.
 */

// ---- Options, and how a request carries them
export { getPayload } from './rules/payload';
export { getPrice } from './rules/prices';
export { type AddOn, getValueByKey, type ProductItem } from './rules/records';
export { getInitalModifierLst } from './rules/selection';

// ---- What the store has run out of
export {
  checkAdvancedExclusion,
  exclusionItemData,
  getItemExclusionData,
  validateItemAvailablity,
} from './rules/exclusions';

// ---- Add-ons and their limits
export { getFilteredRecommendedItems, isAvailableNow, needsChoice } from './rules/recommendations';
export {
  checkIfRestrictedAddOnsShouldBeDisabled,
  getItemQuantityFromFoodLines,
  getQuantityOfRestrictedAddOns,
  getQuantityOfRestrictedAddOnsByParentId,
  getRestrictedAddonsInCart,
  isRestrictedAddon,
} from './rules/restrictedAddOns';
