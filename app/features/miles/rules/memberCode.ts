/*
 * Builds the plain text of the member code and times its life. The text is a run of fields, each a
 * code followed by its value, for whatever the member has. The expiry in it and the countdown both
 * count CODE_SECONDS from startedAt, so they agree only when callers pass the same start to both.
 */
import dayjs from 'dayjs';

import { qrCodes, userMilesFixedQr } from '@/config/appConstants';
import type { MilesUser, StageAndMiles } from '@/records/miles';

import { isLinked, pontaNumber, RAKUTEN_PENDING } from './cards';

export const CODE_SECONDS = 900;

const STAGES = ['regular', 'bronze', 'silver', 'gold', 'platinum'];

/**
 * The stage's place in STAGES, counted from one, with a zero behind it: 'Gold' is at index 3 and
 * gives '40'. An unknown or missing code gives '01'.
 */
function stageNumber(code = ''): string {
  const place = STAGES.indexOf(code.toLowerCase()) + 1;
  return place > 0 ? `${place}0` : '01';
}

const getPlatformMillageCode = (platform: string): string =>
  ({ ios: '1', android: '2' })[platform] ?? '';

/** On the phone's clock. */
export const getExpirationTime = (startedAt: number): string =>
  dayjs(startedAt + CODE_SECONDS * 1000).format('YYMMDDHHmmss');

/** What the store's scanner reads once it has decrypted the code. */
export function payloadOf(
  user: MilesUser,
  { stage }: StageAndMiles,
  platform: string,
  startedAt: number,
): string {
  const { MilesMemberId, PontaId, VYN_Card, VYN_PIN, RakutenId } = user;
  const member = `${userMilesFixedQr}${getPlatformMillageCode(platform)}${MilesMemberId}`;
  const fields = [
    [qrCodes.stageNumber, stageNumber(stage?.code)],
    [qrCodes.milesMemberId, MilesMemberId && member],
    [qrCodes.expirationTime, getExpirationTime(startedAt)],
    [qrCodes.pontaId, PontaId && pontaNumber(PontaId)],
    [qrCodes.vynCard, isLinked(user, 'vyn') && `${VYN_Card}${VYN_PIN}`],
    [qrCodes.rakutenId, RakutenId !== RAKUTEN_PENDING && RakutenId],
  ] as const;
  // An empty value drops its code too, so no bare code is left in the text.
  return fields.map(([code, value]) => (value ? code + value : '')).join('');
}

/**
 * Held between 0 and CODE_SECONDS, even when the clock is set back: after 840 seconds 60 are left.
 */
export const calculateRemainingTime = (startedAt: number, now: number): number =>
  Math.min(Math.max(CODE_SECONDS - Math.floor((now - startedAt) / 1000), 0), CODE_SECONDS);
