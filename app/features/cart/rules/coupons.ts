/*
 * Turns the raw entries of coupons into what a card shows: the reasons for a refusal, a line of
 * text or a countdown, and the time left.
 */
import { dealText } from '@/domain/coupons/texts';
import type { DiscountLine } from '@/records/basket';
import type { KeyValue } from '@/records/shared';

/** Why a coupon does not count. */
export function reasonsOf({ basicErrors, promoConditionStatus = [] }: DiscountLine): string[] {
  // A basic error hides the conditions: its first message is the one reason given.
  if (basicErrors?.length) return [dealText(basicErrors[0].message) ?? ''];
  return promoConditionStatus
    .filter(({ isValidCondition }) => !isValidCondition)
    .map(({ displayMessage }) => dealText(displayMessage) ?? '');
}

/** A card has a line of its own, or a countdown; the later entry decides. */
export function bannerOf(properties: KeyValue[] = []): { text?: string; hasTimer?: boolean } {
  // A header without a value, or a timer not set to 'true', is passed over, so an earlier entry
  // can still decide.
  const entry = properties.findLast(
    ({ key, value }) =>
      (key.toLowerCase() === 'header' && value) ||
      (key.toLowerCase() === 'showtimer' && value === 'true'),
  );
  return entry?.value === 'true' ? { hasTimer: true } : { text: dealText(entry?.value) };
}

export function getTimeString(secondsLeft: number): string {
  if (secondsLeft < 0) return '00HR : 00M : 00S';
  // 3,725 seconds are 62 whole minutes, which gives 1HR : 2M : 5S.
  const minutes = Math.floor(secondsLeft / 60);
  return `${Math.floor(minutes / 60)}HR : ${minutes % 60}M : ${secondsLeft % 60}S`;
}
