/*
 * Takes customers through the address book, and through orders that use its addresses, and
 * compares the result with the records in the back end's memory. An address goes from a typed text
 * to a suggestion, then to an answer about delivery, and only then to the save, so the tests wait
 * for each answer before the next press. Tests that need addresses from the start turn on the
 * regular switch in prepare. Radio buttons in the form ask how to hand the food over, which some
 * countries leave out.
 */
import { strict as assert } from 'node:assert';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { newBaskets } from '../backend/baskets/kept';
import { newFaults } from '../backend/control/faults';
import { newSeenRequests } from '../backend/control/requests';
import { switches } from '../backend/control/switches';
import { newCustomers } from '../backend/customers/records';
import { smallPhone, visit, type Visit } from './harness';
import { insidesOf } from './insides';
import { becomeMember, openAddressBook, signInAs, visitAccount } from './steps/account';
import { openCheckout } from './steps/checkout';
import { addDish } from './steps/menu';
import { confirmOrderTime, fillDistrictForm } from './steps/orderType';
import { shown } from './steps/sight';
import { openStoreSearch, storeCard } from './steps/stores';
import { openFromMore, openMenuTab } from './steps/tabs';

/**
 * All suggestions share one test id, so the text decides: /^12 / takes the first that begins with
 * house number 12.
 */
const suggestion = (page: Page, name: RegExp) =>
  page.getByTestId('btn-placeSuggestion').filter({ hasText: name }).first();

/**
 * Presses in the middle of the map's width, 80 pixels below its top edge, and moves sideways only.
 * For a map that starts at x 10 and is 300 wide, the press is at 160, and -60 ends it at 100.
 */
async function drag(page: Page, by: number) {
  const map = page.getByTestId('mapContainerTestID');
  const box = await map.boundingBox();
  // The box is null when the map is not visible; the assertion stops there, and tells the type
  // checker that the box exists.
  assert.ok(box);
  const [x, y] = [box.x + box.width / 2, box.y + 80];
  await page.mouse.move(x, y);
  await page.mouse.down();
  // The steps send moves in between, so that the map sees a drag and not a single jump.
  await page.mouse.move(x + by, y, { steps: 5 });
  await page.mouse.up();
}

test('a customer brings the pin to the door, and learns whether a store delivers there', async () => {
  const { page, problems } = await visitAccount({ tenant: 'th' }, 'th2');
  await openAddressBook(page);
  await page.getByRole('button', { name: /เพิ่มที่อยู่/ }).click();
  const address = page.getByTestId('inputfield');

  // Neither the phone nor the map service knows the place: there still is a map to put the pin on.
  await page.getByText('ใช้ตำแหน่งของฉัน').click();
  await page.getByText('หรือกรอกที่อยู่เอง').waitFor();
  await address.fill('nowhere at all');
  await page.getByText('ไม่พบที่อยู่นี้').waitFor();
  await page.getByRole('button', { name: 'ดูแผนที่' }).click();
  await page.getByTestId('mapContainerTestID').waitFor();

  await address.fill('ข้าวสาร');
  await suggestion(page, /^12 /).click();
  // Waits until the chosen suggestion has reached the field, since the drag below is judged by the
  // loss of its 12.
  await page.waitForFunction(() => document.querySelector('input[value^="12 ถนนข้าวสาร"]'));
  await page.getByText('เราจัดส่งถึงที่นี่').waitFor();
  await drag(page, -60);
  // The moved point has to get an address of its own. Confirming sooner could still take the one
  // with number 12.
  await page.waitForFunction(() => !document.querySelector('input[value^="12 "]'));

  await page.getByRole('button', { name: 'ยืนยัน' }).click();
  await page.getByLabel('เลขที่บ้าน ซอย ชั้น').fill('ซอย 5');
  // The test ends at a button that can be pressed, and saves nothing.
  assert.ok(await page.getByRole('button', { name: 'บันทึก', exact: true }).isEnabled());
  assert.deepEqual(problems, []);
});

