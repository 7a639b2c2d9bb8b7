import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { phone, smallPhone } from './harness';
import { visitAccount } from './steps/account';
import { control } from './steps/orders';
import { shown } from './steps/orderType';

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

async function submitCard(page: Page, number: string, pin: string) {
  await shown(page, 'txt-vyncard').fill(`800000000000000${number}`);
  await shown(page, 'txt-vynpin').fill(pin);
  await press(page, 'Link');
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
  await shown(page, 'txt-vyncard').waitFor({ state: 'hidden' });
  await notice(page, '別の会員と連携');

  await press(page, 'btn-linkage-vyn');
  await submitCard(page, '1', '1234');
  await rowSays(page, 'vyn', '連携済み');
  await press(page, 'btn-linkage-vyn');
  await shown(page, 'card-balance').getByText('3500').waitFor();
  await photograph('miles-6-details');
  await press(page, 'UnLink');
  await shown(page, 'btn-modalSubmit').hover();
  await photograph('miles-7-unlink');
  await press(page, 'btn-modalSubmit');
  await rowSays(page, 'vyn', '未連携');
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

  await press(page, 'btn-linkage-rakuten');
  await press(page, 'btn-modalSubmit');
  await rowSays(page, 'ponta', '未連携');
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
  assert.deepEqual(problems, []);
});
