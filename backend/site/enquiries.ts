/*
 * Takes in enquiries and lists them on a panel. A post passes the tenant check and the body
 * schema, then the checks on keys, category and robot token, and only then joins the list in
 * server.memory that the panel reads.
 */
import type { FastifyInstance } from 'fastify';

import type { EnquiryBody } from '@/features/more/rules/enquiry';

import { categories } from '../cms/content/help/contact';
import { Refusal } from '../shared/errors';
import { html } from '../shared/page';
import { needsTenantId } from '../shared/tenants';
import { spendToken } from './robotCheck';

const KEYS = [
  'message',
  'category',
  'firstName',
  'lastName',
  'email',
  'phone',
  'language',
  'capthcaResponse',
];

/**
 * Memory finds the list by this very function, so the route and the panel must both pass it, not a
 * copy.
 */
export const newEnquiries = (): Record<string, string>[] => [];

const text = { type: 'string' };
const record = {
  type: 'object',
  required: ['key', 'value'],
  properties: { key: text, value: text },
};
const body = {
  type: 'object',
  required: ['data', 'attachments'],
  properties: { data: { type: 'array', items: record }, attachments: { type: 'array' } },
};

const refusal = (message: string) => new Refusal(400, 'INVALID_ENQUIRY', message);

export async function enquiries(server: FastifyInstance) {
  server.post<{ Body: EnquiryBody }>(
    '/ordering/:tenantCode/v1/enquiries',
    { preHandler: needsTenantId, schema: { body } },
    async ({ body: { data } }, reply) => {
      // Order counts as well as presence: the same keys in another order, or one given twice, are
      // refused.
      if (data.map(({ key }) => key).join() !== KEYS.join())
        throw refusal(`An enquiry holds ${KEYS.join(', ')}`);
      const { capthcaResponse, ...enquiry } = Object.fromEntries(
        data.map(({ key, value }) => [key, value]),
      );
      if (!Object.hasOwn(categories, enquiry.category))
        throw refusal(`There is no category "${enquiry.category}"`);
      // Comes last, so that an enquiry refused for its keys or category never reaches spendToken.
      if (!spendToken(server, capthcaResponse))
        throw refusal('The robot check is unknown, used or too old');
      // push returns the new length, so the first enquiry gets the id "1", and counting starts
      // over once the memory is cleared.
      return reply.code(201).send({ id: String(server.memory.of(newEnquiries).push(enquiry)) });
    },
  );
}

export function enquiriesPanel(server: FastifyInstance) {
  const lines = server.memory
    .of(newEnquiries)
    .map(
      ({ firstName, lastName, category, message }) =>
        html`${firstName} ${lastName}, ${category}: ${message}<br />`,
    );
  return html`<div class="setting">
    <span><b>Enquiries</b><br /><small>${lines}</small></span>
  </div>`;
}
