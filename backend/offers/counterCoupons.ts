/*
 * Serves the fixed list of coupons that are used at the counter, and keeps their use in the
 * customer's account from `ledger.ts`. The list route picks what the caller may see and turns it
 * into records. The usage routes search a member's same selection, so a coupon that isn't listed
 * can't be used either. The time kept in `usedAt` then tells whether a use is still running and
 * whether a one-time coupon is gone.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';

import type { OfflineCoupon } from '@/records/offlineCoupon';

import { callerOf, needsToken } from '../identity/tokens';
import { Refusal } from '../shared/errors';
import { originOf } from '../shared/requests';
import { type Account, accountOf } from './ledger';

const HOUR = 3_600_000;
const JAPAN_AHEAD = 9 * HOUR;

interface CounterCoupon extends Pick<
  OfflineCoupon,
  'couponCode' | 'name' | 'description' | 'label' | 'sbgCoupon'
> {
  picture: string;
  /**
   * Never counts as spent, and its running use can be ended early with DELETE.
   */
  isUnlimited?: boolean;
  /** Guests see it too. */
  isGeneral?: boolean;
  /**
   * Listed only once the account's `granted` holds its code, which `hearRedemption` in `hub.ts`
   * puts there.
   */
  needsGrant?: boolean;
}

const coupons: CounterCoupon[] = [
  {
    couponCode: '4101',
    name: 'ドリンク全品 50円引き',
    description: '何度でも使えます。レジでコードをお伝えください。',
    label: '何度でも',
    picture: 'drinks',
    isUnlimited: true,
    isGeneral: true,
  },
  {
    couponCode: '4102',
    name: 'クラシックバーガー 100円引き',
    description: 'おひとり様1回限り。ほかのクーポンとは併用できません。',
    label: '1回限り',
    picture: 'classic-hour',
    isGeneral: true,
  },
  {
    couponCode: '4103',
    name: 'モーニングにコーヒー1杯無料',
    description: 'モーニングメニューをご注文の方に。1回限り。',
    picture: 'breakfast',
  },
  {
    couponCode: '4104',
    name: 'デザート半額',
    description: 'レジでバーコードをご提示ください。1回限り。',
    label: 'バーコード',
    picture: 'dessert',
    sbgCoupon: true,
  },
  {
    couponCode: '4201',
    name: 'お弁当 150円引き',
    description: '引き換えたクーポンです。1回限り。',
    label: '会員限定',
    picture: 'bento-lunch',
    needsGrant: true,
  },
  {
    couponCode: '4202',
    name: '麺メニュー 100円引き',
    description: '引き換えたクーポンです。1回限り。',
    label: '会員限定',
    picture: 'noodle-lunch',
    needsGrant: true,
  },
];

/** A use lasts until the next full hour. */
function runningUse({ couponCode }: CounterCoupon, { usedAt }: Account): number | undefined {
  // Compares the numbers of the hours since the epoch, not the time passed: a use from 10:59 is
  // over at 11:00, one from 10:00 lasts the whole hour. Japan is ahead by whole hours, so its full
  // hours are the same.
  const since = usedAt.get(couponCode);
  return since && Math.floor(since / HOUR) === Math.floor(Date.now() / HOUR) ? since : undefined;
}

const couponsOf = (account: Account) =>
  coupons.filter((coupon) => {
    // A one-time coupon stays in the list while its use is running, so that the customer can still
    // show it, and drops out at the next full hour.
    const isSpent =
      !coupon.isUnlimited && account.usedAt.has(coupon.couponCode) && !runningUse(coupon, account);
    return !isSpent && (!coupon.needsGrant || account.granted.has(coupon.couponCode));
  });

/**
 * Shifts the time first, because `toISOString` writes UTC: 15:30 UTC comes out as 00:30 of the
 * next day. The cut removes the milliseconds and the "Z", which would be wrong after the shift.
 */
const inJapan = (time: number) =>
  new Date(time + JAPAN_AHEAD).toISOString().slice(0, 19).replace('T', ' ');

