import { call } from 'redux-saga/effects';

import { tenantHeaders } from '@/api/callerHeaders';
import type { ExtraHeaders } from '@/api/types';
import type { Answer } from '@/api/worker';
import { noteOwnOrder } from '@/auth/ownOrders';
import type { Order } from '@/records/order';
import { authentication } from '@/utils/ports';

import { isBeingPlaced, isOver, mayStand } from '../rules/status';

interface Caller {
  tenantId?: string;
  customerId?: string | null;
}

/** Guests order too: these headers say whether the token is a member's. */
export function callerHeaders(caller: Caller): ExtraHeaders {
  const { email, phoneNumber } = authentication();
  return {
    ...tenantHeaders(caller),
    'x-is-registered-user': String(Boolean(email || phoneNumber)),
    'x-user-id': caller.customerId || undefined,
  };
}

export const isList = ({ status, response }: Answer): boolean =>
  status === 200 && Array.isArray(response);

/** The device knows its own orders: they follow the customer when the back end takes them for another. */
export function* noteOwner(order: Order) {
  const { status } = order;
  const isUnderWay = isBeingPlaced(status) || !isOver(status);
  yield call(noteOwnOrder, order, mayStand(order) && isUnderWay);
}
