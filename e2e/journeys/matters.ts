/*
 * Describes changes that a member makes beside ordering as data, and turns those that a journey
 * names into steps. An entry holds moves, a test of the screen and `isMade`, which as a rule asks
 * the back end's memory. The customer plays the moves by what the screen shows, while `watch` and
 * `audit` compare what the screen claims with what the back end holds. So a wrong message fails
 * the journey, and so does a change that is lost behind a screen that looks finished.
 * `leaveProgramme` prepares the server and has to run before the programme is joined.
 */
import assert from 'node:assert/strict';

import type { FastifyInstance } from 'fastify';

import { newBaskets } from '../../backend/baskets/kept';
import { customerOf } from '../../backend/customers';
import { findByEmail, newMembers, sampleEmail } from '../../backend/identity/members';
import { accountOf } from '../../backend/offers/ledger';
import { bookOf, programmeOf } from '../../backend/rewards/programme';
import type { Customer, Step } from './customer';
import { type Move, tab, waysBack } from './moves';
import type { Screen, Target } from './screen';
import type { Journey } from './table';

/* Changes that members make besides their orders. Each must be reported correctly. */

const COUPON = '4102';
/**
 * The same code forms the id on the screen and finds the grant in the back end, so both must know
 * it.
 */
const VOUCHER = 'V-FRESH';
/**
 * Has to be a registered member, because `memberId` reads the id of what it finds without a check.
 */
const FRIEND = 'za2@example.com';
const PREFERENCE = 'vyn-news';

const DONATION = 'V-SOON';
const DEAL = 'PICKUP20';
const ADDRESS = 'Film Nagar';

/**
 * Without an email this is the journey's sample member. An unknown email throws here, instead of
 * making a comparison false.
 */
const memberId = ({ visit }: Customer, { tenant }: Journey, email = sampleEmail(tenant)) =>
  findByEmail(visit.server.memory.of(newMembers), tenant, email)!.id;

/** The sample member has joined the programme already, so this removes them from it. */
export function leaveProgramme(server: FastifyInstance): void {
  const { programmes } = bookOf(server);
  // Deletes the entry that comes first in the map, whoever it belongs to, so the sample member's
  // has to be that one.
  programmes.delete([...programmes.keys()][0]);
}

interface Matter {
  /**
   * Later screens come first, since the customer makes the first move that is possible.
   */
  moves: Move[];
  isDone: Step['isDone'];
  /** The text on the screen after a successful change. */
  claim?: Target;
  /** The text on the screen after a failed change. */
  denial?: RegExp;
  /**
   * Asked at each look that shows the claim or the denial, and once more at the end, so it must
   * only read.
   */
  isMade: (customer: Customer, journey: Journey) => boolean;
}

const inUse = `inUse-${COUPON}`;
const ticks = { id: /^checkbox/, text: /News from Vyn/ };
const isTicked = (screen: Screen) => screen.all(ticks).some(({ isOn }) => isOn);
/**
 * With a page open the tab is no move, so a page whose buttons are not there yet is not left.
 */
const rewardsTab: Move = {
  ...tab('Rewards', /^Rewards$/),
  when: (screen) => !screen.has({ id: /^page-/ }),
};
const isSaved = (screen: Screen) => screen.has({ text: /preferences are saved/ });

