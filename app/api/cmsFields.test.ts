import { contents } from '../../backend/cms/content';
import { Library, writeEntry } from '../../backend/cms/library';
import { tenantCodes } from '../../backend/shared/tenants';
import { readEntry } from './cmsFields';

test.each(tenantCodes)(
  'all that editors have written for %s is what the app reads',
  (tenantCode) => {
    const answer = { space: `vyn-${tenantCode}`, environment: 'master', locale: 'en', host: 'cms' };
    const { entries } = new Library(contents, { tenantCode });
    for (const stored of entries.values()) {
      const written = writeEntry(stored, answer);
      expect(readEntry(written)).toEqual(written);
    }
  },
);

const link = { sys: { type: 'Link', linkType: 'Entry', id: 'x' } };

test.each([
  ['brand', 'icon', link, undefined],
  ['brand', 'icon', [link, null], [link, {}]],
  ['link', 'icon', [link], undefined],
  ['link', 'icon', link, link],
  ['brand', 'headline', link, undefined],
  ['brand', 'headline', null, undefined],
  ['marketingHero', 'disposition', 'delivery', undefined],
  ['marketingHero', 'disposition', ['delivery', null], ['delivery']],
  ['carousalComponent', 'animationSpeed', 'slow', undefined],
  ['carousalComponent', 'animationSpeed', '5', '5'],
  ['formField', 'description', 'a text', undefined],
])('%s.%s: of %j the app reads %j', (type, field, value, expected) => {
  const sys = { contentType: { sys: { id: type } } };
  const { fields } = readEntry({ sys, fields: { [field]: value } });
  expect(fields).toEqual(expected === undefined ? {} : { [field]: expected });
});
