/*
 * Opens store pages through their links and waits for what a customer would see: the opening
 * state, the hours, a retry after a failed load, a member's favourites. The waits are assertions
 * too, since a text or button that never appears makes them time out and fails the test. Two of
 * the tests also end by requiring that the visit collected no problems.
 */
import { strict as assert } from 'node:assert';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { newFaults } from '../backend/control/faults';
import { visit } from './harness';
import { becomeMember } from './steps/account';

/** The link that the chain prints and sends, with the store's id, its name and its postcode. */
const linkTo = (storeId: string, storeName: string, postCode: string) =>
  `/store-details?${new URLSearchParams({ storeId, storeName, postCode })}`;

/** This store is always about to close. */
const madhapur = linkTo('IN103', 'Vyn Madhapur', '500081');

/**
 * The link has only a path and a query, so the page's present address supplies the origin.
 */
const follow = (page: Page, link: string) => page.goto(new URL(link, page.url()).href);

test('a link shows a store, whether it is open and until when', async () => {
  const { page, problems, photograph } = await visit({ tenant: 'in', path: madhapur });
  await page.getByRole('heading', { name: 'Vyn Madhapur' }).waitFor();
  // Only the form of the time is checked, so 9:30PM and 11:00PM both pass.
  await page.getByText(/^Closing soon • \d{1,2}:\d\d[AP]M$/).waitFor();
  await page.getByRole('button', { name: 'Start order' }).waitFor();

  await page.getByRole('button', { name: 'Restaurant hours' }).click();
  await page.getByText('Wednesday').waitFor();
  // Only members have favourites.
  assert.equal(await page.getByRole('button', { name: /favourites/ }).count(), 0);
  await photograph('store');
  assert.deepEqual(problems, []);
});

test('a store that does not load can be tried again', async () => {
  const { page } = await visit({
    path: linkTo('AU104', 'Vyn Kingston', '2604'),
    // Nothing here takes the fault away again, yet the press on "Try again" must bring the store.
    prepare: ({ memory }) => memory.of(newFaults).push({ match: '/stores/details/', cutOff: true }),
  });
  await page.getByRole('button', { name: 'Try again' }).click();
  await page.getByRole('heading', { name: 'Vyn Kingston' }).waitFor();
  await page.getByText('Opens tomorrow at 10:00AM').waitFor();
  await page.getByRole('button', { name: 'Browse menu' }).waitFor();
});

test('a member keeps a store as a favourite', async () => {
  const { page, problems } = await visit({ tenant: 'in' });
  // This comes first, because guests get no button for favourites.
  await becomeMember(page);

  await follow(page, madhapur);
  await page.getByRole('button', { name: 'Add to favourites: Vyn Madhapur' }).click();
  await page.getByText('Added to your favourites').waitFor();
  await page.getByRole('button', { name: 'Remove from favourites: Vyn Madhapur' }).waitFor();
  assert.deepEqual(problems, []);
});
