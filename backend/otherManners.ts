import type { FastifyInstance, FastifyRequest } from 'fastify';

import type { Order } from '@/records/order';

import { isPlainRecord } from './cms/library';
import { cmsInOtherManner, ownContentId } from './cms/otherManner';
import { allOrders } from './orders/book';
import type { OwedBy } from './shared/contract';
import { tenantCodes } from './shared/tenants';

/*
 * The same services as another chain might run them. Where `app/records/answers.ts` leaves
 * something open, they differ from our own here. Three more differences are built in elsewhere: each
 * call that places an order makes a new one, which ends the one before (`orders/placing.ts`), the
 * status of a gift card's purchase lags behind, too (`giftCards/routes.ts`), and records have fields
 * that the app does not know (`shared/contract.ts`).
 */

/** Answers with 201 instead of 200, wherever `answers.ts` allows it. */
function answerWith201(server: FastifyInstance, owedBy: OwedBy) {
  server.addHook('onSend', async (request, reply) => {
    if (reply.statusCode === 200 && owedBy(request)?.hasFreeStatus) reply.code(201);
  });
}

export const LAG_MILLIS = 2000;

/** What each caller last read, and since when it is out of date. */
const newLastReads = () => new Map<string, { shown: unknown; outdatedAt?: number }>();

const isRead = ({ method, url }: FastifyRequest) =>
  method === 'GET' || /\/(signed-in|(active-)?historical-orders)$/.test(url);

/** Records that customers change themselves. Only these lag behind after a change. */
const isTheirs = ({ url }: FastifyRequest) =>
  /\/(baskets|customers|jp-loyalty|orders|promotions)\//.test(url);

/** For a moment after its payment an order still says that it is unpaid. */
function isPaidUnseen({ server, method, url }: FastifyRequest): boolean {
  const id = method === 'GET' && /\/orders\/([\w-]+)/.exec(url)?.[1];
  return allOrders(server).some(
    ({ facts, payment, paidAt = 0 }) =>
      facts.id === id && payment === 'paid' && Date.now() - paidAt < LAG_MILLIS,
  );
}

/** For two seconds after a change, reads may return what was there before it. */
function lagBehind(server: FastifyInstance, owedBy: OwedBy) {
  server.addHook('onSend', async (request, reply, payload) => {
    if (!owedBy(request) || !isTheirs(request) || reply.statusCode >= 300) return payload;
    const reads = server.memory.of(newLastReads);
    const now = Date.now();
    if (!isRead(request)) {
      for (const read of reads.values()) read.outdatedAt ??= now;
      return payload;
    }
    // What is late already must not be kept for even longer.
    if (isPaidUnseen(request)) return payload;
    const key = `${request.method} ${request.url} ${request.headers.authorization}`;
    const last = reads.get(key);
    if (last?.outdatedAt && now - last.outdatedAt < LAG_MILLIS) return last.shown;
    reads.set(key, { shown: payload });
    return payload;
  });
  server.addHook('preSerialization', async (request, _reply, payload) =>
    isOrder(payload) && isPaidUnseen(request) ? { ...payload, status: 'staged' } : payload,
  );
}

type Change = (value: unknown, name: string) => unknown;

/** A copy in which `change` has seen every value, the innermost first. */
const changed = (value: unknown, change: Change): unknown =>
  value === undefined
    ? undefined
    : JSON.parse(JSON.stringify(value), (name, one) => change(one, name));

const prefixes = tenantCodes.map((code) => code.toUpperCase());
const digitsOf = (prefix: string) => [...prefix].map((letter) => letter.charCodeAt(0)).join('');
const ownStore = new RegExp(`^(${prefixes.join('|')})(?=\\d{3}$)`);
const otherStore = new RegExp(`^(${prefixes.map(digitsOf).join('|')})(?=\\d{3}$)`);
const prefixOf = (digits: string) => prefixes.find((prefix) => digitsOf(prefix) === digits)!;

const storeAsNumber: Change = (value, name) => {
  if (typeof value === 'string' && /id$/i.test(name) && ownStore.test(value))
    return Number(value.replace(ownStore, digitsOf));
  // Some answers are tables with store ids as keys.
  return isPlainRecord(value)
    ? Object.fromEntries(
        Object.entries(value).map(([key, one]) => [key.replace(ownStore, digitsOf), one]),
      )
    : value;
};

