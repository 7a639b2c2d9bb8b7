import * as catalogue from './actionTypes';

const texts = Object.entries(catalogue).flatMap(([name, value]) =>
  typeof value === 'object' && name !== 'ANALYTICS_UNIQUE_IDENTIFIERS'
    ? Object.values<string | number>(value)
    : [value],
);

test('no two constants share a value, since equal values would be one action to every slice', () => {
  const repeated = texts.filter((value, index) => texts.indexOf(value) !== index);
  expect(repeated).toEqual([]);
});

test('a link from content and content itself are fetched by different actions', () => {
  expect(catalogue.NAVIGATION_LINK_CONTENT.GET_CONTENT).not.toBe(catalogue.GET_CONTENT);
});
