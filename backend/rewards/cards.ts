/*
 * Turns a member's programme into content cards and moves that programme on when the app reports
 * events and clicks. Drafts are gathered from the programme and its open grants, then cardOf adds
 * the id, address and times. Somebody who has not joined gets a single invitation instead. Nothing
 * about the cards is stored: the next request computes them again from what followProgramme
 * changed. The two directions meet in the card id, whose part before the colon is the draft type.
 */
import { createHash } from 'node:crypto';

import type { FastifyInstance, FastifyRequest } from 'fastify';

import type { ContentCard } from '@/platform/marketing/types';

import { newMembers } from '../identity/members';
import { originOf } from '../shared/requests';
import {
  award,
  bookOf,
  DAY_MILLIS,
  grantsOf,
  hasEnded,
  isOpenTo,
  isVoucher,
  MISSIONS,
  newPeriod,
  type Programme,
  programmeOf,
} from './programme';

interface Draft {
  /**
   * Must hold no colon, because a click is traced back to the type by cutting the id at the first
   * one.
   */
  type: string;
  /** Of the pictures service. */
  picture: string;
  title?: string;
  extras?: Record<string, string>;
}

const poster = (name: string) => `posters/${name}.webp`;
const iso = (millis: number) => new Date(millis).toISOString();

/**
 * The entries not due are empty arrays that flat() removes. The conditions read the programme
 * alone, so a nudge goes away once an event or control step changes it.
 */
function nudgesOf(programme: Programme): Draft[] {
  // For a period begun 18 days ago with 12 left, the special deadline is 2 days ahead and the
  // expiry of the new missions 15 days past.
  const { startedAt, endsAt, completed, isClaimed, special } = programme;
  const nudge = (type: string, emoji: string, extras: Record<string, string>) => [
    { type: `nudge_${type}`, picture: `emoji/${emoji}.webp`, extras },
  ];
  return [
    completed === MISSIONS && !isClaimed
      ? nudge('claim_monthly_reward', 'trophy', {
          priority: '1',
          mission_id: `monthly-${startedAt}`,
          titleOne: 'Every mission done',
          title: 'Your reward is waiting',
          month_end: iso(endsAt),
        })
      : [],
    special === 'completed'
      ? nudge('claim_special_mission_reward', 'gift', {
          priority: '2',
          mission_id: `bonus-${startedAt}`,
          titleOne: 'Bonus unlocked',
          title: 'Find it among your vouchers',
        })
      : [],
    special === 'open' && completed < MISSIONS
      ? nudge('special_mission_expiring', 'clock', {
          priority: '3',
          mission_id: `special-${startedAt}`,
          titleOne: 'Don’t miss the special mission',
          title: 'Order a wrap, get a soft serve',
          deadline: iso(endsAt - 10 * DAY_MILLIS),
        })
      : [],
    // Past its end for a member in mid-period.
    nudge('new_monthly_missions', 'rocket', {
      priority: '0',
      titleOne: 'New missions are here',
      title: 'Three orders, one free burger',
      expiry_date: iso(startedAt + 3 * DAY_MILLIS),
    }).filter(() => completed < MISSIONS),
  ].flat();
}

function rewardsOf({ isClaimed, isRevealed }: Programme): Draft[] {
  // Claimed is tested first because isRevealed stays true after the claim; the other way round the
  // unlocked card would come back.
  if (isClaimed) {
    return [{ type: 'reward_claimed_card', picture: poster('claimed'), title: 'Reward claimed' }];
  }
  if (isRevealed) {
    return [
      { type: 'reward_unlocked_card', picture: poster('unlocked'), title: 'Claim your reward' },
    ];
  }
  return [1, 2].map((number) => ({
    type: `locked_reward_card_${number}`,
    picture: poster(`locked-reward-${number}`),
    title: 'Locked reward',
  }));
}

