import { Platform } from 'react-native';

import { ANDROID, OFFLINE_COUPON_ANALYTICS } from '@/config/appConstants';
import { EventType, mParticle as mParticleKit, type MParticle } from '@/platform/analyticsKits';
import type { LocalisedText } from '@/records/shared';
import type { StoreRecord } from '@/records/store';
import { tenantOption } from '@/utils/sharedState';

import { logEvent } from './logEvent';

const LONGEST_MESSAGE = 100;

/** Reports an error that the user has seen on a page or in a pop-up. */
export function logEmbeddedErrorMessage(popupOrPageTitle: string, errorMessage?: string): void {
  logEvent('embeddedErrorMessage', {
    '%popupOrPageTitle%': popupOrPageTitle,
    '%errorMessage%': errorMessage?.slice(0, LONGEST_MESSAGE),
    '%eventType%': EventType.Other,
  });
}

export function logLocalisationErrorEvent(): void {
  logEvent('localisationError', { '%eventType%': EventType.Other });
}

/** Reports that a user with a store has chosen another one for the same order type. */
export function changeStoreAnalyticEvent(
  localized: boolean,
  currentStoreId: string | undefined,
  newStore: Pick<StoreRecord, 'id' | 'storeId'>,
  newDisposition: string,
  currentDisposition: string | undefined,
): void {
  const isOtherStore = (newStore.id || newStore.storeId) !== currentStoreId;
  if (!localized || !isOtherStore || newDisposition !== currentDisposition) return;
  logEvent('changeStore', { '%eventType%': EventType.Other });
}

type DatePart = number | string | null | undefined;

/** Months count from 1. An incomplete date is no date of birth. */
export function logDateOfBirth(year: DatePart, month: DatePart, day: DatePart): void {
  if (![year, month, day].every((part) => Number(part) > 0)) return;
  logEvent('setDateOfBirth', {
    '%year%': Number(year),
    // The marketing kit for Android counts months from 0.
    '%month%': Number(month) - (Platform.OS === ANDROID ? 1 : 0),
    '%day%': Number(day),
  });
}

export function offlineCouponAnalytics(
  applied: boolean,
  coupon: { couponCode?: string; name?: string },
): void {
  const { APPLIED, REMOVED } = OFFLINE_COUPON_ANALYTICS;
  logEvent(applied ? 'offlineCouponApplied' : 'removeOfflineCoupon', {
    '%event%': applied ? APPLIED : REMOVED,
    '%couponID%': coupon.couponCode,
    '%item_name%': coupon.name,
  });
}

/** The coupons that the basket's slice holds. */
export interface CouponLists {
  applicableCoupons?: {
    promotionDetails?: { code?: string; title?: LocalisedText[] };
    itemDetails?: unknown[];
  }[];
}

/** A coupon's title, and for how many items it holds: none means the whole basket. */
export function getAppliedPromoName(couponCode: string | undefined, coupons?: CouponLists) {
  const coupon = coupons?.applicableCoupons?.find(
    ({ promotionDetails }) => couponCode && promotionDetails?.code === couponCode,
  );
  return {
    isItemPromo: coupon?.itemDetails?.length,
    promoTitle: coupon?.promotionDetails?.title?.[0]?.value ?? '',
  };
}

/** mParticle's kit, in countries that use it. */
export async function mParticle(): Promise<MParticle | null> {
  const { mobile } = tenantOption('analyticsProviders', { web: [], mobile: [] });
  return mobile.includes('MParticle') ? mParticleKit : null;
}
