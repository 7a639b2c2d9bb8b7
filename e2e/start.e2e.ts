import { strict as assert } from 'node:assert';
import { test } from 'node:test';

import { visit } from './harness';

const languages = { au: 'en', in: 'en', za: 'en', ca: 'en', jp: 'ja', th: 'th' };

for (const [tenant, language] of Object.entries(languages)) {
  test(`the app of ${tenant} comes up in its language`, async () => {
    const { page, problems, photograph } = await visit({ tenant, locale: 'de-DE' });
    await page.waitForFunction(() => document.body.innerText.trim().length > 20);
    assert.equal((await page.evaluate(() => document.documentElement.lang)).slice(0, 2), language);
    await photograph(`start-${tenant}`);
    assert.deepEqual(problems, []);
  });
}
