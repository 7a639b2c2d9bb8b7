/*
 * Declares the store's 'analytics' subsystem with one slice, analyticsReducer.
 */
import { defineSubsystem } from '@/store/subsystem';

import { analyticsReducer } from './impressions';

export const analyticsSubsystem = defineSubsystem({
  name: 'analytics',
  slices: { analyticsReducer },
});
