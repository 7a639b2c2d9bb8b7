/*
 * Drives a real browser through the store search, from typing an address to the page of the
 * order's time, and checks what the customer sees and what the back end is asked. A test usually
 * gets its page and server from one helper that opens the search, then steers the back end by
 * pushing faults into that server's memory or setting switches for it. Results are read from the
 * page, from the requests the server has seen, or from the app's own state. Shop plans and the
 * clock are not tied to a visit, so the tests that change them put them back afterwards.
 */
import { strict as assert } from 'node:assert';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { newFaults } from '../backend/control/faults';
import { newSeenRequests } from '../backend/control/requests';
import { switches } from '../backend/control/switches';
import { allOrders } from '../backend/orders/book';
import { placesNamed, positionOf } from '../backend/places/gazetteer';
import { findShop } from '../backend/stores/stores';
import { setClock } from './clock';
import { smallPhone, visit, type Visit } from './harness';
import { insidesOf } from './insides';
import { openAddressBook, signInAs, visitAccount } from './steps/account';
import { openCheckout } from './steps/checkout';
import { openHistory, orderAgain, sample } from './steps/history';
import { addDish } from './steps/menu';
import { chooseOrderType, confirmOrderTime, fillCourierForm, openTimes } from './steps/orderType';
import { shown } from './steps/sight';
import { chooseStore, openStoreSearch, searchPlace, storeCard } from './steps/stores';

/**
 * Opens a visit and goes on from Home to the store search, handing back everything the visit gave,
 * so that a test can take page, server, photograph or close from it. An order type left undefined
 * falls to the default of `openStoreSearch`, which is pickup.
 */
async function search(
  orderType: Parameters<typeof openStoreSearch>[1],
  options: Parameters<typeof visit>[0] = {},
) {
  const visited = await visit(options);
  await openStoreSearch(visited.page, orderType);
  // `openStoreSearch` ends with a press and does not wait for what follows. This wait lets a test
  // type at once.
  await visited.page.getByTestId('inputfield').waitFor();
  return visited;
}

/** Waits until the page of the order's time covers the search. */
const leftSearch = (page: Page) => shown(page, 'btn-dispositionConfirm').waitFor();

async function signInHere(page: Page, tenant: string) {
  await page.getByTestId('btn-signIn').click();
  await signInAs(page, `${tenant}@example.com`);
  await page.getByTestId('inputfield').waitFor();
  // A button that is not on the page counts as hidden too. That is why the field is awaited first:
  // only with the search back in front does this tell that the customer is signed in.
  await page.getByTestId('btn-signIn').waitFor({ state: 'hidden' });
}

/**
 * The POST requests that this visit's server has seen so far for a path. The end of the address is
 * compared, so a query string would keep a request out. It covers the whole visit, not just the
 * last step.
 */
const asked = ({ server }: Visit, path: string) =>
  server.memory
    .of(newSeenRequests)
    .filter(({ url, method }) => method === 'POST' && url.endsWith(path));

test('a place is typed, and its stores show as a list and on a map', async () => {
  const { page, problems, photograph, close } = await search('pickup', { viewport: smallPhone });
  // Filled directly, since `searchPlace` would go on to press a suggestion.
  await page.getByTestId('inputfield').fill('nowhere at all');
  await page.getByText('We found no Vyn near this place').waitFor();
  // The visit was given no permission to read a position, so this press ends at an offer to enter
  // the address by hand.
  await page.getByTestId('txt-useMyLocation').click();
  await page.getByRole('button', { name: 'Enter address' }).click();

  await searchPlace(page, 'Civic');
  await page.getByRole('heading', { name: '10 near you' }).waitFor();
  await page.getByTestId('btn-map').click();
  // The map begins at the first store, so one step on must read 2, out of the same 10 that the
  // heading counted.
  await page.getByTestId('btn-nextLocation').click();
  await page.getByText('2 of 10').waitFor();
  await photograph('search-map');
  await page.getByTestId('btn-list').click();
  await storeCard(page, 'City Walk').getByTestId('btn-orderNow').click();
  await leftSearch(page);
  assert.deepEqual(problems, []);
  await close();
});

test('a phone that tells its position gets its stores unasked', async () => {
  // Both options are needed: the browser holds a position, but gives it to a page only with the
  // permission. Nothing is typed in this test, so the card can come only from the position.
  const geolocation = { latitude: -35, longitude: 149 };
  const { page, close } = await search('pickup', { geolocation, permissions: ['geolocation'] });
  await storeCard(page, 'City Walk').waitFor();
  await close();
});

