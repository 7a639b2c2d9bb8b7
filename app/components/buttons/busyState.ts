import { createContext } from 'react';

import type { TenantRecord } from '@/config/tenants';

export const CartReducer = 'cartReducer';
export const OrderReducer = 'orderReducer';
const BraintreeReducer = 'braintreePaymentReducer';

/** Busy group (a slice of the store) → the flags that say that it is loading. */
const loadingFlags: Readonly<Record<string, readonly string[]>> = {
  [CartReducer]: ['isValidateBasketLoading'],
  [OrderReducer]: ['isCreateOrderLoading', 'isPlaceOrderLoading'],
  [BraintreeReducer]: ['transactionSaleLoading'],
};

/** The busy groups of a screen, for the buttons that go by them (`allowApiCheck`). */
export const LoadingReducersContext = createContext<readonly string[]>([]);

export function isApiLoading(state: unknown, groups: readonly string[] = []): boolean {
  const slices = state as Record<string, Record<string, unknown> | undefined>;
  return groups.some((group) =>
    (loadingFlags[group] ?? []).some((flag) => Boolean(slices[group]?.[flag])),
  );
}

const checkIfDisabledOrLoading = (disabled: boolean, loading: boolean): boolean =>
  disabled || loading;

/** Whether a button ignores presses: by its caller's wish, or because the app is busy. */
export function getDisableButtonStatus(
  disabled: boolean,
  isRequestInFlight: boolean,
  tenant: TenantRecord,
  allowApiCheck: boolean,
  areGroupsBusy: boolean,
): boolean {
  if (tenant.componentOptions?.app?.global?.shouldEnableButtonOnApi) return disabled;
  return checkIfDisabledOrLoading(disabled, allowApiCheck ? areGroupsBusy : isRequestInFlight);
}

/** Whether a button that ignores presses also looks like it. */
export const disableButton = (
  isDisabled: boolean,
  buttonStyle: unknown,
  showBlackBackground: boolean,
): boolean => isDisabled && Boolean(buttonStyle) && !showBlackBackground;
