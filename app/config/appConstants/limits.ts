/**
 * Plain numbers: how many entries some lists may hold, a starting tab and card heights.
 */
export const favItemsMaxCount = 9;
export const SAVED_ADDRESSES_LIMIT = 10;
export const RECENT_ADDRESSES_LIMIT = 3;
export const DEFAULT_ADDRESS_TABS_INDEX = 0;

// ---- Heights on the screen
export const PLP_CARD_HEIGHT_EVENT = 175;
export const PLP_CARD_MULTI_LINE_HEIGHT = 150;
export const PLP_CARD_SINGLE_LINE_HEIGHT = 104;