test('an address that nobody serves leads on to pickup, and failed calls to another try', async () => {
  const { page, server, photograph, close } = await search('delivery');
  const faults = server.memory.of(newFaults);
  // With 99 times to go, the fault outlasts any repeated calls of the page, and the message has to
  // come from the failure itself.
  faults.push({ match: '/nearby-stores/', status: 503, times: 99 });
  await searchPlace(page, '12 Sternberg');
  await page.getByText('Something went wrong').waitFor();
  // Emptied in place, because the server looks at this very array. A new array in the variable
  // would leave the fault at work.
  faults.length = 0;
  await page.getByRole('button', { name: 'Try again' }).click();
  await page.getByRole('button', { name: 'Pick it up instead' }).waitFor();
  await photograph('search-unserved');
  // The address is not typed again: the search has to carry it over from delivery to pickup.
  await page.getByRole('button', { name: 'Pick it up instead' }).click();
  await page.getByRole('heading', { name: /near you/ }).waitFor();
  await close();
});

test('Canada goes straight on to the time, and lets the customer come back', async () => {
  const { page, close } = await search('delivery', { tenant: 'ca' });
  await searchPlace(page, '48 Yonge');
  await leftSearch(page);
  await shown(page, 'btn-goBack').click();
  // The space after the 1 matters: a heading such as "10 near you" does not match, so exactly one
  // store must be listed.
  await page.getByRole('heading', { name: /^1 / }).waitFor();
  await searchPlace(page, '96 Yonge');
  await leftSearch(page);
  await close();
});

test('Canada: where the nearest store takes no orders at all, the next one delivers', async () => {
  // No card is pressed in this test. The page of the order's time has to open by itself, already
  // with the store that can deliver.
  const { page, photograph, close } = await search('delivery', { tenant: 'ca' });
  await searchPlace(page, '12 Eglinton Avenue East');
  await leftSearch(page);
  // The nearest, in Leaside, has shut down.
  await page.getByText('Vyn Davisville').filter({ visible: true }).waitFor();
  await photograph('search-next-store');
  await close();
});

/** On the page of the order's time: starts the order for the first time that is offered, and gives its basket. */
async function startWithFirstTime(page: Page) {
  await openTimes(page);
  await page.getByTestId('btn-scheduledTime').click();
  await page.getByTestId('btn-renderTime').first().click();
  // Listening starts before the press, or a quick request could be missed. The promise must not be
  // awaited here, since the request comes only after the press below.
  const basket = page.waitForRequest(/v1\/baskets$/);
  await shown(page, 'btn-dispositionConfirm').click();
  return (await basket).postDataJSON();
}

test('where the nearest store has closed for today, the next one delivers now', async () => {
  // Each row holds a tenant, an address and the number of the store that should get the order,
  // which is not the nearest one.
  for (const [tenant, address, store] of [
    ['ca', '48 Spadina', 'CA102'],
    ['in', '48 Satyam', 'IN102'],
  ]) {
    const { page, photograph, close } = await search('delivery', { tenant });
    await searchPlace(page, address);
    // India puts a map with a pin between the suggestion and the time. Canada has no such step,
    // and waiting for its button there would time out.
    if (tenant === 'in') await page.getByTestId('btn-confirmLocation').click();
    await leftSearch(page);
    await photograph(`search-open-store-${tenant}`);
    const { storeId, requestedDateTime } = await startWithFirstTime(page);
    // The store alone would not be enough: `isForNow` shows that the first time on offer was now,
    // and not a later one at the same store.
    assert.deepEqual([storeId, requestedDateTime.isForNow], [store, true]);
    await close();
  }
});

test('where the nearest store is open but takes orders only for later, the next one delivers now', async (context) => {
  // The shop is found without naming a server, so a change to it would reach the tests that follow
  // as well.
  const shop = findShop('IN101')!;
  const { plan } = shop;
  // Registered before the plan changes, so that the old one comes back even if a later step fails.
  // The old plan object itself is never altered, as the line below puts a copy in its place.
  context.after(() => void (shop.plan = plan));
  shop.plan = { ...plan, takesOnly: 'later' };
  const { page } = await search('delivery', { tenant: 'in' });
  await searchPlace(page, '48 Road No. 12');
  await page.getByTestId('btn-confirmLocation').click();
  await leftSearch(page);
  const { storeId, requestedDateTime } = await startWithFirstTime(page);
  assert.deepEqual([storeId, requestedDateTime.isForNow], ['IN102', true]);
});

