/** Heights of a card's parts, for screens that give a row of cards one height. */
export const CARD_HEIGHT = {
  default: 150,
  title: 20,
  titleSpacing: 48,
  price: 32,
  disposition: 24,
  countdown: 21,
  dealApplied: 24,
  container: 16,
} as const;

/** `container` is taken off a card's share of the screen's width. */
export const CARD_WIDTH = { default: 150, container: 16 } as const;

/** Where the link of a coupon's remediation leads. */
export const REMEDIATION_ACTIONS = {
  dealRedeemed: '/cart',
  disposition: '/modifyOrder',
  login: '/login',
  back: '/back',
} as const;

/** Keys of the texts for a deal whose products have run out. */
export const OUT_OF_STOCK_ALERT = 'outOfStockMealAlert';
export const VIEW_OTHER_DEALS = 'viewOtherDeals';

/** What a coupon's action holds: a deal with a page of its own, or a product. */
export const REWARDS_OVERLAY = 'rewardsOverlay';
export const PDP = 'pdp';
export const PDP_URL = '/pdp/';
