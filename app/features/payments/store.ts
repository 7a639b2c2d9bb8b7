import { defineSubsystem } from '@/store/subsystem';

import { paymentsContentReducer, tendersWatchers } from './tenders/request';

export const paymentsSubsystem = defineSubsystem({
  name: 'payments',
  slices: { paymentsContentReducer },
  watchers: tendersWatchers,
});