test('who has come for a store that is closed gets no other one', async () => {
  // The store is named in the address of the page, and the order type is chosen from there, not
  // from the search on Home.
  const { page } = await visit({ tenant: 'in', path: '/menu?storeid=IN104' });
  await chooseOrderType(page, 'Delivery');
  await searchPlace(page, '48 Satyam');
  await page.getByTestId('btn-confirmLocation').click();
  await leftSearch(page);
  // For this same address a test above expects IN102 when no store was named. Here the named store
  // must be kept, so only its number is compared.
  assert.equal((await startWithFirstTime(page)).storeId, 'IN104');
});

// First places an order for the next day while the store is open, then closes the store and
// changes the address. The plan is altered only between the two, so that the first search meets an
// open store.
test('an order for tomorrow stays with the nearest store, though that is closed now', async (context) => {
  const { page } = await search('delivery', { tenant: 'ca' });
  await searchPlace(page, '48 Merton');
  await leftSearch(page);
  await openTimes(page);
  await page.getByTestId('btn-scheduledDate').click();
  // Counting starts at 0, so this is the second date on offer, the one after today.
  await page.getByTestId('btn-renderDate').nth(1).click();
  await page.getByTestId('btn-scheduledTime').click();
  await page.getByTestId('btn-renderTime').last().click();
  await confirmOrderTime(page);

  const shop = findShop('CA102')!;
  const { plan } = shop;
  context.after(() => void (shop.plan = plan));
  // Only the status of the moment is replaced. The rest of the plan is copied, so the store can
  // still offer times for another day.
  shop.plan = { ...plan, status: { currentStatus: 'CLOSED', message: 'CLOSED' } };
  await shown(page, 'btn-changeButton').click();
  await page.getByTestId('btn-addressChange').click();
  await searchPlace(page, '96 Merton');
  // The address has changed but the chosen time has not, so a store that is closed now still has
  // to be offered.
  await storeCard(page, 'Davisville').waitFor();
});

test('the nearest store still takes orders for later where the others do not answer', async () => {
  const { page, server } = await search('delivery', { tenant: 'ca' });
  // `about` narrows the fault to one store, so the nearest one still gives its status while the
  // next one fails.
  server.memory.of(newFaults).push({ match: '/stores/status', about: 'CA102', status: 503 });
  await searchPlace(page, '48 Spadina');
  // Canada otherwise goes on to the time without a press. Here it stops at the list, and the card
  // offers an order for later.
  await storeCard(page, 'Forest Hill').getByTestId('btn-scheduleOrder').click();
  await leftSearch(page);
});

test('stores whose status does not come are asked again at a press, with no pop-up in the way', async () => {
  const { page, server } = await search('delivery', { tenant: 'ca' });
  server.memory.of(newFaults).push({ match: '/stores/status', status: 503 });
  await searchPlace(page, '48 Yonge');
  // The list of faults is not emptied before this, so the test counts on the fault being spent by
  // now. Playwright presses only what is not covered, so a pop-up lying over the button would make
  // this step fail.
  await page.getByRole('button', { name: 'Try again' }).click();
  await leftSearch(page);
});

test('a long road is asked for its house, whose own store delivers, before any store is looked for', async () => {
  for (const [tenant, road, house, store] of [
    ['au', 'Northbourne Avenue', '12 Northbourne Avenue, Civic', 'Vyn City Walk'],
    ['ca', 'Eglinton Avenue West', '12 Eglinton Avenue West, Toronto', 'Vyn Yonge & Eglinton'],
  ]) {
    const { page, server, photograph, close } = await search('delivery', { tenant });
    // A function and not a list, so that each check below counts anew what the server has seen up
    // to then.
    const searches = () =>
      server.memory.of(newSeenRequests).filter(({ url }) => url.includes('/nearby-stores/'));
    await searchPlace(page, road);
    await page.getByTestId('txt-houseNumber').fill('12');
    assert.equal(searches().length, 0);
    // Pushed only after the road was picked, so that it strikes the lookup of the house. With one
    // time to go, the retry below gets through.
    server.memory.of(newFaults).push({ match: '/geocode/', status: 503, times: 1 });
    await page.getByTestId('btn-confirm').click();
    await page.getByText('We can’t look up addresses right now').waitFor();
    await photograph(`search-road-${tenant}`);
    // Still none: with the house unplaced, the app must not fall back to stores near the road as a
    // whole.
    assert.equal(searches().length, 0);
    await page.getByRole('button', { name: 'Try again' }).click();
    // Canada goes straight on to the time.
    if (tenant === 'au') await storeCard(page).getByTestId('btn-orderNow').click();
    // The text is looked for in the parent, so that it also counts when it stands beside the
    // element with this id.
    await shown(page, 'txt-deliveryAddress').locator('..').getByText(house).waitFor();
    await page.getByText(store).filter({ visible: true }).waitFor();
    await close();
  }
});

