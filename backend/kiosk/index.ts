import { randomInt } from 'node:crypto';

import type { FastifyInstance } from 'fastify';
import QRCode from 'qrcode';

import { needsOwnRecord } from '../customers';
import { newMembers } from '../identity/members';
import { needsToken } from '../identity/tokens';
import { Refusal } from '../shared/errors';
import { Html, html } from '../shared/page';
import { correlationHeaders, needsHeaders } from '../shared/requests';
import { needsTenantId } from '../shared/tenants';

// Without letters and digits that look alike.
const signs = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';
const newCode = () => Array.from({ length: 6 }, () => signs[randomInt(signs.length)]).join('');

/** The self-service kiosk of every restaurant: the code on its screen, and who used the last one. */
export const newKiosk = (): { code: string; greets?: string } => ({ code: newCode() });

const qrTextOf = (code: string) => JSON.stringify({ sessionId: code });

/** What the kiosk shows, for the control page: a phone can scan it there. */
export async function kioskScreen(server: FastifyInstance): Promise<Html> {
  const { code, greets } = server.memory.of(newKiosk);
  const picture = await QRCode.toString(qrTextOf(code), { type: 'svg', margin: 0, width: 96 });
  return html`<section class="setting">
    <span>
      <b>Kiosk</b><br />
      <small>${greets && `Hello, ${greets}!`} Sign in with the code or the picture</small><br />
      <b>${code}</b>
    </span>
    ${new Html(picture)}
  </section>`;
}

export async function kiosk(server: FastifyInstance) {
  server.post<{ Params: { customerId: string }; Body: { sessionId: string } }>(
    '/ordering/:tenantCode/v1/customers/kiosk-login/:customerId',
    {
      preHandler: [needsHeaders(...correlationHeaders), needsTenantId, needsToken, needsOwnRecord],
      schema: {
        body: {
          type: 'object',
          additionalProperties: false,
          required: ['sessionId'],
          properties: { sessionId: { type: 'string', minLength: 1 } },
        },
      },
    },
    async ({ params, body }) => {
      const member = server.memory.of(newMembers).get(params.customerId);
      if (!member) throw new Refusal(403, 'MEMBERS_ONLY', 'A guest has nothing to sign in with');
      const shown = server.memory.of(newKiosk);
      if (body.sessionId !== shown.code) {
        throw new Refusal(400, 'UNKNOWN_SESSION', 'No kiosk shows this code');
      }
      Object.assign(shown, { code: newCode(), greets: member.givenName });
      return { sessionId: body.sessionId };
    },
  );

  /** The codes that the browser version offers in place of a camera. */
  server.get('/__control/codes-in-view', async () => [
    { title: 'Kiosk', text: qrTextOf(server.memory.of(newKiosk).code) },
  ]);
}
