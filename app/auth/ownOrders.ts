import { accessToken } from '@/api/tokenProvider';
import { asyncStorageKeys } from '@/config/appConstants';
import { decrypt, encrypt } from '@/config/reader';
import type { Order } from '@/records/order';
import { answerTo } from '@/store/answerTo';
import { store } from '@/store/handle';
import { keptList } from '@/utils/device/keptList';
import { authentication } from '@/utils/ports';

import { forgetOrders } from './personalData';
import { updateCustomerIDforOrder } from './surroundings';

/** An order that was lately placed on this device. */
interface OwnOrder {
  id: string;
  /** Whom the back end knows it by. */
  customerId: string;
  /** A guest's, enciphered: it proves that the order is this device's to hand on. */
  token: string;
  /** Nobody else can take it over then. The phone number, enciphered, still opens it. */
  isMembers: boolean;
  phoneNumber: string;
  /** Of one that a guest has looked up, enciphered: only the member with this address takes it over. */
  email?: string;
  /** Of one under way: its page goes by it. */
  service?: string;
  /** Epoch seconds: by then nobody asks for it any more. */
  until: number;
}

/*
 * Which orders belong to whoever uses the device. The back end knows a guest by a token, and that
 * changes: when the guest's session ends, and when they sign in. The orders follow them.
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

/** Notes an order that the back end has just told of, if it is this customer's. */
export async function noteOwnOrder({ id, customer, ...order }: Order, isUnderWay: boolean) {
  const { isKnown, owner } = me();
  // While a token is renewed there is none. The order is soon read again.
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

/** Notes an order that a guest has found by its details: it goes along if they sign in as its customer. */
export async function noteFoundOrder({ id, customer }: Order) {
  const { isKnown, owner } = me();
  const entries = await ownOrders.read();
  if (!isKnown || owner.isMembers || !customer?.email || entries.some((own) => own.id === id))
    return;
  const found: OwnOrder = {
    ...{ id, customerId: customer.id, isMembers: false, token: '', phoneNumber: '' },
    email: encrypt(customer.email),
    until: nowInSeconds() + FOLLOWED_SECONDS,
  };
  await ownOrders.change((known) => [...known.filter(isRecent), found]);
}

/** The order under way that this customer placed last. */
export async function newestOwnOrder(): Promise<{ id: string; service: string } | undefined> {
  const { customerId } = me().owner;
  return (await ownOrders.read()).findLast(
    (order): order is OwnOrder & { service: string } =>
      order.customerId === customerId && Boolean(order.service) && isRecent(order),
  );
}

/** The phone number that opens an order of a member whose session has ended, until somebody signs in. */
export async function phoneNumberFor(orderId: string): Promise<string> {
  const order = (await ownOrders.read()).find(({ id }) => id === orderId);
  if (!order?.isMembers) return '';
  // While tokens are renewed or replaced nobody can say who it is.
  await accessToken({ asHeld: false }).catch(() => undefined);
  return me().owner.isMembers ? '' : plain(order.phoneNumber);
}

/** The orders of a member whose session has ended: whoever goes on as a guest still waits for them. */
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
  /** Another member has signed in. */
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

/** Gives the latest orders of this device to whoever uses it now. Answers the ids of those that changed hands. */
export function takeOrdersOver(): Promise<string[]> {
  underWay ??= takeOver().finally(() => (underWay = undefined));
  return underWay;
}