test('a saved address that the map does not know is shown there, and keeps its name', async () => {
  for (const tenant of ['au', 'ca']) {
    const { page, photograph, close } = await search('delivery', {
      tenant,
      // Set for this visit's server alone. The tests that sign in to use saved addresses or
      // favourites all turn this switch on.
      prepare: (server) => switches.regular.set(server, true),
    });
    await signInHere(page, tenant);
    await page.getByRole('button', { name: /^Start order: Cottage/ }).click();
    await page.getByText('We can’t find this address').waitFor();
    await photograph(`search-unknown-address-${tenant}`);
    await page.getByRole('button', { name: 'Show it on the map' }).click();
    const deliverHere = page.getByRole('button', { name: 'Deliver here' });
    // The pin stands in the middle of the suburb.
    assert.ok(await deliverHere.isDisabled());
    // A press before the map has drawn might not reach it, so one loaded tile is awaited first.
    await page.locator('.leaflet-tile-loaded').first().waitFor();
    // Puts the pin, after which the button that was disabled above can be pressed. The press on it
    // waits until it is enabled.
    await page.mouse.click(200, 350);
    await deliverHere.click();
    // Canada goes straight on to the time.
    if (tenant === 'au') await storeCard(page).getByTestId('btn-orderNow').click();
    // The pin gives only a position. The text must still be that of the saved address, and not
    // whatever the map would call the spot.
    const address = shown(page, 'txt-deliveryAddress').locator('..');
    await address.getByText('12 Magpie Track').waitFor();
    await photograph(`search-shown-address-${tenant}`);
    await close();
  }
});

test('a house on a long road that the map does not know is shown there, and keeps its name', async () => {
  for (const [tenant, road, address] of [
    ['au', 'Northbourne Avenue', 'The Willows, Northbourne Avenue, Parkes'],
    ['za', 'Main Reef Road', 'The Willows, Main Reef Road, Bedfordview'],
  ]) {
    const { page, photograph, close } = await search('delivery', { tenant });
    await searchPlace(page, road);
    await page.getByTestId('txt-houseNumber').fill('The Willows');
    await page.getByTestId('btn-confirm').click();
    await page.getByText('We couldn’t place this address').waitFor();
    await photograph(`search-unknown-house-${tenant}`);
    await page.getByRole('button', { name: 'Try again' }).click();
    // The retry leads back to the form with the name still in it. Confirming it unchanged fails
    // again, and this time the way over the map is taken.
    assert.equal(await page.getByTestId('txt-houseNumber').inputValue(), 'The Willows');
    await page.getByTestId('btn-confirm').click();
    await page.getByRole('button', { name: 'Show it on the map' }).click();
    const deliverHere = page.getByRole('button', { name: 'Deliver here' });
    // The pin stands in the middle of the road.
    assert.ok(await deliverHere.isDisabled());
    // South Africa's map stands in a frame of its own, which a locator on the page does not look
    // into.
    const map = tenant === 'za' ? page.frameLocator('iframe') : page;
    await map.locator('.leaflet-tile-loaded').first().waitFor();
    // Pressed and released by hand so that one sequence serves both kinds of map: without a move
    // in between it is a tap that puts the pin, and with the move of 20 pixels it is a drag.
    await page.mouse.move(200, 350);
    await page.mouse.down();
    // South Africa's pin stays in the middle of its map, which moves. Elsewhere the map is touched.
    if (tenant === 'za') await page.mouse.move(220, 350, { steps: 5 });
    await page.mouse.up();
    await deliverHere.click();
    await storeCard(page).getByTestId('btn-orderNow').click();
    await shown(page, 'txt-deliveryAddress').locator('..').getByText(address).waitFor();
    await close();
  }
});

