import type { RootState } from '@/store/types';

/* What start-up reads of the slices of other subsystems. */

export const selectCart = (state: RootState) => state.cartReducer;

export const selectCustomerId = (state: RootState) => state.profileReducer?.customerId ?? '';
