/*
 * Registers the HTTP routes that create, read, change and validate baskets. Most go through
 * `route`, which loads the basket, lets a function change it in place, then prices it and answers;
 * `linesRoute` adds the upkeep that follows a change of lines. Creation stores the basket in the
 * server's memory, and no route writes it back later, so changes rely on `keptBasket` handing out
 * the stored object. A change that may be refused should therefore check everything before its
 * first write, as nothing is rolled back.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyInstance, FastifyRequest, HTTPMethods } from 'fastify';

import type { AddedLine, Basket, LineRequest, RequestedDateTime } from '@/records/basket';

import { kitchenOf } from '../catalogue';
import type { Shelf } from '../catalogue/lookup';
import { callerOf, needsToken } from '../identity/tokens';
import { accountOf, dealsOpenTo } from '../offers/ledger';
import { recordOf } from '../offers/records';
import { Refusal } from '../shared/errors';
import { needsHeaders } from '../shared/requests';
import { needsTenantId, tenantOf } from '../shared/tenants';
import { findShop } from '../stores/stores';
import { bodies } from './bodies';
import { refusalOf, validationOf } from './checks';
import { addCode, addOwnCodes } from './discounts';
import { forgetBasket, keptBasket, newBaskets, shelfFor, type KeptBasket } from './kept';
import { addLine, misfitsOf, newLine } from './lines';
import { hasFood, pack, setQuantity } from './packing';
import { priceBasket } from './pricing';

const base = '/ordering/:tenantCode/v1/baskets';
/**
 * These run in this order. Fastify validates the body before any preHandler, so a malformed body
 * is answered before a missing header or token.
 */
const preHandler = [
  needsHeaders('x-correlation-request-id', 'x-correlation-session-id'),
  needsTenantId,
  needsToken,
];

type Params = Record<'basketId' | 'lineId' | 'code' | 'customerId', string>;
type Wish = Pick<KeptBasket, 'service' | 'requestedDateTime'> &
  Partial<Pick<KeptBasket, 'deliveryAddress' | 'qrOrder'>>;

interface Change<Body> {
  kept: KeptBasket;
  shelf: Shelf;
  body: Body;
  params: Params;
  request: FastifyRequest;
}

/**
 * An order for now always gets the time 0, whatever the client sent. Two such orders then compare
 * as equal when the time is updated.
 */
const timeOf = ({ isForNow, futureDateTime }: RequestedDateTime) => ({
  isForNow,
  futureDateTime: isForNow ? 0 : Number(futureDateTime),
});

function fulfilmentOf(request: FastifyRequest, storeId: string, wish: Wish) {
  const shop = findShop(storeId);
  // A store of another tenant gets the same 404 as one that doesn't exist.
  if (shop?.tenantCode !== tenantOf(request)) {
    throw new Refusal(404, 'UNKNOWN_STORE', `There is no store ${storeId}`);
  }
  const { service, deliveryAddress } = wish;
  // The address is kept for a delivery that has address lines and is null otherwise. This also
  // turns the empty record that a move sends for other services into null.
  return {
    shop,
    service,
    requestedDateTime: timeOf(wish.requestedDateTime),
    deliveryAddress:
      (service === 'delivery' && deliveryAddress?.addressLines && deliveryAddress) || null,
  };
}

/**
 * After this the product's id is found under `Id`, whichever spelling the sender used.
 */
const withId = (line: AddedLine): LineRequest => ('id' in line ? { ...line, Id: line.id } : line);

function lineOf({ lines }: KeptBasket, lineId: string) {
  const line = lines.find(({ id }) => id === lineId);
  if (line) return line;
  throw new Refusal(404, 'UNKNOWN_LINE', `The basket has no line ${lineId}`);
}

/** An add-on is removed with the last line of the product that it belongs to. */
function removeLines(kept: KeptBasket, lineIds: string[]): Partial<Basket> {
  // All ids are looked up before anything is removed, so one unknown id leaves the basket as it
  // was.
  const going = lineIds.map((id) => lineOf(kept, id));
  const staying = kept.lines.filter((line) => !going.includes(line));
  // With two lines of a product and one add-on to it, removing one line keeps the add-on, and
  // removing both takes it along.
  const orphans = staying.filter(
    ({ unit: { item } }) =>
      going.some(({ itemId }) => itemId === item.parentId) &&
      !staying.some(({ itemId }) => itemId === item.parentId),
  );
  kept.lines = staying.filter((line) => !orphans.includes(line));
  // Only the add-ons are reported, since the customer named the other lines.
  if (orphans.length === 0) return {};
  return {
    removedAddOnItems: orphans.map(({ itemId, quantity, unit }) => ({
      itemId,
      itemName: unit.item.dname?.[0].value ?? unit.item.name,
      price: unit.unitPrice,
      quantity,
    })),
  };
}

