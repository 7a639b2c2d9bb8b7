import { strict as assert } from 'node:assert';
import { test } from 'node:test';

import { visit } from './harness';

const languages = { au: 'en', in: 'en', za: 'en', ca: 'en', jp: 'ja', th: 'th' } as const;
/** The first tab, which stands when the app does. */
const home = { en: 'Home', ja: 'ホーム', th: 'หน้าหลัก' };

for (const [tenant, language] of Object.entries(languages)) {
  test(`the app of ${tenant} comes up in its language`, async () => {
    const { page, problems, photograph } = await visit({ tenant, locale: 'de-DE' });
    await page.getByText(home[language], { exact: true }).last().waitFor();
    assert.equal((await page.evaluate(() => document.documentElement.lang)).slice(0, 2), language);
    await photograph(`start-${tenant}`);
    assert.deepEqual(problems, []);
  });
}

const storageMishaps = {
  'site data is blocked': `for (const name of ['localStorage', 'sessionStorage']) {
    Object.defineProperty(window, name, { get() { throw new DOMException('Blocked', 'SecurityError'); } });
  }`,
  'junk is stored': `sessionStorage['vyn.visit'] = sessionStorage['vyn.lastPages'] = '{"a';
    localStorage['persist:root'] = JSON.stringify({
      appStateReducer: '{"userStatus":null}',
      appUpdateReducer: '{"appUpdate":null,"currentAppVersion":null,"error":null}',
    });`,
};

for (const [mishap, content] of Object.entries(storageMishaps)) {
  test(`the app starts although ${mishap}`, async () => {
    const { page, problems } = await visit();
    await page.addInitScript({ content });
    await page.reload();
    await page.getByRole('button', { name: /^Home tab/ }).waitFor();
    assert.deepEqual(problems, []);
  });
}

test('a wide window shows the app in a column in its middle', async () => {
  const { page } = await visit({ viewport: { width: 1280, height: 800 }, isMobile: false });
  const tab = await page.getByRole('button', { name: /^Home tab/ }).boundingBox();
  assert.equal(tab?.x, 400);
});
