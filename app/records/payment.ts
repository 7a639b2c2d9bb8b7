/* Money is an integer in minor units, unless a field says otherwise. */

/** The answer to the request that starts a payment. Each gateway fills its own fields. */
export interface PaymentResponse {
  /** "giftcard-purchase", in upper or lower case, when a gift card is bought. */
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

  // Payment kits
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

/** The first answer of every payment in Japan. */
export interface PaymentRequested {
  orderId: string;
  paymentId: string;
  tokenApiKey: string;
  transactionId: string;
}

/** The token that Japan's card service makes from the card details that the customer typed. */
export interface CardTokenReply {
  token: string;
}

/** The bank's public key, for its scripts. */
export interface KbankConfiguration {
  publicTokenApiKey: string;
}

export interface KbankQrOrder {
  qrOrderId: string;
}

/** "Authorized", "Pre-Authorized" (then `redirectUrl` leads to the bank's check) or "Declined". */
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

export interface KbankCards {
  cards: SavedCard[];
  defaultCardId?: string;
}

export interface DgftCard {
  cardId: string;
  /** Masked. */
  cardNumber: string;
}

/** A `mstatus` of "failure" refuses to delete a card, with the reason in the customer's language. */
export interface DeletedCardReply {
  mstatus?: string;
  merrMsg?: string;
}

export interface CardSavedReply {
  /** The service spells it like this. */
  sucesss: boolean;
}

/** The answer to a payment and to its further details. A list of methods has only `response`. */
export interface AdyenReply {
  transactionId?: string;
  /** The gateway's own reply, as JSON. Where it is missing, the fields below hold the reply. */
  response?: string;
  resultCode?: string;
  action?: { data?: unknown };
  errors?: unknown;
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

/** "success" or "failure" once the purchase has ended. */
export interface PurchaseStatus {
  purchaseStatus?: string;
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
