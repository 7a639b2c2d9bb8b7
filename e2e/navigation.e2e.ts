/*
 * Checks where customers find themselves after going back, reloading, following a link or closing
 * a sheet. The first tests move through the browser's history and the app's own buttons and ask
 * standsOn for the tab that must be shown. The later ones are about the keyboard: they send key
 * presses or taps and check which element has the focus. Lost scripts are played by a route in the
 * browser.
 */
import { strict as assert } from 'node:assert';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { visit } from './harness';
import { openCart } from './steps/cart';
import { addDish, cardOf, menuOfStore } from './steps/menu';
import { withoutOptionalKeys } from './steps/publicHosts';
import { shown } from './steps/sight';
import { standsOn, tab } from './steps/tabs';

test('every way back leads to where the customer was', async () => {
  const { page, problems } = await visit();
  await standsOn(page, 'Home');
  await tab(page, 'More').click();
  await standsOn(page, 'More');

  // Each round ends on More, where the next one starts, so the page's button and the browser's
  // back are held to the same result.
  for (const way of ['btn-close', 'browser']) {
    await tab(page, 'Menu').click();
    await shown(page, 'btn-close').waitFor();
    await (way === 'browser' ? page.goBack() : shown(page, way).click());
    await standsOn(page, 'More');
  }

  // A reload drops what the app held in memory but not the browser's history. Going back from Cart
  // must still find More.
  await page.reload();
  await standsOn(page, 'More');
  await tab(page, 'Cart').click();
  await standsOn(page, 'Cart');
  await page.goBack();
  await standsOn(page, 'More');
  assert.deepEqual(problems, []);
});

test('a link opens its page with a way back into the app', async () => {
  // A page opened straight from a link has no earlier page of the app behind it. The second entry
  // names the tab that must appear nevertheless.
  for (const [path, below] of [
    ['/store-details?storeId=1', 'Home'],
    ['/promos-rewards/deals', 'Offers'],
  ]) {
    const { page, problems, close } = await visit({ path });
    await shown(page, 'btn-goBack').click();
    await standsOn(page, below);
    assert.deepEqual(problems, []);
    await close();
  }
});

test('back from the menu passes the page that led to it, also after a reload', async () => {
  // URLSearchParams encodes the blank in the name, which gives storeName=Vyn+Kingston.
  const store = { storeId: 'AU104', storeName: 'Vyn Kingston', postCode: '2604' };
  const { page, problems } = await visit({
    path: `/store-details?${new URLSearchParams(store)}`,
  });
  await page.getByRole('button', { name: 'Browse menu' }).click();
  await standsOn(page, 'Menu');
  await page.reload();
  await standsOn(page, 'Menu');
  await page.goBack();
  await standsOn(page, 'Home');
  assert.deepEqual(problems, []);
});

test('a page whose script got lost on the way comes at the next try', async () => {
  const { page, problems } = await visit({ tenant: 'jp' });
  // The word boundary admits an address that goes on with a query after .js or .bundle, but not
  // one that ends in .json.
  const script = /\.(js|bundle)\b/;
  await page.getByRole('button', { name: /^配達/ }).waitFor();
  // Scripts are aborted only after the first page stands, so the app itself has started and the
  // loss hits the page that is opened next.
  await page.route(script, (route) => route.abort());
  await page.getByRole('button', { name: /^配達/ }).click();
  await page.getByTestId('btn-retryPage').waitFor();
  await page.unroute(script);
  await page.getByTestId('btn-retryPage').click();
  await page.getByText('お届け先を検索').waitFor();
  assert.deepEqual(problems, []);
});

/**
 * Because :focus is part of the selector, this waits until the focus arrives and does not judge a
 * single moment.
 */
const hasFocus = (page: Page, selector: string) => page.locator(`${selector}:focus`).waitFor();

test('the keyboard goes on at a new page’s heading, and afterwards where it was', async () => {
  const { page } = await visit({ tenant: 'za', path: menuOfStore('ZA101') });
  await cardOf(page, 'classic-burger').first().waitFor();
  await page.getByTestId('card').first().focus();
  await page.keyboard.press('Enter');
  await hasFocus(page, 'h1');
  await page.goBack();
  await hasFocus(page, '[data-testid=card]');
});

test('a sheet that closes gives the keyboard back to what opened it', async () => {
  const { page } = await visit({ tenant: 'in', path: menuOfStore('IN101') });
  await addDish(page);
  await openCart(page);
  await page.getByRole('button', { name: 'Add to cart Fries' }).click();
  // The button is focused first and then pressed by key, so it is certain which element must get
  // the focus back.
  await shown(page, 'btn-cartRemoveAll').focus();
  await page.keyboard.press('Enter');
  await shown(page, 'btn-modalCancel').click();
  await hasFocus(page, '[data-testid=btn-cartRemoveAll]');
});

test('every key counts, also while a sheet comes in or leaves', async () => {
  const { page } = await visit({ path: '/components' });
  // While the app below is still starting, the focus is not the customer's alone.
  await page.getByTestId('txt-disposition').waitFor({ state: 'attached' });
  await page.getByTestId('btn-sheet-question').focus();
  await page.keyboard.press('Enter');
  // The sheet's own X.
  await page.keyboard.press('Enter');
  await hasFocus(page, '[data-testid=btn-sheet-question]');
  // Tab is sent without waiting for the sheet to leave. The focus must move on by one button and
  // must still be there once the sheet is gone.
  await page.keyboard.press('Tab');
  await page.getByTestId('btn-modalClose').waitFor({ state: 'detached' });
  // This test id contains a blank, so the attribute's value needs quotes.
  await hasFocus(page, '[data-testid="btn-sheet-long labels"]');
});

test('who types on while a sheet goes away stays in their field', async () => {
  const { page } = await visit({ tenant: 'in', path: '/more', prepare: withoutOptionalKeys });
  await page.getByRole('button', { name: 'Help', exact: true }).click();
  await shown(page, 'btn-contact').click();
  await shown(page, 'ShowMenu').click();
  await page.getByRole('button', { name: 'I have a question' }).click();
  await shown(page, 'input-message').focus();
  // The next field is reached in the moment in which the sheet is taken out of the page.
  await page.evaluate(() => {
    // An observer's callback runs straight after the script that changed the page, before the next
    // timer or event. The focus is therefore in the new field before anything that the app has put
    // off until then.
    const gone = new MutationObserver(() => {
      if (document.querySelector('[role=dialog]')) return;
      document.querySelector<HTMLElement>('[data-testid=input-firstName]')?.focus();
      // Without this, each later change of the page would pull the focus back to the first name.
      gone.disconnect();
    });
    gone.observe(document.body, { childList: true, subtree: true });
  });
  await hasFocus(page, '[data-testid=input-firstName]');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await page.keyboard.type('Asha');
  assert.equal(await shown(page, 'input-firstName').inputValue(), 'Asha');
});

test('a tap on the text of a sheet chooses none of its buttons', async () => {
  const { page } = await visit({ path: '/components' });
  await page.getByTestId('txt-disposition').waitFor({ state: 'attached' });
  await page.getByTestId('btn-sheet-question').click();
  await hasFocus(page, '[data-testid=btn-modalClose]');
  await page.getByRole('dialog').getByText('Remove this item?').click();
  // The X had the focus until the tap. Afterwards neither it nor an answer may have it, since a
  // key press would then trigger that button.
  assert.equal(await page.locator('button:focus').count(), 0);
});
