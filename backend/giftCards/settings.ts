import type { TenantCode } from '../shared/tenants';

export const newGiftCardSettings = () => ({ isOwnCardInactive: false });

/** What a card can be bought for, in major units. */
export const offeredAmounts: Record<TenantCode, string[]> = {
  au: ['20', '30', '50', '100'],
  ca: ['15', '25', '50', '100'],
  za: ['100', '200', '300', '500'],
  in: ['250', '500', '1000', '2000'],
  jp: ['1000', '2000', '3000', '5000'],
  th: ['200', '300', '500', '1000'],
};
