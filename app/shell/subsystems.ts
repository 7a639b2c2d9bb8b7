import { analyticsSubsystem } from '@/analytics/store';
import { authSubsystem } from '@/auth/store';
import { contentSubsystem } from '@/content/store';
import { addressesSubsystem } from '@/features/addresses/store';
import { accountSubsystem } from '@/features/account/store';
import { storesSubsystem } from '@/features/stores/store';
import { navigationSubsystem } from '@/navigation/store';
import type { Subsystem } from '@/store/subsystem';

import { shellSubsystem } from './store';

/** Every subsystem above the store, with its slices and watchers. A new one is a line here. */
export const subsystems: Subsystem[] = [
  shellSubsystem,
  analyticsSubsystem,
  authSubsystem,
  contentSubsystem,
  accountSubsystem,
  storesSubsystem,
  addressesSubsystem,
  navigationSubsystem,
];
