/** Payment gateways, tenders and card brands. */
export const paymentWords = {
  // ---- Gateways
  adyen: 'adyen',
  braintree: 'braintree',
  billdesk: 'billdesk',
  paygate: 'paygate',
  phonepe: 'phonepe',
  globalpayment: 'globalpayment',
  japanpayments: 'japanpayments',
  thailandPayments: 'thailandPayments',

  // Tenders: the ways to pay.
  creditCard: 'credit-card',
  dgftCreditCard: 'dgft-credit-card',
  dgftApplePay: 'dgft-applepay',
  applePay: 'applepay',
  googlePay: 'googlepay',
  paypal: 'paypal',
  giftCard: 'giftcard',
  payByCash: 'pay-by-cash',
  canal: 'canal',
  netBanking: 'netbanking',
  otherWallet: 'other-wallet',
  paytm: 'paytm',
  upiApps: 'upi-intent-flow',
  qrpay: 'qrpay',
  trueMoneyWallet: 'truemoneywallet',
  /** What the service calls the purchase of a gift card. */
  giftCardPurchase: 'giftcard-purchase',
  /** Status that blocks a gift card. */
  inActive: 'InActive',

  failure: 'failure',

  // ---- Card brands
  cardTypeVisa: 'visa',
  cardTypeAmex: 'american-express',
  cardTypeMaster: 'mastercard',
  cardTypeDinersClub: 'diners-club',
  cardTypeDiscover: 'discover',
  cardTypeJCB: 'jcb',
} as const;
