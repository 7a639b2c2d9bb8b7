/*
 * Records what the app reports about a user's subscriptions, card views and language, and reads it
 * back for the app. State lies in the server's memory under the factory functions declared here,
 * so a reader and a writer meet only when they pass the same factory. followCall does most of the
 * writing, withViews and toldLanguage read for a user id in the query, and the two routes serve
 * the member whom the token names. A member's subscriptions come into being on the first access,
 * whether that is a call or a read.
 */
import { randomBytes } from 'node:crypto';

import type { FastifyInstance, FastifyRequest } from 'fastify';

import type { ContentCard } from '@/platform/marketing/types';
import type { SubscriptionsReply } from '@/records/profile';

import { type Member, newMembers } from '../identity/members';
import { callerOf, needsToken } from '../identity/tokens';
import { Refusal } from '../shared/errors';
import { needsHeaders } from '../shared/requests';

export const emailGroups = ['email-news'];
export const smsGroups = ['sms-offers', 'sms-news'];

interface Subscriptions {
  email: boolean;
  push: boolean;
  groups: Set<string>;
}

/** By member. */
export const newSubscriptions = () => new Map<string, Subscriptions>();
/** The member behind each id in the preferences page's address. */
export const newMaskedIds = () => new Map<string, string>();
/** "user card" for every card that a user has seen. */
const newViews = () => new Set<string>();
/** By user. The app sends a language only for members. */
const newLanguages = () => new Map<string, string>();

/** A member's subscriptions, which begin as chosen at the registration. */
export function subscriptionsOf(server: FastifyInstance, member: Member): Subscriptions {
  const all = server.memory.of(newSubscriptions);
  const { id, emailSubscription: email, phoneSubscription: sms } = member;
  // A member who chose email but no SMS begins with the set of 'email-news' alone.
  const groups = new Set([...(email ? emailGroups : []), ...(sms ? smsGroups : [])]);
  // The flags from the registration count only until an entry exists; after that the stored entry
  // wins. Push starts switched off.
  const kept = all.get(id) ?? { email, push: false, groups };
  all.set(id, kept);
  // This is the stored object itself, not a copy: followCall changes it in place and needs no
  // second write.
  return kept;
}

export interface TrackedCall {
  userId: string;
  call: string;
  details?: unknown[];
}

export function followCall(server: FastifyInstance, { userId, call, details }: TrackedCall): void {
  const value = String(details?.[0]);
  // Views and languages are stored before the member lookup, so they are also kept for user ids
  // without a member. The key must have the same form as the one that withViews builds.
  if (call === 'logContentCardImpression') server.memory.of(newViews).add(`${userId} ${value}`);
  if (call === 'setLanguage') server.memory.of(newLanguages).set(userId, value);
  const member = server.memory.of(newMembers).get(userId);
  if (!member) return;
  const kept = subscriptionsOf(server, member);
  // Every value but 'unsubscribed' counts as subscribed, so 'opted_in' and 'subscribed' both give
  // true.
  if (call === 'setEmailNotificationSubscriptionType') kept.email = value !== 'unsubscribed';
  if (call === 'setPushNotificationSubscriptionType') kept.push = value !== 'unsubscribed';
  if (call === 'addToSubscriptionGroup') kept.groups.add(value);
  if (call === 'removeFromSubscriptionGroup') kept.groups.delete(value);
}

export function toldLanguage({ server, query }: FastifyRequest): string | undefined {
  return server.memory.of(newLanguages).get((query as { userId?: string }).userId ?? '');
}

export function withViews({ server, query }: FastifyRequest, cards: ContentCard[]): ContentCard[] {
  const { userId = '' } = query as { userId?: string };
  const views = server.memory.of(newViews);
  // Each card is copied before it is marked, so one user's views do not end up in a list that
  // others share.
  return cards.map((card) => ({ ...card, viewed: views.has(`${userId} ${card.id}`) }));
}

/** The caller, who may name themselves by their id or their number. */
function ownMember(request: FastifyRequest): Member {
  const member = request.server.memory.of(newMembers).get(callerOf(request).customerId);
  const { id } = request.params as { id: string };
  // The id in the address must match the member of the token. A token without a member ends in the
  // same refusal as a foreign id.
  if (member && [member.id, member.phoneNumber].includes(id)) return member;
  throw new Refusal(403, 'NOT_YOURS', `${request.url} belongs to another customer`);
}

/** The app API's window on the marketing platform. */
export async function subscriptionRoutes(server: FastifyInstance) {
  server.get(
    '/api/v2/braze/subscriptions/:id',
    { preHandler: needsToken },
    async (request): Promise<SubscriptionsReply> => {
      const { email, push, groups } = subscriptionsOf(server, ownMember(request));
      // Keeps the order of the given list and drops ids outside it, so a group that a call added
      // under an unlisted name does not appear in the reply. SMS has no flag of its own: with just
      // 'sms-news' left it is still subscribed, and without groups it is not.
      const among = (ids: string[]) => ids.filter((id) => groups.has(id)).map((id) => ({ id }));
      return {
        subscriptions: {
          email: { subscribed: email, groups: among(emailGroups) },
          sms: { subscribed: among(smsGroups).length > 0, groups: among(smsGroups) },
          push: { subscribed: push },
        },
      };
    },
  );

  server.get(
    '/api/v1/crypto/encrypt/:id',
    { preHandler: [needsHeaders('x-api-key'), needsToken] },
    async (request) => {
      // 18 bytes make exactly 24 base64 characters without padding. The added "+=" ensures that
      // every id has characters which must be escaped in an address.
      const id = `${randomBytes(18).toString('base64')}+=`;
      // ownMember runs before the entry is set, so a refused caller leaves nothing in the map.
      server.memory.of(newMaskedIds).set(id, ownMember(request).id);
      return { id };
    },
  );
}
