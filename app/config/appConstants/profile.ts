// ---- Addresses
export const PLACE_ID = 'place_id';
export const cityCode = 'cityCode';
export const chomeCode = 'chomeCode';
/**
 * `as const` narrows each value to its literal text, so the type checker rejects a misspelt key
 * and a write to one.
 */
export const deliveryLocalisationKeys = {
  PREFECTURES: 'prefectures',
  POSTAL_CODES: 'postalCodes',
  DELIVERY_AGGREGATORS_SERVICE: 'deliveryAggregatorServices',
  CHOMES: 'chomes',
  POST_CODES: 'postcodes',
} as const;

// ---- Personal information and guest forms
export const ONE_TIME_CODE = 'one-time-code';
