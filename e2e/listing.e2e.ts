/*
 * Drives the menu page in a browser, from its tabs and scrolling to its quantities, links and
 * failures. Most checks wait for something on the screen, while `basketOf` reads the cart from the
 * app's own store, where lines and quantities are exact. Tests shape what the server does through
 * its memory, or hold back and change single calls with a route in the browser. Waiters for a call
 * are made before the step that causes it, and an absence is checked after something that shows
 * the page has got that far.
 */
import assert from 'node:assert/strict';
import { describe, test } from 'node:test';

import type { Page } from 'playwright-core';

import { newKeyOverrides } from '../backend/configuration';
import { newFaults } from '../backend/control/faults';
import { smallPhone, visit } from './harness';
import { insidesOf } from './insides';
import { visitAccount } from './steps/account';
import { openCart } from './steps/cart';
import { addDish, cardOf, menuOfStore, openDish, scrollToDish } from './steps/menu';
import { confirmOrderTime } from './steps/orderType';
import { openMenuTab, standsOn, tab } from './steps/tabs';

const tabs = (page: Page) => page.getByTestId('btn-tabItemCategoryName');

/** Waits until a category's title is right below the tabs, and its tab is selected. */
async function standsAt(page: Page, index: number) {
  // The function runs in the page and cannot see `index`, so it is passed as an argument. A list
  // that begins at 120 with the title at 140 gives a gap of 20, which passes. A gap of 0 does not,
  // as the title would then lie under the tabs.
  await page.waitForFunction((place) => {
    const list = document.querySelector('[data-testid="list-menu"]');
    const title = list?.querySelectorAll('[data-testid="txt-itemCategoryName"]')[place];
    if (!list || !title) return false;
    const gap = title.getBoundingClientRect().top - list.getBoundingClientRect().top;
    return gap > 10 && gap < 30;
  }, index);
  // The place alone is not enough: the same tab must also be the selected one, and that may follow
  // a moment later.
  await tabs(page)
    .nth(index)
    .and(page.getByRole('tab', { selected: true }))
    .waitFor();
}

/**
 * Gives each line as quantity and id, such as "1 classic-burger". A cart without lines yields an
 * empty list, and one without a store an undefined `storeId`.
 */
async function basketOf(page: Page) {
  const app = await insidesOf(page);
  return app.evaluate(({ store }) => {
    const { foodLines = [], store: at } = store.getState().cartReducer.cartData;
    return {
      storeId: at?.storeId,
      lines: foodLines.map((one) => `${one.quantity} ${one.item.id}`),
    };
  });
}

const countOn = (page: Page, itemId: string, count: number) =>
  cardOf(page, itemId).getByTestId('txt-updatedQuantity').getByText(`${count}`).waitFor();

