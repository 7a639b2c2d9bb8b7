/*
 * Walks through one order, from the welcome to the map of the delivery, and joins five pictures of
 * it into one WebP image. `keep` adds a still picture to `screens`, and their order there is their
 * order in the strip. `writeStrip` lays them side by side in a page of its own and photographs
 * that. The clock has to be set before the app starts.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { allOrders } from '../backend/orders/book';
import { setClock } from './clock';
import { visit } from './harness';
import { reachPlaceOrder } from './steps/checkout';
import { control } from './steps/orders';
import { answerGateway, gatewayOf } from './steps/payments';

/**
 * The offset is part of the time, so it is the same moment on any machine: 01:10 in UTC.
 */
const LUNCHTIME = '2026-11-18T12:10:00+11:00';
const SCREEN = { width: 390, height: 800 };
const GAP = 24;
const STRIP = join(__dirname, '../docs/screenshots.webp');

/** A picture of the screen when its images have loaded and nothing moves. */
async function stillPicture(page: Page): Promise<Buffer> {
  // Lazy images are let through, since one far below the screen may never load and the wait would
  // not end.
  await page.waitForFunction(() =>
    [...document.images].every(({ complete, loading }) => complete || loading === 'lazy'),
  );
  let last = await page.screenshot();
  // Two equal pictures in a row mean that nothing moves. After five more tries the last picture is
  // taken as it is, so an endless animation can't hold up the test.
  for (let tries = 0; tries < 5; tries += 1) {
    const next = await page.screenshot();
    if (next.equals(last)) break;
    last = next;
  }
  return last;
}

async function writeStrip(page: Page, screens: Buffer[]) {
  // Each screen has a gap on its left, and one more closes the row. Five screens give 5 × (390 +
  // 24) + 24 = 2094 wide, and 800 + 2 × 24 = 848 high.
  const width = screens.length * (SCREEN.width + GAP) + GAP;
  const height = SCREEN.height + 2 * GAP;
  await page.setViewportSize({ width, height });
  // The pictures are written into the page as data URLs, so it needs no server and no files.
  await page.setContent(`
    <meta name="viewport" content="width=device-width">
    <style>
      body { display: flex; gap: ${GAP}px; margin: ${GAP}px; background: #fff1de }
      img { width: ${SCREEN.width}px; border-radius: 24px; box-shadow: 0 4px 16px #5a3a2e40 }
    </style>
    ${screens.map((png) => `<img src="data:image/png;base64,${png.toString('base64')}">`).join('')}`);
  // Playwright's own screenshots are PNG or JPEG. WebP takes a DevTools session, which only
  // Chromium offers, and its answer is base64 text.
  const session = await page.context().newCDPSession(page);
  const { data } = await session.send('Page.captureScreenshot', {
    format: 'webp',
    quality: 88,
    clip: { x: 0, y: 0, width, height, scale: 1 },
  });
  writeFileSync(STRIP, data, 'base64');
}

// Uses only the words of the README, so that this fails if one of them changes.
test('the README’s first lunch, photographed', async () => {
  setClock(LUNCHTIME);
  const here = await visit({ viewport: SCREEN, deviceScaleFactor: 2 });
  const { page, server } = here;
  const words = (text: string | RegExp) =>
    page.getByText(text, { exact: true }).filter({ visible: true });
  // The name needs to match only at its beginning, in any case. If several visible buttons match,
  // the last in the document is pressed.
  const press = (name: string) =>
    page
      .getByRole('button', { name: new RegExp(`^${name}`, 'i') })
      .filter({ visible: true })
      .last()
      .click();
  const screens: Buffer[] = [];
  const keep = async () => screens.push(await stillPicture(page));

  await words(/^we bring it$/i).waitFor();
  await keep();
  await press('Start order');
  await press('Delivery');
  await page.getByRole('textbox').fill('48 Northbourne');
  await page.getByTestId('btn-suggestionDescription').first().click();
  await words(/^choose restaurant$/i)
    .first()
    .click();
  await page.getByTestId('btn-dispositionConfirm').getByText('Start order').click();

  await words('Double Cheese Melt').first().waitFor();
  await page
    .getByRole('heading', { name: 'Burgers' })
    .evaluate((title) => title.parentElement?.scrollIntoView());
  await keep();
  await words('Meals').first().click();
  await words('Classic Burger Meal').first().click();
  await words('Side').waitFor();
  await keep();
  await page.getByTestId('btn-pdpAddToOrder').getByText('Add').click();
  await press('Continue');
  await press('View cart');
  await press('Continue to my cart');
  // The suggestions have to be gone, or they would lie over the cart in the picture.
  await words(/^complete your meal$/i).waitFor({ state: 'hidden' });
  await keep();

  await press('Checkout');
  await press('Sign in');
  await page.getByLabel('Email').fill('au@example.com');
  await page.getByLabel('Password').fill('hungry-now');
  await press('Sign in');
  await press('Add payment method');
  await gatewayOf(page).getByLabel('Card number').fill('4111 1111 1111 1111');
  await answerGateway(page, 'Approve');
  await (await reachPlaceOrder(page)).getByText('Place order').click();

  await page.getByTestId('txt-deliveryOrderStatus').waitFor({ timeout: 60_000 });
  // The book may hold other orders too, so the latest by its time is taken.
  const [newest] = allOrders(server).sort(
    (a, b) => Number(b.facts.orderedOn) - Number(a.facts.orderedOn),
  );
  // The order is moved on by hand instead of waiting for the courier; the reload makes the page
  // show the new step.
  await control(here, `orders/${newest.facts.id}`, { step: 'dasherEnrouteToDropOff' });
  await page.reload();
  // One loaded tile shows that the map has begun to draw. `stillPicture` then waits for the other
  // images.
  await page.locator('.leaflet-tile-loaded').first().waitFor({ state: 'attached' });
  await keep();

  await writeStrip(await page.context().newPage(), screens);
});
