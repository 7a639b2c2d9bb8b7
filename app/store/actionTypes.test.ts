import * as catalogue from './actionTypes';

const texts = Object.entries(catalogue).flatMap<string | number>(([name, value]) => {
  // Kinds of identifier that are never sent as a type; one of them is spelt like its own name.
  if (name === 'ANALYTICS_UNIQUE_IDENTIFIERS') return [];
  return typeof value === 'object' ? Object.values<string | number>(value) : [value];
});

test('no two constants share a value, since equal values would be one action to every slice', () => {
  const repeated = texts.filter((value, index) => texts.indexOf(value) !== index);
  expect(repeated).toEqual([]);
});

test('a link from content and content itself are fetched by different actions', () => {
  expect(catalogue.NAVIGATION_LINK_CONTENT.GET_CONTENT).not.toBe(catalogue.GET_CONTENT);
});