describe('the menu', () => {
  test('lands on the title of a pressed tab, and moves the tab when it is scrolled', async () => {
    const { page, problems, photograph } = await visit({
      tenant: 'th',
      viewport: smallPhone,
      path: menuOfStore('TH101'),
    });
    await tabs(page).last().click();
    // Places count from 0, so the last tab is the count less one.
    await standsAt(page, (await tabs(page).count()) - 1);
    await photograph('listing-last-tab');
    await tabs(page).nth(1).click();
    await standsAt(page, 1);
    // The wheel turns wherever the mouse is, so the mouse has to be over the list first.
    await page.mouse.move(180, 400);
    await page.mouse.wheel(0, -400);
    await tabs(page)
      .first()
      .and(page.getByRole('tab', { selected: true }))
      .waitFor();
    // `problems` is compared at the end, so that it covers the whole test.
    assert.deepEqual(problems, []);
  });

  test('draws only the dishes nearby, and follows the wheel through those that it skipped', async () => {
    const { page } = await visit({ tenant: 'in', path: menuOfStore('IN101') });
    // The jump to the end leaves the dishes in between undrawn. They have to be drawn on the way
    // back up, which is where a list may lose its place.
    await tabs(page).last().click();
    await standsAt(page, (await tabs(page).count()) - 1);
    const cards = page.getByTestId('list-menu').getByTestId('card');
    await page.mouse.move(180, 400);
    // Each turn picks the first card more than 200 px from the top and turns the wheel by 300
    // upwards. A card at 250 has to arrive at 550, give or take 2 px. If dishes drawn above it
    // pushed it away, the wait would time out.
    for (let turn = 0; turn < 12; turn++) {
      const { id, top } = await cards.evaluateAll((all) =>
        all
          .map((card) => ({
            id: card.parentElement!.dataset.testid,
            top: card.getBoundingClientRect().top,
          }))
          .find((card) => card.top > 200)!,
      );
      await page.mouse.wheel(0, -300);
      // The card is found again by its parent's test id, since "card" is the same for all. Several
      // elements may bear that id, and one at the right place is enough.
      await page.waitForFunction(
        ([card, place]) =>
          [...document.querySelectorAll(`[data-testid="${card}"]`)].some(
            (one) => Math.abs(one.getBoundingClientRect().top - place) < 2,
          ),
        [id, top + 300] as const,
      );
    }
    // Twelve turns have passed many dishes by now, so a small number shows that those left behind
    // are taken away again.
    assert.ok((await cards.count()) < 30);
  });

  test("keeps its place after a product's page, and takes a dish from there", async () => {
    const { page, problems, photograph } = await visit({ path: menuOfStore('AU101') });
    // The deals stand above the dishes, so they must be there before a dish's place is measured.
    await page.getByTestId('txt-plpPromosCount').waitFor();
    const place = async () => (await cardOf(page, 'cheese-melt').boundingBox())!.y;
    // A dish far from its title, and a page over the product's own.
    const melt = await scrollToDish(page, 'cheese-melt');
    await melt.evaluate((card) => card.scrollIntoView({ block: 'center' }));
    const before = await place();
    await openDish(page, 'cheese-melt');
    await page.getByTestId('btn-pdpAllergyNutrition').click();
    await page.getByTestId('txt-nutritionTitle').waitFor();
    await page.goBack();
    await page.getByTestId('btn-pdpAddToOrder').waitFor();
    // This waiter is made before going back, as the answer could otherwise arrive unnoticed. The
    // place is compared after it, when the refreshed menu could have moved the list.
    const refreshed = page.waitForResponse(/PLPDisclaimer/);
    await page.goBack();
    await refreshed;
    assert.equal(await place(), before);
    await addDish(page);
    assert.deepEqual((await basketOf(page)).lines, ['1 classic-burger']);
    await photograph('listing-added');
    assert.deepEqual(problems, []);
  });

  test('has a dish in sight below the deals on a small phone, and its tabs work while they load', async () => {
    const { page, photograph } = await visit({ viewport: smallPhone, path: menuOfStore('AU101') });
    await page.getByTestId('txt-plpPromosCount').waitFor();
    await photograph('listing-deals');
    const list = page.getByTestId('list-menu');
    // This is the visible box of the list, not the browser's `window`. The first dish's name has
    // to end above its lower edge.
    const window = (await list.boundingBox())!;
    const name = (await list.getByTestId('txt-plpItemCardProductName').first().boundingBox())!;
    assert.ok(name.y + name.height < window.y + window.height);

    // A handler that does nothing leaves the call open for good, so the deals keep loading while
    // the tabs are tried.
    await page.route(/applicable-coupons/, () => {});
    await openDish(page, 'classic-burger');
    await page.getByTestId('btn-pdpAddToOrder').waitFor();
    // The request is awaited, not its answer, because no answer will come.
    const asked = page.waitForRequest(/applicable-coupons/);
    await page.goBack();
    await asked;
    await tabs(page).nth(1).click();
    await standsAt(page, 1);
  });

  test("without a store, India's plus starts an order", async () => {
    // The path names no store, so this is the menu as seen before an order has begun.
    const { page, photograph } = await visit({ tenant: 'in', path: '/menu' });
    await cardOf(page, 'classic-burger').waitFor();
    await photograph('listing-generic');
    await cardOf(page, 'classic-burger').getByTestId('btn-plpAddToCart').click();
    await page.getByTestId('btn-close').filter({ visible: true }).waitFor();
  });

  test('counts in India, and offers what goes with a dish', async () => {
    const { page, problems, photograph } = await visit({
      tenant: 'in',
      path: menuOfStore('IN101'),
    });
    await addDish(page);
    await page.getByTestId('btn-addonsClose').click();
    await cardOf(page, 'classic-burger').getByTestId('btn-increaseQuantity').click();
    await countOn(page, 'classic-burger', 2);
    await page.getByTestId('btn-pdpUpsellAddToCart').first().waitFor();
    await photograph('listing-upsell');
    assert.deepEqual(problems, []);
  });

  test('keeps no add-ons for later that come when their customer has gone to the cart', async () => {
    const { page } = await visit({ tenant: 'in', path: menuOfStore('IN101') });
    let letThrough = () => {};
    // The promise's function runs at once, so `letThrough` is the real release before anything is
    // pressed. Until it is called, the calls for items wait in the route.
    const held = new Promise<void>((resolve) => (letThrough = resolve));
    await page.route(/\/items\//, (route) => held.then(() => route.continue()));
    await cardOf(page, 'classic-burger').getByTestId('btn-plpAddToCart').click();
    await openCart(page);
    letThrough();
    await openMenuTab(page);
    // These come from the same answer.
    await page.getByTestId('btn-pdpUpsellAddToCart').first().waitFor();
    // Zero would also be counted before the answer has arrived, so this must stay behind the wait
    // above.
    assert.equal(await page.getByTestId('btn-addonsClose').count(), 0);
  });

  test("opens a meal's options for who comes back from the cart and presses it again", async () => {
    const { page } = await visit({ tenant: 'in', path: menuOfStore('IN101') });
    let letThrough = () => {};
    const held = new Promise<void>((resolve) => (letThrough = resolve));
    await page.route(/\/items\//, (route) => held.then(() => route.continue()));
    // The meal is looked up anew for each press, as the list may have drawn its cards again after
    // the visit to the cart.
    const pressPlus = async () =>
      (await scrollToDish(page, 'I-120-1')).getByTestId('btn-plpAddToCart').click();
    await pressPlus();
    // The customer leaves while the first press still waits for its answer. The second press
    // therefore meets a call that has not ended.
    await tab(page, 'Cart').click();
    await standsOn(page, 'Cart');
    await openMenuTab(page);
    await pressPlus();
    letThrough();
    await page.getByTestId('btn-pdpAddToOrder').waitFor();
  });

  test('"Update cart" removes one line of a meal and counts up the other', async () => {
    const { page, problems, photograph } = await visit({
      tenant: 'in',
      path: menuOfStore('IN101'),
    });
    const meal = await scrollToDish(page, 'I-120-1');
    async function confirmOptions() {
      await page.getByTestId('btn-pdpAddToOrder').click();
      await page.getByTestId('btn-addonsClose').click();
    }
    await meal.getByTestId('btn-plpAddToCart').click();
    await confirmOptions();
    // Counting up a meal asks which options are meant. Choosing another salad makes a second line
    // with the same id, so the card now stands for two lines of one each.
    await meal.getByTestId('btn-increaseQuantity').click();
    await page.getByTestId('btn-addNewProduct').click();
    await page.getByText('Green Salad', { exact: true }).filter({ visible: true }).first().click();
    await confirmOptions();

    await meal.getByTestId('btn-increaseQuantity').click();
    const lines = page.getByTestId('row-editLine');
    await lines.nth(0).getByTestId('btn-decraseQuantity').click();
    // Two clicks take this line from 1 to 3, while the other has gone from 1 to 0. The card then
    // shows 3, and the basket is left with one line, "3 I-120-1".
    await lines.nth(1).getByTestId('btn-increaseQuantity').click({ clickCount: 2 });
    await photograph('listing-quantities');
    await page.getByTestId('btn-updateCart').click();
    await countOn(page, 'I-120-1', 3);
    assert.deepEqual((await basketOf(page)).lines, ['3 I-120-1']);
    assert.deepEqual(problems, []);
  });

  test('a link to another store takes the basket along, and adds once', async () => {
    // The link names a store and a kind of order and asks for the dish to be added, all in one
    // address.
    const link = (dish: string, storeId: string) =>
      `/menu/${dish}?storeid=${storeId}&ordertype=pickup&action=addtocart&selectedDisposition=x`;
    const { page, address } = await visit({
      tenant: 'in',
      path: link('burgers/classic-burger', 'IN101'),
    });
    await countOn(page, 'classic-burger', 1);
    await page.goto(address + link('wraps/garden-wrap', 'IN108'));
    // After a link the order still has to be confirmed.
    await confirmOrderTime(page);
    await countOn(page, 'garden-wrap', 1);
    // Loading the page again must not add the dish a second time, so the count has to remain 1.
    await page.reload();
    await scrollToDish(page, 'garden-wrap');
    await countOn(page, 'garden-wrap', 1);
    // The burger was added at the first store. Its line under the new store's id shows that the
    // basket moved and was not begun anew.
    assert.deepEqual(await basketOf(page), {
      storeId: 'IN108',
      lines: ['1 classic-burger', '1 garden-wrap'],
    });
  });

  test("a store's link to a category lands on it, and so does a link while it is open", async () => {
    const { page, photograph } = await visit({
      tenant: 'jp',
      viewport: smallPhone,
      path: '/menu/meals?storeid=JP101&ordertype=pickup',
    });
    await standsAt(page, 1);
    await photograph('listing-linked');
    // A link while the menu is open, as on a phone. A browser would load the page again.
    const app = await insidesOf(page);
    // "burgers" is the title at place 0, so the list has to leave place 1, where the first link
    // put it.
    await app.evaluate(({ navigation }) =>
      navigation.navigate('Tab', { screen: 'order', params: { categoryName: 'burgers' } }),
    );
    await standsAt(page, 0);
  });

  test('a dish that Home promotes is called missing only where the menu does not show it', async () => {
    const { page } = await visit({ path: menuOfStore('AU101') });
    await page.getByTestId('list-menu').waitFor();
    const app = await insidesOf(page);
    // Goes through the app's own navigation, with the parameters of a promotion on Home. The name
    // is handed over as an argument, because the inner function runs in the page.
    const follow = (itemName: string) =>
      app.evaluate(({ navigation }, name) => {
        const params = { categoryName: 'meals', itemName: name, isFromMarketingHero: true };
        navigation.navigate('Tab', { screen: 'order', params });
      }, itemName);
    const missing = page.getByText('This dish is not available');
    // The larger size of a meal, which has no card of its own.
    await follow('i-120-2');
    // Reaching the category shows that the link was followed; only then does a count of zero say
    // anything about the message.
    await standsAt(page, 1);
    assert.equal(await missing.count(), 0);
    // The menu holds it, but hides it.
    await follow('trial-burger');
    await missing.waitFor();
  });

  const dishLink = (storeId: string) =>
    `/menu/burgers/classic-burger?storeid=${storeId}&ordertype=pickup`;

  for (const tenant of ['au', 'in', 'za', 'ca', 'jp', 'th']) {
    // The token takes 2 seconds, so the link is opened before the app may make calls in a
    // customer's name.
    test(`a newcomer's link leads to its dish in ${tenant} although the token comes late`, async () => {
      const { page, problems } = await visit({
        tenant,
        path: dishLink(`${tenant.toUpperCase()}101`),
        prepare: ({ memory }) =>
          memory.of(newFaults).push({ match: '/openid-connect/token', delayMs: 2000 }),
      });
      // A trial click checks that the button can be pressed, with nothing lying over it, but does
      // not press it.
      await page.getByTestId('btn-pdpAddToOrder').click({ trial: true });
      assert.equal(await page.getByTestId('btn-errorModalClose').count(), 0);
      assert.deepEqual(problems, []);
    });
  }

  // One fault concerns the store's status, the other the creation of the basket. After either, the
  // retry has to lead to the dish and not just to the menu.
  for (const match of ['/pickup/status', 'POST /ordering/in/v1/baskets']) {
    test(`a link is followed again after a failed ${match}`, async () => {
      const { page } = await visit({
        tenant: 'in',
        path: dishLink('IN101'),
        prepare: ({ memory }) => memory.of(newFaults).push({ match, status: 503 }),
      });
      await page.getByTestId('btn-errorModalClose').click();
      await page.getByTestId('btn-retry').click();
      await page.getByTestId('btn-pdpAddToOrder').click({ trial: true });
    });
  }

  test('a member whose session has ended follows a link as a guest, and adds its dish once', async () => {
    const { page, server, address, problems } = await visitAccount({ tenant: 'in' });
    // Both faults are needed: the 401 rejects the member's token, and `invalid_grant` refuses a
    // new one. With the first alone the app could renew the session and go on as the member.
    server.memory
      .of(newFaults)
      .push(
        { match: 'POST /ordering/in/v1/baskets', status: 401 },
        { match: '/openid-connect/token', status: 400, body: { error: 'invalid_grant' } },
      );
    await page.goto(`${address}${dishLink('IN101')}&action=addtocart`);
    await page.getByRole('button', { name: 'Continue as guest' }).click();
    await countOn(page, 'classic-burger', 1);
    // The address may still ask for the dish to be added, so a reload is the test of "once".
    await page.reload();
    await scrollToDish(page, 'classic-burger');
    await countOn(page, 'classic-burger', 1);
    assert.deepEqual(problems, []);
  });

  test('says when it did not load, and has classic cards when their flags did not', async () => {
    const { page, server, photograph } = await visit({
      tenant: 'in',
      path: '/menu',
      prepare: ({ memory }) =>
        memory.of(newFaults).push({ match: '/v1/catalogs/', body: 'Down', times: 99 }),
    });
    // The route is set when the first load is over, hence the reload. It stays in force during the
    // retry, so the dishes come back while the flags still fail.
    await page.route(/PlpUIFlags/, (route) => route.fulfill({ status: 404, json: {} }));
    await page.reload();
    await page.getByText('The menu did not load').waitFor();
    await photograph('listing-failed');
    // The catalogue recovers before the retry is pressed, which could otherwise fail again, as the
    // fault is good for 99 calls.
    server.memory.of(newFaults).length = 0;
    await page.getByTestId('btn-retry').click();
    await cardOf(page, 'classic-burger').getByTestId('btn-favouriteItem').waitFor();
    await photograph('listing-classic');
  });

  test('of a store that is shut down offers another store', async () => {
    const { page, photograph } = await visit({ path: menuOfStore('AU101') });
    await cardOf(page, 'classic-burger').waitFor();
    // From now on this store gives the status of one that is shut down.
    await page.route(/stores\/AU101\/.*status/, (route) =>
      route.continue({ url: route.request().url().replace('AU101', 'AU106') }),
    );
    // The status is asked for again on loading, and this time the route changes its address.
    await page.reload();
    await page.getByText('has had to close for now').waitFor();
    await page.getByTestId('btn-findRestaurant').click({ trial: true });
    await photograph('listing-offline');
  });

  test('has a secret for who hesitates', async () => {
    const { page, problems, photograph } = await visit({
      path: menuOfStore('AU101'),
      prepare: ({ memory }) => {
        // The override is a string and is set before the page is opened, to keep the wait for the
        // banner short.
        memory.of(newKeyOverrides).INDECISION_PLP_TIMER = '1';
      },
    });
    await page.getByTestId('btn-unlock').waitFor();
    // Before the unlocking no tab may give the secret away. The banner is awaited first, so the
    // menu is known to be drawn.
    assert.equal(await tabs(page).getByText('Secret Menu').count(), 0);
    await photograph('listing-banner');
    await page.getByTestId('btn-unlock').click();
    await page.getByTestId('txt-secretMenuTimer').getByText('1').waitFor();
    await photograph('listing-countdown');
    await tabs(page).first().getByText('Secret Menu').waitFor();
    // The new category comes first and takes place 0, so the list has to move up to it and select
    // its tab.
    await standsAt(page, 0);
    await photograph('listing-secret');
    assert.deepEqual(problems, []);
  });
});
