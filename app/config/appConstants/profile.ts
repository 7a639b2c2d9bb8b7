// ---- Addresses
/** Kinds of address components that the geocoder answers. */
export const SUBPREMISE = 'subpremise';
export const STREET_NUMBER = 'street_number';
/** Keys of custom properties. */
export const STREET_NO = 'street_no';
export const PLACE_ID = 'place_id';
export const cityCode = 'cityCode';
export const chomeCode = 'chomeCode';
export const deliveryLocalisationKeys = {
  PREFECTURES: 'prefectures',
  POSTAL_CODES: 'postalCodes',
  DELIVERY_AGGREGATORS_SERVICE: 'deliveryAggregatorServices',
  CHOMES: 'chomes',
  POST_CODES: 'postcodes',
} as const;

// ---- Personal information and guest forms
/** The fields that a deep link may name. */
export const PERSONAL_INFO_FIELD = {
  firstName: 'firstName',
  lastName: 'lastName',
  postalCode: 'postalCode',
  mobileNumber: 'mobileNumber',
  dob: 'dateOfBirth',
  anniversary: 'anniversary',
} as const;
export const marketingOptIn = 'marketingOptIn';
export const INPUT = 'input';
export const TEL = 'tel';
export const FULL_NAME = 'Full Name';
export const ONE_TIME_CODE = 'one-time-code';
export const PHONE_NO = 'phoneNumber';