test('a house that the map does not know on its long road stays on that road, wherever the phone is', async () => {
  for (const [tenant, road, phone] of [
    ['au', 'Northbourne Avenue', '48 Giles Street'],
    ['ca', 'Eglinton Avenue West', '48 Merton Street'],
    ['za', 'Main Reef Road', '48 Fox Street'],
  ] as const) {
    // The phone is put at a house in quite another street. No permission goes with the position
    // yet, so the page cannot read it during the search.
    const geolocation = positionOf(placesNamed(tenant, phone)[0]);
    const { page, close } = await search('delivery', { tenant, geolocation });
    await searchPlace(page, road);
    // It is number 5 or number 600, kilometres apart.
    await page.getByTestId('txt-houseNumber').fill('5 The Willows 600');
    await page.getByTestId('btn-confirm').click();
    await page.getByText('We couldn’t place this address').waitFor();
    // Granted only after the house has failed on its road. From here on the phone may tell where
    // it is, and its own address must come up.
    await page.context().grantPermissions(['geolocation']);
    await page.getByTestId('txt-useMyLocation').click();
    // What stands in an input is a value and not text of the page, so `getByText` would not find
    // it. The address is passed as an argument because the function runs in the browser, where
    // this test's variables do not exist.
    await page.waitForFunction(
      (text) => [...document.querySelectorAll('input')].some(({ value }) => value.startsWith(text)),
      phone,
    );
    await close();
  }
});

test('where the phone is only roughly is an address only if its customer says so', async () => {
  for (const [tenant, door] of [
    ['au', '48 Bunda Street'],
    ['ca', '48 Merton Street'],
  ] as const) {
    // The accuracy is a radius in metres, so the phone may be up to about 1.5 kilometres from this
    // door.
    const geolocation = { ...positionOf(placesNamed(tenant, door)[0]), accuracy: 1500 };
    const permissions = ['geolocation'];
    const { page, photograph, close } = await search('delivery', {
      tenant,
      geolocation,
      permissions,
    });
    const ask = () => page.getByTestId('txt-useMyLocation').click();
    await ask();
    await page.getByText('Is this the right address?').waitFor();
    await photograph(`search-rough-${tenant}`);
    await page.getByTestId('btn-retry').click();
    // Saying no must leave the field empty, without the guessed address in it.
    assert.equal(await page.getByTestId('inputfield').inputValue(), '');

    // Asked a second time, to show that a refusal does not rule out the same address later.
    await ask();
    await page.getByTestId('btn-useThisAddress').click();
    // Canada goes straight on to the time.
    if (tenant === 'au') await storeCard(page).getByTestId('btn-orderNow').click();
    await shown(page, 'txt-deliveryAddress').locator('..').getByText(door).waitFor();
    await close();
  }
});

test('a map that opens where the phone is only roughly waits for its customer to put the pin', async () => {
  const geolocation = { ...positionOf(placesNamed('au', '48 Bunda Street')[0]), accuracy: 1500 };
  const permissions = ['geolocation'];
  const { page, photograph, close } = await search('delivery', { geolocation, permissions });
  // Nothing is found for this text, and that is what brings up the offer of the map.
  await page.getByTestId('inputfield').fill('nowhere at all');
  await page.getByRole('button', { name: 'Show it on the map' }).click();
  const deliverHere = page.getByRole('button', { name: 'Deliver here' });
  await deliverHere.click({ trial: true });
  await page.locator('.leaflet-tile-loaded').first().waitFor();
  await photograph('search-rough-map');
  await page.mouse.click(200, 350);
  await storeCard(page).waitFor();
  await close();
});

test('the number in a street’s name is not taken for that of a house', async () => {
  const { page } = await search('delivery', { tenant: 'za' });
  // The suggestion spells the number out, so it is matched by that spelling. The suburb is part of
  // the pattern because the street's name occurs in more than one.
  await searchPlace(page, '4th Avenue', /^Fourth Avenue, Melville/);
  // A search that took the 4 of "4th" for a house number would have filled it in here.
  assert.equal(await page.getByTestId('txt-houseNumber').inputValue(), '');
});

