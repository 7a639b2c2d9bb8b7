import { analyticsSubsystem } from '@/analytics/store';
import { authSubsystem } from '@/auth/store';
import { contentSubsystem } from '@/content/store';
import { accountSubsystem } from '@/features/account/store';
import { addressesSubsystem } from '@/features/addresses/store';
import { basketSubsystem } from '@/features/basket/store';
import { historySubsystem } from '@/features/history/store';
import { listingSubsystem } from '@/features/listing/store';
import { menuSubsystem } from '@/features/menu/store';
import { offersSubsystem } from '@/features/offers/store';
import { mileageSubsystem } from '@/features/miles/store';
import { helpSubsystem } from '@/features/more/store';
import { ordersSubsystem } from '@/features/orders/store';
import { paymentsSubsystem } from '@/features/payments/store';
import { profileSubsystem } from '@/features/profile/store';
import { rewardsSubsystem } from '@/features/rewards/store';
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
  profileSubsystem,
  accountSubsystem,
  storesSubsystem,
  addressesSubsystem,
  menuSubsystem,
  helpSubsystem,
  basketSubsystem,
  ordersSubsystem,
  historySubsystem,
  mileageSubsystem,
  paymentsSubsystem,
  offersSubsystem,
  listingSubsystem,
  rewardsSubsystem,
  navigationSubsystem,
];
