/*
 * Offers gift cards to members in Japan and turns a redeemed card into a grant. `hubCardsFor`
 * lists the cards that the account hasn't redeemed yet, and `hearRedemption` takes the event that
 * reports a redemption. Both work on the same account: a code added to `granted` opens the deal in
 * `ledger.ts` or the coupon in `counterCoupons.ts`.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';

import type { ContentCard } from '@/platform/marketing/types';

import { newMembers } from '../identity/members';
import { originOf } from '../shared/requests';
import { accountOf } from './ledger';

/**
 * In seconds, unlike `HOUR` in `counterCoupons.ts`, because the cards give their times in epoch
 * seconds.
 */
const DAY = 86_400;

/** Each becomes either the deal `promotionId` or the counter coupon `couponCode`. */
const cards = [
  {
    id: 'bento-gift',
    name: '会員限定',
    description: 'お弁当がお得になるクーポン',
    picture: 'bento-lunch',
    endsInDays: 14,
    promotionId: 'BENTO-GIFT',
    couponCode: '4201',
  },
  {
    id: 'noodle-gift',
    name: 'いつもありがとう',
    description: '次のお食事に使えるクーポン',
    picture: 'noodle-lunch',
    endsInDays: 30,
    promotionId: 'NEXT-MEAL',
    couponCode: '4202',
  },
  {
    id: 'summer-gift',
    name: '期間限定',
    description: 'ひんやりデザートのクーポン',
    picture: 'dessert',
    endsInDays: -3,
    promotionId: 'SUMMER',
    couponCode: '4203',
  },
];

const isMemberInJapan = (server: FastifyInstance, userId: string) =>
  server.memory.of(newMembers).get(userId)?.tenantCode === 'jp';

/** The coupon cards of the member whom the marketing kit names. */
export function hubCardsFor(request: FastifyRequest): ContentCard[] {
  const { userId = '' } = request.query as { userId?: string };
  // Comes before `accountOf`, which would create an account for any id it is given.
  if (!isMemberInJapan(request.server, userId)) return [];
  const { redeemedCards } = accountOf(request.server, userId);
  const now = Math.floor(Date.now() / 1000);
  return cards
    .filter(({ id }) => !redeemedCards.has(id))
    .map(({ id, name, description, picture, endsInDays, promotionId, couponCode }) => {
      // Counted from the moment of the request, so a card of 14 days always has 1,209,600 seconds
      // left. A negative number gives a card that is listed but already over.
      const end = now + endsInDays * DAY;
      const extras = {
        contentCardCategory: 'coupon',
        imageUrl: `${originOf(request)}/pictures/scenes/${picture}.webp`,
        couponName: name,
        couponDescription: description,
        expiryDate: new Date(end * 1000).toISOString().slice(0, 10),
        expiredDate: String(end),
        couponType: 'gift',
        validForDays: '14',
        promotionId,
        startDateTime: String(now),
        endDateTime: String(end),
        maxUsage: '1',
        couponCode,
      };
      return { id, type: 'Classic', title: description, extras };
    });
}

/** Grants what the redeemed card promises, once for each card. */
export function hearRedemption(
  server: FastifyInstance,
  { userId, call, details = [] }: { userId: string; call: string; details?: unknown[] },
) {
  const [event, properties] = details as [string, Record<string, unknown> | undefined];
  const field =
    event === 'eventForOnline' ? 'promotionId' : event === 'eventForOffline' && 'couponCode';
  if (call !== 'logCustomEvent' || !field || !isMemberInJapan(server, userId)) return;
  // `String` lets a code sent as a number match, 4201 as well as '4201'. A missing property
  // becomes 'undefined', which matches no card.
  const card = cards.find((one) => one[field] === String(properties?.[field]));
  const { redeemedCards, granted } = accountOf(server, userId);
  if (!card || card.endsInDays < 0 || redeemedCards.has(card.id)) return;
  // The card is spent whichever way it was redeemed, so a member gets the deal or the counter
  // coupon, not both.
  redeemedCards.add(card.id);
  granted.add(card[field]);
}