/** The ordering service's baskets. Every answer but a refusal is the whole basket. */
export async function baskets(server: FastifyInstance) {
  /** A route about one basket. What it returns is laid over the answer. */
  function route<Body>(
    method: HTTPMethods,
    path: string,
    body: object | undefined,
    change: (given: Change<Body>) => Partial<Basket> | void,
  ) {
    server.route<{ Params: Params }>({
      method,
      url: `${base}/:basketId${path}`,
      schema: body && { body },
      preHandler,
      handler: async (request) => {
        const { params } = request;
        const kept = keptBasket(request, params.basketId);
        // The shelf is that of the store before the change. A change that moves the basket has to
        // fetch it again.
        const shelf = shelfFor(server, kept);
        const more = change({ kept, shelf, body: request.body as Body, params, request });
        // Pricing comes after the change, so the answer shows its effect. Fields returned by the
        // change win over those of the priced basket.
        return { ...priceBasket(server, kept), ...more };
      },
    });
  }

  /** A change of the lines takes gift cards and vouchers off. */
  const linesRoute: typeof route = (method, path, body, change) =>
    route<never>(method, `/line-items${path}`, body, (given) => {
      const { kept, shelf } = given;
      // This must be read before the change, because afterwards it can't be told whether the food
      // is the first. If the change throws, the cards stay and nothing is packed.
      const hadFood = hasFood(kept);
      const more = change(given);
      kept.cards = [];
      // A donation or a bag may be added just before the first food.
      if (hadFood || hasFood(kept) || method === 'DELETE') pack(kept, shelf, !hadFood);
      return more;
    });

  server.post<{ Body: Wish & { storeId: string; lang?: string } }>(
    base,
    { preHandler, schema: { body: bodies.creation } },
    async (request) => {
      const { storeId, lang, qrOrder } = request.body;
      const { customerId, isMember } = callerOf(request);
      const kept: KeptBasket = {
        ...kitchenOf(request),
        ...fulfilmentOf(request, storeId, request.body),
        ...{ id: randomUUID(), customerId, isMember, qrOrder, language: lang || undefined },
        ...{ lines: [], coupons: [], cards: [], donation: 0 },
      };
      // A refused basket is never stored. A delivery without an address gets through here and is
      // reported at validation.
      const refusal = refusalOf(server, kept);
      if (refusal) throw refusal;
      server.memory.of(newBaskets).set(kept.id, kept);
      return priceBasket(server, kept);
    },
  );

  server.post<{ Body: { id: string } }>(
    `${base}/validated`,
    { preHandler, schema: { body: bodies.validation } },
    async (request) => {
      const kept = keptBasket(request, request.body.id);
      // What counts is food, so a basket with other lines alone is refused as empty too.
      if (!hasFood(kept)) throw new Refusal(409, 'BSDE0012', 'The basket is empty');
      // Validation gets the same priced basket that is sent, so its verdict matches the amounts in
      // the answer.
      const basket = priceBasket(server, kept);
      return { ...basket, validationResult: validationOf(server, kept, basket) };
    },
  );

  server.get<{ Params: Params }>(
    `${base}/coupon-detail/:code/:catalog`,
    { preHandler },
    async (request) => {
      const wanted = request.params.code.toUpperCase();
      const { customerId, isMember } = callerOf(request);
      const kitchen = kitchenOf(request);
      // The search covers just the deals open to this caller, so any other code gives the same 404
      // as an unknown one.
      const all = dealsOpenTo(accountOf(server, customerId), kitchen.tenantCode, isMember);
      const deal = all.find(({ code }) => code === wanted);
      if (deal) return recordOf(deal, kitchen);
      throw new Refusal(404, 'BSCE0001', 'There is no such code');
    },
  );

  route('GET', '', undefined, () => undefined);
  // The basket was loaded before it is forgotten, so the answer still shows it. `void` drops the
  // result of the call, which would otherwise be laid over the answer.
  route('DELETE', '', undefined, ({ kept }) => void forgetBasket(server, kept.id));

  linesRoute<AddedLine[]>('POST', '', bodies.lines, ({ kept, shelf, body }) => {
    const asked = body.map(withId);
    // Every line is built before the first one is added, so if `newLine` throws for one product,
    // none of the others gets in.
    const lines = asked.map((line) => newLine(kept, line, shelf));
    for (const line of lines) addLine(kept, line);
    addOwnCodes(kept, asked);
  });
  linesRoute<LineRequest>('PUT', '/:lineId', bodies.line, ({ kept, shelf, body, params }) => {
    const line = lineOf(kept, params.lineId);
    const { parentId, recommendationType } = line.asked;
    // The parent and the recommendation come from the original request, as an edit needn't repeat
    // them. If the body has them, its values win because it is spread last.
    const edited = newLine(kept, { parentId, recommendationType, ...body }, shelf);
    // The line keeps its id and its place in the basket, so the client can go on using the id it
    // knows.
    Object.assign(line, edited, { id: line.id });
  });
  linesRoute<LineRequest>('PUT', '/:lineId/quantity-updated', bodies.quantity, (given) => {
    const { kept, shelf, body, params } = given;
    setQuantity(kept, lineOf(kept, params.lineId), body.quantity, shelf);
  });
  linesRoute('DELETE', '/:lineId', undefined, ({ kept, params }) =>
    removeLines(kept, [params.lineId]),
  );
  linesRoute<string[]>('DELETE', '', bodies.lineIds, ({ kept, body }) => removeLines(kept, body));
  // Fastify prefers a fixed path to a parameter, so `cleared` isn't taken for a line id. The cards
  // go as with any change of lines, while the donation stays.
  linesRoute('DELETE', '/cleared', undefined, ({ kept }) => {
    Object.assign(kept, { lines: [], coupons: [] });
  });

  route<Wish & { storeID: string }>('PUT', '/store-disposition-updated', bodies.move, (given) => {
    const { kept, body, request } = given;
    const wish = fulfilmentOf(request, body.storeID, body);
    const refusal = refusalOf(server, wish);
    // An invalid address is thrown as an error. Any other refusal is returned with its code over
    // the basket, which stays at its old store.
    if (refusal?.status === 400) throw refusal;
    if (refusal) return { errorCode: refusal.errorCode, ...refusal.details };

    // The new store has to be set before the shelf is fetched, or the lines would be packed and
    // checked against the old one. Cards are taken off, as with a change of lines.
    Object.assign(kept, wish, { cards: [] });
    const shelf = shelfFor(server, kept);
    pack(kept, shelf, false);
    // The move stands even if some lines don't fit the new store. They are reported here, not
    // removed.
    const refusals = misfitsOf(kept, shelf).map((misfit) => misfit.refusal);
    // Customers see the second text up to its full stop. The missing options follow that.
    const errors = [
      'Some lines are not sold at this store',
      `${refusals[0]?.message}. ${refusals.flatMap(({ details }) => details.optionId ?? []).join(' ')}`,
    ];
    // The basket is priced again for the verdict, as its store has changed. The errors are sent
    // only if a line was refused, so the text built without one never leaves the server.
    return {
      validationResult: validationOf(server, kept, priceBasket(server, kept)),
      ...(refusals.length > 0 && { errorCode: refusals[0].errorCode, errors }),
    };
  });

  route<RequestedDateTime>(
    'PUT',
    '/order-ready-datetime-updated',
    bodies.time,
    ({ kept, body }) => {
      const requestedDateTime = timeOf(body);
      // The new time is tried on a copy, so a refusal leaves the basket untouched.
      const refusal = refusalOf(server, { ...kept, requestedDateTime });
      if (refusal) throw refusal;
      // This has to be compared before the new time is assigned. Changing from now to now compares
      // 0 with 0 and keeps the cards.
      const isNewTime = requestedDateTime.futureDateTime !== kept.requestedDateTime.futureDateTime;
      Object.assign(kept, { requestedDateTime }, isNewTime && { cards: [] });
    },
  );

  route('PUT', '/customer-updated/:customerId', undefined, ({ kept, params, request }) => {
    // The new owner comes from the token, and the id in the path must agree with it. Membership is
    // updated too, as deals for members depend on it.
    const { customerId, isMember } = callerOf(request);
    if (params.customerId !== customerId) {
      throw new Refusal(403, 'NOT_YOURS', 'A basket can only be handed to oneself');
    }
    Object.assign(kept, { customerId, isMember });
  });

  route<{ couponCode: string }>('POST', '/coupons', bodies.code, ({ kept, shelf, body }) =>
    addCode(server, kept, body.couponCode.trim(), shelf),
  );
  route('DELETE', '/coupons/:code', undefined, ({ kept, params }) => {
    const code = params.code.toUpperCase();
    // Coupons are searched before cards. `codes` is the basket's own array, so the splice below
    // removes the code from the basket itself.
    const codes = [kept.coupons, kept.cards].find((held) => held.includes(code));
    if (!codes) throw new Refusal(404, 'BSCE0001', 'The basket has no such code');
    codes.splice(codes.indexOf(code), 1);
  });

  // The amount replaces the earlier donation and isn't added to it, so 0 takes the donation off.
  route<{ donationAmount: number }>('POST', '/addlumen-total-updated', bodies.donation, (given) => {
    given.kept.donation = given.body.donationAmount;
  });
}
