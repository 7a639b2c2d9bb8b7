/** The countries by three letters, as values of the build key `TENANT_CODE`. */
export const COUNTRY = {
  IND: 'in',
  AUS: 'au',
  ZAF: 'za',
  CAN: 'ca',
  JPN: 'jp',
  THA: 'th',
} as const;
