/*
 * Puts dishes into a basket through a real page and checks that what the page shows agrees with
 * the basket in the back end's answer. A test usually opens a store's menu, opens a dish, reads
 * the price on its button, makes choices and then sends them, which gives back the basket for
 * comparison. To bring about sold-out dishes, dearer prices, slow answers and failures, tests
 * change the server's memory between two steps, so the place of such a line decides what the page
 * already knows by then. Other tests hold requests back in the browser to catch the page halfway
 * through adding.
 */
import { strict as assert } from 'node:assert';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import type { Basket } from '../app/records/basket';
import { newMenuChanges } from '../backend/catalogue/changes';
import { newFaults } from '../backend/control/faults';
import { smallPhone, visit } from './harness';
import { insidesOf } from './insides';
import { addOnsClose, openCart } from './steps/cart';
import { cardOf, menuOfStore, openDish, scrollToDish } from './steps/menu';
import { addButton, pick } from './steps/product';
import { shown } from './steps/sight';

/**
 * What a test passes in `more` is spread last, so it wins over the tenant and the path given here.
 * For 'au' the path is that of store AU101.
 */
const atMenu = (tenant: string, more = {}) =>
  visit({ tenant, path: menuOfStore(`${tenant.toUpperCase()}101`), ...more });

/** Presses the button, and returns the basket from the back end's answer. */
async function send(page: Page): Promise<Basket> {
  // The wait starts before the click, since an answer that came in between would be missed. The
  // pattern has no end, so it also fits addresses that go on after /line-items.
  const answer = page.waitForResponse(/\/line-items/);
  await addButton(page).click();
  return (await answer).json();
}

/**
 * Everything but digits is dropped, so $12.50 becomes 1250 and ¥650 stays 650. That makes the
 * amount comparable with the basket's `unitPrice` without any knowledge of the currency. A text
 * without digits would give 0.
 */
const shownAmount = async (page: Page) =>
  Number((await shown(page, 'txt-pdpButtonPrice').innerText()).replace(/\D/g, ''));

/** For a code that no card offers, and for a page that the country shows only with a store. */
async function open(page: Page, route: string, params: object) {
  const app = await insidesOf(page);
  // The callback gets the route and its parameters as an argument instead of reaching for the
  // variables around it, as it is evaluated in the app.
  await app.evaluate(({ navigation }, given) => navigation.navigate(given.route, given.params), {
    route,
    params,
  });
}

for (const tenant of ['au', 'th', 'jp']) {
  // The price before any choice is the yardstick: it must return when the dearer option is given
  // up, and the final price must lie above it.
  test(`${tenant}: the button shows what the basket charges for a meal with a choice within a choice`, async () => {
    const { page, problems, photograph } = await atMenu(
      tenant,
      tenant === 'au' ? {} : { viewport: smallPhone },
    );
    await openDish(page, 'I-121-1');
    await shown(page, 'touchable-G-2').waitFor();
    await photograph(`product-${tenant}`);
    const plain = await shownAmount(page);

    // Goes into the groups that M-105 has itself, chooses there and confirms. The add button is
    // that of the inner choice here, so nothing waits for a basket: the dish is still being put
    // together afterwards.
    async function chooseWedges() {
      await pick(page, 'M-105');
      await shown(page, 'option-M-105').getByTestId('btn-pdpCustomise').click();
      await pick(page, 'G-21', 'M-212');
      await photograph(`product-own-groups-${tenant}`);
      await addButton(page).click();
    }
    await pick(page, 'G-2');
    await chooseWedges();
    // Moving to M-101 must take the surcharge of the wedges' inner choice away as well, so the
    // price is the plain one again. The wedges are then chosen a second time, for the order
    // itself.
    await pick(page, 'M-101');
    assert.equal(await shownAmount(page), plain);
    await chooseWedges();
    await shown(page, 'btn-increaseQuantity').click();
    await photograph(`product-groups-${tenant}`);

    const price = await shownAmount(page);
    // Opening and closing this must leave both choices and quantity alone: the line sent
    // afterwards is held against the price that was read before.
    await shown(page, 'btn-changeButton').click();
    await shown(page, 'btn-close').click();
    const [line] = (await send(page)).foodLines;
    // The button shows the price of both meals, the line that of one: with 1250 a piece the button
    // has to say 2500. The next check makes sure that the choices cost something, as equal amounts
    // alone would also pass if both sides left the surcharge out.
    assert.deepEqual([line.quantity, line.unitPrice * 2], [2, price]);
    assert.ok(price > plain * 2);
    await page.getByTestId('btn-addonsContinue').waitFor();
    await photograph(`product-add-ons-${tenant}`);
    await page.getByTestId('addon-soft-serve').getByRole('button').click();
    await page.getByTestId('txt-addonsAdded').waitFor();
    await page.getByTestId('btn-addonsContinue').click();
    await cardOf(page, 'I-121-1').waitFor();
    assert.deepEqual(problems, []);
  });
}