test('the food goes to the street that was picked, not to a house in another of its name', async () => {
  // The last entry is the gazetteer's name for where the food must go. For Civic it has no number,
  // so the position is that of the street; for Linden it is that of number 14.
  for (const [tenant, street, area, house, goesTo] of [
    // The map knows a number 12 only in Kingston.
    ['au', 'London Circuit', 'Civic', '12', 'London Circuit Civic'],
    // Both suburbs have a number 14, under one postal code.
    ['za', 'Fourth Avenue', 'Linden', '14', '14 Fourth Avenue Linden'],
  ] as const) {
    const { page, close } = await search('delivery', { tenant });
    // Anchored at the start and with the suburb, so that the street of the same name elsewhere is
    // not pressed.
    await searchPlace(page, street, new RegExp(`^${street}, ${area}`));
    await page.getByTestId('txt-houseNumber').fill(house);
    await page.getByTestId('btn-confirm').click();
    // Only one store delivers to Linden, so that its time is asked for at once.
    if (tenant === 'au') await storeCard(page).getByTestId('btn-orderNow').click();
    await leftSearch(page);
    await confirmOrderTime(page);
    // The position is not shown on the page, so it is read from the app's own state.
    const app = await insidesOf(page);
    const [place] = await app.evaluate(
      ({ store }) => store.getState().storesReducer.geolocationResult,
    );
    // The gazetteer and the app name the two coordinates differently, and `deepEqual` compares
    // names too, hence the renaming.
    const { latitude: lat, longitude: lng } = positionOf(placesNamed(tenant, goesTo)[0]);
    assert.deepEqual(place.geometry?.location, { lat, lng });
    // Number 12 stays in the text even where the position is only that of the street: the courier
    // reads "12 London Circuit, Civic" while the pin is at London Circuit.
    assert.match(place.formatted_address ?? '', new RegExp(`^${house} ${street}, ${area}`));
    await close();
  }
});

test('an order that is repeated from another store to a farm is not asked for its name', async () => {
  const here = await visitAccount({ tenant: 'au' });
  const { page, server } = here;
  // Rewritten before the history is opened, so that the app loads the orders in this form: an
  // empty first line, and the name of the farm in the second.
  for (const { facts } of allOrders(server)) {
    if (facts.deliveryAddress) facts.deliveryAddress.addressLines = ['', 'The Willows'];
  }
  await openHistory(here);
  await orderAgain(page, sample.delivery);
  await shown(page, 'btn-restaurantChange').click();
  await storeCard(page, 'City Walk').getByTestId('btn-orderNow').click();
  const basket = page.waitForRequest(/v1\/baskets$/);
  await shown(page, 'btn-dispositionConfirm').click();
  const { deliveryAddress } = (await basket).postDataJSON();
  // The empty first line has to reach the basket as well. Were it dropped, the name would move up
  // into its place.
  assert.deepEqual(deliveryAddress.addressLines, ['', 'The Willows']);
  await here.close();
});

test('India confirms a pin for delivery, and makes a pickup basket from the card', async () => {
  const visited = await search('delivery', { tenant: 'in' });
  const { page, photograph } = visited;
  await searchPlace(page, 'Road No. 12 Banjara');
  await page.getByText('Place the pin at your door').waitFor();
  await photograph('search-pin');
  await page.getByTestId('btn-confirmLocation').click();
  await leftSearch(page);
  // Delivery asks for the status once, although the search passed a pin and a further page on its
  // way.
  assert.equal(asked(visited, '/stores/status').length, 1);

  // Two steps back, past the pin, because `openStoreSearch` starts from Home.
  await shown(page, 'btn-goBack').click();
  await shown(page, 'btn-goBack').click();
  await openStoreSearch(page, 'pickup');
  await chooseStore(page, 'Banjara Hills');
  await page.getByRole('button', { name: /^Home tab/ }).waitFor();
  // The count covers the whole visit, so it shows two things: the delivery that was given up made
  // no basket, and the press on the card made just one.
  assert.equal(asked(visited, '/v1/baskets').length, 1);
  await visited.close();
});

test('Thailand confirms a pin, then lists the stores with their fee', async () => {
  const { page, photograph, close } = await search('delivery', {
    tenant: 'th',
    viewport: smallPhone,
  });
  await searchPlace(page, '48 ข้าวสาร');
  await page.getByTestId('btn-confirmLocation').click();
  await shown(page, 'txt-deliveryFee').waitFor();
  await photograph('search-fee');
  // The way back from the list leads to the pin, not past it to the typed address.
  await shown(page, 'btn-goBack').click();
  await page.getByTestId('btn-confirmLocation').waitFor();
  await close();
});

