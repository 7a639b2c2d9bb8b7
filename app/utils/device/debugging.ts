import { isShopBuild } from '@/config/build';

import { tenantOption } from '../sharedState';

export function isNonProd(): boolean {
  return !isShopBuild();
}

export function isInternalUser(): boolean {
  return Boolean(tenantOption('isDevMenuEnabled', false));
}

/** Whether errors may show what is behind them. */
export function showDebugInfo(): boolean {
  return isNonProd() || isInternalUser();
}