test('a choice within a choice takes two where it allows three', async () => {
  const { page } = await atMenu('au');
  await openDish(page, 'I-121-1');
  await pick(page, 'G-2', 'M-105');
  await shown(page, 'option-M-105').getByTestId('btn-pdpCustomise').click();
  await pick(page, 'G-24', 'M-242');
  await addButton(page).click();
  const [{ item }] = (await send(page)).foodLines;
  const side = item.modGrps?.find(({ id }) => id === 'G-2')?.modifiers[0];
  const dips = side?.modGrps?.find(({ id }) => id === 'G-24')?.modifiers;
  // M-242 is the one picked here, while M-241 was in the group already. Finding both shows that a
  // second pick joins the first instead of replacing it. Options that are listed without being
  // added are filtered out.
  assert.deepEqual(
    dips?.filter(({ isAdded }) => isAdded).map(({ id }) => id),
    ['M-241', 'M-242'],
  );
});

test('an edit starts from the line’s choices, which another size keeps, however late they come', async () => {
  const { page, server } = await atMenu('au');
  await openDish(page, 'I-120-1');
  await pick(page, 'G-5', 'M-121');
  const before = await shownAmount(page);
  const [line] = (await send(page)).foodLines;
  await page.getByTestId('btn-addonsClose').click();

  await openCart(page);
  await page.getByTestId('btn-cartEdit').click();
  await shown(page, 'txt-pdpCustom').waitFor();
  assert.equal(await shownAmount(page), before);

  // Needs the edit page to be open. The answer must hold exactly one line, with the id it had
  // before and the new size: an edit that added a second line, or replaced the line by one with
  // another id, would fail here.
  async function changeSize(size: string) {
    await pick(page, size);
    const { foodLines } = await send(page);
    assert.deepEqual(
      foodLines.map(({ id, item }) => [id, item.id]),
      [[line.id, size]],
    );
    // The extra was chosen in the first size, and this test never picks it again, so it can only
    // be here if it was carried over.
    const extras = foodLines[0].item.modGrps?.find(({ id }) => id === 'G-5');
    assert.deepEqual(
      extras?.modifiers.map(({ id }) => id),
      ['M-121'],
    );
  }
  await changeSize('I-120-2');
  await addOnsClose(page).click();
  // Has to come before the edit is opened, as it slows down one answer about an item by a second.
  // The size is then picked while the page may still be waiting for the line's choices.
  server.memory.of(newFaults).push({ match: '/items/', delayMs: 1000, times: 1 });
  await page.getByTestId('btn-cartEdit').click();
  await changeSize('I-120-1');
});

test('a size that sells out is told on the page, and the other one has all choices', async () => {
  const { page, server, photograph } = await atMenu('au');
  await openDish(page, 'I-120-1');
  await pick(page, 'G-30', 'M-302', 'G-5', 'M-121', 'I-120-2');
  await page.getByText('No Onion (-), Pickles').waitFor();
  // The size sells out after it was chosen, so the page still offers it and hears of the change
  // when the button is pressed.
  server.memory.of(newMenuChanges).soldOut.add('I-120-2');
  await addButton(page).click();
  await shown(page, 'touchable-I-120-2').getByText('Sold out').waitFor();
  await photograph('product-size-sold-out');
  // The other size must have the same ingredients left out without their being picked again, and
  // its price must match what is charged.
  await pick(page, 'I-120-1');
  await page.getByText('No Onion (-), Pickles').waitFor();
  const price = await shownAmount(page);
  const [line] = (await send(page)).foodLines;
  assert.deepEqual([line.item.id, line.unitPrice], ['I-120-1', price]);
});

