import assert from 'node:assert/strict';

import { customerOf } from '../../backend/customers';
import { findByEmail, newMembers, sampleEmail } from '../../backend/identity/members';
import { accountOf } from '../../backend/offers/ledger';
import { bookOf } from '../../backend/rewards/programme';
import type { Customer, Step } from './customer';
import type { Move } from './moves';
import type { Screen } from './screen';
import type { Journey } from './table';

/* What members settle besides their orders. Each is one change that must not be misreported. */

const COUPON = '4102';
const VOUCHER = 'V-FRESH';
const FRIEND = 'za2@example.com';
const PREFERENCE = 'vyn-news';

const memberId = ({ visit }: Customer, { tenant }: Journey, email = sampleEmail(tenant)) =>
  findByEmail(visit.server.memory.of(newMembers), tenant, email)!.id;

const tab = (name: string, text: RegExp): Move => ({ id: 'btn-tabIcon', text, at: -1, name });

interface Matter {
  moves: Move[];
  isDone: Step['isDone'];
  /** What the screen says of a change that was not made. */
  denial?: RegExp;
  isMade: (customer: Customer, journey: Journey) => boolean;
}

const inUse = `inUse-${COUPON}`;
const ticks = { id: /^checkbox/, text: /News from Vyn/ };
const isTicked = (screen: Screen) => screen.all(ticks).some(({ isOn }) => isOn);
const isSaved = (screen: Screen) => screen.has({ text: /preferences are saved/ });

export const matters = {
  counterCoupon: {
    moves: [
      { id: 'btn-confirmRedeem' },
      { id: 'cart-title', chooses: true },
      { id: 'redeemBtn', within: `coupon-${COUPON}` },
      tab('Offers', /^クーポン$/),
    ],
    isDone: (screen) => screen.has(inUse),
    denial: /クーポンは使用されていません/,
    isMade: (customer, journey) =>
      accountOf(customer.visit.server, memberId(customer, journey)).usedAt.has(COUPON),
  },
  voucher: {
    moves: [
      { id: 'btn-sendVoucher' },
      { id: 'btn-checkRecipient' },
      { id: 'input-recipient', types: FRIEND },
      { id: 'btn-enterRecipient' },
      { id: 'btn-openReward' },
      { id: `voucher-${VOUCHER}` },
      { id: 'voucher-button' },
      { ...tab('Rewards', /^Rewards$/), when: (screen) => !screen.has({ id: /^page-/ }) },
    ],
    // Whoever comes back to a page of a voucher that has gone out is told so.
    isDone: (screen) =>
      screen.has('page-thankYou') ||
      screen.has('btn-backToCollection') ||
      (screen.has({ id: /^voucher-V-/ }) && !screen.has(`voucher-${VOUCHER}`)) ||
      (screen.has('page-sendVoucher') && !screen.has('btn-sendVoucher')),
    denial: /couldn’t send your voucher/,
    isMade: (customer, journey) =>
      bookOf(customer.visit.server).grants.find(({ code }) => code === VOUCHER)?.ownerId ===
      memberId(customer, journey, FRIEND),
  },
  preferences: {
    moves: [
      { id: 'btn-savePreferences', when: isTicked },
      { ...ticks, chooses: true },
      { id: 'btn-accountNavigateToLanding', at: -1 },
      tab('Account', /^Account$/),
    ],
    isDone: isSaved,
    denial: /preferences were not saved/,
    isMade: (customer, journey) =>
      customerOf(
        customer.visit.server,
        memberId(customer, journey),
      ).basic.marketingPreferences?.includes(PREFERENCE) ?? false,
  },
  language: {
    moves: [
      { id: 'btn-modalSubmit', name: 'empty the cart' },
      { id: 'radio-fr-CA', chooses: true },
      { id: 'btn-language' },
      { ...tab('More', /^(More|Plus)$/), when: (screen) => !screen.has('radio-fr-CA') },
    ],
    isDone: (screen) => screen.has({ id: 'btn-tabIcon', text: /^Accueil$/ }),
    isMade: () => true,
  },
} satisfies Record<string, Matter>;

export function settle(journey: Journey): Step[] {
  if (!journey.matter) return [];
  const { moves, isDone, denial, isMade }: Matter = matters[journey.matter];
  return [
    {
      name: journey.matter,
      moves,
      isDone,
      watch: (screen, customer) =>
        assert.ok(
          !denial || !screen.has({ text: denial }) || !isMade(customer, journey),
          'A change that was made is said to have failed',
        ),
      audit: (customer) =>
        assert.ok(isMade(customer, journey), 'A change that was not made is said to be done'),
    },
  ];
}
