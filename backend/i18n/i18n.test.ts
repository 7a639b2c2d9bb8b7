import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import { tenantCodes, tenantRecord } from '../shared/tenants';
import { textsFor } from '.';

const appFolder = join(__dirname, '../../app');

/** Keys that the app's code names in a call of `translate`. */
function keysInApp(): Map<string, string> {
  const keys = new Map<string, string>();
  for (const name of readdirSync(appFolder, { recursive: true }) as string[]) {
    if (!/\.tsx?$/.test(name) || name.includes('.test.')) continue;
    const code = readFileSync(join(appFolder, name), 'utf8');
    for (const [, key] of code.matchAll(/\btranslate\(\s*['"]([^'"]+)['"]/g)) keys.set(key, name);
  }
  return keys;
}

test('every text that the app asks for exists in English', async () => {
  const english = await textsFor('en');
  const missing = [...keysInApp()].filter(([key]) => !(key in english));
  expect(missing.map(([key, file]) => `${key} (${file})`)).toEqual([]);
});

const languages = new Set(
  tenantCodes.flatMap((code) => {
    const { allowedLanguages, defaultLanguage } = tenantRecord(code).basic;
    return [defaultLanguage, ...allowedLanguages].flatMap(({ key }) => key ?? []);
  }),
);

test.each([...languages])('%s has every text, with the same placeholders', async (tag) => {
  const language = tag.split('-')[0];
  const folder = join(__dirname, 'texts');
  const placeholders = (text: string) => [...new Set(text.match(/\{\{\w+\}\}/g))].sort();

  const problems = readdirSync(join(folder, 'en')).flatMap((file) => {
    const read = (name: string): Record<string, string> =>
      JSON.parse(readFileSync(join(folder, name, file), 'utf8'));
    const own = read(language);
    return Object.entries(read('en'))
      .filter(
        ([key, text]) =>
          String(placeholders(own[key] ?? '')) !== String(placeholders(text)) || !own[key],
      )
      .map(([key]) => `${file}: ${key}`);
  });
  expect(problems).toEqual([]);
});