test('a member saves an address, at the second try, then changes and deletes it', async () => {
  const { page, server, problems } = await visit({ tenant: 'in', viewport: smallPhone });
  await becomeMember(page);
  await openAddressBook(page);

  await page.getByRole('button', { name: 'Add an address' }).click();
  await page.getByLabel('Name of this address').fill('Home');
  await page.getByTestId('txt-addressInfoValue').fill('film nagar');
  await suggestion(page, /^12/).click();
  await page.getByText('we deliver here').waitFor();
  // The phone's keyboard takes half of the window, so the browser scrolls at the first letter.
  await page.getByLabel('Apartment, suite, floor').click();
  await page.setViewportSize({ ...smallPhone, height: 300 });
  await page.keyboard.type('8-2-293/82');
  await page.setViewportSize(smallPhone);

  const save = page.getByRole('button', { name: 'Save', exact: true });
  // The second press of Save relies on this being used up by one request.
  server.memory.of(newFaults).push({ match: '/addresses', status: 500 });
  await save.click();
  await page.getByText('Something went wrong').waitFor();
  await page.getByRole('button', { name: 'Close' }).last().click();
  // The failed save must leave the form filled in, because the second press sends what is still
  // there.
  assert.equal(await page.getByLabel('Apartment, suite, floor').inputValue(), '8-2-293/82');
  await save.click();
  await page.getByText('The address is saved.').waitFor();
  // Nobody asked for this mark: the only address in the book becomes the default by itself.
  await page.getByText('(default)').waitFor();

  await page.getByRole('button', { name: 'Edit Home' }).click();
  await page.getByLabel('Name of this address').fill('Cabin');
  await save.click();
  await page.getByText('Your changes are saved.').waitFor();

  // The buttons carry the name of their address, so finding this one also proves that the new name
  // has reached the list.
  await page.getByRole('button', { name: 'Delete Cabin' }).click();
  await page.getByRole('button', { name: 'Yes, delete' }).click();
  await page.getByText('Nothing saved yet').waitFor();
  assert.deepEqual(problems, []);
});

test('on a long road, a member hears whether a store delivers to their house, not to its middle', async () => {
  const visited = await visitAccount({ tenant: 'ca', viewport: smallPhone });
  const { page, server, problems, photograph } = visited;
  await openAddressBook(page);
  await page.getByRole('button', { name: 'Add an address' }).click();
  await page.getByTestId('txt-addressInfoValue').fill('Eglinton Avenue West');
  await suggestion(page, /Eglinton/).click();
  await page.getByRole('radio').first().click();
  // The name of a house is something the map does not know, which leads to the message below; a
  // number on the same road is found.
  await page.getByTestId('txt-houseNumber').fill('The Willows');
  await page.getByRole('button', { name: 'Confirm' }).click();
  await page.getByText('We can’t find this house on the map').waitFor();
  await photograph('address-unknown-house');
  await page.getByTestId('txt-houseNumber').fill('12');
  // Until the new number is confirmed, the page must show neither a check nor an answer, as either
  // would be about another house.
  assert.equal(await page.getByText(/checking|deliver (here|to)/i).count(), 0);
  await page.getByRole('button', { name: 'Confirm' }).click();
  await page.getByText('we deliver here').waitFor();
  await page.getByRole('button', { name: 'Save', exact: true }).click();
  await page.getByText('The address is saved.').waitFor();
  // Puts the addresses of all customers in one list and takes the first to be the one just saved.
  const [saved] = [...server.memory.of(newCustomers).values()].flatMap(
    ({ savedAddresses }) => savedAddresses,
  );
  // The first line is for the flat and stays empty here. The second puts the number before the
  // road: 12 and Eglinton Avenue West.
  assert.deepEqual(saved.addressLines, ['', '12 Eglinton Avenue West']);
  assert.deepEqual([saved.city, saved.pinCode], ['Toronto', 'M4P 1E4']);
  assert.deepEqual(problems, []);
});

