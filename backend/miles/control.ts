/*
 * Lets a person or a script grant miles and choose how Rakuten answers while the server runs. The
 * panel's buttons post to the same route that scripts call, and the route writes into the state
 * that the mileage and card routes read. A change therefore shows in the next reply of those
 * routes.
 */
import type { FastifyInstance } from 'fastify';

import { html } from '../shared/page';
import { allAccounts } from './accounts';
import { newRakuten, rakutenAnswers } from './pointServices';

interface Wish {
  /** For every member who has an account, the made-up rivals aside. */
  add?: number;
  rakuten?: (typeof rakutenAnswers)[number];
}

/**
 * A form sends its values as text, so "300" reaches the handler as a number only because Fastify
 * converts it by this schema.
 */
const properties = { add: { type: 'integer', minimum: 1 }, rakuten: { enum: rakutenAnswers } };

export function controlRoutes(server: FastifyInstance) {
  server.post<{ Body: Wish }>(
    '/__control/miles',
    { schema: { body: { type: 'object', properties } } },
    async ({ body: { add, rakuten }, headers }, reply) => {
      if (rakuten) server.memory.of(newRakuten).answer = rakuten;
      for (const { customerId, granted } of allAccounts(server)) {
        // The prefix must match the ids that accounts.ts gives the rivals. Without miles to add,
        // the loop grants nothing.
        if (!add || customerId.startsWith('rival-')) continue;
        granted.push({ at: Date.now(), rule: 'ボーナスマイル', mile: add });
      }
      // A browser is sent back to the control page with a GET, so reloading does not grant the
      // miles again.
      return headers.accept?.includes('text/html')
        ? reply.redirect('/__control', 303)
        : { done: true };
    },
  );
}

export function milesPanel(server: FastifyInstance) {
  const { answer } = server.memory.of(newRakuten);
  return html`<h2>Miles</h2>
    <form class="stack" method="post" action="/__control/miles">
      ${[300, 2000].map(
        (miles) =>
          html`<button class="secondary" name="add" value="${miles}">Add ${miles} miles</button>`,
      )}
      ${rakutenAnswers.map(
        (name) =>
          html`<button
            class="${name === answer ? 'primary' : 'secondary'}"
            name="rakuten"
            value="${name}"
          >
            Rakuten answers: ${name}
          </button>`,
      )}
    </form>`;
}
