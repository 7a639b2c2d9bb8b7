import { asyncStorageKeys } from '@/config/appConstants';
import { decrypt, encrypt } from '@/config/reader';
import type { Order } from '@/records/order';
import { answerTo } from '@/store/answerTo';
import { store } from '@/store/handle';
import { keptList } from '@/utils/device/keptList';
import { authentication } from '@/utils/ports';

import { updateCustomerIDforOrder } from './surroundings';

/** An order under way that was placed on this device. */
interface OwnOrder {
  id: string;
  /** Whom the back end knows it by. */
  customerId: string;
  /** Nobody else can take it over then. The phone number, enciphered, still opens it. */
  isMembers: boolean;
  phoneNumber: string;
  /** Of one that has been placed: its page goes by it. */
  service?: string;
  /** Epoch seconds: by then it is over. */
  until: number;
}

/*
 * Which orders belong to whoever uses the device. The back end knows a guest by a token, and that
 * changes: when the guest's session ends, and when they sign in. The orders follow them.
 */
const ownOrders = keptList<OwnOrder>(asyncStorageKeys.OWN_ORDERS);

const FOLLOWED_SECONDS = 3 * 60 * 60;
const nowInSeconds = () => Math.floor(Date.now() / 1000);
const isOpen = ({ until }: OwnOrder) => until > nowInSeconds();

function me() {
  const { customerId = '', email, phoneNumber } = authentication();
  return { customerId, isMembers: Boolean(email || phoneNumber) };
}

const plainNumber = ({ phoneNumber }: OwnOrder): string => {
  try {
    return decrypt(phoneNumber);
  } catch {
    return '';
  }
};

/**
 * Notes what the back end has just said of an order: whether it is this customer's and still open,
 * and whether it `stands`.
 */
export async function noteOwnOrder(
  { id, customer, ...order }: Order,
  isOver: boolean,
  stands = false,
): Promise<void> {
  const { customerId, isMembers } = me();
  const isMine = customerId !== '' && customer?.id === customerId && !isOver;
  const known = (await ownOrders.read()).find((entry) => entry.id === id);
  const phoneNumber = customer?.phoneNumber ?? '';
  const service = stands ? order.service : undefined;
  const isNoted =
    known?.customerId === customerId &&
    known.service === service &&
    plainNumber(known) === phoneNumber;
  if (isMine ? isNoted : !isOver || !known) return;

  const due = order.fulfillmentDateTime || order.requestedDateTime?.futureDateTime || 0;
  const until = Math.max(due, nowInSeconds()) + FOLLOWED_SECONDS;
  const mine = { id, customerId, isMembers, phoneNumber: encrypt(phoneNumber), service, until };
  await ownOrders.change((entries) => [
    ...entries.filter((entry) => entry.id !== id && isOpen(entry)),
    ...(isMine ? [mine] : []),
  ]);
}

/** The order under way that this customer placed last. */
export async function newestOwnOrder(): Promise<{ id: string; service: string } | undefined> {
  const { customerId } = me();
  return (await ownOrders.read()).findLast(
    (order): order is OwnOrder & { service: string } =>
      order.customerId === customerId && Boolean(order.service) && isOpen(order),
  );
}

/** The phone number that opens an order of a member whose session has ended. */
export async function phoneNumberFor(orderId: string): Promise<string> {
  const order = (await ownOrders.read()).find(({ id }) => id === orderId);
  const isGone = order?.isMembers && order.customerId !== me().customerId;
  return isGone ? plainNumber(order) : '';
}

async function takeOver(): Promise<string[]> {
  const { customerId, isMembers } = me();
  const tenantId = store?.getState().tenantReducer.tenantId ?? '';
  const isForeign = (order: OwnOrder) => order.customerId !== customerId;
  const found = (await ownOrders.read()).filter((order) => isForeign(order) && isOpen(order));
  if (!store || !customerId || found.length === 0) return [];

  const taken: string[] = [];
  for (const { id: orderId, isMembers: isKept } of found) {
    if (isKept) continue;
    const asked = updateCustomerIDforOrder({ tenantId, customerId, orderId });
    if ((await answerTo(store.dispatch, asked)).ok) taken.push(orderId);
  }
  await ownOrders.change((entries) =>
    entries
      .map((order) => (taken.includes(order.id) ? { ...order, customerId, isMembers } : order))
      // Another member has signed in.
      .filter((order) => !(isMembers && order.isMembers && isForeign(order))),
  );
  return taken;
}

let underWay: Promise<string[]> | undefined;

/** Gives the open orders of this device to whoever uses it now. Answers the ids of those that changed hands. */
export function takeOrdersOver(): Promise<string[]> {
  underWay ??= takeOver().finally(() => (underWay = undefined));
  return underWay;
}
