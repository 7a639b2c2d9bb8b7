/*
 * Drives the app in a browser through what its home page offers: slides, tiles, notices about the
 * phone's position, past orders and links. Each test opens its own visit, directly or through
 * `inIndia` or `visitAccount`, and acts by role, test id or text. Counts and reads of the store do
 * not wait, so a test first waits for something on the screen that proves the page has got that
 * far. Where the screen tells too little, `orderOf` reads the running app, `nextBasket` reads what
 * was sent, and `server.memory` changes what the back end holds or answers.
 */
import { strict as assert } from 'node:assert';
import { test } from 'node:test';

import type { Geolocation, Page, Route } from 'playwright-core';

import { newFaults } from '../backend/control/faults';
import { newCustomers } from '../backend/customers/records';
import { visit, type Visit } from './harness';
import { insidesOf } from './insides';
import { becomeMember, visitAccount } from './steps/account';
import { openCheckout } from './steps/checkout';
import { addDish, menuOfStore } from './steps/menu';
import { chooseOrderType } from './steps/orderType';
import { shown } from './steps/sight';
import { chooseStore } from './steps/stores';
import { tab } from './steps/tabs';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
/**
 * The index counts from 0, and -1 takes the last dot.
 */
const dot = (page: Page, index: number) => page.getByTestId('btn-carouselDot').nth(index);
/**
 * Both locators must match the same element, so this waits until the dot at `index` is itself the
 * current one.
 */
const standsAt = (page: Page, index: number) =>
  dot(page, index).and(page.locator('[aria-current=true]')).waitFor();
/**
 * Sees only requests sent after the call. A test that triggers the basket by a press must call
 * this before the press and await it afterwards.
 */
const nextBasket = async (page: Page) =>
  (
    await page.waitForRequest(
      (call) => call.method() === 'POST' && call.url().endsWith('/v1/baskets'),
    )
  ).postDataJSON();
/**
 * The values come back as copies from the browser, so an order read before a reload can be
 * compared with one read after it.
 */
const orderOf = async (page: Page) =>
  (await insidesOf(page)).evaluate(({ store }) => {
    const { disposition, geolocationResult } = store.getState().storesReducer;
    return { disposition, place: geolocationResult[0] };
  });

/**
 * The tests move the phone by latitude, at about 111 km a degree: from `nearby`, `furtherOff` is
 * some 13 km to the south (0.117°) and `allClosed` some 70 km (0.629°), while `nowhere` is some 75
 * km to the north (0.674°).
 */
const nearby = { latitude: 17, longitude: 78 };
const deliveredTo = { latitude: 17.066, longitude: 77.944 };
const furtherOff = { latitude: 16.883, longitude: 78 };
const allClosed = { latitude: 16.371, longitude: 78 };
const nowhere = { latitude: 17.674, longitude: 78.094 };
const inIndia = (geolocation: Geolocation, prepare?: (server: Visit['server']) => void) =>
  visit({ tenant: 'in', geolocation, permissions: ['geolocation'], prepare });

/**
 * Takes the takeaway order offered for the phone's position. The last wait matters to callers:
 * they read the store or reload next, and must not do so before the order stands.
 */
async function acceptStore(page: Page) {
  await page.getByText('takeaway is open near you').waitFor();
  await page.getByRole('dialog').getByRole('button', { name: 'Start order' }).click();
  await page.getByText('and you are ordering for takeaway').waitFor();
}

test('the carousel plays its film, then loops; without a store a slide asks for one', async () => {
  const { page, problems } = await visit();
  await standsAt(page, 0);
  assert.equal(await page.getByText('Last summer').count(), 0);
  // Goes straight to the last slide, so that the end of its film has to bring the carousel round
  // to the first one.
  await dot(page, -1).click();
  // Polls until some film has ended. Without this, the next wait could be met by the first slide
  // before the carousel had moved on.
  await page.waitForFunction(() =>
    [...document.querySelectorAll('video')].some(({ ended }) => ended),
  );
  await standsAt(page, 0);
  await page.getByTestId('carousel').getByRole('button', { name: 'Order now' }).click();
  await page.getByTestId('btn-dispositionType').first().waitFor();
  assert.deepEqual(problems, []);
});

