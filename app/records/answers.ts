import type { Basket } from './basket';
import type { OSCouponDataModel, PrivateCoupon } from './coupon';
import type { CapacityMap, StockMap, StoreAvailability, TimeslotSearch } from './event';
import type { Exclusion, MenuCatalogue, MenuItem, Recommendation } from './menu';
import type {
  CardBalance,
  LinkOutcome,
  MileEntry,
  MilesUser,
  MonthlyRanking,
  PastMonthlyRanking,
  PointBalance,
  RankingEntry,
  StageAndMiles,
} from './miles';
import type { OfflineCoupon } from './offlineCoupon';
import type { Order, OrderReply } from './order';
import type {
  AdyenReply,
  Bank,
  CardSavedReply,
  DeletedCardReply,
  DgftCard,
  GiftCardBalance,
  KbankCards,
  KbankCharge,
  KbankConfiguration,
  KbankQrOrder,
  PaymentRequested,
  PaymentResponse,
  PaymentStatus,
  PurchaseStatus,
} from './payment';
import type { CustomerReply, SubscriptionsReply } from './profile';
import type {
  OrderCapacity,
  StoreDetailsReply,
  StoreRecord,
  StoreStatus,
  StoreSummary,
} from './store';
import type { TenantSettings } from './tenantSettings';

/** Only the status counts: the body may hold anything, or nothing. */
type StatusOnly = null;

/** A good answer has the status 200, as with every GET; without this, any from 200 to 299. */
export type With200<Body> = Body;

/**
 * What the chain's services owe the app: the body of each good answer, by its call. Paths with a
 * slash in front belong to the app API, the others to the ordering service. The app relies on these
 * fields alone and ignores any others. The development back end sends exactly these fields: it
 * makes schemas of these types (`backend/shared/contract`).
 */
export interface Answers {
  // Configuration
  'GET /api/v1/configs/{tenantCode}/{lastUpdated}': Record<string, unknown>;
  'GET /api/v2/configs/{tenantCode}': Record<string, unknown>;
  'GET v1/configuration': TenantSettings;

  // Stores
  'GET v1/nearby-stores/{tenantId}/{geohash}': StoreRecord[];
  'POST v1/stores/status': StoreStatus[];
  'GET v1/stores/{storeId}/{channel}/{service}/status': StoreSummary;
  'GET v1/stores/{storeId}/{channel}/{service}/status/{seconds}': StoreSummary;
  'GET v1/stores/{storeId}/details': StoreDetailsReply;
  'GET v1/stores/details/{storeName}/{postCode}': StoreDetailsReply;
  'GET v1/stores/afrigisaccesstoken': { access_token: string; expires_in: number };
  'GET /api/v1/capacity/timeslots/{storeId}/{seconds}': OrderCapacity;

  // Special events
  'GET /api/v1/inventory/special-event-store-availability/{storeId}': StoreAvailability;
  'GET /api/v1/inventory/special-event-item-availability/{storeId}/{seconds}': StockMap;
  'POST /api/v1/inventory/special-event-capacity/timeslots/search': TimeslotSearch;
  'POST /api/v1/inventory/special-event-capacity/cart/availability': StockMap;
  'GET /api/v1/capacity/timeslots/special-event/{storeId}/{seconds}': CapacityMap;

  // Menu
  'GET v1/catalogs/{tenantId}/{name}': MenuCatalogue;
  'GET v1/catalogs/{tenantId}/{name}/items/{itemId}': MenuItem;
  'GET v1/stores/{storeId}/{channel}/{service}/item-exclusions': Exclusion[];
  'POST v1/stores/future-item-exclusions': Exclusion[];
  'GET v1/recommended-products/{channel}/{service}': Recommendation[];

  // Baskets
  'POST v1/baskets': Basket;
  'GET v1/baskets/{basketId}': Basket;
  'DELETE v1/baskets/{basketId}': StatusOnly;
  'POST v1/baskets/validated': Basket;
  'POST v1/baskets/{basketId}/line-items': Basket;
  'PUT v1/baskets/{basketId}/line-items/{lineId}': Basket;
  'PUT v1/baskets/{basketId}/line-items/{lineId}/quantity-updated': Basket;
  'DELETE v1/baskets/{basketId}/line-items/{lineId}': With200<Basket>;
  'DELETE v1/baskets/{basketId}/line-items': Basket;
  'DELETE v1/baskets/{basketId}/line-items/cleared': Basket;
  'PUT v1/baskets/{basketId}/store-disposition-updated': Basket;
  'PUT v1/baskets/{basketId}/order-ready-datetime-updated': Basket;
  'PUT v1/baskets/{basketId}/customer-updated/{customerId}': Basket;
  'POST v1/baskets/{basketId}/coupons': Basket;
  'DELETE v1/baskets/{basketId}/coupons/{couponCode}': Basket;
  'POST v1/baskets/{basketId}/addlumen-total-updated': Basket;
  'POST v1/baskets/{basketId}/points/check-balance': With200<PointBalance>;
  'POST v1/baskets/{basketId}/points/apply-points': Basket;
  'DELETE v1/baskets/{basketId}/points/remove-points': Basket;