const storeAsOurs: Change = (value) =>
  ['string', 'number'].includes(typeof value) && otherStore.test(String(value))
    ? String(value).replace(otherStore, prefixOf)
    : value;

/** In the CMS a store's number is a text, because editors type it into a text field. */
const storeInContent: Change = (value, name) =>
  name === 'storeId' ? String(storeAsNumber(value, name)) : value;

/** AU101 is 6585101. */
function numberStores(server: FastifyInstance, owedBy: OwedBy) {
  server.addHook('preValidation', async (request) => {
    if (!owedBy(request)) return;
    for (const part of ['params', 'query', 'body'] as const)
      request[part] = changed(request[part], storeAsOurs);
  });
  server.addHook('preSerialization', async (request, _reply, payload) =>
    owedBy(request) ? changed(payload, storeAsNumber) : payload,
  );
}

/** Other words that an order has before one of ours. */
const wordsBefore: Record<string, string[]> = {
  'sent-to-pos-completed': ['ready-for-pos-injection'],
  checkedIn: ['checkedin-cooking', 'checkedIn-cooking', 'checkedIn-prepared'],
  'CheckedIn-Closed': ['checkedin-closed', 'checkedIn-closed'],
};

/** Statuses that orders of earlier days may have ended with, or stayed at. */
const endings = [
  ...['checkedin-not_collected', 'checkedin-remake', 'checkedin-abandoned', 'checkedIn-expired'],
  ...['cancelled', 'cancel', 'delivery_cancelled', 'delivered'],
  ...['refund-pending', 'refund-initiated', 'refund-progress', 'refund-success', 'refund-failed'],
  ...['payment-failed', 'payment-pending', 'sent-to-pos-failed', 'pos-validation-failed'],
  ...['staged-validation-failed', 'basket-validation-failed', 'staged', 'accepted', 'created'],
  ...['assigned', 'picked-up', 'out for delivery', 'arrived'],
  ...['dasher_dropped_off', 'driver_dropped_off'],
];

const DAY = 24 * 60 * 60;

/** The status words that each order has had. */
const newWords = () => ({ past: new Map<string, string>(), recent: new Map<string, string[]>() });

const isOrder = (value: unknown): value is Order =>
  typeof value === 'object' && value !== null && 'orderingDateTime' in value && 'status' in value;

/** Uses every word for an order's status once, and then the usual one. */
function sayEachStatusWord(server: FastifyInstance, owedBy: OwedBy) {
  function wordOf({ id, status, orderingDateTime }: Order): string {
    const { past, recent } = server.memory.of(newWords);
    if (orderingDateTime < Date.now() / 1000 - DAY) {
      const word = past.get(id) ?? endings[past.size % endings.length];
      past.set(id, word);
      return word;
    }
    const had = recent.get(id) ?? [];
    const word = wordsBefore[status]?.find((one) => !had.includes(one)) ?? status;
    recent.set(id, [...had, word]);
    return word;
  }
  server.addHook('preSerialization', async (request, _reply, payload) =>
    owedBy(request)
      ? changed(payload, (value) => (isOrder(value) ? { ...value, status: wordOf(value) } : value))
      : payload,
  );
}

/** Gives entries and their types other names, and adds some that the app does not know. */
function nameContentOtherwise(server: FastifyInstance) {
  const isContent = ({ url }: FastifyRequest) => url.startsWith('/spaces/');
  server.addHook('preValidation', async (request) => {
    const query = request.query as Record<string, string>;
    const asked = query['sys.id[in]'];
    if (isContent(request) && asked)
      query['sys.id[in]'] = asked.split(',').map(ownContentId).join(',');
  });
  server.addHook('preSerialization', async (request, _reply, payload) =>
    isContent(request) ? cmsInOtherManner(changed(payload, storeInContent)) : payload,
  );
}

export function takeOtherManners(server: FastifyInstance, owedBy: OwedBy) {
  answerWith201(server, owedBy);
  lagBehind(server, owedBy);
  sayEachStatusWord(server, owedBy);
  numberStores(server, owedBy);
  nameContentOtherwise(server);
}
