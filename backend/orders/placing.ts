/*
 * Turns a basket into an order and carries it to the point of payment. Both creating and
 * validating price the caller's basket anew, apply the tip and other choices, check them and write
 * the result into the kept order with `refresh`. Creating reuses the basket's live order where it
 * can, while validating also settles cash and zero totals through `markPaid`. A problem with the
 * basket comes back inside a normal reply; a wrong choice or a wrong caller is thrown as a
 * `Refusal`.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';

import { paymentWords } from '@/config/sharedConstants/paymentWords';
import type {
  CreateOrderRequest,
  OrderChoices,
  OrderReply,
  ValidateOrderRequest,
} from '@/records/order';

import { validationOf } from '../baskets/checks';
import { keptBasket } from '../baskets/kept';
import { priceBasket } from '../baskets/pricing';
import { customerOf } from '../customers/records';
import { callerOf } from '../identity/tokens';
import { asOrdered } from '../otherManners/prices';
import { paymentsAt } from '../payments/gateways';
import { Refusal } from '../shared/errors';
import { tenantOf } from '../shared/tenants';
import type { Shop } from '../stores/stores';
import { collectionPointsOf } from '../stores/summary';
import { allOrders, keepOrder, type KeptOrder, keptOrder } from './book';
import { withBody } from './following';
import { customerFacts, factsFrom, type NewFacts, withChoices } from './fromBasket';
import { currentStep } from './life';
import { markPaid, ownKeptOrder, stateOfPayment } from './payment';
import { recordOf } from './record';
import { meetFate } from './steering';

const { payByCash } = paymentWords;

/**
 * Shared by both routes, of which only validation requires tenders. `minItems` guarantees the
 * first tender that validation takes from the list, and tips cannot be negative.
 */
const choicesSchema = {
  driverTippingCharge: { type: 'integer', minimum: 0 },
  addressLines: { type: 'array', items: { type: 'string' } },
  tenders: {
    type: 'array',
    minItems: 1,
    items: {
      type: 'object',
      required: ['type', 'amount'],
      properties: { type: { type: 'string' }, amount: { type: 'integer' } },
    },
  },
};

/**
 * An order given up no longer holds its basket: creating passes over it and makes a new one, and
 * validating it is refused.
 */
const isGivenUp = (kept: KeptOrder) =>
  ['cancelled', 'refund-success', 'sent-to-pos-failed'].includes(currentStep(kept).status) ||
  currentStep(kept).name === 'voucher-failed';

/**
 * Pending counts as well as paid, because an order must not be priced anew while a payment for it
 * is under way.
 */
const isSpokenFor = (kept: KeptOrder) => ['pending', 'paid'].includes(stateOfPayment(kept));

/**
 * Expects facts that already include the choices, and looks at the first tender only. With a
 * basket of 2000, a tip of 300 and a total of 2500, it accepts 2500 or 2300. If the total is no
 * more than the tip, the amount is not compared.
 */
function checkChoices(facts: NewFacts, shop: Shop, choices: OrderChoices) {
  const { tenders: [tender] = [], collectionPoint, driverTippingCharge: tip = 0 } = choices;
  if (tip > 0 && !facts.driverTippingChargeType) {
    throw new Refusal(409, 'NO_TIPS', 'This order takes no tip');
  }
  const points = collectionPointsOf(shop, facts.service).map(({ name }) => name);
  if (collectionPoint?.name && !points.includes(collectionPoint.name)) {
    throw new Refusal(409, 'UNKNOWN_COLLECTION_POINT', `There is only ${points.join(', ')}`);
  }
  // Before there is an order, the app knows only what the basket costs.
  const amounts = [facts.total, facts.basketTotal + tip];
  // If there is no payment for the food, the app sends an amount of its own, which is not checked.
  if (tender && facts.total > tip && !amounts.includes(tender.amount)) {
    throw new Refusal(409, 'WRONG_AMOUNT', `The total is ${facts.total}, not ${tender.amount}`);
  }
}

function checkTender({ tenantCode, id }: Shop, type: string) {
  // Lets the spellings differ: 'credit-card', 'Credit Card' and 'CREDIT_CARD' all become
  // 'creditcard'.
  const plain = (word: string) => word.replace(/[-_\s]/g, '').toLowerCase();
  const { allowedTenders } = paymentsAt(tenantCode, id);
  if (!allowedTenders.map(plain).includes(plain(type))) {
    throw new Refusal(409, 'UNKNOWN_TENDER', `This store takes ${allowedTenders.join(', ')}`);
  }
}

