import type { ExclusionDescriptor } from '@/records/menu';
import type { OrderPlace } from '@/records/place';
import type { StoreRecord, StoreStatusRequest } from '@/records/store';
import * as types from '@/store/actionTypes';

export const getReorderStoreStatus = (data: StoreStatusRequest[], tenantId: string) => ({
  type: types.REORDER_STORE_STATUS,
  payload: { data, tenantId },
});

export const getReOrderAccepted = (payload: {
  tenantId: string;
  orderId: string;
  customerId: string;
  /** A card token. */
  CTO?: string;
}) => ({ type: types.RE_ORDER_ACCEPTED, payload });

export const reorderFetchMenuAction = (
  menuPayload: { tenantId: string; catalogName: string },
  exclusionPayload: ExclusionDescriptor,
  storeTimeZone?: string,
) => ({ type: types.REORDER_FETCH_MENU, menuPayload, exclusionPayload, storeTimeZone });

/** Where and how the order that the customer looks at shall be repeated. */
export const reorderStoreDisposition = (payload: {
  disposition?: string;
  store?: StoreRecord;
  geolocationResult?: OrderPlace[];
}) => ({ type: types.REORDER_STORE_DISPOSITION, payload });

/** While it is set, the store search leads back to the reorder. */
export const setReorder = (payload: { reorder: boolean }) => ({ type: types.SET_REORDER, payload });
