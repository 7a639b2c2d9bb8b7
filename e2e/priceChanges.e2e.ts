import assert from 'node:assert/strict';
import { test } from 'node:test';

import { newMenuChanges } from '../backend/catalogue/changes';
import { tenantCodes } from '../backend/shared/tenants';
import beginning from './beginning.json';
import { setClock } from './clock';
import { type Visit, visit } from './harness';
import { look, touch } from './journeys/screen';
import { pressCheckout } from './steps/cart';
import { openCheckout, signInAtCheckout } from './steps/checkout';
import { addDish, menuOfStore } from './steps/menu';
import { amountIn, costWith, newPricesOn, totalOn } from './steps/newPrice';
import { putAside } from './steps/pause';
import { shown } from './steps/sight';
import { Dice } from './waver/dice';
import { basketInHand } from './waver/world';

/*
 * Orders during which prices rise and fall at every point, and the customers change their minds. A new price
 * must be told exactly if they are to pay more than they know.
 *
 *     ORDERS=20 node --import tsx --test e2e/priceChanges.e2e.ts
 */

const orders = Number(process.env.ORDERS ?? 4);
const STEPS = 8;
const MOST_MILLIS = 20_000;
const dishes = ['classic-burger', 'apple-pie'];
/** Closes what countries offer before the checkout. */
const OFFER = /^btn-(addonsClose|addLumenModalCloseID|indulgentAddOnsClose)$/;
const VOUCHER = 'STAFF-TABLE';

/** All that makes the same food cost more or less. */
interface Prices {
  dearer: string[];
  coupons: string[];
}

function pricesNow({ server }: Visit): Prices {
  const { dearer } = server.memory.of(newMenuChanges);
  return { dearer: [...dearer], coupons: [...basketInHand(server)!.coupons] };
}

/** What the food in hand costs at some prices. */
const costAt = ({ server }: Visit, { dearer, coupons }: Prices): number =>
  costWith(server, { ...basketInHand(server)!, coupons }, dearer);

/** One to three things change. */
function changePrices({ server }: Visit, dice: Dice, step: number) {
  const { dearer } = server.memory.of(newMenuChanges);
  const basket = basketInHand(server)!;
  const toggles = [
    ...dishes.map((dish) => () => void (dearer.delete(dish) || dearer.add(dish))),
    // Guests can't use it.
    () => void (basket.coupons = basket.isMember && !basket.coupons.length ? [VOUCHER] : []),
  ];
  const first = dice.pick(toggles, `first ${step}`)!;
  toggles.filter((one) => one === first || dice.throw('also', step) < 0.3).forEach((one) => one());
}

async function takeOrder(here: Visit, dice: Dice) {
  const { page } = here;
  const story: string[] = [];
  /** What the customer knows: they read it when they last pressed towards paying or left. */
  let known = pricesNow(here);
  const costsMore = () => costAt(here, pricesNow(here)) > costAt(here, known);
  let isAtCheckout = true;

  async function lookAtPrice() {
    const total = costAt(here, pricesNow(here));
    const isNews = costsMore();
    let says = '';
    for (const end = performance.now() + MOST_MILLIS; performance.now() < end;) {
      const screen = await look(page);
      const [offer] = screen.all({ id: OFFER });
      if (offer) await touch(page, offer);
      const news = newPricesOn(screen);
      const isRight = isNews ? news.length === 1 && news[0].price === total : news.length === 0;
      if (amountIn(totalOn(screen)) === total && isRight) return;
      says = `${screen.path}: ${totalOn(screen)}, news ${JSON.stringify(news)}`;
      await page.waitForTimeout(50);
    }
    const knows = costAt(here, known);
    assert.fail(`${total} is to be paid, they know ${knows}; ${says}\nafter ${story.join(', ')}`);
  }

  /** The last dish has a button that is off where it would leave none. */
  async function press(stepper: string) {
    const button = page.getByTestId(stepper).and(page.locator(':enabled')).last();
    if (!(await button.isVisible())) return;
    const changed = page.waitForResponse((answer) => answer.url().includes('/line-items'));
    await button.click();
    await changed;
  }

  const anywhere: Record<string, (step: number) => unknown> = {
    async 'an hour aside'(step) {
      // What nobody has agreed to yet stays news.
      if (!costsMore()) known = pricesNow(here);
      await putAside(here, 1, () => changePrices(here, dice, step));
    },
  };
  const inCart: typeof anywhere = {
    ...anywhere,
    'one more': () => press('btn-cartItemIncrease'),
    'one fewer': () => press('btn-cartItemDecrease'),
    async 'on to the checkout'() {
      known = pricesNow(here);
      await pressCheckout(page);
      isAtCheckout = true;
    },
    async 'a press just after a change'(step) {
      known = pricesNow(here);
      changePrices(here, dice, step);
      await pressCheckout(page);
      isAtCheckout = !costsMore();
    },
  };
  const atCheckout: typeof anywhere = {
    ...anywhere,
    async 'back to the cart'() {
      await shown(page, 'btn-goBack').click();
      isAtCheckout = false;
    },
    async 'a sign-in'() {
      await signInAtCheckout(page, basketInHand(here.server)!.tenantCode);
      delete atCheckout['a sign-in'];
    },
  };

  await lookAtPrice();
  for (let step = 0; step < STEPS; step += 1) {
    const moves = Object.entries(isAtCheckout ? atCheckout : inCart);
    const [name, move] = dice.pick(moves, `move ${step}`)!;
    story.push(name);
    await move(step);
    await lookAtPrice();
  }
}

for (let seed = 1; seed <= orders; seed += 1) {
  const tenant = tenantCodes[seed % tenantCodes.length];
  test(`order ${seed} (${tenant})`, async () => {
    setClock(beginning);
    const here = await visit({
      pressesAgain: true,
      tenant,
      path: menuOfStore(`${tenant.toUpperCase()}101`),
    });
    const { page } = here;
    for (const dish of dishes) {
      await addDish(page, dish);
      if (tenant === 'in' && dish === dishes[0]) await shown(page, 'btn-addonsClose').click();
    }
    await openCheckout(page);
    const offer = page.getByTestId(OFFER);
    await page.addLocatorHandler(offer, () => offer.click());
    await takeOrder(here, new Dice(seed));
  });
}
