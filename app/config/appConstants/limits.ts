export const favItemsMaxCount = 9;
export const SAVED_ADDRESSES_LIMIT = 10;
export const RECENT_ADDRESSES_LIMIT = 3;
export const DEFAULT_ADDRESS_TABS_INDEX = 0;
export const DEFAULT_ZOOM_LEVEL_MAP = 15;
export const itemVisiblePercentThreshold = 50;

// ---- Heights on the screen
export const extraHeight = 300;
export const PLP_CARD_HEIGHT = 230;
export const PLP_CARD_HEIGHT_EVENT = 175;
export const PLP_CARD_MULTI_LINE_HEIGHT = 150;
export const PLP_CARD_SINGLE_LINE_HEIGHT = 104;

/** For a country record that lacks a value of the store search. Metres and minutes. */
export const defaultValues = {
  in: {
    maxDeliveryDistanceMtrs: 7500,
    driveTime: 12,
    maxPickupDistanceMtrs: 20000,
    calculatedDistance: 1000,
  },
  au: {
    maxDeliveryDistanceMtrs: 3600,
    driveTime: 12,
    maxPickupDistanceMtrs: 15000,
    calculatedDistance: 1600,
  },
} as const;
