/** Prefixes of the fields in the member's QR code. */
export const qrCodes = {
  milesMemberId: 'I',
  stageNumber: 'R',
  pontaId: 'P',
  vynCard: 'K',
  rakutenId: 'RK',
  expirationTime: 'ED',
} as const;
export const userMilesFixedQr = '3000000';
export const PLATINUM = 'platinum';
export const LOYALTY_STEPS = {
  HOME: 'HOME',
  MILE_DETAILS: 'MILE_DETAILS',
  RANKING: 'RANKING',
  CARD_DETAILS_VIEW: 'CARD_DETAILS_VIEW',
} as const;
export const VYN_CARD_TYPES = { VYN: 'vyn', PONTA: 'ponta', RAKUTEN: 'rakuten' } as const;
/** Takes the place of a real point card's barcode in builds that are not for production. */
export const NON_PROD_BARCODE = '9999000011112222';
