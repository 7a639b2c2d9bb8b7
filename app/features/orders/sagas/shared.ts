import { call } from 'redux-saga/effects';

import { tenantHeaders } from '@/api/callerHeaders';
import type { ExtraHeaders } from '@/api/types';
import type { Answer } from '@/api/worker';
import { noteOwnOrder } from '@/auth/ownOrders';
import type { Order } from '@/records/order';
import { authentication } from '@/utils/ports';

import { isOver, mayStand } from '@/utils/ordering/orderStatus';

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

/** For requests whose answer needs nothing but a good status. */
export const isYes = ({ status }: Answer): boolean => status >= 200 && status < 300;

export const isList = (answer: Answer): boolean => isYes(answer) && Array.isArray(answer.response);

/** Notes that an order is this device's, so that it can follow the customer when they sign in or out. */
export function* noteOwner(order: Order) {
  yield call(noteOwnOrder, order, mayStand(order) && !isOver(order.status));
}