test('a price that has gone up is told, and the dish can be taken back', async () => {
  const { page, server, photograph } = await atMenu('au');
  await openDish(page, 'classic-burger');
  // The dish has come with its price as soon as it can be added.
  await addButton(page).click({ trial: true });
  // Read before the dish gets dearer, because both the notice and the last wait of this test are
  // about the difference from this amount.
  const before = await shownAmount(page);
  server.memory.of(newMenuChanges).dearer.add('classic-burger');
  await send(page);
  await page.getByTestId('txt-priceRise').waitFor();
  await photograph('product-price-rise');
  // Awaited by its method, since the removal is the DELETE request. As in `send`, the wait is set
  // up before the press.
  const removal = page.waitForResponse((answer) => answer.request().method() === 'DELETE');
  await page.getByRole('button', { name: 'Take it out again' }).click();
  assert.deepEqual(((await (await removal).json()) as Basket).foodLines, []);
  // Takes the last price in the document, as more than one element can carry this id. While there
  // is none, the comparison is with NaN, which is false, so the wait goes on.
  await page.waitForFunction((old) => {
    const prices = [...document.querySelectorAll('[data-testid=txt-pdpButtonPrice]')];
    return Number(prices.at(-1)?.textContent?.replace(/\D/g, '')) > old;
  }, before);
  // The page shows the higher price by now, so adding the dish again leads to the add-ons.
  await send(page);
  await page.getByTestId('btn-addonsClose').waitFor();
});

test('what is missing is asked for, and every failure leaves the choices and a working button', async () => {
  const { page, server, photograph } = await atMenu('au', { viewport: smallPhone });
  // The fault is used up by one request, so the same step succeeds when it is repeated. It must be
  // set just before the step that is to fail.
  const failOnce = (match: string) =>
    server.memory.of(newFaults).push({ match, status: 503, times: 1 });
  const dismissError = () => page.getByText('Close', { exact: true }).click();
  await scrollToDish(page, 'build-your-bowl');
  // The dish's own data fails to load, so there is nothing to add: the button has to be off until
  // the retry has brought the data.
  failOnce('/items/mdm-build-your-bowl');
  await openDish(page, 'build-your-bowl');
  await dismissError();
  assert.ok(await addButton(page).isDisabled());
  await page.getByTestId('btn-pdpRetry').click();

  // The groups are asked for one after the other: with nothing chosen the first wants one option,
  // and once it has M-161 the next wants two.
  await addButton(page).click();
  await page.getByText('Choose 1 to add this').waitFor();
  await photograph('product-incomplete');
  await pick(page, 'G-9', 'M-161');
  await addButton(page).click();
  await page.getByText('Choose 2 to add this').waitFor();
  await pick(page, 'G-10', 'M-171', 'M-173');

  failOnce('/line-items');
  await addButton(page).click();
  await dismissError();
  // Read after the failed attempt. The basket then has a single line at this price, so the failure
  // neither lost a choice nor left a line behind.
  const price = await shownAmount(page);
  assert.deepEqual(
    (await send(page)).foodLines.map(({ unitPrice }) => unitPrice),
    [price],
  );
});

test('a refused code is told, and the dish stays', async () => {
  const { page, photograph } = await atMenu('au');
  await scrollToDish(page, 'green-salad');
  // The offer's price goes in with the navigation, which is why the page can show an old price
  // beside it although the back end will refuse the code.
  const itemPromoData = [{ id: 'green-salad', availability: [{ price: 100 }] }];
  await open(page, 'PDP', {
    itemId: 'green-salad',
    isFromPromos: true,
    discountCode: 'NO-SUCH',
    itemPromoData,
  });
  await page.getByTestId('txt-pdpPromoOldPrice').waitFor();
  await addButton(page).click();
  await page.getByTestId('txt-codeRefused').waitFor();
  await photograph('product-code-refused');
  await page.getByTestId('btn-modalSubmit').click();
  await page.getByTestId('productPage').waitFor({ state: 'detached' });
});

