import type { Order } from './order';
import type { DeliveryAddress, SavedAddress } from './place';
import type { Coordinates, KeyValue } from './shared';

export interface Anniversary {
  anniversaryName: string;
  anniversaryDay: string;
  /** Counts from 1. */
  anniversaryMonth: string;
}

/** A customer's own data. */
export interface CustomerBasic {
  id: string;
  firstName?: string;
  middleName?: string;
  lastName?: string;
  email?: string;
  phone?: string;
  /** The same two values under the names of the update request. */
  emailId?: string;
  phoneNumber?: string;
  birthYear?: string | null;
  /** Counts from 1, two digits. */
  birthMonth?: string | null;
  birthDay?: string | null;
  dateOfBirth?: string;
  postalCode?: string | null;
  marketingPreferences?: string[];
  anniversaryDates?: Anniversary[];
  additionalProperties?: KeyValue[];
}

export interface FavouriteStore {
  storeBasic: {
    id: string;
    dname?: { value: string }[];
    amenities?: string[];
    address?: DeliveryAddress;
    location?: Coordinates;
  };
}

export interface FavouriteItem {
  id?: string;
  itemId?: string;
  [key: string]: unknown;
}

export interface Customer {
  basic: CustomerBasic;
  pastOrders?: Order[];
  savedAddresses?: SavedAddress[];
  savedCards?: Record<string, unknown>[];
  favouriteOrders?: Order[];
  favouriteItems?: FavouriteItem[];
  favouriteStores?: FavouriteStore[];
}

/** The answer to a sign-in: everything that the back end keeps about the customer. */
export interface CustomerReply {
  customer: Customer;
  recommendedProducts?: { id: string; channel?: string; service?: string }[];
  isNewCustomer?: boolean;
  lastUsedPaymentMethod?: string;
}
