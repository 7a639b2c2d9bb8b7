/** The final words of a wallet's status reply: any other means that it is still at work. */
export const PHONEPE_STATUS = { SUCCESS: 'success', FAILURE: 'failure' } as const;
export const PAYTM_STATUS = { SUCCESS: 'success', FAILURE: 'failure' } as const;

export const TENDERS_TITLE = { OTHER_WALLETS: 'other-wallet', GIFT_TITLE: 'Gift Card' } as const;

export const applied = 'Applied';
