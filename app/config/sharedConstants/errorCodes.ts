/**
 * Codes with which the ordering service refuses a request for a reason that the asking feature
 * explains itself. They raise no global error.
 */
type ErrorCodes = readonly string[];

/** The store is closed at the time of the order. */
export const storeClosedErrorCode: ErrorCodes = ['BSDE006', 'BSDE008', 'BSDE0013'];

/** The product cannot be added. One code, not a list. */
export const addCartErrorCode = 'BSIVE0003';

/** The basket does not fit the new store or order type. */
export const storeDispositionsErrorCodes: ErrorCodes = [
  'BSIVE0003',
  'BSIVE0001',
  'BSIVE0002',
  'BSIVE0004',
];

export const storeStatusErrorCode: ErrorCodes = ['SOS003', 'SOS022'];

export const validatebasketErrorCode: ErrorCodes = ['BSDE0012'];
