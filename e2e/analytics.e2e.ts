/*
 * Opens the app in a browser, acts as a customer, and compares what the app told outside kits with
 * the exact calls expected. The calls come from a recorder that the page keeps on `globalThis`.
 * `callsOf` reads it once and does not wait, so the tests first use `told`, or another sign on the
 * page, to know that the reports have been made. The `problems` that `visit` gathers must be empty
 * at the end.
 */
import { strict as assert } from 'node:assert';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { newKeyOverrides } from '../backend/configuration';

import { visit } from './harness';
import { tab } from './steps/tabs';

/**
 * The call's name comes first and its details follow in the same array, so a `view` with the
 * detail `Home` reads `['view', 'Home']`.
 */
type Call = [string, ...unknown[]];

/** What an outside kit has been asked in this run of the app. */
const callsOf = (page: Page, facility: string): Promise<Call[]> =>
  page.evaluate(
    (name) =>
      (globalThis.__vynRecorder?.calls(name) ?? []).map(({ call, details }): Call => [
        call,
        ...details,
      ]),
    facility,
  );

/** Waits until a kit has been told something, such as an event's name. */
const told = (page: Page, facility: string, word: string) =>
  page.waitForFunction(
    ([name, text]) =>
      globalThis.__vynRecorder
        ?.calls(name)
        .some(({ call, details }) => call === text || details.includes(text)),
    [facility, word],
  );

const forget = (page: Page) => page.evaluate(() => globalThis.__vynRecorder?.clear());

test('the start, a tap and a screen are reported once each', async () => {
  const { page, problems } = await visit({
    tenant: 'au',
    prepare: (server) => {
      server.memory.of(newKeyOverrides).DATADOG_SESSION_SAMPLE_RATE = '100';
    },
  });
  // The start must be on record before the tap, because the comparison below also checks the order
  // of the two events.
  await told(page, 'MParticle', 'app_open');
  await tab(page, 'More').click();
  await told(page, 'MParticle', 'navigationLinkClick');

  // The slides of the home page are counted too, as commerce events.
  const events = (await callsOf(page, 'MParticle')).filter(([call]) => call === 'logEvent');
  assert.deepEqual(events, [
    ['logEvent', 'app_open', 8, { eventType: 8 }],
    ['logEvent', 'navigationLinkClick', 1, { navigationLink: 'More', eventType: 1 }],
  ]);
  const views = (await callsOf(page, 'monitoring')).filter(([call]) => call === 'view');
  assert.deepEqual(views, [
    ['view', 'Home'],
    ['view', 'More'],
  ]);
  assert.deepEqual(problems, []);
});

test('a sign-in is reported once, in the words of each provider', async () => {
  const { page, problems } = await visit({ tenant: 'in' });
  await tab(page, 'Account').click();
  await page.getByRole('button', { name: 'Use the sample account' }).click();
  await told(page, 'Branch', 'LOGIN');

  // Details are spread after the call's name, so index 1 holds the event's name and index 2 its
  // data.
  const signIns = (await callsOf(page, 'GA4')).filter(([, name]) => name === 'signInFinish');
  assert.equal(signIns.length, 1);
  assert.deepEqual(signIns[0][2], {
    userID: '919812345670',
    loginMethod: 'email',
    postCode: '560001',
  });
  assert.equal((await callsOf(page, 'Branch')).length, 1);
  assert.deepEqual(problems, []);
});

test('nothing is reported once consent is withdrawn', async () => {
  const { page, problems } = await visit({ tenant: 'ca', build: { ONETRUST_SDK_ENABLED: 'yes' } });
  await page.getByTestId('btn-consentAccept').click();
  await told(page, 'sessionRecording', 'restart');
  await tab(page, 'More').click();
  await told(page, 'GA4', 'navigationLinkClick');

  await page.evaluate(() => globalThis.__vynRecorder?.send('consent', 'centre'));
  await page.getByTestId('btn-consentSave').waitFor();
  // A click only flips a switch, so this relies on the earlier acceptance having turned them on.
  for (const choice of await page.getByRole('switch').all()) await choice.click();
  // Clearing comes after the choices and before saving: reports made under consent no longer
  // count, but whatever saving sets off does.
  await forget(page);
  await page.getByTestId('btn-consentSave').click();
  await tab(page, 'Home').click();
  await tab(page, 'More').click();
  // No report is expected that could be waited for, so the address shows that the taps have taken
  // effect.
  await page.waitForURL(/more/);
  for (const provider of ['GA4', 'Branch', 'marketing']) {
    assert.deepEqual(await callsOf(page, provider), []);
  }
  assert.deepEqual(await callsOf(page, 'sessionRecording'), [['shutdown']]);
  assert.deepEqual(problems, []);
});