  // Coupons
  'GET v1/promotions': OSCouponDataModel[];
  'GET v1/promotions/{customerId}': OSCouponDataModel[];
  'GET v1/baskets/{basketId}/applicable-coupons': OSCouponDataModel[];
  'GET v1/baskets/coupon-detail/{couponCode}/{catalog}': OSCouponDataModel;
  'GET v1/promotions/{customerId}/all-coupons-rewards-customer/{storeId}/app/{service}': {
    coupons?: PrivateCoupon[];
  };
  'POST v1/promotions/donate-coupon': With200<StatusOnly>;
  'POST v1/promotions/transfer-coupon': With200<StatusOnly>;

  // Orders
  'POST v1/orders': OrderReply;
  'POST v1/orders/order-validated': OrderReply;
  'GET v1/orders/{orderId}': Order;
  'GET v1/orders/{orderId}/{phone}/order-tracking-url': Order;
  'GET v1/orders/{orderId}/order-tracking-url': Order;
  'POST v1/orders/orderlookup': With200<Order[]>;
  'PUT v1/orders/{orderId}/checkin-requested': { order: Order };
  'PUT v1/orders/{orderId}/cancel-requested': Order;
  'PUT v1/orders/{orderId}/customerid-updated': Order[];
  /** The newest first. */
  'POST v1/customers/{customerId}/historical-orders': Order[];
  'POST v1/customers/{customerId}/active-historical-orders': Order[];
  'POST v1/customers/{customerId}/favourite-orders': StatusOnly;
  'DELETE v1/customers/{customerId}/favourite-orders/{itemId}': With200<StatusOnly>;

  // Customers
  'POST v1/customers/{customerId}/signed-in': With200<CustomerReply>;
  'POST v1/customers/{customerId}/basic': With200<StatusOnly>;
  'PUT v1/customers/{customerId}/marketing-preference': StatusOnly;
  'PUT v1/customers/{customerId}/update-external-customerid': StatusOnly;
  'PUT v1/customers/{customerId}/{externalId}/update-external-customerid': StatusOnly;
  'DELETE v1/customers/{customerId}/remove': With200<StatusOnly>;
  'POST v1/customers/{customerId}/addresses': StatusOnly;
  'DELETE v1/customers/{customerId}/addresses/{addressId}': StatusOnly;
  'POST v1/customers/{customerId}/favourite-items': With200<StatusOnly>;
  'DELETE v1/customers/{customerId}/favourite-items/{itemId}': With200<StatusOnly>;
  'POST v1/customers/{customerId}/favourite-stores': With200<StatusOnly>;
  'DELETE v1/customers/{customerId}/favourite-stores/{storeId}': With200<StatusOnly>;
  'POST v1/customers/kiosk-login/{customerId}': With200<StatusOnly>;
  'POST v1/enquiries': StatusOnly;
  'GET /api/v2/braze/subscriptions/{customerId}': SubscriptionsReply;
  'GET /api/v1/crypto/encrypt/{customerId}': { id: string };
  'POST /api/v1/zevu-service/otp-generate-token': With200<{ access_token: string }>;
  'POST /api/v1/zevu-service/otp-generate': With200<{ otp_id: string }>;
  'POST /api/v1/zevu-service/otp-validate': With200<Record<string, unknown>>;

