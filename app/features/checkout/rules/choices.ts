import { getTableNumberValidation } from '@/features/addresses';
import type { TippingOption } from '@/records/order';

import { NO_AMOUNT } from './tips';

export interface Person {
  firstName: string;
  lastName: string;
  email: string;
  phoneNumber: string;
}

/** All that a customer settles at the checkout. What is shown and what is sent both follow from it. */
export interface Choices {
  /** Who orders, where that is not the member as the profile has them. */
  person?: Person;
  subscribed: boolean;
  isContactless: boolean;
  /** For the rider. */
  instruction: string;
  deliveryNote: string;
  /** For the counter. */
  pickupInstruction: string;
  /** Flat or house number, where the checkout asks for it. */
  addressLine: string;
  /** Whether members keep the address, and what they call it: one of the offered names, or their own. */
  savesAddress?: boolean;
  addressTab?: number;
  addressName: string;
  paysOnArrival: boolean;
  tip?: TippingOption;
  collectionPoint: string;
  carPlate: string;
}

export const noChoices: Choices = {
  subscribed: true,
  isContactless: false,
  instruction: '',
  deliveryNote: '',
  pickupInstruction: '',
  addressLine: '',
  addressName: '',
  paysOnArrival: false,
  collectionPoint: '',
  carPlate: '',
};

export const CURB_SIDE = 'curb-side';

export const isCollectionComplete = ({ collectionPoint, carPlate }: Choices): boolean =>
  collectionPoint !== '' && (collectionPoint !== CURB_SIDE || carPlate !== '');

interface Questions {
  asksPoint: boolean;
  asksTable: boolean;
  tableNumber?: string | null;
}

/** Paying waits until the tip, the collection point and the table are known, where they are asked. */
export const isSettled = (choices: Choices, { asksPoint, asksTable, tableNumber }: Questions) =>
  choices.tip?.value !== NO_AMOUNT &&
  (!asksPoint || isCollectionComplete(choices)) &&
  !(asksTable && getTableNumberValidation(tableNumber));

export const cleanPlate = (typed: string): string => typed.replace(/[^a-z0-9]/gi, '');
