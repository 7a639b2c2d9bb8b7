// ---- Discount lines
export const GIFT_CARD = 'GIFTCARD';
export const voucher = 'VOUCHER';
export const APPLIED = 'Applied';
export const INVALIDATED = 'Invalidated';
export const paymentDiscountCode = 'paymentDiscountCode';
export const PAYMENT_DISCOUNT_LINES = 'paymentDiscountLines';
export const couponDiscountLines = 'discountLines';
export const COUPON = 'coupon';

// ---- Promotions: their actions, conditions and attributes
export const applyFreeDelivery = 'ApplyFreeDelivery';
export const GOAL_PRICE = 'GoalPrice';
export const APPLY_ITEM_BASED_PROMO = 'ApplyItemBasedPromo';
export const IS_REGISTER_USER = 'IsRegisterUser';
export const VALIDSERVICE = 'ValidService';
export const ISITEMEXIST = 'IsItemExist';
export const EMPLOYEEPROMOTION = 'employeePromotion';
/** The coupon that the cart's offers leave out. */
export const BRAMLOOP = 'BRAMLOOP';
export const ACTUAL_PRICE = 'actualprice';
export const LTOText = 'limited-time-only';

// ---- Charges, taxes and lines that are no food
export const DELIVERY_CHARGE = 'delivery-charge';
export const INDIA_CHARGE_TYPE = 'in-delivery-charge';
export const paperBagFee = 'Paper Bag Fee';
export const UTENSILS_KEYWORDS: readonly string[] = ['napkin', 'ketchup', 'fork'];
export const CART_ADDONS = 'cart-addons';
export const EIGHT_PERCENT = '8%';
export const REDUCED_TAX_KEY = 'reducedtax';
export const TEN_PERCENT = '10%';
export const STANDARD_TAX_KEY = 'standardtax';
export const NO_DISCOUNT = '0.00';

// ---- Tips: how they are charged, and the options that are no amount
export const ABSOLUTE = 'absolute';
export const PERCENTAGE = 'percentage';
export const COMPOSITE = 'composite';
export const NOT_NOW_TEXT = 'Not Now';
export const OTHERS = 'Other';

// ---- Donations: compared in lower case
export const NOT_NOW = 'not now';
export const OTHERS_TEXT = 'others';
export const ROUND_UP = 'Round Up';
export const ADD_LUMEN = 'Add Lumen';
/** For replacing only: a global expression keeps its position from one test to the next. */
export const NON_NUM_REGEX = /\D/g;