test('South Africa asks about the address and its flat; a saved flat does not stick', async () => {
  const { page, photograph, close } = await search('delivery', {
    tenant: 'za',
    prepare: (server) => switches.regular.set(server, true),
  });
  /** On the page of the order's time, from which the way back leads to the stores. */
  async function addressOfOrder(): Promise<string> {
    // Goes to the time and returns, so that it can be called again and again. It must start with
    // the list of stores in front, and leaves it so.
    await storeCard(page).getByTestId('btn-scheduleOrder').click();
    const address = await shown(page, 'txt-deliveryAddress').locator('..').innerText();
    await shown(page, 'btn-goBack').click();
    await storeCard(page).waitFor();
    return address;
  }
  await signInHere(page, 'za');
  await page.getByRole('heading', { name: 'Saved addresses (5)' }).waitFor();
  await photograph('search-saved');
  await page.getByRole('button', { name: /^Start order: Work/ }).click();
  await storeCard(page).waitFor();
  // `[^]*` also runs across line breaks, which a dot would not, and the flat may stand on a line
  // below the street.
  assert.match(await addressOfOrder(), /12 Commissioner Street[^]*Level 4/);

  // The map service has forgotten the one address, and the other was saved without a number.
  await page.getByTestId('btn-clearSearch').click();
  await page.getByRole('button', { name: /^Start order: Home 10/ }).click();
  await storeCard(page).waitFor();
  assert.match(await addressOfOrder(), /12 Fourth Avenue/);
  await shown(page, 'btn-goBack').click();
  await page.getByRole('button', { name: /^Start order: Gym/ }).click();
  // Not the number of the address before.
  assert.equal(await page.getByTestId('txt-houseNumber').inputValue(), '');
  await page.getByTestId('txt-houseNumber').fill('Lot 17');
  await page.getByTestId('btn-confirm').click();
  await storeCard(page).waitFor();
  // The typed "Lot 17" takes the place of the number that the saved address lacks.
  assert.match(await addressOfOrder(), /Lot 17 Commissioner Street/);

  await searchPlace(page, '48 Rissik');
  await page.getByText('Is this the right address?').waitFor();
  await photograph('search-offer');
  await page.getByTestId('btn-useThisAddress').click();
  // "Level 4" came with the saved work address. It must not turn up as the flat of an address that
  // was typed.
  assert.equal(await page.getByTestId('txt-additionalAddressFloor').inputValue(), '');
  await page.getByTestId('txt-additionalAddressFloor').fill('Unit 9');
  await photograph('search-flat');
  await page.getByTestId('btn-confirm').click();
  await storeCard(page).waitFor();
  assert.match(await addressOfOrder(), /48 Rissik[^]*Unit 9/);
  await close();
});

test('far from every store a member sees the favourite ones', async () => {
  const { page, photograph, close } = await search('pickup', {
    prepare: (server) => switches.regular.set(server, true),
  });
  await signInHere(page, 'au');
  await searchPlace(page, 'Collector');
  await page.getByRole('heading', { name: 'Favourite stores (2)' }).waitFor();
  await photograph('search-favourites');
  // Kingston is one of the two favourites, so pressing its heart takes it off, and the heading
  // goes from 2 to 1.
  await storeCard(page, 'Kingston').getByTestId('btn-storeCardFav').click();
  await page.getByRole('heading', { name: 'Favourite stores (1)' }).waitFor();
  await photograph('search-heart');

  // A full page load, so whatever the app held only in memory is gone. The favourite that was left
  // must still be there.
  await page.goto(new URL('/account', page.url()).href);
  await openAddressBook(page);
  await page.getByRole('link', { name: 'More info: Vyn Bruce' }).waitFor();
  await photograph('search-book');
  await close();
});

test('a failed geocode says so, and a slow answer does not come over what is typed next', async () => {
  const { page, server, close } = await search('delivery');
  const faults = server.memory.of(newFaults);
  // The answer has status 200 but no content, so the app cannot go by the status alone to notice
  // the failure.
  faults.push({ match: '/geocode/', body: null, status: 200, times: 1 });
  await searchPlace(page, '48 Bunda');
  const status = page.waitForRequest(/stores\/status$/);
  // In place before the press below, which repeats the geocode and so leads to this slow request.
  faults.push({ match: '/stores/status', delayMs: 1500, times: 1 });
  await page.getByTestId('btn-retry').click();
  // The request has been sent, but its answer is still 1.5 seconds away. The next address is typed
  // in that gap.
  const slow = await status;

  await searchPlace(page, '12 Sternberg');
  // Lets the late answer arrive before anything is checked. Without this wait the count of 0 below
  // could be right merely because the answer was not there yet.
  await slow.response();
  await page.getByRole('button', { name: 'Pick it up instead' }).waitFor();
  assert.equal(await page.getByTestId('storeCard').count(), 0);
  await close();
});

