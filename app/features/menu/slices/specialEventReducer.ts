/*
 * Keeps the stock of products for an event order, together with its loading and error flags. A
 * request raises `isLoading`, and the matching success or error action lowers it.
 */
import type { SpecialEventItem, SpecialEventPart } from '@/domain/selectors';
import * as types from '@/store/actionTypes';
import { reducerFrom } from '@/store/reducerFrom';

type SpecialEventState = Required<SpecialEventPart>;

declare module '@/store/types' {
  interface RootState {
    specialEventReducer: SpecialEventState;
  }
}

/** What the store has left of each product for an event order. */
export const specialEventReducer = reducerFrom<SpecialEventState>(
  { specialEventItemAvailability: [], error: false, isLoading: false },
  {
    [types.GET_SPECIAL_EVENT_ITEM_AVAILABILITY]: () => ({ isLoading: true }),
    // The cart's own request raises the same flag, yet only the two outcome actions below lower
    // it.
    [types.GET_CART_AVAILABILITY]: () => ({ isLoading: true }),
    [types.GET_SPECIAL_EVENT_ITEM_AVAILABILITY_SUCCESS]: (
      _,
      { response }: { response: SpecialEventItem[] },
    ) => ({ specialEventItemAvailability: response, error: false, isLoading: false }),
    // Names no list, whereas success replaces the list whole and resets `error`.
    [types.GET_SPECIAL_EVENT_ITEM_AVAILABILITY_ERROR]: () => ({ error: true, isLoading: false }),
  },
);
