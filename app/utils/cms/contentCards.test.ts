/*
 * Checks which colours and parts each kind of card gets, and how the badge number is counted, with
 * the marketing platform replaced by a mock.
 */
import { generateBrazeContent, getContentCardCount } from './contentCards';

/**
 * Jest lifts `jest.mock` above this line and lets its factory refer to outer variables only if
 * their names start with `mock`.
 */
const mockCards = jest.fn();
jest.mock('@/platform/marketing', () => ({
  marketing: {
    requestImmediateDataFlush: jest.fn(),
    requestContentCardsRefresh: jest.fn(),
    // The arrow function delays the lookup until a call, when `mockCards` has been assigned.
    getContentCards: () => mockCards(),
  },
}));

const card = { id: 'c', title: 'T', image: 'https://x/i.png', url: 'vyn://menu' };

/**
 * Reduces an entry to its colours and part names: the id `c_content_image` becomes `image`, and
 * `c_headline` becomes `headline`. A missing column stays undefined.
 */
const shapeOf = (extra: object) => {
  const { fields } = generateBrazeContent({ ...card, ...extra });
  const names = (column?: { sys: { id: string } }[]) =>
    column?.map(({ sys }) => sys.id.replace(/^c_(content_)?/, '')).join(' ');
  return [
    fields.backgroundColor,
    fields.foregroundColor,
    names(fields.column1),
    names(fields.column2),
  ];
};

test.each([
  [{ extras: { TEMPLATE: '2' } }, ['Brand Black', 'Light', 'image headline', 'description cta']],
  [
    { extras: { TEMPLATE: '7' } },
    ['Warm Gray', 'Dark', 'headline image description cta', undefined],
  ],
  [{}, ['Warm Gray', 'Dark', 'headline image description cta', undefined]],
  [{ type: 'ImageOnly' }, ['transparent', 'Light', 'image cta', undefined]],
  [{ type: 'ImageOnly', url: undefined }, ['transparent', 'Light', 'image', undefined]],
])('the card %j is laid out by its template', (extra, shape) => {
  expect(shapeOf(extra)).toEqual(shape);
});

test('the badge counts what was not viewed, or all; a failure counts as none', async () => {
  const count = (countsAll?: boolean) =>
    new Promise((resolve) => getContentCardCount(resolve, countsAll));
  mockCards.mockResolvedValue([{ viewed: true }, { viewed: false }, { viewed: false }]);
  expect([await count(), await count(true)]).toEqual([2, 3]);
  // The rejection has to end in a call with 0, or the promise in `count` would never settle.
  mockCards.mockRejectedValue(new Error('offline'));
  expect(await count()).toBe(0);
});
