/**
 * How the app tells the business what customers do. A feature reports an event with one call, in the
 * catalogue's words; the country and the customer's consent decide who receives it:
 *
 *     logEvent('orderLater', { '%disposition%': captalizeParams(disposition) });
 *
 * What several features report alike has a function of its own.
 *
 * Whatever runs before the first screen imports single files instead: this one brings them all.
 */
export { logEvent } from './events/logEvent';
export { EventType, ProductActionType, PromotionActionType } from '@/platform/analyticsKits';

export * from './events/account';
export * from './events/cart';
export * from './events/general';
export * from './events/menuLookups';
export * from './events/purchase';
export { calculateCustomizedPrice } from './events/basket';
export { getPurchaseItems } from './events/purchaseItems';

export { analyticsDataPersistAction } from './impressions';
export * from './surveys';

export { AnalyticsProviders } from './providers/names';
export { default as AnalyticsService } from './service/AnalyticsService';
