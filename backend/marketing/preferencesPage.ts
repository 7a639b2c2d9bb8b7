import type { FastifyInstance } from 'fastify';

import { newMembers } from '../identity/members';
import { Refusal } from '../shared/errors';
import { html, sendPage } from '../shared/page';
import { emailGroups, newMaskedIds, smsGroups, subscriptionsOf } from './subscriptions';

const choice = (name: string, label: string, isOn: boolean) =>
  html`<label class="choice">
    <input type="checkbox" name="${name}" ${isOn && 'checked'} />${label}
  </label>`;

/** The chain's web page on which a member sees and changes the same subscriptions as in the app. */
export async function preferencesPage(server: FastifyInstance) {
  server.route<{ Querystring: { id?: string }; Body?: { email?: string; sms?: string } }>({
    method: ['GET', 'POST'],
    url: '/communication-preferences/true',
    handler: async ({ method, query, body }, reply) => {
      const memberId = server.memory.of(newMaskedIds).get(query.id ?? '');
      const member = server.memory.of(newMembers).get(memberId ?? '');
      if (!member) throw new Refusal(404, 'UNKNOWN_MEMBER', 'This link belongs to no member');
      const kept = subscriptionsOf(server, member);
      const isSaving = method === 'POST';
      if (isSaving) {
        kept.email = Boolean(body?.email);
        kept.groups = new Set([
          ...(kept.email ? emailGroups : []),
          ...(body?.sms ? smsGroups : []),
        ]);
      }
      const hasSms = smsGroups.some((id) => kept.groups.has(id));
      return sendPage(reply, {
        language: 'en',
        title: 'Communication preferences',
        body: html`<h1>Stay in touch</h1>
          <p role="status">
            ${isSaving ? 'Your preferences are saved.' : 'Choose how you hear about offers and news.'}
          </p>
          <form method="post">
            ${choice('email', 'Email', kept.email)} ${choice('sms', 'Text messages', hasSms)}
            <button class="primary">Save</button>
          </form>`,
      });
    },
  });
}
