import { call } from 'redux-saga/effects';

import { tenantHeaders } from '@/api/callerHeaders';
import type { ExtraHeaders } from '@/api/types';
import type { Answer } from '@/api/worker';
import { noteOwnOrder } from '@/auth/ownOrders';
import type { Order } from '@/records/order';
import { authentication } from '@/utils/ports';

import { isOver, mayStand } from '../rules/status';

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

/** For requests that are owed nothing but a status. */
export const isYes = ({ status }: Answer): boolean => status >= 200 && status < 300;

export const isList = (answer: Answer): boolean => isYes(answer) && Array.isArray(answer.response);

/** The device knows its own orders: they follow the customer when the back end takes them for another. */
export function* noteOwner(order: Order) {
  yield call(noteOwnOrder, order, mayStand(order) && !isOver(order.status));
}
