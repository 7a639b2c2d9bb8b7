/*
 * Joins the four tables of changes into one reducer. They share one flat object, so a later table
 * would replace an earlier handler for the same action type.
 */
import { RESET_STORE_DATA } from '@/store/actionTypes';
import { reducerFrom } from '@/store/reducerFrom';

import { orderContextChanges } from './orderContext';
import { requestChanges } from './requests';
import { screenChanges } from './screens';
import { searchChanges } from './search';
import { initialState } from './state';

/** Survives restarts, all but the tables of delivery districts. */
export const storesReducer = reducerFrom(initialState, {
  ...searchChanges,
  ...requestChanges,
  ...orderContextChanges,
  ...screenChanges,
  [RESET_STORE_DATA]: () => initialState,
});