test('India’s options screen adds once on a double tap, and an edit has every tick again', async () => {
  const { page, server, problems, photograph } = await atMenu('in');
  await (await scrollToDish(page, 'I-121-1')).getByTestId('btn-plpAddToCart').click();
  await pick(page, 'G-2', 'M-105', 'G-21', 'M-212', 'G-13', 'M-191', 'M-192', 'M-193');
  const flavour = page.getByRole('radiogroup', { name: 'Flavour' });
  // Chosen with the keyboard, which the radio buttons must answer to as well. The next line waits
  // until the choice has taken effect, as the price is read soon after.
  await flavour.getByRole('radio', { name: 'Chilli' }).press('Space');
  await flavour.getByRole('radio', { name: 'Chilli', checked: true }).waitFor();
  await photograph('product-options');
  const price = await shownAmount(page);
  // Half a second of delay keeps the first tap's request under way while the second tap of the
  // double click arrives.
  server.memory.of(newFaults).push({ match: '/line-items', delayMs: 500, times: 1 });
  const answer = page.waitForResponse(/\/line-items/);
  await addButton(page).dblclick();
  const [line] = ((await (await answer).json()) as Basket).foodLines;
  assert.equal(line.item.unitPrice, price);
  await page.getByTestId('btn-addonsClose').click();

  await openCart(page);
  await page.getByTestId('btn-cartEdit').click();
  await shown(page, 'touchable-G-21').waitFor();
  assert.equal(await shownAmount(page), price);
  const { foodLines } = await send(page);
  // A quantity of 1 shows that the second tap added nothing, and equal groups show that the edit
  // page had restored each choice before it was sent back unchanged.
  assert.deepEqual(
    foodLines.map(({ quantity, item }) => [quantity, item.modGrps]),
    [[1, line.item.modGrps]],
  );
  assert.deepEqual(problems, []);
});

/** What a line holds, group by group, with what its options hold themselves. */
const heldIn = ({ item }: Basket['foodLines'][number]) =>
  (item.modGrps ?? []).map(({ modifiers }) =>
    modifiers
      .filter(({ isAdded }) => isAdded)
      .map(({ id, modGrps = [] }) =>
        [id, ...modGrps.flatMap((own) => own.modifiers.map((inner) => inner.id))].join(),
      )
      .join(' '),
  );

test('a meal that was typed in a hurry: each choice counts where it was made, also in another size', async () => {
  const { page, problems, photograph } = await atMenu('au', { viewport: smallPhone });
  await openDish(page, 'I-125-1');
  // Pressed before anything is picked, to have the page complain about a group that starts with
  // too many options.
  await addButton(page).click();
  await page.getByText('You can choose up to 2').first().waitFor();
  // The page moves to the group in question, and the picture is taken once its lower edge is
  // within the window. A group that is not there yet counts as not reached.
  await page.waitForFunction(() => {
    const group = document.querySelector('[data-testid=touchable-G-45]');
    return group && group.getBoundingClientRect().bottom < window.innerHeight;
  });
  await photograph('product-one-too-many');
  // M-453 is taken out here, not added: the group is left with M-451 and M-452, the two it allows.
  // The other picks go to groups that occur twice in the meal.
  await pick(page, 'G-45', 'M-453', 'G-45', 'G-43', 'M-432', 'G-43', 'G-42', 'M-412', 'G-42');
  await pick(page, 'G-44', 'M-441');
  await shown(page, 'option-M-441').getByTestId('btn-pdpCustomise').click();
  await pick(page, 'G-13');
  await shown(page, 'option-M-191').getByTestId('btn-pdpIncreaseQuantity').click();
  await addButton(page).click();
  await pick(page, 'I-125-2');
  await shown(page, 'touchable-G-42-2').getByText('Water').waitFor();
  await photograph('product-typed-in-a-hurry');

  const price = await shownAmount(page);
  const [line] = (await send(page)).foodLines;
  assert.equal(line.unitPrice, price);
  // The other size's ids end in -2, so M-432-2 is compared as M-432. This works because no id
  // expected here has a 2 right after its dash; M-212 would be spoilt. A comma joins an option to
  // what it holds itself, a space separates options of one group.
  assert.deepEqual(
    heldIn(line).map((group) => group.replaceAll('-2', '')),
    ['M-431', 'M-432', 'M-411', 'M-412', 'M-441,M-191', '', 'M-451 M-452'],
  );
  await page.getByTestId('btn-addonsClose').click();
  await openCart(page);
  await page.getByTestId('btn-cartEdit').click();
  await shown(page, 'touchable-G-42-2').getByText('Water').waitFor();
  // Sent without a change, so the edit must give back the same choices in the same groups. Both
  // lines are of the same size, so the ids need no trimming.
  assert.deepEqual(heldIn((await send(page)).foodLines[0]), heldIn(line));
  assert.deepEqual(problems, []);
});

