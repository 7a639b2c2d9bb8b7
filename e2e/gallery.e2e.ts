import { strict as assert } from 'node:assert';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { phone, smallPhone, visit } from './harness';

/** One country for each brand look. */
const looks = ['au', 'ca'];

/** Controls that have no name for screen readers, or are too small for a thumb. */
const unusable = (page: Page) =>
  page.getByTestId('gallery').evaluate((gallery) => {
    const controls = '[role=button], [role=radio], [role=checkbox], input';
    return [...gallery.querySelectorAll(controls)].flatMap((control) => {
      const parts = [control, ...control.querySelectorAll('*')];
      const boxes = parts.map((part) => part.getBoundingClientRect());
      const height =
        Math.max(...boxes.map(({ bottom }) => bottom)) - Math.min(...boxes.map(({ top }) => top));
      const name =
        control.getAttribute('aria-label') ??
        control.getAttribute('placeholder') ??
        control.textContent;
      // A button without any style of its own is as high as its text.
      const isPlain = name === 'Text only';
      return name && (height >= 43 || isPlain) ? [] : [`${name}: ${Math.round(height)}`];
    });
  });

for (const tenant of looks) {
  for (const viewport of [phone, smallPhone]) {
    test(`all components look right in ${tenant} on ${viewport.width} points`, async () => {
      const { page, problems } = await visit({ tenant, path: '/components', viewport });
      const sections = page.locator('[data-testid^="gallery-"]');
      await sections.first().waitFor();
      assert.deepEqual(await unusable(page), []);

      // As tall as its content, so that a picture shows a section whole.
      const { height = 0 } = (await page.getByTestId('gallery').boundingBox()) ?? {};
      await page.setViewportSize({ width: viewport.width, height: Math.ceil(height) + 200 });
      for (const section of await sections.all()) {
        const name = await section.getAttribute('data-testid');
        await section.screenshot({
          path: `e2e/output/${name}-${tenant}-${viewport.width}.png`,
        });
      }
      assert.deepEqual(problems, []);
    });
  }
}

test('fields, lists and sheets answer to their user', async () => {
  const { page, problems } = await visit({ tenant: 'ca', path: '/components' });

  const mobile = page.getByLabel('Mobile number');
  await mobile.fill('');
  await mobile.pressSequentially('41555501329');
  assert.equal(await mobile.inputValue(), '415-555-0132');
  // Correcting a digit in the middle must leave the cursor there.
  await mobile.evaluate((field: HTMLInputElement) => field.setSelectionRange(2, 2));
  await page.keyboard.press('Backspace');
  await page.keyboard.press('0');
  assert.equal(await mobile.inputValue(), '405-555-0132');

  await page.getByRole('button', { name: 'Suburb' }).click();
  await page.getByTestId('txt-dropdownListPicker').fill('MAN');
  await page.getByRole('button', { name: 'Manly' }).click();
  // The keyboard continues from the choice, not from the top of the page.
  await page.locator('[aria-label=Manly][aria-expanded=false]:focus').waitFor();

  await page.getByTestId('btn-sheet-question').click();
  const question = page.getByText('Remove this item?');
  await question.waitFor();
  await page.getByTestId('btn-modalClose').click();
  await question.waitFor({ state: 'detached' });
  assert.deepEqual(problems, []);
});

test('a press counts though a request has begun under the finger', async () => {
  const { page } = await visit({ path: '/components' });
  await page.getByTestId('btn-sheet-question').hover();
  await page.mouse.down();
  await page.getByTestId('btn-busy').dispatchEvent('click');
  await page.mouse.up();
  await page.getByText('Remove this item?').waitFor();
  await page.locator('[data-testid=btn-busy]:disabled').waitFor();
});
