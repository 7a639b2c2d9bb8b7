/*
 * Serves the control page and the routes under /__control, which change the back end's state while
 * it runs. The routes work on records in server.memory, each looked up by the function that makes
 * it, so other code that reads the same record sees the change. Switches go through their own set,
 * faults queue up for applyFaults, and named records take new values directly. Forms and scripts
 * share the switch and reset routes, where the accept header decides the answer.
 */
import type { FastifyInstance } from 'fastify';

import { newKeyOverrides } from '../configuration';
import { newTenantSettings } from '../configuration/tenantSettings';
import { newFlags } from '../flags';
import { newTokenLifetimes } from '../identity/tokens';
import { kioskScreen } from '../kiosk';
import { milesPanel } from '../miles/control';
import { reportsPanel } from '../monitoring';
import { textMessages } from '../oneTimeCodes/codes';
import { ordersPanel } from '../orders/control';
import { paymentsPanel } from '../payments/controlPage';
import { rewardsPanel } from '../rewards/control';
import { Refusal } from '../shared/errors';
import { html, sendPage } from '../shared/page';
import { enquiriesPanel } from '../site/enquiries';
import { newWaitingRoom } from '../waitingRoom';
import { newBuildKeys } from '../webApp';
import { newFaults, type Fault } from './faults';
import { newSeenRequests } from './requests';
import { switches } from './switches';

/** Records that `PUT /__control/<name>` lays new values over; null takes one away. */
const records: Record<string, () => object> = {
  flags: newFlags,
  keys: newKeyOverrides,
  'build-keys': newBuildKeys,
  'tenant-settings': newTenantSettings,
  'token-lifetimes': newTokenLifetimes,
  'waiting-room': newWaitingRoom,
};

/**
 * The empty schema for body admits a record, a text or null, which wrongAnswer sends in different
 * ways. The minimum of 1 for times fits nextFault, which subtracts first: 2 becomes 1 and the
 * fault stays, then 0 and it goes.
 */
const faultSchema = {
  type: 'object',
  additionalProperties: false,
  properties: {
    match: { type: 'string' },
    times: { type: 'integer', minimum: 1 },
    delayMs: { type: 'integer', minimum: 0 },
    status: { type: 'integer', minimum: 200, maximum: 599 },
    body: {},
    cutOff: { type: 'boolean' },
    exact: { type: 'boolean' },
    loseAnswer: { type: 'boolean' },
  },
};

/** How tests and developers change the world that the app lives in. */
export async function control(server: FastifyInstance) {
  // Each form carries the opposite of the state at the time of drawing, not a toggle. Pressing a
  // button on an outdated page therefore sets the state it was drawn for, whatever happened since.
  server.get('/__control', async (_request, reply) =>
    sendPage(reply, {
      language: 'en',
      title: 'Control',
      body: html`<h1>Control</h1>
        <p>Puts the back end into states that the app must cope with.</p>
        ${Object.entries(switches).map(([name, { title, notice, isOn }]) => {
          const on = isOn(server);
          return html`<form class="setting" method="post" action="/__control/switches/${name}">
            <span><b>${title}</b><br /><small>Noticed ${notice}</small></span>
            <input type="hidden" name="on" value="${String(!on)}" />
            <button class="${on ? 'primary' : 'secondary'}">${on ? 'On' : 'Off'}</button>
          </form>`;
        })}
        ${ordersPanel(server)} ${await kioskScreen(server)} ${textMessages(server)}
        ${paymentsPanel(server)} ${enquiriesPanel(server)} ${rewardsPanel()} ${milesPanel(server)}
        ${reportsPanel(server)}
        <form class="stack" method="post" action="/__control/reset">
          <button class="plain">Forget everything</button>
        </form>`,
    }),
  );

  server.post<{ Params: { name: string }; Body: { on: boolean } }>(
    '/__control/switches/:name',
    {
      schema: {
        body: { type: 'object', required: ['on'], properties: { on: { type: 'boolean' } } },
      },
    },
    async (request, reply) => {
      const found = switches[request.params.name];
      if (!found) {
        throw new Refusal(404, 'UNKNOWN_SWITCH', `There are ${Object.keys(switches).join(', ')}`);
      }
      found.set(server, request.body.on);
      // For a browser form done gives undefined, so the redirect follows. Status 303 makes the
      // browser fetch the page with GET, and reloading it does not post again.
      return done(request.headers.accept) ?? reply.redirect('/__control', 303);
    },
  );

  server.post('/__control/reset', async (request, reply) => {
    // Waiting faults, noted requests, flags and settings share this memory, so they all go at
    // once.
    server.memory.clear();
    return done(request.headers.accept) ?? reply.redirect('/__control', 303);
  });

  server.post<{ Body: Fault }>(
    '/__control/faults',
    { schema: { body: faultSchema } },
    async (request) => {
      // New faults go to the end and nextFault takes the first match, so of two that fit the same
      // call the older one is used up first.
      server.memory.of(newFaults).push(request.body);
      return { waiting: server.memory.of(newFaults) };
    },
  );

  server.delete('/__control/faults', async () => {
    // Empties the array in place, because the memory holds this very array.
    server.memory.of(newFaults).length = 0;
    return { waiting: [] };
  });

  // Without match the search text is empty and fits every noted call. Calls to /__control are not
  // noted, so this one never finds itself.
  server.get<{ Querystring: { match?: string } }>('/__control/requests', async (request) => ({
    requests: server.memory
      .of(newSeenRequests)
      .filter(({ method, url }) => `${method} ${url}`.includes(request.query.match ?? '')),
  }));

  server.put<{ Params: { record: string }; Body: Record<string, unknown> }>(
    '/__control/:record',
    { schema: { body: { type: 'object' } } },
    async (request) => {
      const make = records[request.params.record];
      if (!make) {
        throw new Refusal(404, 'UNKNOWN_RECORD', `There are ${Object.keys(records).join(', ')}`);
      }
      const record = server.memory.of(make) as Record<string, unknown>;
      // Values are replaced whole, not merged: {"a":1,"b":null} over {"a":0,"b":2} leaves {"a":1}.
      // Removing a name does not bring back the value that the record was made with.
      for (const [name, value] of Object.entries(request.body)) {
        if (value === null) delete record[name];
        else record[name] = value;
      }
      return record;
    },
  );
}

/** Forms on the control page go back to it; everyone else gets an answer. */
const done = (accept = '') => (accept.includes('text/html') ? undefined : { done: true });
