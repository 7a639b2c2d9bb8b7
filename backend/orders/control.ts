/*
 * Lets someone at the control page make orders, steer them and choose what befalls the next one.
 * The forms in ordersPanel post to the routes of controlRoutes, which scripts can call as well:
 * `answer` sends a browser back to the page with a 303, which it follows with a GET, and gives
 * others the data. Orders and settings are both in the server's memory, so the page shows a change
 * as soon as it is loaded again.
 */
import type { FastifyInstance, FastifyReply } from 'fastify';

import { html } from '../shared/page';
import { tenantCodes } from '../shared/tenants';
import { allOrders, type KeptOrder, keptOrder, newOrderSettings } from './book';
import { withHold } from './clock';
import { canBefall, type Fate, fateNames, fates } from './fates';
import { currentStep } from './life';
import { recordOf } from './record';
import { makeSampleOrder, type SampleOrder } from './sample';
import { guestOrderFacts } from './sampleHistory';
import { goToStep, meetFate, takeNextStep } from './steering';

/**
 * Used for the schema and for the form's options, which keeps the form from offering what the
 * route refuses.
 */
const SERVICES = ['pickup', 'delivery', 'dine-in', 'event', 'catering'];

/**
 * Nothing is required unless named, and properties that aren't listed are not forbidden.
 */
const body = (properties: object, required: string[] = []) => ({
  schema: { body: { type: 'object', required, properties } },
});

/** Forms on the control page go back to it; everyone else gets an answer. */
const answer = (reply: FastifyReply, value: object) =>
  reply.request.headers.accept?.includes('text/html') ? reply.redirect('/__control', 303) : value;

/**
 * Both parts are optional and can come together.
 */
interface Steering {
  action?: 'next' | 'hold' | 'resume' | Fate;
  /** Goes on to the step of that name. */
  step?: string;
}

/**
 * The step goes first, so a step sent with 'hold' moves the order there and stops it at that
 * point.
 */
function steer(kept: KeptOrder, { action, step }: Steering) {
  if (step) goToStep(kept, step);
  if (action === 'next') takeNextStep(kept);
  else if (action === 'hold' || action === 'resume') {
    // withHold reads the age and restarts the clock from it, so time spent on hold doesn't count.
    // An order held at age 120 for ten minutes resumes at 120.
    kept.clock = withHold(kept.clock, action === 'hold');
  } else if (action) meetFate(kept, action);
}

/** Creates orders, and speeds them up, stops them or ends them. */
export function controlRoutes(server: FastifyInstance) {
  const minutes = { type: 'number' };
  server.post<{ Body: SampleOrder }>(
    '/__control/orders',
    body(
      {
        tenantCode: { enum: tenantCodes },
        service: { enum: SERVICES },
        fate: { enum: fateNames },
        inMinutes: minutes,
        closesInMinutes: minutes,
      },
      ['tenantCode'],
    ),
    async (request, reply) => {
      // Kept with the order as the address under which its customer reaches this server.
      const origin = `${request.protocol}://${request.host}`;
      return answer(reply, recordOf(makeSampleOrder(server, origin, request.body)));
    },
  );

  server.post<{ Params: { orderId: string }; Body: Steering }>(
    '/__control/orders/:orderId',
    body({ action: { enum: ['next', 'hold', 'resume', ...fateNames] } }),
    async (request, reply) => {
      // Throws for an unknown id, before anything is steered.
      const kept = keptOrder(server, request.params.orderId);
      // Changes the kept order in place, so the record below already shows the new state.
      steer(kept, request.body);
      return answer(reply, recordOf(kept));
    },
  );

  // The pace must be above 0: momentOf divides by the pace of a clock.
  server.post<{ Body: { pace?: number; nextFate?: Fate | '' } }>(
    '/__control/order-settings',
    body({ pace: { type: 'number', exclusiveMinimum: 0 }, nextFate: { enum: ['', ...fateNames] } }),
    async ({ body: { pace, nextFate } }, reply) => {
      // This is the stored object itself, so assigning to it is enough to keep the change.
      const settings = server.memory.of(newOrderSettings);
      settings.pace = pace ?? settings.pace;
      // Three cases: left out, it keeps the present fate; empty, as sent by 'Goes well', it clears
      // it; a name sets it.
      if (nextFate !== undefined) settings.nextFate = nextFate || undefined;
      return answer(reply, settings);
    },
  );
}

const option = (value: string, title = value, isChosen = false) =>
  html`<option value="${value}" ${isChosen && 'selected'}>${title}</option>`;

/**
 * One form for each order, whose options are the values that the steering route accepts as
 * `action`.
 */
function orderRow(kept: KeptOrder) {
  const { id, referenceNumber, service, store } = kept.facts;
  const { status, riderStatus } = currentStep(kept);
  // Offers just the endings that can happen to this kind of service.
  const endings = fateNames.filter((fate) => canBefall(fate, service));
  return html`<form class="setting" method="post" action="/__control/orders/${id}">
    <span>
      <b>#${referenceNumber}</b> ${service}, ${store?.storeId}<br />
      <small>${status} ${riderStatus !== status && riderStatus}</small><br />
      <select name="action" aria-label="What happens to order ${referenceNumber}">
        ${option('next', 'Next step')}
        ${kept.clock.isHeld ? option('resume', 'Go on') : option('hold', 'Hold')}
        ${endings.map((fate) => option(fate, fates[fate].title))}
      </select>
    </span>
    <button class="secondary">Do</button>
  </form>`;
}

/** The orders' part of the control page. */
export function ordersPanel(server: FastifyInstance) {
  const { pace, nextFate } = server.memory.of(newOrderSettings);
  // In seconds, like `orderingDateTime`. It means the last 24 hours, not the calendar day before.
  const yesterday = Date.now() / 1000 - 86_400;
  // Unpaid orders are left out: their clock hasn't started, so there is nothing to steer yet.
  const paid = allOrders(server).filter(
    ({ payment, facts }) => payment === 'paid' && facts.orderingDateTime > yesterday,
  );
  // The settings form shows the stored values as chosen. The rows at the end are the last twenty
  // paid orders, newest first: of 25 orders, the 25th down to the 6th.
  return html`<h2>Orders</h2>
    <form class="setting" method="post" action="/__control/order-settings">
      <span>
        <b>The next order</b><br />
        <select name="nextFate" aria-label="Fate">
          ${option('', 'Goes well')}
          ${fateNames.map((fate) => option(fate, fates[fate].title, fate === nextFate))}
        </select>
        <select name="pace" aria-label="Pace">
          ${[1, 3, 10].map((times) => option(String(times), `${times}×`, times === pace))}
        </select>
      </span>
      <button class="secondary">Set</button>
    </form>
    <form class="setting" method="post" action="/__control/orders">
      <span>
        <b>An order for the sample member</b><br />
        <select name="tenantCode" aria-label="Country">
          ${tenantCodes.map((code) => option(code))}
        </select>
        <select name="service" aria-label="Order type">
          ${SERVICES.map((service) => option(service))}
        </select>
      </span>
      <button class="secondary">Make</button>
    </form>
    <p>
      A guest's order to look up, in every country: ${Object.values(guestOrderFacts).join(', ')}
    </p>
    ${paid.slice(-20).reverse().map(orderRow)}`;
}
