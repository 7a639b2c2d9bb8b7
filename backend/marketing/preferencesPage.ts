/*
 * Serves one web page that shows a member's email and text message subscriptions and saves changes
 * to them. The id in the address is a masked one, which leads to the member id and then to the
 * member; if either step finds nothing, the answer is a 404. GET and POST share the handler: a
 * POST first updates the subscriptions, then both render the page from the current state.
 */
import type { FastifyInstance } from 'fastify';

import { texts } from '../cms/authoring';
import { newMembers } from '../identity/members';
import { Refusal } from '../shared/errors';
import { html, sendPage } from '../shared/page';
import { speaking } from '../site/pages';
import { emailGroups, newMaskedIds, smsGroups, subscriptionsOf } from './subscriptions';

const words = {
  title: texts('Stay in touch', 'Restons en contact', 'お知らせの設定', 'ติดตามข่าวสาร'),
  choose: texts(
    'Choose how you hear about offers and news.',
    'Choisissez comment recevoir nos offres et nouvelles.',
    'お得な情報の受け取り方をお選びください。',
    'เลือกช่องทางรับโปรโมชันและข่าวสาร',
  ),
  saved: texts(
    'Your preferences are saved.',
    'Vos préférences sont enregistrées.',
    '設定を保存しました。',
    'บันทึกการตั้งค่าแล้ว',
  ),
  email: texts('Email', 'Courriel', 'メール', 'อีเมล'),
  sms: texts('Text messages', 'Textos', 'SMS', 'SMS'),
  save: texts('Save', 'Enregistrer', '保存', 'บันทึก'),
};

/**
 * A browser sends a ticked box and leaves an unticked one out, so the handler reads a missing name
 * as off.
 */
const choice = (name: string, label: string, isOn: boolean) =>
  html`<label class="choice">
    <input type="checkbox" name="${name}" ${isOn && 'checked'} />${label}
  </label>`;

/** The chain's web page on which a member sees and changes the same subscriptions as in the app. */
export async function preferencesPage(server: FastifyInstance) {
  server.route<{
    Querystring: { id?: string; language?: string };
    Body?: { email?: string; sms?: string };
  }>({
    method: ['GET', 'POST'],
    url: '/communication-preferences/true',
    handler: async ({ method, query, body }, reply) => {
      const memberId = server.memory.of(newMaskedIds).get(query.id ?? '');
      const member = server.memory.of(newMembers).get(memberId ?? '');
      if (!member) throw new Refusal(404, 'UNKNOWN_MEMBER', 'This link belongs to no member');
      // The changes below are made on this object and not written back separately, so saving
      // relies on it being the stored one.
      const kept = subscriptionsOf(server, member);
      const isSaving = method === 'POST';
      if (isSaving) {
        kept.email = Boolean(body?.email);
        // The set is built anew, so groups outside the two lists are dropped. With email ticked
        // and sms not, exactly the email groups remain.
        kept.groups = new Set([
          ...(kept.email ? emailGroups : []),
          ...(body?.sms ? smsGroups : []),
        ]);
      }
      // Read after the update, so the answer to a POST shows the new choice. One text message
      // group is enough to tick the box, while saving it ticked turns all of them on.
      const hasSms = smsGroups.some((id) => kept.groups.has(id));
      const { language = 'en' } = query;
      const say = speaking(language);
      return sendPage(reply, {
        language,
        title: say(words.title),
        body: html`<h1>${say(words.title)}</h1>
          <p role="status">${say(isSaving ? words.saved : words.choose)}</p>
          <form method="post">
            ${choice('email', say(words.email), kept.email)}
            ${choice('sms', say(words.sms), hasSms)}
            <button class="primary">${say(words.save)}</button>
          </form>`,
      });
    },
  });
}
