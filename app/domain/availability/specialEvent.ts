import { useSelector } from 'react-redux';

import {
  GET_CART_AVAILABILITY,
  GET_SPECIAL_EVENT_ITEM_AVAILABILITY,
  GET_SPECIAL_EVENT_ITEM_AVAILABILITY_ERROR,
  GET_SPECIAL_EVENT_ITEM_AVAILABILITY_SUCCESS,
} from '@/store/actionTypes';

import { selectSpecialEvent, type SpecialEventItem, type SpecialEventPart } from '../selectors';

/**
 * Requests a store's stock for an event order, for a moment in epoch seconds and its slot as
 * "HHmm".
 */
const getSpecialEventItemAvailabilityAction = (
  storeId: string,
  selectedDate: number,
  selectedTime: string,
  forceUpdate: boolean,
) => ({
  type: GET_SPECIAL_EVENT_ITEM_AVAILABILITY,
  storeId,
  selectedDate,
  selectedTime,
  forceUpdate,
});

export default getSpecialEventItemAvailabilityAction;

/**
 * Marks the basket's stock as out of date. `useSetCartAvailabilityUseCase` updates it.
 * @public
 */
export const getCartAvailabilityAction = () => ({ type: GET_CART_AVAILABILITY });

export const setSpecialEventItemAvailabilityAction = (response: SpecialEventItem[]) => ({
  type: GET_SPECIAL_EVENT_ITEM_AVAILABILITY_SUCCESS,
  response,
});

export const specialEventItemAvailabilityFailed = () => ({
  type: GET_SPECIAL_EVENT_ITEM_AVAILABILITY_ERROR,
});

export const useGetSpecialEvent = (): SpecialEventPart => useSelector(selectSpecialEvent);
