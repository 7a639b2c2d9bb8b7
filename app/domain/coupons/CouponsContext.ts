import { AuthManager } from '@/auth/AuthManager';
import environment from '@/config/environment';
import type { TenantRecord } from '@/config/tenants';
import type { Basket } from '@/records/basket';
import { selectBasket } from '@/store/selectors';
import { selectTenant } from '@/store/tenant/selectors';
import type { RootState } from '@/store/types';
import { isApplied } from '@/utils/ordering/couponState';

import { currentState, keepUnlessChanged } from '../selectors';

/**
 * The user and their order at one moment. When either changes, `getInstance` returns a new context,
 * and lists are drawn again. A request under way keeps the context with which it began.
 */
export class CouponsContext {
  private static current?: CouponsContext;

  static getInstance(state: RootState = currentState()): CouponsContext {
    return CouponsContext.updateContext(state);
  }

  private static updateContext(state: RootState): CouponsContext {
    const latest = new CouponsContext(selectBasket(state), selectTenant(state));
    CouponsContext.current = keepUnlessChanged(CouponsContext.current, latest);
    return CouponsContext.current;
  }

  readonly user = AuthManager.getInstance();
  readonly isLoggedIn = this.user.isMember;
  /** Empty for guests, and for members who gave none. */
  readonly givenName = this.user.firstName;
  readonly userId = this.user.customerId;
  readonly language = environment.language;

  private constructor(
    readonly cart: Partial<Basket> | undefined,
    readonly tenant: TenantRecord,
  ) {}

  get basketId(): string | undefined {
    return this.cart?.id;
  }

  get basketDisposition(): string | undefined {
    return this.cart?.service;
  }

  get catalogName(): string | undefined {
    return this.cart?.catalog;
  }

  get basketAppliedDiscountIDs(): string[] {
    return this.discountCodes(true);
  }

  get basketUnappliedDiscountIDs(): string[] {
    return this.discountCodes(false);
  }

  private discountCodes(counts: boolean): string[] {
    return (this.cart?.discountLines ?? [])
      .filter((line) => isApplied(line) === counts)
      .map(({ couponCode }) => couponCode ?? '');
  }

  get basketFoodItemIDs(): string[] {
    return (this.cart?.foodLines ?? []).map(({ item }) => item?.id).filter(Boolean);
  }

  get tenantId(): string {
    return this.tenant.tenantId;
  }

  get imageVersion(): string {
    return this.tenant.imageVersion;
  }

  /** What the country's menu counts energy in; empty where it writes no unit. */
  get energyUnit(): string {
    return this.tenant.kilojoule;
  }

  /** An amount in minor units as customers read it; yen have no minor unit. */
  getCouponsDisplayCurrency(amount = 0): string {
    const { currencySymbol, currencyConversionFactor } = this.tenant;
    const decimals = currencyConversionFactor === 1 ? 0 : 2;
    return `${currencySymbol}${(amount / currencyConversionFactor).toFixed(decimals)}`;
  }

  getBearerToken(): Promise<string> {
    return this.user.checkAndGetAuthToken();
  }
}
