// ---- Attributes of products
export const VEG = 'veg';
export const CALORIE = 'calorie';
export const CALORIES = 'calories';
export const SERVINGS = 'servings';
export const AVERAGE_SERVING_SIZE = 'Average serving size';
export const BREAKFAST = 'breakfast';
export const imageType = '.jpg';
export const imageTypePng = '.png';

/** With one of these values, the badge of an attribute shows its own text instead of the value. */
export const boolValues: readonly string[] = ['True', 'False'];
/** Badges with a light background. */
export const toggleBackground: readonly string[] = ['newitem', 'customlabel'];

// ---- How the menu is shown, and ways into it
export const SEARCH = 'search';
export const CAROUSEL = 'carousel';
export const ONEUP = 'oneUp';
export const SEARCH_RESULTS_ID = 'search-results-id';
export const NORESULTS = 'No Results';
export const SKIPSCROLL = 'skip-scroll';
export const isViewAllMenu = 'isViewAllMenu';
export const CATEGORY = 'category';
export const MARKETING_HERO = 'Marketing Hero';
export const FAVOURITE_ORDERS = 'FAVOURITE ORDERS';
export const FINDAVYN = 'Find A Vyn';

/** Where the upsell pop-up is shown. */
export const modalUpsellLocation = { none: '', plp: 'plp', pdp: 'pdp' } as const;

export const filterList = [
  {
    title: 'FILTER BY',
    filters: ['Order for 1', 'Order for 2-3', 'Order for 4+', 'Breakfast', 'Lunch', 'Dinner'],
  },
  { title: 'DIETARY', filters: ['All', 'Vegetarian', 'Vegan', 'Gluten-free', 'Halal'] },
  { title: 'SORT BY', filters: ['New', 'Bestsellers', 'Best Value'] },
] as const;

// ---- Modifiers: what keeps a product from being ordered as chosen
export const SELECTION_REQUIRED = 'selection required';
export const SELECTION_REQUIRED_L3 = 'selection required L3';
export const UNAVAILABLE_L2 = 'unavailable L2';
export const UNAVAILABLE_L3 = 'unavailable L3';
export const RECIPE = 'RECIPE';
export const ADD = 'ADD';
export const REMOVE = 'REMOVE';
export const PER_OPTION_MAXIMUM = 'peroptionmaximum';
/** What analytics is told where a value is missing. */
export const NA = 'NA';

// ---- Pop-ups of a menu that changes with the time of day
export const MENU_CHANGE_WARNING_MODAL = 'MenuChangeWarningModal';
export const MENU_CHANGE_MODAL = 'MenuChangeModal';
export const REVIEW_ORDER_MODAL = 'ReviewOrderModel';
export const CART_REVIEW_ORDER_MODAL = 'CartReviewOrderModel';
export const PDP_UNAVAILABLE_MODAL = 'PDPUnavailableModal';
export const ITEM_UNAVAILABLE_MODAL = 'ItemUnavailableModal';
