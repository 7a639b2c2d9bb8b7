import type { ReactNode } from 'react';

import { sharedConstants } from '@/config/sharedConstants';
import { valueAt } from '@/config/tenants/merge';
import { captureException } from '@/platform/monitoring';
import { useTenant } from '@/store/tenant';

interface FeatureFlagProps {
  /** Dotted path of a switch in the tenant record. */
  flag: string;
  children: ReactNode;
}

/** Draws its children while a switch of the tenant is on; remote flags may turn it at any time. */
export function FeatureFlag({ flag, children }: FeatureFlagProps) {
  const tenant = useTenant();
  if (typeof flag !== 'string' || !flag.trim()) {
    captureException(new Error(`${sharedConstants.featureFlagError}${flag}`));
    throw new Error(sharedConstants.somethingWentWrong);
  }
  return valueAt(tenant, flag) ? children : null;
}
