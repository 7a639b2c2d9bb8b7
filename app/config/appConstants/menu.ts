// ---- Attributes of products
export const VEG = 'veg';
export const CALORIE = 'calorie';
export const imageType = '.jpg';

/** Badges with a light background. */
export const toggleBackground: readonly string[] = ['newitem', 'customlabel'];

// ---- How the menu is shown, and ways into it
export const SEARCH = 'search';
export const CATEGORY = 'category';

/** Where the upsell pop-up is shown. */
export const modalUpsellLocation = { none: '', plp: 'plp', pdp: 'pdp' } as const;

// ---- Modifiers: what keeps a product from being ordered as chosen
export const SELECTION_REQUIRED = 'selection required';
export const SELECTION_REQUIRED_L3 = 'selection required L3';
export const UNAVAILABLE_L2 = 'unavailable L2';
export const UNAVAILABLE_L3 = 'unavailable L3';
export const RECIPE = 'RECIPE';
/** What analytics is told where a value is missing. */
export const NA = 'NA';

// ---- Pop-ups of a menu that changes with the time of day
export const MENU_CHANGE_MODAL = 'MenuChangeModal';
export const REVIEW_ORDER_MODAL = 'ReviewOrderModel';
export const PDP_UNAVAILABLE_MODAL = 'PDPUnavailableModal';
