/*
 * Builds a table for each payment provider with the same inner key and name, so that the
 * provider's key alone decides the URL.
 */
import { defineEndpoints } from './types';

const transactionRequest = (url: string) =>
  defineEndpoints({
    transactionRequest: {
      name: 'Request for Payment transaction',
      httpMethod: 'POST',
      url,
      isAuthenticated: true,
      isXCorelationEnabled: true,
    },
  });

/** Payment providers that a net-banking request chooses by name. */
export const transactionEndpoints = {
  paygate: transactionRequest('v1/payment-service/paymentinitiation'),
  billdesk: transactionRequest('v1/payment-service/bill-desk/requested'),
};
