import { strict as assert } from 'node:assert';
import { test } from 'node:test';

import { firstVisit } from './bench/ordering';
import { visit } from './harness';

const languages = { au: 'en', in: 'en', za: 'en', ca: 'en', jp: 'ja', th: 'th' } as const;
/** The first tab. When it shows, the app has started. */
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

/**
 * Bytes of the scripts that Home waits for; those that the app fetches once Home stands do not count.
 * People open the app hungry and on slow networks, where 200 kB take a second unless the host compresses
 * them. If the app outgrows the budget, look first for what Home does not need, and fetch that with
 * `import()`. When this was written, the libraries were 1.2 MB, the frame with all slices and workers
 * 1.2, and what screens share 0.9.
 */
const SCRIPTS_BUDGET = 3_530_000;

const exported = { skip: process.env.APP_URL && 'A development server does not shrink them.' };

test('Home can be used before the scripts outgrow their budget', exported, async (t) => {
  const { bytes } = await firstVisit();
  t.diagnostic(`Scripts until Home: ${bytes} of ${SCRIPTS_BUDGET} bytes`);
  assert.ok(bytes > 0 && bytes <= SCRIPTS_BUDGET, `${bytes} bytes`);
});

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

test('the export’s type faces can be read by a browser', async () => {
  const { page } = await visit();
  await page.getByTestId('btn-startYourOrder').waitFor();
  const { loaded, broken } = await page.evaluate(async () => {
    // Faces of a range of letters are the system's own, which a machine may lack.
    const ours = [...document.fonts].filter(({ unicodeRange }) => unicodeRange === 'U+0-10FFFF');
    await Promise.allSettled(ours.map((face) => face.load()));
    return {
      loaded: ours.length,
      broken: ours.filter(({ status }) => status !== 'loaded').map(({ family }) => family),
    };
  });
  assert.ok(loaded > 0);
  assert.deepEqual(broken, []);
});
