// ---- Promotions: their actions, conditions and attributes
export const IS_REGISTER_USER = 'IsRegisterUser';
/** The coupon that the cart's offers leave out. */
export const BRAMLOOP = 'BRAMLOOP';

// ---- Charges, taxes and lines that are no food
export const UTENSILS_KEYWORDS: readonly string[] = ['napkin', 'ketchup', 'fork'];
export const CART_ADDONS = 'cart-addons';

// ---- Donations: compared in lower case
export const NOT_NOW = 'not now';
export const OTHERS_TEXT = 'others';
export const ROUND_UP = 'Round Up';
export const ADD_LUMEN = 'Add Lumen';
/** For replacing only: a global expression keeps its position from one test to the next. */
export const NON_NUM_REGEX = /\D/g;
