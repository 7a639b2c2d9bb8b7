import { askSheet } from './testSheet';

interface PaytmAnswer {
  status?: string;
  STATUS?: string;
  RESPMSG?: string;
  orderId?: string;
  ORDERID?: string;
}

export const AllInOneSDKManager = {
  /** Gives nothing when the customer closes the sheet. */
  startTransaction: (
    orderId: string,
    _merchantId: string,
    token: string,
    _amount: string,
    _callbackUrl: string,
    _isStaging: boolean,
    _restrictAppInvoke: boolean,
    _urlScheme: string,
  ) => askSheet<PaytmAnswer>('paytm', { orderId, token }),
};
