import resolveResponse from 'contentful-resolve-response';

import type { CmsEntry } from '@/records/cms';

import { contents } from '../../backend/cms/content';
import { Library, writeAsset, writeEntry } from '../../backend/cms/library';
import { cmsInOtherManner } from '../../backend/cms/otherManner';
import { tenantCodes } from '../../backend/shared/tenants';
import { readEntries } from './cmsAnswers';

/** All that is written in entries, whatever they are called, and whatever blanks are around it. */
function wordsIn(node: unknown, words = new Set<unknown>(), seen = new Set<unknown>()) {
  if (typeof node !== 'object' || node === null)
    return words.add(typeof node === 'string' ? node.trim() : node);
  if (seen.has(node)) return words;
  seen.add(node);
  for (const [name, part] of Object.entries(node)) if (name !== 'sys') wordsIn(part, words, seen);
  return words;
}

const asWeWrite = (answer: unknown) => answer;

test.each(tenantCodes)('the app reads all that editors have written for %s', (tenantCode) => {
  const answer = { space: `vyn-${tenantCode}`, environment: 'master', locale: 'en', host: 'cms' };
  const { entries, assets } = new Library(contents, { tenantCode });
  const reply = {
    items: [...entries.values()].map((entry) => writeEntry(entry, answer)),
    includes: { Asset: [...assets].map(([id, asset]) => writeAsset(id, asset, answer)) },
  };
  // In another manner too, in which most content types and ids have other names.
  for (const inManner of [asWeWrite, cmsInOtherManner]) {
    const written = resolveResponse<CmsEntry>(inManner(reply), { itemEntryPoints: ['fields'] });
    for (const entry of written) {
      const type = entry.sys?.contentType?.sys?.id;
      const query = { content_type: type, 'fields.title': entry.fields?.title };
      const words = wordsIn(readEntries([entry], query));
      expect([...wordsIn(entry)].filter((word) => !words.has(word))).toEqual([]);
    }
  }
});

const link = { sys: { type: 'Link', linkType: 'Entry', id: 'x' } };

/** What the app reads of a block of the home page. */
function blockAsRead(type: string, fields: object): unknown {
  const block = { sys: { contentType: { sys: { id: type } } }, fields };
  const page = { fields: { localizedguest: [block] } };
  const [{ fields: read }] = readEntries([page], { content_type: 'landingPage' });
  return (read?.localizedguest as { fields: object }[])[0].fields;
}

test.each([
  ['brand', { icon: link }, {}],
  ['brand', { icon: [link, null, 'an icon'] }, { icon: [link, {}, {}] }],
  ['brand', { headline: link, button: 'Press', teaser: [link] }, { teaser: [link] }],
  [
    'singleBanner',
    { externalUrl: ' /menu\n', buttonText: ' ' },
    { externalUrl: '/menu', buttonText: '' },
  ],
  ['carousalComponent', { animationSpeed: 'slow' }, {}],
  ['carousalComponent', { animationSpeed: '5' }, { animationSpeed: 5 }],
  [
    'singleBanner',
    { image: { fields: { file: { url: 7, size: 7 } } }, showButton: 'yes' },
    { image: { fields: { file: { url: '7', size: 7 } } } },
  ],
  ['staticBrandPage', { html: 'a text', css: { content: {} } }, {}],
  [
    '4PtQ',
    { title: 'APP - Disposition - Start Order', headline: 'a text' },
    { title: 'APP - Disposition - Start Order' },
  ],
])('of a %s with %j the app reads %j', (type, fields, expected) => {
  expect(blockAsRead(type, fields)).toEqual(expected);
});

test('entries that link each other in a circle are read', () => {
  const block = { fields: { name: 'Help', links: [] as unknown[], linkText: {} } };
  block.fields.links.push(block);
  const [read] = readEntries([block], { content_type: 'staticLandingPage' });
  expect((read.fields?.links as unknown[])[0]).toBe(read);
  expect(read.fields).not.toHaveProperty('linkText');
});
