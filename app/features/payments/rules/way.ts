import type { Order } from '@/records/order';
import type { KeyValue } from '@/records/shared';

export interface CardInfo {
  name: string;
  /** Digits only. */
  cardNum: string;
  /** Two digits. */
  month: string;
  /** Four digits. */
  year: string;
  cvv: string;
  cardType: string;
}

export interface CheckedGiftCard {
  cardNum: string;
  pin: string;
  /** Major units, as the service told it for this number and PIN. */
  balance: number;
}

export interface CardToken {
  token?: string;
  saveCard?: boolean;
}

/** How an order is to be paid. What is shown as chosen and what is charged both follow from it. */
export interface WayOfPaying {
  tenderType: string;
  /** A saved card. */
  cardId?: string;
  /** A typed card. Like the gift card it is never stored, logged or put into an address. */
  card?: CardInfo;
  giftCard?: CheckedGiftCard;
  /** A bank, or a wallet of India's list. */
  bank?: { bankId: string; bankName: string };
  upiApp?: { title: string; packageName: string };
  walletNumber?: string;
  /** Asks the bank's card page, which holds the card, for a token of it. */
  requestToken?: () => Promise<CardToken>;
  /** What the customer has chosen on Braintree's sheet. */
  dropIn?: { nonce: string; deviceData: string };
  /** The method is still to be chosen, on Adyen's sheet, for this order and amount. */
  adyen?: { orderId: string; total: number };
  /** The card is given on the gateway's page, which also applies the customer's choices. */
  isHostedPage?: boolean;
}

export type PaymentOutcome =
  /** After both, the order's own page opens and shows how it goes on. */
  | { kind: 'paid' | 'undecided'; orderId: string }
  | { kind: 'cancelled' }
  /** With a title it is shown on the error page, without one as a line on the checkout. */
  | { kind: 'failed'; message: string; title?: string; headerKey?: string };

/** What the hosted page applies to the order, in place of a validation. */
export interface Handover {
  /** Minor units; it replaces the tip that the order holds. */
  tip?: number;
  isContactless?: boolean;
  instruction?: string;
  deliveryPartners?: string;
  address2?: string;
  customProperties?: KeyValue[];
}

export interface PaymentSteps {
  /** Called once, just before money moves. Gives the order to pay, or nothing to stop. */
  placeOrder: (way: WayOfPaying) => Promise<Order | undefined>;
  handover?: Handover;
}