test('a slide leads to its product, and a tile to its category', async () => {
  // Opens the app on a store's menu, so unlike in the test above the slide has a store and can
  // lead to its product.
  const { page, problems } = await visit({ tenant: 'ca', path: menuOfStore('CA101') });
  await page.getByTestId('list-menu').waitFor();
  await tab(page, 'Home').click();
  await page.getByTestId('tile-pizza').click();
  await page.getByRole('tab', { name: /Pizza/, selected: true }).waitFor();
  await tab(page, 'Home').click();
  await dot(page, 1).click();
  await standsAt(page, 1);
  await page.getByTestId('carousel').getByRole('button', { name: 'Order now' }).click();
  await page.getByTestId('btn-pdpAddToOrder').waitFor();
  assert.deepEqual(problems, []);
});

test('on a small phone a dish with a long name is covered no more than its neighbour', async () => {
  // On wider ones both names fit on one line, once their type face is there.
  const { page } = await visit({ viewport: { width: 320, height: 568 } });
  // Matches come in page order, so the short name has to stand before the long one for the names
  // given to the boxes below.
  const names = page.getByText(/^(Margherita|Butter Chicken Bowl)\s/);
  await names.nth(1).waitFor();
  // The promise of the fonts yields an object of the browser that is of no use here, so it is
  // replaced by undefined.
  await page.evaluate(() => document.fonts.ready.then(() => undefined));
  const [short, long] = await names.evaluateAll((texts) =>
    texts.map((text) => text.getBoundingClientRect()),
  );
  // Proves that the long name really wraps at this width; otherwise equal tops would say nothing.
  assert.ok(long.height > short.height);
  // Both names start at the same height, so the second line of the long one grows downwards.
  assert.equal(long.top, short.top);
});

test('a page that did not load comes at the next try', async () => {
  const { page } = await visit();
  // Set after the first visit, so that only the reload meets the failure.
  await page.route(/content_type=landingPage/, (route) => route.fulfill({ status: 400, json: {} }));
  await page.reload();
  await page.getByText('We could not load this page').waitFor();
  // Must come before the retry, which would otherwise get status 400 again.
  await page.unrouteAll();
  await page.getByTestId('btn-retry').click();
  await page.getByTestId('btn-startYourOrder').waitFor();
});

/** All that the map knows of a place without houses; the point is the middle of the road. */
const road = {
  address_components: [
    { long_name: 'Old Mumbai Highway', short_name: 'Old Mumbai Highway', types: ['route'] },
  ],
  formatted_address: 'Old Mumbai Highway, Hyderabad',
  geometry: { location: { lat: 17.017, lng: 77.971 } },
  place_id: 'road',
  types: ['route'],
};

test('India makes a delivery basket for where the phone is, beside a road without houses too', async () => {
  // Replaces one answer of the geocoder by a lone road, whose point lies about 5 km south of the
  // phone (17.017 against 17.066). Later questions are answered as usual.
  const { page, problems } = await inIndia(deliveredTo, (server) =>
    server.memory.of(newFaults).push({
      match: '/places/in/maps/api/geocode',
      status: 200,
      times: 1,
      body: { status: 'OK', results: [road] },
    }),
  );
  const { service, deliveryAddress } = await nextBasket(page);
  await page.getByText('and you are ordering for Delivery').waitFor();
  const { place } = await orderOf(page);
  assert.equal(service, 'delivery');
  // The basket may carry the latitude as text, hence the conversion. It has to be the phone's
  // 17.066, not the road's 17.017.
  assert.equal(Number(deliveryAddress.location.latitude), deliveredTo.latitude);
  assert.equal(place.geometry?.location.lat, deliveredTo.latitude);
  // The basket sent and the place kept in the app must name the same address.
  assert.deepEqual(deliveryAddress.addressLines, place.deliveryAddress?.addressLines);
  assert.deepEqual(problems, []);
});

test('India delivers to no door that the phone only guesses: Home offers to collect the food', async () => {
  // The accuracy is a radius in metres: the phone may be anywhere within 1.5 km, too rough for a
  // door.
  const { page, problems, photograph } = await inIndia({ ...deliveredTo, accuracy: 1500 });
  await page.getByText('takeaway is open near you').waitFor();
  await photograph('home-in-rough-position');
  // Listens before the press, since the request could be gone by the time a later call began to
  // wait.
  const basket = nextBasket(page);
  await page.getByRole('dialog').getByRole('button', { name: 'Start order' }).click();
  assert.equal((await basket).service, 'pickup');
  await page.getByText('and you are ordering for takeaway').waitFor();
  await photograph('home-in-rough-order');
  assert.deepEqual(problems, []);
});

