/* Money is an integer in minor units, unless a field says otherwise. */

/** The answer to the request that starts a payment. Each gateway fills its own fields. */
export interface PaymentResponse {
  tenderType?: string;
  orderId?: string;
  /** The back end refused. */
  errors?: { message?: string };
  paymentGateway?: string;
  transactionId?: string;
  /** Major units. */
  transactionAmount?: string | number;

  // Posted forms
  postUrl?: string;
  requestParameters?: Record<string, string>;
  requestMessage?: string;
  redirectUrl?: string;
  storeId?: string;

  // PayGate
  redirectUri?: string;
  payRequestId?: string;
  checksum?: string;
  envelope?: { body?: { singlePaymentResponse?: { cardPaymentResponse?: { status?: unknown } } } };

  // Kits
  transactionToken?: string;
  merchantId?: string;
  base64Value?: string;
  checkSum?: string;
  allowedPaymentMethods?: { parameters?: UpiPayee }[];

  /** DGFT: a whole page. */
  resResponseContents?: string;
}

export interface UpiPayee {
  payeeVpa?: string;
  payeeName?: string;
  mcc?: string;
  transactionReferenceId?: string;
}

/** "success" or "failure" once the payment is decided. */
export interface PaymentStatus {
  status?: string;
  orderId?: string;
}

/** A bank, or a wallet. */
export interface Bank {
  bankName: string;
  bankId: string;
  displayOrder: number;
}

/** Opens every payment in Japan. */
export interface PaymentRequested {
  orderId: string;
  paymentId: string;
  tokenApiKey: string;
  transactionId: string;
}

export interface KbankCharge {
  status?: string;
  transactionState?: string;
  redirectUrl?: string;
  failureMessage?: string;
}

export interface SavedCard {
  id: string;
  maskedCardNumber: string;
  /** The brand. */
  type: string;
  /** The month first, the year last. */
  expiryDate?: string;
  cardNickName?: string;
  nameOnCard?: string;
}

export interface DgftCard {
  cardId: string;
  /** Masked. */
  cardNumber: string;
}

export interface GiftCardBalance {
  /** Major units. */
  cardBalance?: number;
  cardStatus?: string;
}

export interface GiftCardPurchase {
  RecipientEmail: string;
  BuyerName: string;
  BuyerEmail: string;
  BuyerMobileNumber: string;
  Message: string;
  /** Major units, as the offer lists it. */
  GiftCardAmount: string;
}

/** What the add-card page hands over once the gateway has made a token of the card. */
export interface TokenisedCard {
  globalPaymentsAccesstoken?: string;
  globalPaymentsOneTimeResponse?: {
    paymentReference?: string;
    details?: {
      cardLast4?: string;
      cardholderName?: string;
      expiryMonth?: string;
      expiryYear?: string;
      cardType?: string;
    };
  };
  billingAddressAndSaveCard?: {
    nickName?: string;
    addressLine?: string;
    pincode?: string;
    city?: string;
    state?: string;
    addressline1?: string;
    addressline2?: string;
    location?: unknown;
  };
  countryCodeNumeric?: string;
  tenantId?: string;
}