test('a number that is added to a saved address leaves its point where it was', async () => {
  const { page, server, problems } = await visitAccount({
    tenant: 'au',
    prepare: (prepared) => switches.regular.set(prepared, true),
  });
  // Searches again at each call, so that a later call finds what the save has left.
  const gym = () =>
    [...server.memory.of(newCustomers).values()]
      .flatMap(({ savedAddresses }) => savedAddresses)
      .find(({ name }) => name === 'Gym');
  // This only works as a copy of the past because the save puts other address lines in place of
  // these: a line 'Main Road' is expected to become '12 Main Road'.
  const before = gym();
  await openAddressBook(page);
  await page.getByRole('button', { name: 'Edit Gym' }).click();
  await page.getByTestId('txt-houseNumber').fill('12');
  await page.getByRole('button', { name: 'Confirm' }).click();
  await page.getByRole('radio').first().click();
  await page.getByRole('button', { name: 'Save', exact: true }).click();
  await page.getByText('Your changes are saved.').waitFor();
  assert.equal(gym()?.addressLines[1], `12 ${before?.addressLines[1]}`);
  // The number changes the text alone; the point, which may have been placed by hand, is compared
  // by its content.
  assert.deepEqual(gym()?.location, before?.location);
  assert.deepEqual(problems, []);
});

test('a saved address that gets another name keeps its suburb', async () => {
  // Each country gets a visit of its own, closed at the end of the turn before the next one opens.
  for (const tenant of ['za', 'th']) {
    const { page, server, problems, close } = await visitAccount({
      tenant,
      prepare: (prepared) => switches.regular.set(prepared, true),
    });
    // Searches by id, because the name is what this test changes.
    const lines = () =>
      [...server.memory.of(newCustomers).values()]
        .flatMap(({ savedAddresses }) => savedAddresses)
        .find(({ id }) => id === 'regular-1');
    const before = lines();
    // Without a third line at the start there would be no suburb to lose, and the comparison at
    // the end would prove little.
    assert.equal(before?.addressLines.length, 3);
    await openAddressBook(page);
    // The end of the label is the same in both countries, while the word in front of it is in the
    // customer's language.
    await page
      .getByRole('button', { name: /Home 2$/ })
      .first()
      .click();
    await page.locator('input[value="Home 2"]').fill('Old home');
    // In Thailand nobody is asked how to hand the food over.
    if (tenant === 'za') await page.getByRole('radio').first().click();
    await page.getByTestId('btn-saveAddressForm').click();
    await page.getByText('Old home').waitFor();
    // The new name shows that the save has reached the record, so the lines compared next are
    // those after it.
    assert.equal(lines()?.name, 'Old home');
    assert.deepEqual(lines()?.addressLines, before?.addressLines);
    assert.deepEqual(problems, []);
    await close();
  }
});

