/*
 * Describes what the app and the marketing platform's client exchange: cards, subscription states,
 * callbacks and the calls themselves. The client and the consent gate in front of it share
 * `MarketingSdk`, so callers use the gate as they would the client. Calls that change something
 * return nothing; their outcome, where it is told, comes through a `Completion`.
 */
import type { NotificationWishes } from '@/platform/notifications/types';

/** A card that the marketing platform shows inside the app. */
export interface ContentCard {
  id: string;
  type?: string;
  title?: string;
  cardDescription?: string;
  image?: string;
  imageAspectRatio?: number;
  url?: string | null;
  domain?: string;
  openURLInWebView?: boolean;
  extras?: Record<string, string>;
  viewed?: boolean;
  dismissed?: boolean;
  isControl?: boolean;
  /** Epoch milliseconds. */
  created?: number;
  updated?: number;
}

export type SubscriptionState = 'subscribed' | 'unsubscribed' | 'optedin';
/** Told once: an error or none, and whether the platform took the change. */
export type Completion = (error?: Error, accepted?: boolean) => void;
export type Properties = Record<string, unknown>;

export const NotificationSubscriptionTypes = {
  OPTED_IN: 'optedin',
  SUBSCRIBED: 'subscribed',
  UNSUBSCRIBED: 'unsubscribed',
} as const;

/** The event that tells of fresh content cards. */
export const CONTENT_CARDS_UPDATED = 'contentCardsUpdated';

export interface MarketingSdk {
  /**
   * Comes before the other calls: without an endpoint they are recorded but not queued for
   * sending.
   */
  initialize: (apiKey: string, endpoint: string) => void;
  /**
   * Empties the cached cards, unless the same user is named again.
   */
  changeUser: (userId: string) => void;
  logCustomEvent: (name: string, properties?: Properties) => void;
  logPurchase: (
    productId: string,
    price: string,
    currency: string,
    quantity: number,
    properties?: Properties,
  ) => void;
  setFirstName: (name: string) => void;
  setLastName: (name: string) => void;
  setEmail: (email: string) => void;
  setPhoneNumber: (phone: string) => void;
  setDateOfBirth: (year: number, month: number, day: number) => void;
  setHomeCity: (city: string) => void;
  setLanguage: (language: string) => void;
  /**
   * `done` is called as soon as the change is queued, before it is sent.
   */
  setCustomUserAttribute: (name: string, value: unknown, done?: Completion) => void;
  /**
   * `done` waits for the request. If that fails, a change with a callback is dropped, while one
   * without goes with the next flush.
   */
  setEmailNotificationSubscriptionType: (state: SubscriptionState, done?: Completion) => void;
  setPushNotificationSubscriptionType: (state: SubscriptionState, done?: Completion) => void;
  /** Asks the user for push messages, unless they have decided before. */
  requestPushPermission: (wishes: NotificationWishes) => void;
  addToSubscriptionGroup: (groupId: string, done?: Completion) => void;
  removeFromSubscriptionGroup: (groupId: string, done?: Completion) => void;
  requestImmediateDataFlush: () => void;
  requestContentCardsRefresh: () => void;
  /**
   * Sends queued calls first, then fetches; without consent the gate answers with an empty list.
   */
  getContentCards: () => Promise<ContentCard[]>;
  getCachedContentCards: () => Promise<ContentCard[]>;
  launchContentCards: () => void;
  logContentCardImpression: (cardId: string) => void;
  logContentCardClicked: (cardId: string) => void;
  /**
   * Looks among the cached cards, and does nothing for an unknown id or a card without a `url`.
   */
  processContentCardClickAction: (cardId: string) => void;
  addListener: (
    event: typeof CONTENT_CARDS_UPDATED,
    listener: (update: { cards: ContentCard[] }) => void,
  ) => { remove: () => void };
}
