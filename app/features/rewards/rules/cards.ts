import type { ContentCard } from '@/platform/marketing';
import { momentOf } from '@/utils/time/parseDate';

export const CARD_TYPES = {
  JOIN_REWARDS_BANNER: 'join_rewards_banner',
  REWARDS_DASHBOARD: 'rewards_dashboard',
  REWARDS_BANNER: 'rewards_banner',
  SPECIAL_MISSION_CARD: 'special_mission_card',
  REWARD_UNLOCKED_CARD: 'reward_unlocked_card',
  REWARD_CLAIMED_CARD: 'reward_claimed_card',
} as const;

export const typeOf = (card: ContentCard): string => card.extras?.card_type ?? '';

/** Flags arrive as booleans or as texts. */
export const isTrue = (value: unknown): boolean => value === true || value === 'true';

export const isValidImageUrl = (value: unknown): value is string =>
  typeof value === 'string' && value.trim() !== '';

/** Epoch milliseconds; 0 for a card without a readable time. */
export function getCardTimestamp({ updated, created, extras }: ContentCard): number {
  const times: unknown[] = [updated, created, extras?.timestamp];
  const exact = times.find((time) => typeof time === 'number' || time instanceof Date);
  if (exact !== undefined) return Number(exact);
  return times.map((time) => momentOf(String(time))).find(Number.isFinite) ?? 0;
}

const getCampaignNumber = (text = ''): number => Number(/\d+/.exec(text)?.[0] ?? 0);

/** The newest copy of each type that `isWanted`, in the order in which the types first appear. */
export function getLatestCards(
  cards: ContentCard[],
  isWanted: (type: string) => boolean,
): ContentCard[] {
  const newest = new Map<string, ContentCard>();
  for (const card of cards) {
    const type = typeOf(card);
    if (card.dismissed || card.isControl || !isWanted(type)) continue;
    const held = newest.get(type);
    if (!held || getCardTimestamp(card) > getCardTimestamp(held)) newest.set(type, card);
  }
  return [...newest.values()];
}

export const getLatestCard = (cards: ContentCard[], wanted: string): ContentCard | undefined =>
  getLatestCards(cards, (type) => type === wanted)[0];

/** A family of cards whose types end in a number, the smallest first. */
export const numberedCards = (cards: ContentCard[], prefix: string): ContentCard[] =>
  getLatestCards(cards, (type) => type.startsWith(prefix)).sort(
    (one, other) => getCampaignNumber(typeOf(one)) - getCampaignNumber(typeOf(other)),
  );