test('India: of two groups alike, the one that was pressed changes', async () => {
  const { page, photograph } = await atMenu('in');
  await (await scrollToDish(page, 'I-125-1')).getByTestId('btn-plpAddToCart').click();
  await addButton(page).click();
  await page.getByText('Trimmings: You can choose up to 2').waitFor();
  await pick(page, 'G-45', 'M-453', 'G-43', 'M-433', 'G-42', 'M-412', 'G-44', 'M-441');
  // The bites' own dips come first, then those of the meal.
  await page.getByTestId('touchable-G-13').first().click();
  await pick(page, 'M-192');
  await photograph('product-options-alike');
  const price = await shownAmount(page);
  const [line] = (await send(page)).foodLines;
  assert.equal(line.item.unitPrice, price);
  // One entry for each group, in the line's order. M-192 stands behind M-441, so it went to the
  // bites' own dips, and the empty entry after it shows that the meal's dips, which have the same
  // id, were left alone.
  const held = ['', 'M-433', 'M-411', 'M-412', 'M-441,M-192', '', 'M-451 M-452'];
  assert.deepEqual(heldIn(line), held);
  await page.getByTestId('btn-addonsClose').click();
  await openCart(page);
  await page.getByTestId('btn-cartEdit').click();
  await shown(page, 'touchable-G-45').waitFor();
  assert.equal(await shownAmount(page), price);
  assert.deepEqual(heldIn((await send(page)).foodLines[0]), held);
});

test('a dish of a sub-category has its sizes, and its only ingredient can be left out', async () => {
  const { page } = await atMenu('ca');
  await openDish(page, 'latte');
  await pick(page, 'latte-large');
  assert.equal((await send(page)).foodLines[0].item.id, 'latte-large');
  await openDish(page, 'mushroom-burger');
  await pick(page, 'G-30', 'M-303');
  await page.getByText('No Lettuce (-)').waitFor();
  const { foodLines } = await send(page);
  // The latte is in the basket too, so the burger is looked up by its id. Two empty texts mean
  // that both groups are still listed but hold nothing: the lettuce was the one ingredient to take
  // out.
  assert.deepEqual(heldIn(foodLines.find(({ item }) => item.id === 'mushroom-burger')!), ['', '']);
});

test('in South Africa an add-on that needs a choice has its own page, and the offers come back', async () => {
  const { page } = await atMenu('za');
  await openDish(page, 'I-120-1');
  await addButton(page).click();
  await page.getByTestId('addon-build-your-bowl').getByRole('button').click();
  await pick(page, 'G-9', 'M-161', 'G-10', 'M-171', 'M-172');
  const { foodLines } = await send(page);
  // The bowl is added from a page of its own, yet it must stay tied to the burger it was offered
  // with.
  assert.equal(
    foodLines.find(({ item }) => item.id === 'build-your-bowl')?.item.parentId,
    'I-120-1',
  );
  // Waiting for another offer first makes sure that the list is back. The count after it doesn't
  // wait, and would be 0 on a page that is still empty.
  await page.getByTestId('addon-soft-serve').waitFor();
  assert.equal(await page.getByTestId('addon-build-your-bowl').count(), 0);
});

test('a recommendation takes the page’s place, and a reload brings that product back', async () => {
  const { page, photograph } = await atMenu('ca');
  await openDish(page, 'classic-burger');
  await shown(page, 'recommended-cheese-melt').scrollIntoViewIfNeeded();
  await photograph('product-carousel');
  await pick(page, 'cheese-melt');
  // Filtered by its text, so that the title of the burger that was open before can't be taken for
  // that of the recommendation.
  const title = page.getByTestId('txt-pdpProductTitle').filter({ hasText: /melt/i });
  await title.waitFor();
  await page.reload();
  await page.getByRole('button', { name: /keep it/i }).click();
  await title.waitFor();
  assert.equal((await send(page)).foodLines[0].item.id, 'cheese-melt');
});

test('a page that is reloaded while it adds goes on, so that nobody adds the dish twice', async () => {
  const { page } = await atMenu('ca');
  await openDish(page, 'classic-burger');
  const arrived = new Promise((resolve) => {
    // The request reaches the back end, but its answer is never passed on: the basket has the dish
    // while the page still waits. The route outlives the reload, so another request to this
    // address would get no answer either.
    void page.route(/\/line-items$/, (route) => route.fetch().then(resolve));
  });
  await addButton(page).click();
  await arrived;
  await page.reload();
  await page.getByText('Added! Anything with it?').waitFor();
});

