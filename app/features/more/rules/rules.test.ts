/*
 * Checks the rules of the More pages as plain function calls, with no rendering and no store.
 * Inputs are literals or small nested objects in the shape the CMS blocks have, and the expected
 * results are written out in full. The tables give the arguments first and the expected value
 * last, so a new case is one more row.
 */
import { emptyEnquiry, isComplete } from './enquiry';
import { getUpdatedContentData } from './help';
import { getMoreData } from './menu';
import { pageAddress } from './pageAddress';
import { surveyLink } from './survey';

// In the third row "/faq/true" loses its last five characters, takes "/A%20%26%20B%2FC" and gets
// "/true" back. The encoded slash keeps the topic a single path segment. An empty link stays empty
// even when a topic is given.
test.each([
  ['/terms', undefined, false, '/terms'],
  ['/faq/true', undefined, true, '/faq/true?language=fr-CA'],
  ['/faq/true', 'A & B/C', true, '/faq/A%20%26%20B%2FC/true?language=fr-CA'],
  ['/faq/true', 'Paying', false, '/faq/true/Paying?language=fr-CA'],
  ['', 'Paying', false, ''],
])('the link "%s" with the topic %s', (externalurl, faqOption, formatFaqUrl, address) => {
  expect(pageAddress({ externalurl, faqOption, formatFaqUrl, language: 'fr-CA' })).toBe(address);
});

test('rows are chosen by position, and other sections follow them', () => {
  const section = (category: string) => ({
    fields: { category, links: [{ fields: { linkText: `of ${category}` } }] },
  });
  // Section 0 is for guests and section 1 for members, and the chosen one is replaced by its
  // links. Later sections stay whole as one row, which is why "Brand" shows up by its category.
  const headerSection = ['guest', 'member', 'Brand'].map(section);
  const response = { moreContent: { fields: { header: { fields: { headerSection } } } } };
  const rows = (loggedIn: boolean) =>
    getMoreData(loggedIn, response).headerItems.map(
      ({ fields }) => fields?.linkText ?? fields?.category,
    );
  expect(rows(false)).toEqual(['of guest', 'Brand']);
  expect(rows(true)).toEqual(['of member', 'Brand']);
  expect(getMoreData(true, {}).headerItems).toEqual([]);
});

test.each([
  ['courier', false, 'courier'],
  ['courier', true, 'vyn'],
  ['unknown', false, 'vyn'],
  [undefined, false, 'vyn'],
])('support after an order by %s, brand flag %s, is that of %s', (partner, vyn, key) => {
  // Gives four entries, a text and then a call block for each name, with "vyn" first.
  const entries = ['vyn', 'courier'].flatMap((name) => [
    { fields: { headline: name } },
    { fields: { name } },
  ]);
  expect(getUpdatedContentData(entries, partner, vyn)).toEqual({
    text: { headline: key },
    call: { name: key },
  });
});

test.each([
  [{}, true],
  [{ token: '' }, false],
  [{ category: undefined }, false],
  [{ message: '' }, false],
  [{ firstName: 'Anne Marie' }, false],
  [{ phone: '+919876543210' }, false],
])('an enquiry with %j can be sent: %s', (change, canBeSent) => {
  // A single space passes as a message and an empty category passes too, while an empty message or
  // an undefined category does not.
  const names = { firstName: 'Asha', lastName: 'Rao', phone: '6876543210', email: 'a@b.in' };
  expect(
    isComplete({ ...emptyEnquiry, ...names, message: ' ', category: '', token: 't', ...change }),
  ).toBe(canBeSent);
});

test('the survey link pads the day but not the time, and never holds NaN', () => {
  // Built from local date parts, so the expected text holds in any time zone. Month 2 is March:
  // store 1234, then 070324, then 9 and 5, then the last two characters of "ab89" give
  // 12340703249589.
  const orderingDateTime = new Date(2024, 2, 7, 9, 5).getTime() / 1000;
  const details = {
    orderingDateTime,
    store: 1234,
    order: 'ab89',
    service: 'dine-in',
    firstName: 'A & B',
  };
  expect(surveyLink('https://s.test', { details }, 4, 'en-US')).toBe(
    'https://s.test/IND?CN=12340703249589&V=1&O=7&Email=&EQ=4&Source=App&FN=A%20%26%20B&LN=&Phone=&SMG-EMAIL=true&LanguageID=en-US',
  );
  expect(surveyLink('https://s.test', '{"store":"77"}', 1, '')).toContain('?CN=77&V=0&');
  expect(surveyLink('https://s.test', 'nonsense', 1, '')).toContain('?CN=&V=0&');
});