test('India knows a home again although the phone stands some metres away', async () => {
  // Twenty metres north: 20 / 111,200 is about 0.00018 of a degree.
  const latitude = deliveredTo.latitude + 20 / 111_200;
  // Comes without the permission, so that the address can be saved before the app may look for the
  // phone.
  const { page, server, address } = await visit({
    tenant: 'in',
    geolocation: { ...deliveredTo, latitude },
  });
  await becomeMember(page);
  // Takes the first customer the back end keeps and changes that record in place, so the next load
  // of the app finds the saved address.
  const [member] = server.memory.of(newCustomers).values();
  member.savedAddresses.push({
    id: 'home',
    name: 'Home',
    // The map knows no house there.
    addressLines: ['House 8', 'Old Mumbai Highway, Gachibowli'],
    city: 'Hyderabad',
    state: 'Telangana',
    pinCode: '500032',
    country: 'India',
    location: deliveredTo,
  });
  await page.context().grantPermissions(['geolocation']);
  await page.goto(address);
  await page.getByText('and you are ordering for Delivery').waitFor();
  await tab(page, 'Menu').click();
  await addDish(page);
  await openCheckout(page);
  // The house number can only come from the saved address. Waiting for it also makes the count
  // below meaningful, as the form is then there.
  await page.locator('input[value="House 8"]').waitFor();
  assert.equal(await page.getByText('Save this address').count(), 0);
});

test('a customer who has moved keeps the address, or takes the open store there', async () => {
  const { page, problems } = await inIndia(nearby);
  await acceptStore(page);
  const before = await orderOf(page);
  await page.context().setGeolocation(furtherOff);
  // The phone has moved, but the question is expected only once the app starts again.
  await page.reload();
  await button(page, 'Keep address').click();
  assert.deepEqual(await orderOf(page), before);

  // Keeping the address settled the question for that start only; the next one asks again.
  await page.reload();
  await button(page, 'Update location').click();
  await acceptStore(page);
  const after = await orderOf(page);
  assert.notDeepEqual(after.place.geometry?.location, before.place.geometry?.location);
  assert.deepEqual(problems, []);
});

test('a store that has closed before the order starts says so', async () => {
  const { page, server } = await inIndia(nearby);
  await page.getByText('takeaway is open near you').waitFor();
  // Added after the store was offered and before the press, so the offer is genuine and just the
  // basket is refused, once.
  server.memory.of(newFaults).push({
    match: 'POST /ordering/in/v1/baskets',
    status: 400,
    times: 1,
    body: { errorCode: 'BSDE006' },
  });
  await page.getByRole('dialog').getByRole('button', { name: 'Start order' }).click();
  await page.getByText(/takes no .* orders at that time/).waitFor();
});

// `as const` keeps each row a tuple, so that the position, the notice and the toast have their own
// types. The first time in the toast may lack minutes, as in 9 AM, but the second must have them,
// as in 11:00 PM.
for (const [geolocation, notice, toast] of [
  [nowhere, /no store near you yet/, /Choose another address/],
  [allClosed, /All stores near you are closed/, /limited to \d[\d:]* [AP]M until \d+:\d\d [AP]M/],
] as const) {
  test(`a customer who moves to where nothing is open reads ${notice}`, async () => {
    const { page } = await inIndia(nearby);
    await acceptStore(page);
    await page.context().setGeolocation(geolocation);
    await page.reload();
    await button(page, 'Update location').click();
    await page.getByText(notice).waitFor();
    await button(page, 'Browse menu').click();
    await page.getByText(toast).waitFor();
    assert.equal((await orderOf(page)).disposition, '');
  });
}

test('without a position India says so, and still greets a member', async () => {
  const { page, problems } = await visit({ tenant: 'in' });
  await page.getByText('Allow location access').waitFor();
  await becomeMember(page);
  await tab(page, 'Home').click();
  await page.getByTestId('btn-viewNewOffers').waitFor();
  assert.deepEqual(problems, []);
});

test('a link to a store acts once', async () => {
  const { page, problems } = await visit({ path: '/qrhome?restaurantid=AU101' });
  // Several such buttons may exist at once; the last visible one is pressed.
  await page.getByTestId('btn-close').filter({ visible: true }).last().click();
  await tab(page, 'More').click();
  await tab(page, 'Home').click();
  await page.reload();
  // A trial click checks that the button could be pressed, without pressing it. It fails while
  // something covers the button, and it gives the page time to show before the count.
  await page.getByTestId('btn-startYourOrder').click({ trial: true });
  assert.equal(await page.getByTestId('btn-close').count(), 0);
  assert.deepEqual(problems, []);
});

