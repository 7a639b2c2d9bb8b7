/*
 * Walks a member of the Japanese tenant through miles, rankings and the linking of cards, starting
 * each time from `openMiles`. Within a test the steps build on each other: a card must be linked
 * before its details can be opened or it can be unlinked. After some of these changes `codeHolds`
 * draws the member's code anew and compares it with the one on the page.
 */
import assert from 'node:assert/strict';
import { createCipheriv } from 'node:crypto';
import { test } from 'node:test';

import dayjs from 'dayjs';
import type { Page } from 'playwright-core';
import { create } from 'qrcode';

import { phone, smallPhone } from './harness';
import { visitAccount } from './steps/account';
import { control } from './steps/orders';
import { shown } from './steps/sight';

/**
 * Takes a test id and not a label, also for names such as `Link` and `acceptTerms`.
 */
const press = (page: Page, testID: string) => shown(page, testID).click();
const notice = (page: Page, text: string) => shown(page, 'milesNotice').getByText(text).waitFor();
const rowSays = (page: Page, card: string, text: string) =>
  shown(page, `linkage-${card}`).getByText(text).waitFor();

async function openMiles(viewport = phone) {
  const visited = await visitAccount({ tenant: 'jp', viewport });
  const { page, address } = visited;
  await page.goto(`${address}/more`);
  await shown(page, 'memberCode').waitFor();
  return visited;
}

/**
 * `number` is the last of 16 digits, so `1` gives 8000-0000-0000-0001.
 */
async function submitCard(page: Page, number: string, pin: string) {
  await shown(page, 'txt-vyncard').fill(`8000-0000-0000-000${number}`);
  await shown(page, 'txt-vynpin').fill(pin);
  await press(page, 'Link');
}

/** Checks that the drawn code holds these fields. Its time may be any second of its life. */
async function codeHolds(page: Page, fields: string) {
  const drawn = await shown(page, 'memberCode').locator('path').getAttribute('d');
  // Read after the drawing, so the code cannot be newer than `now`. The 300 tries run from 900
  // down to 601 seconds ahead, one for each second, and so find a code with a life of 900 seconds
  // that was drawn up to 299 seconds ago.
  const now = Date.now();
  return Array.from({ length: 300 }, (_, seconds) => now + (900 - seconds) * 1000).some((end) => {
    // This mode takes no initialisation vector, hence `null`, and turns equal payloads into equal
    // text, without which no comparison would work. Each try needs its own cipher, as none can be
    // used again after `final`.
    const cipher = createCipheriv('aes-128-ecb', 'development-only', null);
    const payload = `R30I3000000410250001ED${dayjs(end).format('YYMMDDHHmmss')}${fields}`;
    const text = Buffer.concat([cipher.update(payload), cipher.final()]).toString('base64');
    const { size, data } = create(`K|${text}|`).modules;
    // The modules come row by row in one flat list. With a size of 41, number 85 is column 3 of
    // row 2 and gives `M3 2h1v1h-1z`; light ones give nothing.
    const squares = Array.from(data, (isDark, at) =>
      isDark ? `M${at % size} ${Math.floor(at / size)}h1v1h-1z` : '',
    );
    return squares.join('') === drawn;
  });
}

test('a member walks through history and rankings, and reaches the top stage', async () => {
  const visited = await openMiles();
  const { page, photograph, problems } = visited;
  await page.getByText('シルバー ステージ').waitFor();
  await photograph('miles-1-card');
  await press(page, 'navigate-to-miles-details');
  await page.getByTestId('MileDetailsCard').first().waitFor();
  await photograph('miles-2-history');
  await press(page, 'navigateToRanking');
  await page.getByTestId('RankingCard').nth(49).waitFor();
  await photograph('miles-3-ranking');
  await press(page, 'btn-pastResults');
  await page.getByTestId('PastMonthCard').nth(11).waitFor();
  // One step back for each page opened: the past results, the ranking and the details.
  for (let step = 0; step < 3; step++) await press(page, 'btn-milesBack');
  await control(visited, 'miles', { add: 8000 });
  await press(page, 'btn-refreshCode');
  await page.getByText('最高ステージ達成です！').waitFor();
  await photograph('miles-4-top');
  assert.deepEqual(problems, []);
});

