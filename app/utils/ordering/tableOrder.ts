import { configKeyCatalogue as keys } from '@/config/keys';
import { config } from '@/config/reader';
import type { StoreRecord } from '@/records/store';
import { QR_CODE_SCAN_TIME } from '@/store/actionTypes';

import { dispatchPlain, sharedState } from '../sharedState';
import { DayJsUtil } from '../time/dateTime';

const DEFAULT_VALIDITY_MINUTES = 30;

interface TableOrder {
  getStoreId?: (store?: StoreRecord | null) => string | undefined;
  disposition?: string;
  storeId?: string;
}

/**
 * Marks a basket as ordered from a table whose code the customer scanned. A scan counts for its
 * store and order type and for a limited time; one that no longer counts is forgotten.
 */
export function checkQROrder({ getStoreId, disposition, storeId }: TableOrder) {
  const { cartReducer, storesReducer } = sharedState();
  const qrScannedTime = cartReducer?.qrCodeScanTime;
  if (!qrScannedTime) return undefined;

  // The value may name its unit: "10 minutes".
  const minutes = parseInt(config(keys.QR_CODE_VALID_TIME_MINS, ''), 10);
  const validity = (Number.isNaN(minutes) ? DEFAULT_VALIDITY_MINUTES : minutes) * 60;
  const isSameOrder =
    getStoreId !== undefined &&
    getStoreId(storesReducer?.store) === storeId &&
    storesReducer?.disposition === disposition;
  if (isSameOrder && DayJsUtil.nowInEpoch() - qrScannedTime < validity) {
    return { qrOrder: { isQROrder: true, qrScannedTime } };
  }
  dispatchPlain({ type: QR_CODE_SCAN_TIME, time: 0 });
  return undefined;
}