test('a brand page cannot read the storage of the app, and its link leads into the app', async () => {
  const { page } = await visit({ tenant: 'jp' });
  const frame = page.getByTestId('webview').first().locator('iframe').contentFrame();
  // The browser throws a SecurityError when a document without a usable origin touches
  // `localStorage`. Finding `main` first shows that the frame has loaded and the refusal is not
  // just an empty frame.
  await assert.rejects(
    frame.locator('main').evaluate(() => localStorage.length),
    /SecurityError/,
  );
  await frame.getByRole('link').click();
  // The link is inside the frame, but the address of the whole page has to change.
  await page.waitForURL(/menu|PopUp/);
});

test('the rewards toast stays away once it was pressed', async () => {
  const { page } = await visit({ tenant: 'za' });
  await page.getByTestId('btn-clickableToast').click();
  await page.goto(new URL('/', page.url()).href);
  // Both waits let the page fill, so that a count of 0 means the toast stays away rather than is
  // still to come.
  await page.getByTestId('btn-bannerSignIn').waitFor();
  await page.getByTestId('tile-burgers').waitFor();
  assert.equal(await page.getByTestId('btn-clickableToast').count(), 0);
});

test('India shows the details of a past order, and orders it again', async () => {
  const { page, address, problems, photograph } = await visitAccount({ tenant: 'in' });
  await page.goto(address);
  const card = page.getByTestId('card-reorder').first();
  await card.getByTestId('btn-reorder').scrollIntoViewIfNeeded();
  await photograph('home-in-orders');
  await card.getByTestId('btn-reorderViewDetails').click();
  await shown(page, 'txt-checkoutTotalValue').waitFor();
  await page.getByRole('button', { name: 'close' }).last().click();
  await card.getByTestId('btn-reorder').click();
  // Only tries the button, so no payment begins and the dialog can be closed again.
  await shown(page, 'btn-continueToPay').click({ trial: true });
  await shown(page, 'btn-reorderClose').click();
  // Shows that the card can be reached again once the dialog is closed.
  await card.getByTestId('btn-reorder').click({ trial: true });
  assert.deepEqual(problems, []);
});

test('Australia reviews a past order and takes it to the cart', async () => {
  const { page, address, problems, photograph } = await visitAccount({ tenant: 'au' });
  await page.goto(address);
  await button(page, 'Review order').first().scrollIntoViewIfNeeded();
  await photograph('home-au-orders');
  await button(page, 'Review order').first().click();
  await shown(page, 'btn-dispositionConfirm').click();
  await shown(page, 'txt-myCartText').waitFor();
  assert.deepEqual(problems, []);
});

test('the slide of an event asks before it empties the cart', async () => {
  const { page, problems } = await visit({ path: menuOfStore('AU101') });
  await addDish(page);
  await tab(page, 'Home').click();
  await dot(page, 1).click();
  await standsAt(page, 1);
  // The test id alone could also match outside the carousel, so the element must satisfy both
  // conditions.
  await page
    .getByTestId('carousel')
    .getByRole('button')
    .and(page.getByTestId('btn-heroOrderNow'))
    .click();
  // The choice to keep the order must be offered before the test gives it up.
  await button(page, 'Keep my order').waitFor();
  await button(page, 'Switch').click();
  await shown(page, 'inputfield').waitFor();
  assert.deepEqual(problems, []);
});

test('a store that is chosen by hand ends a slow search', async () => {
  const { page, problems } = await visit({ tenant: 'in', geolocation: deliveredTo });
  await page.getByText('Allow location access').waitFor();
  await page.context().grantPermissions(['geolocation']);
  // Resolves with the first status request itself, which then hangs until it is continued. The
  // reload waits for the route to be set, or the request could slip past; `times: 1` lets later
  // ones through.
  const asked = await new Promise<Route>((resolve) => {
    void page.route(/stores\/status/, resolve, { times: 1 }).then(() => page.reload());
  });
  // Otherwise the store search would start by itself around the phone's position.
  await page.context().clearPermissions();
  await page.getByTestId('btn-startYourOrder').click();
  await chooseOrderType(page, /Pickup|Takeaway/i);
  await chooseStore(page, 'Banjara Hills');
  await page.getByTestId('list-menu').waitFor();
  // Releases the held search after the store was chosen. The app may have dropped the request by
  // then, and that failure is ignored.
  await asked.continue().catch(() => undefined);
  await tab(page, 'Home').click();
  await page.getByTestId('tile-burgers').click({ trial: true });
  // The late answer must not replace the pickup order.
  assert.equal((await orderOf(page)).disposition, 'pickup');
  assert.deepEqual(problems, []);
});