test('the prepaid card is refused for each reason, linked and unlinked', async () => {
  const { page, photograph, problems } = await openMiles(smallPhone);
  await press(page, 'btn-linkage-vyn');
  await submitCard(page, '1', '9999');
  await notice(page, '(G65 ,01)');
  await photograph('miles-5-form');
  await submitCard(page, '3', '1234');
  await notice(page, '有効期限が切れています');
  await submitCard(page, '2', '1234');
  await notice(page, '残高のないカード');
  await submitCard(page, '4', '1234');
  // Unlike the three refusals before, this one closes the form, so it has to be opened again
  // below.
  await shown(page, 'txt-vyncard').waitFor({ state: 'hidden' });
  await notice(page, '別の会員と連携');

  await press(page, 'btn-linkage-vyn');
  await submitCard(page, '1', '1234');
  await rowSays(page, 'vyn', '連携済み');
  assert.ok(await codeHolds(page, 'K80000000000000011234'));
  // The same button that opened the form now opens the card's details, since the card is linked.
  await press(page, 'btn-linkage-vyn');
  await shown(page, 'card-balance').getByText('3500').waitFor();
  await photograph('miles-6-details');
  await press(page, 'UnLink');
  // Hovering waits until the button is visible and has stopped moving, so the photograph shows the
  // dialog at rest.
  await shown(page, 'btn-modalSubmit').hover();
  await photograph('miles-7-unlink');
  await press(page, 'btn-modalSubmit');
  await rowSays(page, 'vyn', '未連携');
  assert.ok(await codeHolds(page, ''));
  assert.deepEqual(problems, []);
});

test('Ponta is linked through its page, and gives way to Rakuten', async () => {
  const { page, photograph, problems } = await openMiles();
  await press(page, 'btn-linkage-ponta');
  await page.getByRole('button', { name: '連携しない' }).click();
  await notice(page, '手続きを完了できませんでした');
  await press(page, 'btn-linkage-ponta');
  await page.locator('button[value="link"]').click();
  await rowSays(page, 'ponta', '連携済み');
  assert.ok(await codeHolds(page, 'P100200410250001'));

  await press(page, 'btn-linkage-rakuten');
  await press(page, 'btn-modalSubmit');
  await rowSays(page, 'ponta', '未連携');
  // Confirming the dialog has just unlinked Ponta; Rakuten needs a second press to begin.
  await press(page, 'btn-linkage-rakuten');
  await page.frameLocator('iframe:visible').getByText('ポイント連携規約').waitFor();
  await photograph('miles-8-terms');
  await press(page, 'acceptTerms');
  await page
    .frameLocator('iframe[src*="rakuten"]')
    .getByRole('button', { name: 'ログイン' })
    .click();
  await rowSays(page, 'rakuten', '連携済み');
  await press(page, 'btn-linkage-rakuten');
  await shown(page, 'card-availablePoints').getByText('640').waitFor();
  await press(page, 'UnLink');
  await press(page, 'btn-modalSubmit');
  await rowSays(page, 'rakuten', '未連携');
  // The points were just read. Opening the list again must not link them a second time.
  await press(page, 'navigate-to-miles-details');
  await press(page, 'btn-milesBack');
  // The wait is set up before the press, so a quick answer cannot be missed. The row is checked
  // after that answer has come.
  await Promise.all([page.waitForResponse(/history/), press(page, 'btn-refreshCode')]);
  await rowSays(page, 'rakuten', '未連携');
  assert.deepEqual(problems, []);
});
