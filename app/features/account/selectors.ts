import type { RootState } from '@/store/types';

export const selectBasic = ({ profileReducer }: RootState) => profileReducer.basic;

/** The customer has agreed to what the marketing platform needs. */
export const selectHasConsent = ({ profileReducer }: RootState) =>
  profileReducer.brazeSdkEnabled ?? true;