  // Payments
  'POST v1/payment-service/cash-payment/requested': PaymentResponse;
  'POST v1/payment-service/generatetoken': With200<string>;
  'POST v1/payment-service/transactionsale': PaymentResponse;
  'POST v1/payment-service/paymentmethods': AdyenReply;
  'POST v1/payment-service/payment': AdyenReply;
  'POST /api/v1/payment-service/adyen/payment-initiation': AdyenReply;
  'POST v1/payment-service/paymentdetails': AdyenReply;
  'POST v1/payment-service/{cardId}/disablesavedcard': StatusOnly;
  'POST v1/payment-service/bill-desk/requested': PaymentResponse;
  'POST v1/payment-service/phonepe-pg/requested': PaymentResponse;
  'POST v1/payment-service/pg/phonepe/initiate': PaymentResponse;
  'POST v1/payment-service/paytm/requested': PaymentResponse;
  'POST v1/payment-service/google-pay/payment-requested': PaymentResponse;
  'POST v1/payment-service/paymentinitiation': PaymentResponse;
  'GET v1/payment-service/net-banking/configurations': Bank[];
  'GET v1/payment-service/additional-wallet/configurations': Bank[];
  'GET v1/payment-service/paytm/{transactionId}/status': PaymentStatus;
  'GET v1/payment-service/phonepe-pg/{transactionId}/status': PaymentStatus;
  'GET v1/payment-service/pg/phonepe/{orderId}/payment/status': PaymentStatus;
  'POST v1/payment-service/payment-methods': With200<CardSavedReply>;
  'DELETE v1/customers/{customerId}/saved-cards/{cardId}': With200<StatusOnly>;
  'POST v1/payment-service/requested': With200<PaymentRequested>;
  'POST v1/payment-service/dgft/credit-card/authorize': With200<PaymentResponse>;
  'POST v1/payment-service/dgft/applepay/authorize': With200<PaymentResponse>;
  'GET v1/payment-service/dgft/credit-card/{customerId}/get-cards': DgftCard[];
  'DELETE v1/payment-service/dgft/credit-card/{customerId}/{cardId}/delete-card': With200<DeletedCardReply>;
  'POST v1/payment-service/kbank/configs': With200<KbankConfiguration>;
  'POST v1/payment-service/kbank/credit-card/charge': With200<KbankCharge>;
  'POST v1/payment-service/kbank/qr/order': With200<KbankQrOrder>;
  'GET v1/payment-service/kbank/credit-card/customer/{customerId}/cards': KbankCards;
  'DELETE v1/payment-service/kbank/credit-card/customer/{customerId}/card/{cardId}': With200<StatusOnly>;
  'POST v1/payment-service/truemoney/generateotp': StatusOnly;
  'POST v1/payment-service/truemoney/submittransaction': StatusOnly;

  // Gift cards
  'POST v1/giftcard-service/balance': With200<GiftCardBalance>;
  'POST v1/giftcard-service/card-balance': GiftCardBalance;
  'POST v1/payment-service/gift-card/payment-requested': StatusOnly;
  'POST v1/giftcard-service/purchase': PaymentResponse;
  'GET v1/giftcard-service/purchases/{orderId}/status': PurchaseStatus;

  // Miles and linked cards
  'GET /api/v1/jp-loyalty/user': MilesUser;
  'POST /api/v1/jp-loyalty/user': LinkOutcome;
  'GET /api/v1/jp-loyalty/user/miles/{uuid}': { pickedData?: StageAndMiles };
  'GET /api/v1/jp-loyalty/user/miles/ranking/{uuid}': {
    pickedData?: MonthlyRanking | PastMonthlyRanking;
  };
  'GET /api/v1/jp-loyalty/miles/ranking/monthly': { pickedData?: RankingEntry[] };
  'GET /api/v1/jp-loyalty/miles/ranking/total': { pickedData?: RankingEntry[] };
  'GET /api/v1/jp-loyalty/user/miles/history/{uuid}': { pickedData?: MileEntry[] };
  'POST /api/v1/jp-loyalty/vyncard': CardBalance;
  'POST /api/v1/jp-loyalty/user/link/{card}': LinkOutcome;
  'POST /api/v1/jp-loyalty/user/unlink/{card}': LinkOutcome;
  'POST /api/v1/jp-loyalty/user/ponta/memberid': PointBalance;
  'POST /api/v1/jp-loyalty/user/ponta/points/checkup': PointBalance;
  'POST /api/v1/jp-loyalty/user/rakuten/points/inquiry': PointBalance;
  'GET v1/customers/loyaltypoints/get-user-miles': MilesUser;
  'GET v1/customers/loyaltypoints/{certificate}/{platform}/getMemberId': PointBalance;
  'GET /api/v1/jp-loyalty/coupons': { success?: boolean; coupons?: OfflineCoupon[] };
  'POST /api/v1/jp-loyalty/coupons/usage': { success?: boolean };
  'DELETE /api/v1/jp-loyalty/coupons/usage': { success?: boolean };
}
