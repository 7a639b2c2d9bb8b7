import { defineEndpoints } from './types';

/** Gift cards, and the payment of a donation on its own. */
export const giftCardsEndpoints = defineEndpoints({
  paymentUsingGiftCard: {
    name: 'Gift Card Make Payment',
    httpMethod: 'POST',
    url: 'v1/payment-service/gift-card/payment-requested',
    holdsCard: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  giftCardPurchase: {
    name: 'New Gift Card Purchase Payment Request',
    httpMethod: 'POST',
    url: 'v1/giftcard-service/purchase',
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  giftCardPurchaseStatus: {
    name: 'Check the status of gift card transaction',
    httpMethod: 'GET',
    url: 'v1/giftcard-service/purchases/{OrderId}/status',
    hasQueryProps: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  createCheckBalance: {
    name: 'Gift-card Check balance API',
    httpMethod: 'POST',
    url: 'v1/giftcard-service/card-balance',
    holdsCard: true,
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  getGiftCardDetails: {
    name: 'Get Gift-card details API',
    httpMethod: 'POST',
    url: 'v1/baskets/paymentdiscountlines/senddetails',
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
  paymentForGifCard: {
    name: 'Initiate transaction for gift card',
    httpMethod: 'POST',
    url: 'v1/baskets/paymentdiscountlines/purchase',
    isAuthenticated: true,
    isXCorelationEnabled: true,
    allowSiteOrigin: true,
  },
  paymentForAddLumen: {
    name: 'Initiate transaction for add lumen',
    httpMethod: 'POST',
    url: 'v1/miscpayment',
    isAuthenticated: true,
    isXCorelationEnabled: true,
  },
});