test('with delivery areas the store whose area holds the address is opened', async () => {
  const { page, close } = await search('delivery', {
    // Turns delivery areas on for this server alone, so the other tests go on without them.
    prepare: (server) => switches['delivery-areas'].set(server, true),
  });
  await searchPlace(page, '96 Lonsdale');
  await leftSearch(page);
  await shown(page, 'btn-goBack').click();
  await storeCard(page, 'City Walk').waitFor();
  // `count` does not wait, so it would give 0 on a list that is still empty. The wait for City
  // Walk above makes sure that the list has come.
  assert.equal(await storeCard(page, 'Braddon').count(), 0);
  await close();
});

/**
 * Stops with the courier's form filled in but not confirmed, so that a test can still add to it,
 * such as a room.
 */
async function visitCourierArea() {
  const visited = await visit({ tenant: 'jp', locale: 'ja-JP' });
  const { page } = visited;
  await page.getByRole('button', { name: /配達/ }).first().click();
  await fillCourierForm(page);
  return visited;
}

/**
 * Needs the page with the confirm button in front. A notice comes up after the press and has to be
 * accepted before the time is shown.
 */
async function agreeToCourier(page: Page) {
  await shown(page, 'btn-confirmLocation').click();
  await page.getByRole('button', { name: 'わかりました' }).click();
  await leftSearch(page);
}

test('the courier’s address keeps its room from the form to the basket', async () => {
  const { page, photograph, close } = await visitCourierArea();
  await page.getByLabel('部屋番号').fill('703');
  // This press only leaves the form. The one in `agreeToCourier` then confirms the address on the
  // page that follows.
  await shown(page, 'btn-confirmLocation').click();

  const field = shown(page, 'inputfield');
  await page.getByTestId('txt-useMyLocation').waitFor();
  // Allows one or more spaces before the room, but demands it right after the house number.
  assert.match(await field.inputValue(), /飯田橋2丁目 5-1 +703/);
  assert.equal(await field.isEditable(), false);
  await photograph('search-courier');
  await agreeToCourier(page);
  const basket = page.waitForRequest(/v1\/baskets$/);
  await shown(page, 'btn-dispositionConfirm').click();
  // The whole address is turned into text, so the room counts in whichever field it is sent.
  assert.match(JSON.stringify((await basket).postDataJSON().deliveryAddress), /703/);
  await close();
});

test('a courier who arrives just before the store closes takes the order', async (context) => {
  const shop = findShop('JP108')!;
  const { plan } = shop;
  // Taken before the clock is set, so that the time from before can be restored together with the
  // plan.
  const now = Date.now();
  context.after(() => {
    shop.plan = plan;
    setClock(now);
  });
  const availableHours = { from: '10:00', to: '19:00' };
  shop.plan = { ...plan, hours: () => [{ day: 'EVERYDAY', availableHours }] };
  // The courier needs forty minutes.
  setClock('2026-12-26T18:10:00+09:00');
  const { page, close } = await visitCourierArea();
  await shown(page, 'btn-confirmLocation').click();
  await page.getByTestId('txt-useMyLocation').waitFor();
  await agreeToCourier(page);
  await shown(page, 'btn-dispositionConfirm').click();
  await addDish(page);
  // Reaching the checkout shows that the store is still taken as open for this order.
  await openCheckout(page);
  await close();
});

test('a search that is given up leaves the order its flat', async () => {
  // Places a whole order with a flat first, then starts a second search for it and leaves that
  // halfway.
  const { page } = await search('delivery', { tenant: 'za' });
  await searchPlace(page, '48 Rissik');
  await page.getByTestId('btn-useThisAddress').click();
  await page.getByTestId('txt-additionalAddressFloor').fill('Unit 9');
  await page.getByTestId('btn-confirm').click();
  await storeCard(page).getByTestId('btn-scheduleOrder').click();
  await page.getByTestId('btn-scheduledTime').click();
  await page.getByTestId('btn-renderTime').last().click();
  await confirmOrderTime(page);

  await shown(page, 'btn-changeButton').click();
  await page.getByTestId('btn-orderTypeChange').click();
  await chooseOrderType(page, 'Delivery');
  await searchPlace(page, '12 Commissioner');
  // The new address is offered but not accepted. Stepping back from here is what gives the search
  // up.
  await page.getByTestId('btn-useThisAddress').waitFor();
  await shown(page, 'btn-goBack').click();
  // Asks the app's state again and again until the flat is there, since stepping back may take a
  // moment to restore it. The handle to the app is passed in because the function runs in the
  // browser.
  await page.waitForFunction(
    ({ store }) => store.getState().storesReducer.additionalAddress === 'Unit 9',
    await insidesOf(page),
  );
});