test('a page that was left while it added is an ordinary one after the forward key', async () => {
  const { page } = await atMenu('ca');
  await openDish(page, 'classic-burger');
  let letThrough = () => {};
  // The function given to a promise runs at once, so `letThrough` is the real one before the route
  // can need it. Once it is called, later requests pass without a stop, among them the one after
  // the forward key.
  const held = new Promise<void>((resolve) => (letThrough = resolve));
  await page.route(/\/line-items$/, (route) => held.then(() => route.continue()));
  const sent = page.waitForRequest(/\/line-items$/);
  await addButton(page).click();
  // Going back before the request has left would test a page that never began to add.
  await sent;
  await page.goBack();
  await addButton(page).waitFor({ state: 'hidden' });
  letThrough();
  await shown(page, 'btn-goToCart').waitFor();

  await page.goForward();
  const { foodLines } = await send(page);
  // Summed over the lines, so it doesn't matter whether the two burgers share one: the one sent
  // before leaving and the one sent after coming back make 2.
  assert.equal(
    foodLines.reduce((sum, { quantity }) => sum + quantity, 0),
    2,
  );
});

test('a dish that sells out on its page says so, and its store stays open', async () => {
  const { page, server } = await atMenu('au');
  await openDish(page, 'classic-burger');
  // The dish sells out while its request is on the way, so the page can't have known when the
  // button was pressed.
  await page.route(/\/line-items$/, async (route) => {
    server.memory.of(newMenuChanges).soldOut.add('classic-burger');
    await route.continue();
  });
  await addButton(page).click();
  await page.getByTestId('btn-itemUnavailableContinue').click();
  await cardOf(page, 'classic-burger')
    .getByText(/Sold out/)
    .waitFor();
  assert.equal(await page.getByTestId('txt-storeOfflineHeading').count(), 0);
});

test('an option that sells out on the page is named, and the dish goes in without it', async () => {
  const { page, server } = await atMenu('au');
  await openDish(page, 'I-120-1');
  await pick(page, 'G-5', 'M-121');
  await page.getByRole('checkbox', { name: /^Cheese \+\$1\.00/ }).waitFor();
  server.memory.of(newMenuChanges).soldOut.add('M-121');
  await addButton(page).click();
  await page.getByText(/Cheese: Currently unavailable/i).waitFor();
  await page.getByRole('checkbox', { name: /^Cheese Currently unavailable/i }).waitFor();
  // The first press was answered with the notice, this second one adds the dish. Searching the
  // groups as text finds the option at any depth, and fails if the line has no groups at all.
  const [line] = (await send(page)).foodLines;
  assert.doesNotMatch(JSON.stringify(line.item.modGrps), /M-121/);
});

test('an edit names what has run out since', async () => {
  const { page, server, photograph } = await atMenu('au', { viewport: smallPhone });
  await openDish(page, 'I-120-1');
  await pick(page, 'G-5', 'M-121', 'M-123');
  await addButton(page).click();
  await page.getByTestId('btn-addonsClose').click();
  await openCart(page);
  // Both run out between adding and editing, so the edit page has to compare the line with a menu
  // that has changed.
  server.memory.of(newMenuChanges).soldOut.add('M-121').add('M-123');
  await page.getByTestId('btn-cartEdit').click();
  await page.getByText('Cheese, Egg: Currently unavailable').waitFor();
  await photograph('product-edit-run-out');
  const [line] = (await send(page)).foodLines;
  // The pattern has just the start of the ids, so it covers M-121 and M-123 at once.
  assert.doesNotMatch(JSON.stringify(line.item.modGrps), /M-12/);
});

test('a sold-out option says so, and without a store the page asks for one', async () => {
  const { page, photograph } = await atMenu('au');
  await openDish(page, 'smokehouse-burger');
  await page.getByText('Out of stock as it is').waitFor();
  await photograph('product-sold-out');

  // A visit of its own, with no path to a store's menu. The groups must be shown all the same, but
  // no quantity, and the wait for a group comes before the count so that an unfinished page
  // doesn't pass.
  const browsing = await visit({ tenant: 'jp' });
  await open(browsing.page, 'PDP', { itemId: 'I-120-1' });
  await shown(browsing.page, 'touchable-G-1').waitFor();
  await browsing.photograph('product-no-store');
  assert.equal(await browsing.page.getByTestId('btn-increaseQuantity').count(), 0);
});
