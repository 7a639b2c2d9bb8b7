/*
 * Checks the name a customer gives an order, then either hands the order to the caller's
 * addFavOrder or reports why not. The returned record tells the dialog whether to close or to stay
 * open with an error.
 */
import { occasionRegex } from '@/config/expressions';

import { translate } from '../language/translation';

interface FavouriteCustomer {
  customerId: string;
  tenantId: string;
  phoneNumber: string;
}

interface FavouriteOrder<Done> {
  tenantReducer?: { tenantId?: string } | null;
  addFavOrder: (
    customer: FavouriteCustomer,
    order: { orderId?: string; name: string },
    onSuccess?: Done,
  ) => void;
  customerInfo?: { customerId?: string } | null;
  orderName?: string;
  /** The place of the order in `historyItems`, or its id. */
  lineItemId?: string | number;
  historyItems?: { id?: string }[] | Record<string, { id?: string }>;
  /** Names in use, in capitals. */
  occasionNameArr?: string[];
  phoneNumber?: string;
  favSuccessCallback?: Done;
  orderId?: string;
  setErrorMsgFunc?: (message: string) => void;
  regexPattern?: RegExp;
}

/** What the naming dialog shows next. */
type NamingDialog =
  | { isVisibleModal: false }
  | { isVisibleModal: true; isShowingError: true; focus: true; errorMsg: string };

/** Keeps an order under a name of the customer's own, unless the name cannot be used. */
export function createFavOrder<Done>({
  tenantReducer,
  addFavOrder,
  customerInfo,
  orderName = '',
  lineItemId = '',
  historyItems = [],
  occasionNameArr = [],
  phoneNumber = '',
  favSuccessCallback,
  orderId,
  setErrorMsgFunc,
  regexPattern = occasionRegex,
}: FavouriteOrder<Done>): NamingDialog {
  // Serves the checks alone: " Lunch " is compared as "LUNCH", but addFavOrder receives the name
  // as typed.
  const name = orderName.trim().toUpperCase();
  const isValid = regexPattern.test(name);
  const isInUse = occasionNameArr.includes(name);
  const customerId = customerInfo?.customerId;

  if (isValid && !isInUse && customerId) {
    // Indexing works alike for an array with a position and a record with an id. An explicit
    // orderId still takes precedence, and lineItemId itself is the last resort.
    const fromHistory = (historyItems as Record<string, { id?: string } | undefined>)[lineItemId];
    addFavOrder(
      { customerId, tenantId: tenantReducer?.tenantId ?? '', phoneNumber },
      { orderId: orderId || fromHistory?.id || String(lineItemId), name: orderName },
      favSuccessCallback,
    );
    return { isVisibleModal: false };
  }

  // A name that breaks the pattern is reported as invalid even if it is also in use.
  const errorMsg = translate(
    isValid && isInUse ? 'nameExistMsg' : name ? 'invalidMsg' : 'emptyMsg',
  );
  setErrorMsgFunc?.(errorMsg);
  return { isVisibleModal: true, isShowingError: true, focus: true, errorMsg };
}
