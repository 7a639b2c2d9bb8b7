/*
 * Draws two blocks of HTML from the server's memory: gift cards and started payments. The gift
 * cards are those of the current tenant, but the payments are not filtered by tenant.
 */
import type { FastifyInstance } from 'fastify';

import { giftCardsOf } from '../giftCards/ledger';
import { html } from '../shared/page';
import { newPayments, priceIn } from './book';

/** The country's gift cards, and every payment that was started. */
export function paymentsPanel(server: FastifyInstance) {
  const { tenantCode } = server.settings;
  const cards = giftCardsOf(server, tenantCode).map(
    ({ number, pin, balance, note }) =>
      html`${number}, PIN ${pin}: ${priceIn(tenantCode, balance)}, ${note}<br />`,
  );
  // Each amount is priced by the payment's own tenant, since the list can mix currencies.
  const payments = [...server.memory.of(newPayments).values()].map(
    (payment) =>
      html`${payment.orderId.slice(0, 8)}: ${priceIn(payment.tenantCode, payment.amount)} by
        ${payment.tenderType}, ${payment.status}<br />`,
  );
  return html`<div class="setting">
      <span><b>Gift cards</b><br /><small>${cards}</small></span>
    </div>
    <div class="setting">
      <span><b>Payments</b><br /><small>${payments}</small></span>
    </div>`;
}
