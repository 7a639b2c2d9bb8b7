/*
 * Records the app's mParticle calls and remembers who is logged in. Events of commerce take two
 * steps: a create function builds a plain object and records nothing, then `logCommerceEvent`
 * records it. Login and logout share one module variable with `getCurrentUser`, while events are
 * recorded without a user id, so their order relative to the login matters.
 */
import { record } from '@/platform/recorder';

type Attributes = Record<string, unknown>;

/** The kinds of events that mParticle tells apart. */
export const EventType = {
  Navigation: 1,
  Search: 3,
  UserContent: 5,
  UserPreference: 6,
  Other: 8,
} as const;
export type EventTypeValue = (typeof EventType)[keyof typeof EventType];

/** What happens to the products of a commerce event. */
export const ProductActionType = {
  AddToCart: 1,
  RemoveFromCart: 2,
  Checkout: 3,
  CheckoutOption: 4,
  Click: 5,
  ViewDetail: 6,
  Purchase: 7,
  Refund: 8,
  AddToWishlist: 9,
  RemoveFromWishlist: 10,
} as const;
export type ProductAction = (typeof ProductActionType)[keyof typeof ProductActionType];

/**
 * View is 0, so test `promotionActionType` against undefined: a plain truth test would take a view
 * for no action.
 */
export const PromotionActionType = { View: 0, Click: 1 } as const;
export type PromotionAction = (typeof PromotionActionType)[keyof typeof PromotionActionType];

export interface MParticleProduct {
  name: unknown;
  sku: unknown;
  price: unknown;
  quantity?: unknown;
  category?: unknown;
  position?: number;
  variant?: unknown;
  couponCode?: unknown;
  customAttributes?: Attributes;
}

export interface MParticlePromotion {
  id: unknown;
  name: unknown;
  creative: unknown;
  position: unknown;
}

export interface MParticleImpression {
  name: unknown;
  products: MParticleProduct[];
}

export interface TransactionAttributes {
  transactionId?: unknown;
  affiliation?: unknown;
  couponCode?: unknown;
  shipping?: number;
  tax?: number;
  revenue?: unknown;
}

/**
 * One shape for product, promotion and impression events. Each create function fills only its own
 * fields; the others stay absent unless a caller sets them before logging.
 */
export interface CommerceEvent {
  productActionType?: number;
  products?: MParticleProduct[];
  transactionAttributes?: TransactionAttributes;
  promotionActionType?: number;
  promotions?: MParticlePromotion[];
  impressions?: MParticleImpression[];
  customFlags?: Attributes;
  customAttributes?: Attributes;
  currency?: unknown;
  checkoutStep?: unknown;
}

interface MParticleUser {
  userId: string;
  setUserAttribute: (key: string, value: unknown) => void;
}

/** The keys under which mParticle keeps what it knows about every user. */
const userAttributeTypes: Record<string, string | undefined> = {
  FirstName: '$FirstName',
  LastName: '$LastName',
  MobileNumber: '$Mobile',
};

/**
 * Undefined before the first login and after a logout. It lives in memory only, so a fresh start
 * of the app begins without a user.
 */
let currentUser: MParticleUser | undefined;

/**
 * The id is bound when the user is made: an object kept from an earlier login still records its
 * attributes under that customer, even after a logout.
 */
const userOf = (userId: string): MParticleUser => ({
  userId,
  setUserAttribute: (key, value) => record('MParticle', 'setUserAttribute', userId, key, value),
});

export const mParticle = {
  userAttributeTypes,

  logEvent: (name: string, type: unknown, attributes: Attributes) =>
    record('MParticle', 'logEvent', name, type, attributes),

  createProductActionEvent: (
    productActionType: number,
    products: MParticleProduct[],
    transactionAttributes: TransactionAttributes,
  ): CommerceEvent => ({ productActionType, products, transactionAttributes }),
  createPromotionEvent: (
    promotionActionType: number,
    promotions: MParticlePromotion[],
  ): CommerceEvent => ({ promotionActionType, promotions }),
  createImpressionEvent: (impressions: MParticleImpression[]): CommerceEvent => ({ impressions }),
  logCommerceEvent: (event: CommerceEvent) => record('MParticle', 'logCommerceEvent', event),

  /** Makes the customer the current user, whom later events belong to, and answers with them. */
  login: async (request: { customerId: string; email?: string }): Promise<MParticleUser> => {
    record('MParticle', 'login', request);
    // No await comes before this, so `getCurrentUser` finds the new customer even if the caller
    // hasn't awaited the login.
    currentUser = userOf(request.customerId);
    return currentUser;
  },
  /** Later events belong to no known user. */
  logout: async (): Promise<void> => {
    record('MParticle', 'logout');
    currentUser = undefined;
  },
  getCurrentUser: async (): Promise<MParticleUser | undefined> => currentUser,
};

export type MParticle = typeof mParticle;
