/*
 * Checks that no text is missing. Keys are collected from the app's source, which is parsed rather
 * than run, and from the countries' records, and each must exist in English. Each language must
 * then have all the English texts with the same placeholders. Texts have two homes, the app's own
 * files and those that the back end serves, so the English of both is merged before a key is
 * looked up.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

import ts from 'typescript';

import { tenantCodes, tenantRecord } from '../shared/tenants';
import { textsFor } from '.';

const appFolder = join(__dirname, '../../app');
const ownFolder = join(appFolder, 'utils/language/ownTexts');

const readTexts = (path: string): Record<string, string> => JSON.parse(readFileSync(path, 'utf8'));

const ownEnglish = readTexts(join(ownFolder, 'en.json'));
/**
 * The order of merging doesn't matter as long as the last test passes, since no key is then in
 * both.
 */
const allEnglish = async () => ({ ...ownEnglish, ...(await textsFor('en')) });

/** The keys that an argument can come to, as far as they are written out in it. */
function keysOf(node: ts.Expression): string[] {
  // `isOpen ? 'a' : 'b'` gives both keys, also when nested. A variable or a composed text gives
  // none, so its keys go unchecked.
  if (ts.isConditionalExpression(node)) return [node.whenTrue, node.whenFalse].flatMap(keysOf);
  return ts.isStringLiteral(node) ? [node.text] : [];
}

/** Keys that the app's code names in a call of `translate`. */
function keysInApp(): Map<string, string> {
  const keys = new Map<string, string>();
  for (const name of readdirSync(appFolder, { recursive: true }) as string[]) {
    if (!/\.tsx?$/.test(name) || name.includes('.test.')) continue;
    const code = readFileSync(join(appFolder, name), 'utf8');
    const visit = (node: ts.Node): void => {
      // Compares the whole expression before the bracket, so `something.translate(…)` is not
      // counted.
      if (ts.isCallExpression(node) && node.expression.getText() === 'translate') {
        for (const key of keysOf(node.arguments[0])) keys.set(key, name);
      }
      // Goes on inside a call as well, since its arguments may hold further calls.
      ts.forEachChild(node, visit);
    };
    if (code.includes('translate(')) {
      // The last argument sets parent nodes, which `getText` needs to find its source. Parsing is
      // slow, hence the plain search before it.
      visit(ts.createSourceFile(name, code, ts.ScriptTarget.Latest, true));
    }
  }
  return keys;
}

/** Options of a country's record that hold the key of a text. */
const textOptions = new Set([
  'addressText',
  'buttonValueText',
  'cancelOrderText',
  'cartGstText',
  'deleteAddressItemText',
  'dispositionButtonText',
  'findingDriver',
  'headerForAddress',
  'itemButtonText',
  'mealOptionsTitleTxt',
  'modelButtonText',
  'nonLocalizedText',
  'offersAndDealsLinkText',
  'paymentSectionTitleText',
  'promosTitle',
  'signInCardText',
  'statusText',
  'submitButtonText',
  'textForEmptyAddress',
  'title',
  'validToText',
]);

function keysInRecord(record: object): string[] {
  return Object.entries(record).flatMap(([option, value]) => {
    // A string counts by the name of its option, and empty ones are skipped. `{ title: 'a', list:
    // [{ statusText: 'b', id: 'c' }] }` gives "a" and "b".
    if (typeof value === 'string') return textOptions.has(option) && value ? [value] : [];
    return typeof value === 'object' && value !== null ? keysInRecord(value) : [];
  });
}

test('every text that the app asks for exists in English', async () => {
  const english = await allEnglish();
  const missing = [...keysInApp()].filter(([key]) => !(key in english));
  expect(missing.map(([key, file]) => `${key} (${file})`)).toEqual([]);
});

test.each(tenantCodes)('the texts that the record of %s names exist in English', async (code) => {
  const { componentOptions, deliveryOrderStatus } = tenantRecord(code);
  const english = await allEnglish();
  const keys = keysInRecord({ componentOptions, deliveryOrderStatus });
  expect(keys.filter((key) => !(key in english))).toEqual([]);
});

const languages = new Set(
  tenantCodes.flatMap((code) => {
    const { allowedLanguages, defaultLanguage } = tenantRecord(code).basic;
    // An entry without a key becomes an empty list, which `flatMap` drops.
    return [defaultLanguage, ...allowedLanguages].flatMap(({ key }) => key ?? []);
  }),
);

test.each([...languages])('%s has every text, with the same placeholders', async (tag) => {
  // "fr-CA" is checked as "fr": texts of a region only replace some of the language's, so they
  // needn't be complete.
  const language = tag.split('-')[0];
  const folder = join(__dirname, 'texts');
  // Sorted and without repeats, because a translation may use placeholders in another order or
  // more than once.
  const placeholders = (text: string) => [...new Set(text.match(/\{\{\w+\}\}/g))].sort();

  const files = [
    [join(ownFolder, 'en.json'), join(ownFolder, `${language}.json`)],
    ...readdirSync(join(folder, 'en')).map((file) =>
      ['en', language].map((name) => join(folder, name, file)),
    ),
  ];
  const problems = files.flatMap(([english, path]) => {
    const texts = readTexts(path);
    return Object.entries(readTexts(english))
      .filter(
        ([key, text]) =>
          String(placeholders(texts[key] ?? '')) !== String(placeholders(text)) || !texts[key],
      )
      .map(([key]) => `${path}: ${key}`);
  });
  expect(problems).toEqual([]);
});

test('a text is either the service’s or the app’s own', async () => {
  const served = await textsFor('en');
  expect(Object.keys(ownEnglish).filter((key) => key in served)).toEqual([]);
});
