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
