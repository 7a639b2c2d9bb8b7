import { accessToken } from '@/api/tokenProvider';
import { asyncStorageKeys } from '@/config/appConstants';
import { decrypt, encrypt } from '@/config/reader';
import type { Order } from '@/records/order';
import { answerTo } from '@/store/answerTo';
import { store } from '@/store/handle';
import { keptList } from '@/utils/device/keptList';
import { authentication } from '@/utils/ports';

import { updateCustomerIDforOrder } from './memberActions';
import { forgetOrders } from './personalData';

/** An order that was lately placed on this device. */
interface OwnOrder {
  id: string;
  /** The id under which the back end knows the order's customer. */
  customerId: string;
  /** A guest's token, enciphered. It proves that this device may pass the order on. */
  token: string;
  /** A member's order: nobody else can take it over. Its phone number still opens it. */
  isMembers: boolean;
  phoneNumber: string;
  /** Of an order that a guest has looked up: only a member with this address gets it. Enciphered. */
  email?: string;
  /** Set while the order is under way: its page depends on the order type. */
  service?: string;
  /** Epoch seconds. After this time the entry is dropped. */
  until: number;
}

/*
 * The orders that belong to the person who uses this device. The back end knows a guest by a token,
 * which changes when the guest's session ends and when they sign in. The orders then move to the
 * new one.
 */
const ownOrders = keptList<OwnOrder>(asyncStorageKeys.OWN_ORDERS);

const FOLLOWED_SECONDS = 3 * 60 * 60;
const nowInSeconds = () => Math.floor(Date.now() / 1000);
const isRecent = ({ until }: OwnOrder) => until > nowInSeconds();

function me() {
  const { customerId = '', accessToken: held, email, phoneNumber } = authentication();
  const isMembers = Boolean(email || phoneNumber);
  const token = isMembers || !held ? '' : encrypt(held);
  return { isKnown: Boolean(held), email, owner: { customerId, isMembers, token } };
}

const plain = (enciphered: string): string => {
  try {
    return decrypt(enciphered);
  } catch {
    return '';
  }
};

/** Notes an order that the back end has just returned, if it is this customer's. */
export async function noteOwnOrder({ id, customer, ...order }: Order, isUnderWay: boolean) {
  const { isKnown, owner } = me();
  // While a token is renewed nobody knows the customer. The order is soon read again.
  if (!isKnown || customer?.id !== owner.customerId) return;
  const known = (await ownOrders.read()).find((entry) => entry.id === id);
  const phoneNumber = customer.phoneNumber ?? '';
  const service = isUnderWay ? order.service : undefined;
  const isNoted =
    known?.customerId === owner.customerId &&
    known.service === service &&
    plain(known.phoneNumber) === phoneNumber;
  if (isNoted) return;

  const due = order.fulfillmentDateTime || order.requestedDateTime?.futureDateTime;
  const until = (due || nowInSeconds()) + FOLLOWED_SECONDS;
  if (until < nowInSeconds()) return;
  await ownOrders.change((entries) => [
    ...entries.filter((entry) => entry.id !== id && isRecent(entry)),
    { id, ...owner, phoneNumber: encrypt(phoneNumber), service, until },
  ]);
}

/**
 * Notes an order that a guest has looked up: they keep it if they sign in as its customer. A member whose
 * session has ended opens it so without a sign-in.
 */
export async function noteFoundOrder({ id, customer }: Order) {
  const { isKnown, owner } = me();
  const isGuests = (own: OwnOrder) => own.id === id && !own.isMembers && isRecent(own);
  if (!isKnown || owner.isMembers || !customer?.email || (await ownOrders.read()).some(isGuests))
    return;
  const found: OwnOrder = {
    ...{ id, customerId: customer.id, isMembers: false, token: '', phoneNumber: '' },
    email: encrypt(customer.email),
    until: nowInSeconds() + FOLLOWED_SECONDS,
  };
  await ownOrders.change((known) => [
    ...known.filter((own) => own.id !== id && isRecent(own)),
    found,
  ]);
}

/** The order under way that this customer placed last. */
export async function newestOwnOrder(): Promise<{ id: string; service: string } | undefined> {
  const { customerId } = me().owner;
  return (await ownOrders.read()).findLast(
    (order): order is OwnOrder & { service: string } =>
      order.customerId === customerId && Boolean(order.service) && isRecent(order),
  );
}

/** The phone number that opens an order of a member whose session has ended. Else empty. */
export async function phoneNumberFor(orderId: string): Promise<string> {
  const order = (await ownOrders.read()).find(({ id }) => id === orderId);
  if (!order?.isMembers) return '';
  // Only a valid token tells who the user is.
  await accessToken({ asHeld: false }).catch(() => undefined);
  return me().owner.isMembers ? '' : plain(order.phoneNumber);
}

/**
 * The phone number that opens an order which this guest placed here, and which has become a member's since:
 * they have signed in on another phone. Else empty.
 */
export async function phoneNumberGiven(orderId: string): Promise<string> {
  const { customerId, isMembers } = me().owner;
  const order = (await ownOrders.read()).find(({ id }) => id === orderId);
  return !isMembers && order?.customerId === customerId ? plain(order.phoneNumber) : '';
}

/** Orders of a member whose session has ended: that person still waits for them, now as a guest. */
export async function ordersLeftByMember(): Promise<string[]> {
  const ids = (await ownOrders.read()).filter(isRecent).map(({ id }) => id);
  const numbers = await Promise.all(ids.map(phoneNumberFor));
  return ids.filter((_, place) => numbers[place]);
}

async function takeOver(): Promise<string[]> {
  const { isKnown, email: own, owner } = me();
  const { customerId, isMembers } = owner;
  const tenantId = store?.getState().tenantReducer.tenantId ?? '';
  const isForeign = (order: OwnOrder) => order.customerId !== customerId;
  /** The order of a member, while another member is signed in. */
  const isOver = (order: OwnOrder) => isMembers && order.isMembers && isForeign(order);
  const isForMe = ({ isMembers: isKept, email }: OwnOrder) =>
    !isKept && (!email || plain(email).toLowerCase() === own?.toLowerCase());
  const found = (await ownOrders.read()).filter(isForeign);
  if (!store || !isKnown || found.length === 0) return [];

  const taken: string[] = [];
  for (const { id: orderId, token: held } of found.filter(isRecent).filter(isForMe)) {
    const formerToken = plain(held);
    const asked = updateCustomerIDforOrder({ tenantId, customerId, orderId, formerToken });
    if ((await answerTo(store.dispatch, asked)).ok) taken.push(orderId);
  }
  await ownOrders.change((entries) =>
    entries
      .map((order) => (taken.includes(order.id) ? { ...order, ...owner, email: undefined } : order))
      .filter((order) => !isOver(order)),
  );
  const left = found.filter(isOver).map(({ id }) => id);
  if (left.length > 0) await forgetOrders(left);
  return taken;
}

let underWay: Promise<string[]> | undefined;

/** Moves this device's latest orders to the present customer. Returns the ids of moved ones. */
export function takeOrdersOver(): Promise<string[]> {
  underWay ??= takeOver().finally(() => (underWay = undefined));
  return underWay;
}
