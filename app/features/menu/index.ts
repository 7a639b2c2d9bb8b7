/*
 * The menu: what the chosen store sells at the order's time. It stands in `menuReducer`, the stock of
 * event orders in `specialEventReducer`.
 */

// ---- Fetching it, and what else can happen
export * from './actions';
export { fetchCurrentMenu, loadCurrentMenu, menuPayloadOf } from './currentMenu';
export { buildMenu, fetchExclusions } from './sagas/fetchMenu';

// ---- Reading it
export { selectFlatMenu, selectMenuCategories, selectMenuState } from './selectors';

// ---- Whether something can be had
export { exclusionItemData, isItem, isSameProduct, type Lack, lackOf } from './rules/availability';
export {
  selectExclusions,
  selectLack,
  selectMenuItem,
  selectMenuItems,
  selectShelf,
  useLack,
} from './shelf';

// ---- Finding it
export { findItems } from './rules/search';

// ---- Rules
export { rootCategories } from './rules/filter';
export { updatedRecommendedProducts } from './rules/recommendations';
export { filterByAvailability, menuMoment, type MenuMoment } from './rules/windows';

// ---- Menus of the day
export * from './timeWindows/expiry';
export { renderPopUpModal } from './timeWindows/alerts';
export { useAlertContent } from './timeWindows/useAlertContent';
export { navigateToCartForOrderReview } from './timeWindows/waysOn';
export {
  DynamicMenuDescription,
  DynamicMenuError,
  RemoveUnavailableItems,
} from './components/EndedMenuNotices';

// ---- What the pages of a product share
export { ProductImageComponent, ProductTitleComponent } from './components/ProductHero';
export { writeEnergy } from './nutrition/energy';
export { viewNutritionAllergen } from './nutrition/guide';