/**
 * `satisfies` checks the entries but keeps their names as literal keys.
 */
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
      rewardsTab,
    ],
    claim: { id: 'page-thankYou', text: /Voucher sent/ },
    // Whoever returns to the page of a voucher that was sent is told so.
    isDone: (screen) =>
      screen.has('page-thankYou') ||
      screen.has('btn-backToCollection') ||
      (screen.has({ id: /^voucher-V-/ }) && !screen.has(`voucher-${VOUCHER}`)) ||
      (screen.has('page-sendVoucher') && !screen.has('btn-sendVoucher')),
    denial: /couldn’t send your voucher/,
    // Takes the first grant with this code, whoever owns it. Sending must have made the friend its
    // owner. A missing grant gives undefined, which equals no id.
    isMade: (customer, journey) =>
      bookOf(customer.visit.server).grants.find(({ code }) => code === VOUCHER)?.ownerId ===
      memberId(customer, journey, FRIEND),
  },
  donation: {
    moves: [
      { id: 'btn-confirmDonation' },
      { id: 'btn-donateReward' },
      { id: 'btn-openReward' },
      { id: `voucher-${DONATION}` },
      { id: 'btn-backToCollection' },
      { id: 'btn-goToMyRewards' },
      { id: 'voucher-button' },
      rewardsTab,
    ],
    claim: { id: 'page-thankYou', text: /Thank you/ },
    // If the thank-you page is gone, for instance after a reload, the voucher's mark in the
    // collection counts as well.
    isDone: (screen) =>
      screen.has({ id: 'page-thankYou', text: /Thank you/ }) ||
      screen.has({ id: `voucher-${DONATION}`, text: /used/i }),
    denial: /Something went wrong/,
    // A donated voucher stays among the grants and is marked as used, whereas a sent one changes
    // its owner.
    isMade: ({ visit }) =>
      bookOf(visit.server).grants.some(({ code, isUsed }) => code === DONATION && isUsed),
  },
  programme: {
    moves: [{ id: 'join-now-button' }, { id: /^(hero-container|btn-heroJoin)$/ }, rewardsTab],
    isDone: (screen) => screen.has({ id: 'voucher-button', within: 'rewards-tab' }),
    // True from the start if the member has not been taken out of the programme first.
    isMade: (customer, journey) =>
      programmeOf(customer.visit.server, memberId(customer, journey)) !== undefined,
  },
  deal: {
    moves: [{ id: 'btn-Promos', within: `deal-${DEAL}` }, tab('Offers', /^Offers$/)],
    isDone: (screen) => screen.has({ id: 'btn-greenTick', within: `deal-${DEAL}` }),
    // Looks at the basket that was added to the map last. Without any basket the answer is false.
    isMade: ({ visit }) =>
      [...visit.server.memory.of(newBaskets).values()].at(-1)?.coupons.includes(DEAL) ?? false,
  },
  address: {
    moves: [
      { id: 'btn-saveAddressForm' },
      { id: /^txt-nickName(Mandatory|Optinal)$/, types: ADDRESS },
      { id: 'btn-placeSuggestion', text: /^12/ },
      { id: 'txt-addressInfoValue', text: '', types: ADDRESS },
      { id: 'btn-addNewAddress' },
      { id: 'btn-accountNavigateToLanding', text: /addresses/i },
      tab('Account', /^Account$/),
    ],
    isDone: (screen) => screen.has({ id: 'savedAddress', text: new RegExp(`^${ADDRESS}`) }),
    // Exactly one, so an address that a repeated press saves twice counts as wrong: 2 === 1 is
    // false.
    isMade: (customer, journey) =>
      customerOf(customer.visit.server, memberId(customer, journey)).savedAddresses.filter(
        ({ name }) => name === ADDRESS,
      ).length === 1,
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
    // Nothing is asked of the back end here. With no claim or denial either, the tab's French
    // label alone decides.
    isMade: () => true,
  },
} satisfies Record<string, Matter>;

/** The last page of a journey may have no tabs, so leaving it is not a sign of trouble. */
const onward = waysBack.map((way): Move => ({
  ...way,
  name: 'onward',
  // Possible only until the first other move: `[]` and `['onward']` pass, `['onward', 'Rewards']`
  // does not. These are copies, and `isSetback` compares by identity, so they are not recorded as
  // setbacks.
  when: (_, made) => made.every((move) => move === 'onward'),
}));

export const settle = (journey: Journey): Step[] =>
  (journey.matters ?? []).map((name) => {
    // The annotation is needed because the inferred type of some entries has no `claim` or
    // `denial`.
    const { moves, isDone, claim, denial, isMade }: Matter = matters[name];
    return {
      name,
      moves: [...moves, ...onward],
      isDone,
      // Runs at every look, even while the screen still changes, so a message need not stay until
      // the end to be checked.
      watch(screen, customer) {
        if (denial && screen.has({ text: denial }))
          assert.ok(!isMade(customer, journey), 'A change that was made is said to have failed');
        if (claim && screen.has(claim))
          assert.ok(isMade(customer, journey), 'A change that was not made is said to be done');
      },
      // Also covers the entries without a claim, whose success is told by `isDone` alone.
      audit: (customer) =>
        assert.ok(isMade(customer, journey), 'A change that was not made is said to be done'),
    };
  });
