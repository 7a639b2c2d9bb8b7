import type { Order } from './order';
import type { SavedCard } from './payment';
import type { DeliveryAddress, SavedAddress } from './place';
import type { Coordinates, KeyValue, LocalisedText } from './shared';

export interface Anniversary {
  anniversaryName: string;
  anniversaryDay: number;
  /** Counts from 1. */
  anniversaryMonth: number;
}

/** A customer's own data. */
export interface CustomerBasic {
  id: string;
  firstName?: string;
  middleName?: string;
  lastName?: string;
  email?: string;
  /** With or without the country's code. */
  phone?: string;
  /** The same two values under the names of the update request: they count where the others are missing. */
  emailId?: string;
  /** In the app's own state `phone` is the number as people of the country write it, this as it is stored. */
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

/** A member's details as they are sent to be saved. */
export interface ProfileBody {
  firstName: string;
  middleName: string;
  lastName: string;
  emailId: string;
  phoneNumber: string;
  attributes: Pick<CustomerBasic, 'birthYear' | 'birthMonth' | 'birthDay' | 'postalCode'>;
  isMeridi?: boolean;
  /** A changed number is saved only with the code that was sent to it. */
  otpValidationRequired?: boolean;
  /** Empty: send a code. */
  otp?: string;
  /** Absent: they stay. */
  anniversaryDates?: Anniversary[];
}

export interface SubscriptionGroup {
  id: string;
}

/** What the marketing platform holds for a member. */
export interface SubscriptionsReply {
  subscriptions?: Partial<
    Record<'email' | 'sms' | 'push', { subscribed?: boolean; groups?: SubscriptionGroup[] }>
  >;
}

export interface FavouriteStore {
  storeBasic: {
    id: string;
    dname?: LocalisedText[];
    amenities?: string[];
    address?: DeliveryAddress;
    location?: Coordinates;
  };
}

/** A favourite dish, as it was when the member saved it. */
export interface FavouriteItem {
  id: string;
  name: string;
  description?: LocalisedText[];
  imageName?: LocalisedText[];
  isCustomized?: boolean;
  additionalProperties?: KeyValue[];
  customProperties?: KeyValue[];
}

export interface Customer {
  basic: CustomerBasic;
  /** The newest first. */
  pastOrders?: Order[];
  savedAddresses?: SavedAddress[];
  savedCards?: SavedCard[];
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