/** The caller's basket as an order, at the present prices. */
function priced(server: FastifyInstance, request: FastifyRequest, basketId: string) {
  const held = keptBasket(request, basketId);
  const { shop, customerId, language } = held;
  // Comes before the pricing, so that a stranger learns nothing about the basket's contents or
  // problems.
  if (customerId !== callerOf(request).customerId) {
    throw new Refusal(403, 'NOT_YOURS', 'This basket belongs to another customer');
  }
  const basket = priceBasket(server, held);
  const { overAll } = validationOf(server, held, basket);
  const customer = customerFacts(customerOf(server, customerId));
  const problem = overAll.status ? undefined : overAll.message;
  return {
    shop,
    facts: { ...asOrdered(server, shop.tenantCode, factsFrom(basket, shop, language)), customer },
    objection: basket.foodLines.length === 0 ? 'The basket is empty' : problem,
  };
}

/** A guest who has signed in meanwhile keeps the order, as they keep the basket. */
function refresh(kept: KeptOrder, request: FastifyRequest, facts: NewFacts) {
  // These five fields outlive a new pricing, so the order keeps its identity and `markPaid` can
  // still tell a first payment from a later one. All other facts are replaced.
  const { id, referenceNumber, posOrderId, orderTrackingNo, paymentReferences } = kept.facts;
  kept.facts = { ...facts, id, referenceNumber, posOrderId, orderTrackingNo, paymentReferences };
  kept.isGuest = !callerOf(request).isMember;
}

/**
 * An objection is told by an empty status and its message; without one both read 'Valid'.
 */
const replyWith = (kept: KeptOrder, objection?: string): OrderReply => ({
  order: recordOf(kept),
  basketValidationResult: {
    overAll: { status: objection ? '' : 'Valid', message: objection ?? 'Valid' },
  },
});

/** The way from a basket to an order that waits for its payment. */
export function placingRoutes(server: FastifyInstance) {
  const path = '/ordering/:tenantCode/v1';

  server.post<{ Body: CreateOrderRequest }>(
    `${path}/orders`,
    withBody(['basketId'], { basketId: { type: 'string' }, ...choicesSchema }),
    async (request) => {
      const { body } = request;
      const { shop, facts: plain, objection } = priced(server, request, body.basketId);
      let live = allOrders(server).find(
        (kept) => kept.facts.basketId === body.basketId && !isGivenUp(kept),
      );
      // Returned as it stands, without the new prices and without any objection to the basket.
      if (live && isSpokenFor(live)) return replyWith(live);
      if (live && server.settings.manners.has('newOrders')) {
        // Else a payment that is approved late would pay for the same food again.
        meetFate(live, 'cancelled');
        live = undefined;
      }

      const facts = withChoices(plain, body);
      // With an objection the choices go unchecked, so the reply can name the basket's problem
      // instead of failing on an amount. The order is still made or refreshed.
      if (!objection) checkChoices(facts, shop, body);
      const origin = `${request.protocol}://${request.host}`;
      const kept =
        live ?? keepOrder(server, { tenantCode: tenantOf(request), origin, isGuest: true }, facts);
      refresh(kept, request, facts);
      return replyWith(kept, objection);
    },
  );

  server.post<{ Body: ValidateOrderRequest & Required<Pick<OrderChoices, 'tenders'>> }>(
    `${path}/orders/order-validated`,
    withBody(['id', 'customer', 'tenders'], { id: { type: 'string' }, ...choicesSchema }),
    async (request) => {
      const kept = keptOrder(server, request.body.id);
      // Without a new tip, that of the earlier try is kept.
      const body = { driverTippingCharge: kept.facts.driverTippingCharge, ...request.body };
      // Runs before the state is checked, so another customer gets a 403 and does not learn how
      // the order stands.
      const { shop, facts: plain, objection } = priced(server, request, kept.facts.basketId);
      if (isSpokenFor(kept) || isGivenUp(kept)) {
        throw new Refusal(409, 'ALREADY_PAID', `Order ${body.id} is ${currentStep(kept).status}`);
      }
      // Leaves before `refresh`, so the order keeps its earlier facts and payment state.
      if (objection) return replyWith(kept, objection);

      const facts = withChoices(plain, body);
      const [{ type }] = body.tenders;
      checkChoices(facts, shop, body);
      // With nothing to pay, any tender type will do.
      if (facts.total > 0) checkTender(shop, type);
      refresh(kept, request, facts);
      // The last try's refusal must not be taken for the answer to this one.
      Object.assign(kept, { payment: 'unpaid', fate: undefined });
      if (facts.total === 0 || type === payByCash) markPaid(server, body.id, { paymentType: type });
      return replyWith(kept);
    },
  );

  server.post<{ Body: { orderId: string } }>(
    `${path}/payment-service/cash-payment/requested`,
    withBody(['orderId'], { orderId: { type: 'string' } }),
    async (request) => {
      // Only the ownership is checked here. The basket is not priced again, and `markPaid` refuses
      // an order that is paid or cancelled.
      const { id } = ownKeptOrder(server, request, request.body.orderId).facts;
      const { paymentReferences } = markPaid(server, id, { paymentType: payByCash });
      return { transactionId: paymentReferences?.[0].transactionId };
    },
  );
}