for (const [country, tenant] of [
  ['India', 'in'],
  ['South Africa', 'za'],
]) {
  test(`${country}: the food goes to the flat that its saved address is given meanwhile`, async () => {
    const { page, server, problems } = await visit({
      tenant,
      prepare: (prepared) => switches.regular.set(prepared, true),
    });
    await openStoreSearch(page, 'delivery');
    await page.getByTestId('btn-signIn').click();
    await signInAs(page, `${tenant}@example.com`);
    await page.getByRole('button', { name: /^Start order: Work/ }).click();
    // South Africa goes on through the card of a store, India through a choice of time, where the
    // last one listed is taken.
    if (tenant === 'za') await storeCard(page).getByTestId('btn-orderNow').click();
    else {
      await page.getByTestId('btn-scheduledTime').click();
      await page.getByTestId('btn-renderTime').last().click();
    }
    await confirmOrderTime(page);
    // The dish goes in before the address is edited, so the basket starts with the old flat and
    // has to be brought up to date.
    await addDish(page);

    await openFromMore(page, 'My account');
    await openAddressBook(page);
    await page.getByRole('button', { name: 'Edit Work' }).click();
    await page.getByLabel('Apartment, suite, floor').fill('Level 9');
    // India does not ask how to hand the food over.
    if (tenant === 'za') await page.getByRole('radio').first().click();
    await page.getByRole('button', { name: 'Save', exact: true }).click();
    await page.getByText('Your changes are saved.').waitFor();

    // A message about the old address would cover these.
    await shown(page, 'btn-goBack').click();
    // The first press leaves the address book, this one the account.
    await shown(page, 'btn-goBack').click();
    await openMenuTab(page);
    await openCheckout(page);
    await page
      .getByText(/^Level 9, 12 /)
      .filter({ visible: true })
      .waitFor();
    // A Map keeps its values in the order they were added, so the last one is the newest basket.
    const [basket] = [...server.memory.of(newBaskets).values()].slice(-1);
    assert.equal(basket.deliveryAddress?.addressLines?.[0], 'Level 9');
    assert.deepEqual(problems, []);
  });
}

/** The addresses that the map service was asked for, in order. */
const askedPlaces = ({ server }: Visit) =>
  server.memory
    .of(newSeenRequests)
    .flatMap(({ url }) => new URL(url, 'http://localhost').searchParams.get('address') ?? []);

test('in Japan each order goes to the address that was chosen last', async () => {
  const customer = await visit({ tenant: 'jp', locale: 'ja-JP' });
  const { page, problems } = customer;
  // A locator searches again at each use, so this one serves for both forms.
  const confirm = page.getByRole('button', { name: 'この住所に届ける' });
  await page.getByRole('button', { name: /配達/ }).click();
  await page.getByLabel('郵便番号').last().focus();
  // With the sign in front, as customers copy it from elsewhere.
  await page.keyboard.insertText('〒100-0005');
  await page.getByRole('button', { name: '町名・丁目' }).click();
  await page.getByRole('button', { name: '丸の内2丁目' }).click();
  // The label in the empty field covers it, but taps go through to the field.
  await page.getByTestId('txt-selectPlaceholder').first().tap({ force: true });
  await page.keyboard.type('5-1');
  await confirm.click();
  await page.getByText('受け取り方法と時間').filter({ visible: true }).waitFor();

  // Returns to the form for a second address, which must replace the first and not be joined to
  // it.
  await page.goBack();
  await fillDistrictForm(page);
  await confirm.click();
  await page.getByText('受け取り方法と時間').filter({ visible: true }).waitFor();
  // The copied sign is gone from the postcode, and the second address, chosen by district, has
  // none. Two entries also show that the first place was not asked for again.
  assert.deepEqual(askedPlaces(customer), [
    '100-0005 東京都 千代田区 丸の内2丁目 5-1',
    '東京都 中央区 銀座4丁目 6-16',
  ]);
  assert.deepEqual(problems, []);
});

test('no way leads back to a member’s address form once they have signed out', async () => {
  const { page, problems } = await visit({ tenant: 'in' });
  await becomeMember(page);
  await openAddressBook(page);
  await page.getByRole('button', { name: 'Add an address' }).click();
  const name = page.getByLabel('Name of this address');
  await name.fill('Secret cabin');

  // The same as when a session expires.
  await (await insidesOf(page)).evaluate(({ store }) => store.dispatch({ type: 'LOGOUT_USER' }));
  // The form has to leave the document by itself, before anybody presses back.
  await name.waitFor({ state: 'detached' });
  await page.goBack();
  await page.getByRole('button', { name: /^Home tab/ }).waitFor();
  // Home is awaited first, because count() looks once and does not wait.
  assert.equal(await name.count(), 0);
  assert.deepEqual(problems, []);
});