function draftsOf(server: FastifyInstance, userId: string, programme: Programme): Draft[] {
  const { endsAt, completed, isClaimed, special } = programme;
  // Used, ended and given-away grants drop out here. Of the first sample member's eleven grants, 4
  // vouchers and 3 deals remain.
  const open = grantsOf(server, userId).filter((grant) => isOpenTo(grant, userId));
  const vouchers = open.filter(isVoucher).length;
  // Missions have no identity of their own: with completed at 1, card 1 is done and cards 2 and 3
  // still ask for an order.
  const missions = Array.from({ length: MISSIONS }, (_, index) => ({
    type: `monthly_mission_card_${index + 1}`,
    picture: poster(`mission-${index + 1}${index < completed ? '-done' : ''}`),
    title: `Mission ${index + 1}: ${index < completed ? 'complete' : 'place an order'}`,
    extras: { mission_completed: String(index < completed) },
  }));
  // The dashboard has to stay first, since programmeCards builds its stale copies from drafts[0].
  return [
    {
      type: 'rewards_dashboard',
      picture: poster('reveal'),
      extras: {
        vouchers: String(vouchers),
        deals: String(open.length - vouchers),
        total_missions: String(MISSIONS),
        missions_completed: String(completed),
        mission_expiry: iso(endsAt),
        new_missions: iso(endsAt),
        reward_claimed: String(isClaimed),
      },
    },
    { type: 'rewards_banner', picture: poster('banner'), title: 'Vyn Rewards' },
    {
      type: 'special_mission_card',
      picture: poster(special === 'open' ? 'special' : 'special-done'),
      title: special === 'open' ? 'Order a wrap, get a soft serve' : 'Special mission complete',
    },
    ...missions,
    ...rewardsOf(programme),
    ...nudgesOf(programme),
  ];
}

/** The programme's cards for one user. A card that changes gets a new id. */
export function programmeCards(request: FastifyRequest): ContentCard[] {
  const { userId = '' } = request.query as { userId?: string };
  // The id hashes the whole draft but not the times, so an unchanged card keeps its id between
  // requests, while a changed voucher count gives a new one.
  const cardOf = (draft: Draft, updated = Date.now()): ContentCard => ({
    id: `${draft.type}:${createHash('sha1').update(JSON.stringify(draft)).digest('hex').slice(0, 8)}`,
    type: 'ImageOnly',
    title: draft.title,
    image: `${originOf(request)}/pictures/${draft.picture}`,
    extras: { card_type: draft.type, ...draft.extras },
    // No message: it must not count among the unread ones.
    viewed: true,
    created: updated,
    updated,
  });

  const programme = programmeOf(request.server, userId);
  if (!programme) {
    return [
      cardOf({ type: 'join_rewards_banner', picture: poster('join'), title: 'Join Vyn Rewards' }),
    ];
  }
  const drafts = draftsOf(request.server, userId, programme);
  // The platform also hands out what must not be shown: older copies, dismissed and control cards.
  const stale = (vouchers: string) => ({ ...drafts[0], extras: { vouchers } });
  // One second ahead, so the dismissed and control copies look newer than the real dashboard. An
  // app that merely takes the newest card would show 98 or 99 vouchers.
  const later = Date.now() + 1000;
  // The first copy is dated before the period began and loses to the real dashboard by age; the
  // last two can be told apart only by their flags.
  return [
    cardOf(stale('97'), programme.startedAt - 1),
    ...drafts.map((draft) => cardOf(draft)),
    { ...cardOf(stale('98'), later), dismissed: true },
    { ...cardOf(stale('99'), later), isControl: true },
  ];
}

/** What the platform's campaigns make of a reported event or click. */
export function followProgramme(
  server: FastifyInstance,
  { userId, call, details }: { userId: string; call: string; details?: unknown[] },
): void {
  const event = call === 'logCustomEvent' ? details?.[0] : undefined;
  // An id such as reward_unlocked_card:1a2b3c4d gives reward_unlocked_card.
  const clicked = call === 'logContentCardClicked' ? String(details?.[0]).split(':')[0] : undefined;
  const programme = programmeOf(server, userId);
  // Joining is the one thing open to a user without a programme, and the return keeps the steps
  // below for members.
  if (!programme) {
    const isEligible = server.memory.of(newMembers).get(userId)?.tenantCode === 'za';
    if (event === 'trigger_optin_drawer' && isEligible) {
      bookOf(server).programmes.set(userId, newPeriod());
    }
    return;
  }
  // Too early a reveal is ignored, so isRevealed implies that the missions were complete.
  if (event === 'reveal_rewards' && programme.completed === MISSIONS) programme.isRevealed = true;
  // Moving on to seen takes away the bonus nudge; the voucher itself was awarded when the mission
  // was completed.
  if (event === 'claim_special_mission_reward_cta' && programme.special === 'completed') {
    programme.special = 'seen';
  }
  // isClaimed makes a second click harmless: without it, repeated clicks would each award another
  // voucher.
  const canClaim = programme.isRevealed && !programme.isClaimed && !hasEnded(programme);
  if (clicked === 'reward_unlocked_card' && canClaim) {
    programme.isClaimed = true;
    award(server, userId, 'Vouchers');
  }
}
