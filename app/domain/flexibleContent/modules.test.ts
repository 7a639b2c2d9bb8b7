/*
 * Tests how CMS entries become elements and modules, with entries made by small builders and
 * without any request. Mapping a list reads the current user and the store, so tests that depend
 * on them set both before they map. The tests start as a guest on a fresh screen.
 */
import type { CmsEntry } from '@/records/cms';

import { ana, becomeUser, guest } from '../testing/customer';
import { screenWith } from '../testing/hooks';
import { mapToCta, mapToElements, mapToRawImage } from './elementMappers';
import { getFlexibleContentModuleUseCase as moduleOf } from './moduleMappers';
import { mapPageDataModelToPage } from './pages';

/**
 * The type serves as the id too, so two entries can share an id. The mappers do not mind, because
 * they tell entries apart by identity.
 */
const entry = (type: string, fields?: object): CmsEntry => ({
  sys: { id: type, contentType: { sys: { id: type } } },
  fields: fields as Record<string, unknown>,
});

const ctaFields = {
  name: 'Order',
  ctaText: 'Order now',
  urlApp: '/menu',
  urlWeb: '/',
  ctaType: 'Primary',
};
const cta = (changes = {}) => entry('fctModuleComponentCta', { ...ctaFields, ...changes });
const picture = {
  fields: {
    title: 'Bun',
    file: { url: '//x/bun.png', details: { image: { width: 4, height: 3 } } },
  },
};
const document = (text: string) => ({
  nodeType: 'document',
  data: {},
  content: [
    {
      nodeType: 'paragraph',
      data: {},
      content: [{ nodeType: 'text', value: text, marks: [], data: {} }],
    },
  ],
});
const tout = (fields: object) => entry('fctPageModuleFlexibleTout', fields);
const list = (fields: object) => entry('fctPageModuleCouponList', fields);

/**
 * Without this state a member with no coupon codes is not yet taken to lack coupons, as two rows
 * of the table below show.
 */
const localized = { appStateReducer: { userStatus: { localized: true } } };
const basketWith = (couponCodes: string[]) => ({
  cartReducer: { cartData: { customer: { id: 'C', couponCodes } } },
});

beforeEach(() => {
  becomeUser(guest);
  screenWith();
});

test('a column keeps what can be shown, in order', () => {
  const circular = entry('fctModuleComponentCtaList', { alignment: 'Left', name: 'All' });
  // The list can be put into itself only after it exists. It also gets one good button and one
  // whose empty text makes it invalid.
  Object.assign(circular.fields!, { listOfCtas: [cta(), circular, cta({ ctaText: '' })] });
  // Four of these eight entries survive. The others have an empty address, an unknown type, a
  // picture without a file, or no content type.
  const column = [
    cta({ urlWeb: '' }),
    entry('fctModuleComponentText', { name: 'Body', fctText: document('5 < 6\nGo') }),
    entry('fctModuleComponentHeadline', { name: 'Title', text: 'Hot', type: 'Headline' }),
    entry('somethingNew', {}),
    entry('fctModuleComponentPictogram', { name: 'Lost', image: { fields: {} } }),
    entry('fctModuleComponentPictogram', { name: 'Bun', image: picture }),
    circular,
    { fields: ctaFields },
  ];
  // The line break turns into a tag in the HTML and stays as it is in the plain text. The circular
  // list keeps one button of its three entries.
  expect(mapToElements(column)).toMatchObject([
    { bodyCopy: '<p>5 &lt; 6<br/>Go</p>', plaintextBody: '5 < 6\nGo' },
    { text: 'Hot', type: 'Headline' },
    { image: { url: '//x/bun.png', width: 4, height: 3 } },
    { alignment: 'Left', list: [{ ctaText: 'Order now' }] },
  ]);
  expect(mapToElements(undefined)).toEqual([]);
});

test('a rejected element says everything that it lacks', () => {
  const type = 'fctModuleComponentCta';
  expect(() => mapToCta(undefined, type)).toThrow(
    /^Invalid CTA: contentData is null or undefined$/,
  );
  // An empty string counts as missing, just like undefined, and the message names both fields at
  // once.
  expect(() => mapToCta({ ...ctaFields, name: '', ctaType: undefined }, type)).toThrow(
    /^Invalid CTA: name is missing, ctaType is missing$/,
  );
  expect(() => mapToRawImage({})).toThrow(/^Invalid RAW IMAGE: fields are missing$/);
});

test.each([
  ['Private', guest, [], {}, 'unauthenticated'],
  ['Private', ana, [], localized, 'empty'],
  ['Private', ana, ['C1'], localized, 'the list'],
  ['Private', ana, [], {}, 'the list'],
  ['Loyalty', ana, ['C1'], localized, 'nonLoyalized'],
  ['Public', guest, [], localized, 'the list'],
  [undefined, guest, [], {}, 'the list'],
])('a "%s" list for %j with coupons %j and %j shows %s', (promoType, user, codes, place, shown) => {
  becomeUser(user);
  screenWith({ ...basketWith(codes), ...place });
  // The list carries all three fallbacks with different titles, so a wrong choice shows up as a
  // wrong title.
  const fallbacks = ['unauthenticated', 'empty', 'nonLoyalized'].map((title) => [
    `${title}Fallback`,
    tout({ title }),
  ]);
  const module = list({ promoType, title: 'the list', ...Object.fromEntries(fallbacks) });
  expect(moduleOf(module)?.title).toBe(shown);
});

test('fallbacks may lead to further lists, but not in a circle', () => {
  const outer = list({ promoType: 'Loyalty' });
  const inner = list({ promoType: 'Private', unauthenticatedFallback: outer });
  // For a guest, outer leads to inner and inner back to outer, which gives nothing. Once inner
  // leads to a tout, the same two steps end at "Sign in".
  outer.fields!.nonLoyalizedFallback = inner;
  expect(moduleOf(outer)).toBeUndefined();
  inner.fields!.unauthenticatedFallback = tout({ title: 'Sign in' });
  expect(moduleOf(outer)?.title).toBe('Sign in');
});

test('only lists greet the member, once', () => {
  // Replacing a plain string touches its first occurrence alone, so the second placeholder stays.
  // A guest's empty name leaves ", hi" at the front.
  const title = '${user.givenName}, hi ${user.givenName}';
  const titles = () => [list({ title }), tout({ title })].map((module) => moduleOf(module)?.title);
  expect(titles()).toEqual([', hi ${user.givenName}', title]);
  // In a replacement text "$&" would stand for the matched placeholder, so this name shows that it
  // is inserted literally.
  becomeUser({ ...ana, given_name: '$& Ana' });
  expect(titles()).toEqual(['$& Ana, hi ${user.givenName}', title]);
});

test('a page leaves out what cannot be shown, whatever the reason', () => {
  // Only the good tout gets through: the others are of unknown type, null, broken by a picture, or
  // without a content type.
  const modules = [
    entry('unknown'),
    null,
    list({ title: 'Broken picture', pictogram: {} }),
    tout({ title: 'Good' }),
    {},
  ];
  const page = mapPageDataModelToPage({ fields: { title: 'Deals', modules } });
  expect(page).toMatchObject({ title: 'Deals', modules: [{ title: 'Good', column1: [] }] });
  // A page without a list of modules is an error, not an empty page.
  expect(() => mapPageDataModelToPage({ fields: { title: 'Deals' } })).toThrow();
});