/** For a guest, who has no account, the coupon can't be used. */
function recordOf(coupon: CounterCoupon, origin: string, account?: Account): OfflineCoupon {
  const { couponCode, name, description, label, sbgCoupon = false, picture, isUnlimited } = coupon;
  // Undefined for a guest as well as for a coupon that isn't in use. An unlimited coupon in use
  // gets a `timestamp` but isn't `redeemed`, so it can be used again.
  const since = account && runningUse(coupon, account);
  return {
    couponCode,
    name,
    description,
    label,
    sbgCoupon,
    image: `${origin.replace(/^https?:/, '')}/pictures/scenes/${picture}.webp`,
    button: account && 'クーポンを使う',
    maxUsage: account && isUnlimited ? -1 : 1,
    redeemed: Boolean(since) && !isUnlimited,
    timestamp: since ? inJapan(since) : undefined,
    expireDate: new Date(Date.now() + 30 * 24 * HOUR).toISOString(),
    url: sbgCoupon ? `${origin}/counter-coupons/${couponCode}` : undefined,
  };
}

/** A drawing of a bar code, which no till can read. */
function barCodePage({ couponCode, name }: CounterCoupon): string {
  // A code of four digits, eight times over, gives 32 bars at steps of 8, which fill the width of
  // 256. A bar is 1 to 5 wide, so a gap always remains: "4104" begins with widths 5, 3 and 3.
  const bars = [...couponCode.repeat(8)].map(
    (digit, index) =>
      `<rect x="${index * 8}" width="${1 + ((Number(digit) + index) % 5)}" height="90"/>`,
  );
  return `<!doctype html><html lang="ja"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${name}</title><body style="font-family:sans-serif;text-align:center"><h1>${name}</h1><svg width="256" height="90">${bars.join('')}</svg><p>${couponCode}</p></html>`;
}

/** Japan's coupons for the counter. */
export async function counterCoupons(server: FastifyInstance) {
  const base = '/api/v1/jp-loyalty/coupons';

  server.get(base, { preHandler: needsToken }, async (request) => {
    const { customerId, isMember } = callerOf(request);
    const account = isMember ? accountOf(server, customerId) : undefined;
    const listed = account ? couponsOf(account) : coupons.filter(({ isGeneral }) => isGeneral);
    return {
      success: true,
      coupons: listed.map((one) => recordOf(one, originOf(request), account)),
    };
  });

  const usage = (
    method: 'POST' | 'DELETE',
    change: (coupon: CounterCoupon, account: Account) => boolean,
  ) =>
    server.route({
      method,
      url: `${base}/usage`,
      preHandler: needsToken,
      schema: {
        body: {
          type: 'object',
          required: ['couponCode'],
          properties: { couponCode: { type: 'string' } },
        },
      },
      handler: async (request: FastifyRequest<{ Body: { couponCode: string } }>) => {
        const { customerId, isMember } = callerOf(request);
        if (!isMember) throw new Refusal(403, 'MEMBERS_ONLY', 'Only members use coupons');
        const account = accountOf(server, customerId);
        const coupon = couponsOf(account).find(
          ({ couponCode }) => couponCode === request.body.couponCode,
        );
        // Success is false, with status 200, both for a coupon that isn't open to the member and
        // for a change that is turned down.
        return { success: coupon !== undefined && change(coupon, account) };
      },
    });

  // A one-time coupon is still found during its hour, so the second use has to be refused here.
  // For an unlimited one, a new use replaces the time of the last.
  usage('POST', ({ couponCode, isUnlimited }, { usedAt }) => {
    if (!isUnlimited && usedAt.has(couponCode)) return false;
    usedAt.set(couponCode, Date.now());
    return true;
  });
  // The entry of a one-time coupon must stay, since it is what marks the coupon as spent.
  usage(
    'DELETE',
    ({ couponCode, isUnlimited = false }, { usedAt }) => isUnlimited && usedAt.delete(couponCode),
  );

  server.get<{ Params: { code: string } }>('/counter-coupons/:code', async (request, reply) => {
    const coupon = coupons.find(({ couponCode }) => couponCode === request.params.code);
    if (!coupon) throw new Refusal(404, 'NO_SUCH_COUPON', 'There is no such coupon');
    return reply.type('text/html').send(barCodePage(coupon));
  });
}
