import type { Dispatch } from 'redux';

import { ordersLeftByMember } from '@/auth/ownOrders';
import type { Order } from '@/records/order';
import { answerTo } from '@/store/answerTo';
import { authentication } from '@/utils/ports';
import { tenantOption } from '@/utils/sharedState';

import { getPostOrderTracker } from '../actions/postOrder';
import { mayStand } from '@/utils/ordering/orderStatus';
import {
  forgetGuestOrders,
  getGuestOrderById,
  getGuestOrders,
  type GuestOrder,
  saveGuestOrder,
} from './store';

/**
 * An order tells who the guest is and where they live. So it is kept only where the device shows it,
 * and not if somebody has signed in, perhaps while it was being read.
 */
async function keep(order: GuestOrder): Promise<void> {
  const { email, phoneNumber } = authentication();
  const isGuest = !email && !phoneNumber;
  const isShown =
    isGuest && tenantOption('componentOptions.homePage.enableGuestOrderTracking', false);
  await (isShown ? saveGuestOrder(order) : forgetGuestOrders());
}

/**
 * Reads a guest's order and keeps it on the device. Answers the kept one when the read fails.
 * Unless it `isBackground`, the answer also becomes the followed order.
 */
export async function fetchGuestOrderStatus(
  orderId: string,
  otu: string | undefined,
  tenantId: string,
  dispatch: Dispatch,
  isBackground = true,
): Promise<GuestOrder | null> {
  if (!orderId || !tenantId) return null;
  const stored = await getGuestOrderById(orderId);
  const Email = /[?&]PhoneNo=([^&]+)/.exec(otu ?? '')?.[1] ?? stored?.customer?.phoneNumber ?? null;
  const read = await answerTo<Order>(
    dispatch,
    getPostOrderTracker({ tenantId, orderId, Email, isBackground, isPoll: true }),
  );
  if (!read.ok) return stored;

  const order = { ...stored, ...read.response, lastChecked: new Date().toISOString() };
  await keep(order);
  return order;
}

/**
 * Keeps an order that a guest has just placed. At once, for the device is their only way back to
 * it, and the read that follows may fail or be cut short.
 */
export async function keepGuestOrder(order: Order, tenantId: string, dispatch: Dispatch) {
  await keep(order);
  await fetchGuestOrderStatus(order.id, order.otu, tenantId, dispatch);
}

/** A session that ended by itself leaves the member's orders to the guest who goes on. */
export async function keepOrdersLeftByMember(tenantId: string, dispatch: Dispatch): Promise<void> {
  const kept = await getGuestOrders();
  const left = (await ordersLeftByMember()).filter((left) => kept.every(({ id }) => id !== left));
  for (const orderId of left) {
    const asked = { tenantId, orderId, Email: null, isBackground: true, isPoll: true };
    const read = await answerTo<Order>(dispatch, getPostOrderTracker(asked));
    // The device notes an order before it is paid: it may never have been placed.
    if (read.ok && mayStand(read.response)) await keep(read.response);
  }
}
