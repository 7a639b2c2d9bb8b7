/*
 * Feeds the impressions reducer by hand, each result into the next call, to check that a repeated
 * item changes nothing.
 */
import { analyticsDataPersistAction, analyticsReducer } from './impressions';

const start = analyticsReducer(undefined, { type: '@@INIT' } as never);

test('an item is remembered once, in the place where it was seen', () => {
  const seen = analyticsDataPersistAction({ plpViewItems: 'p1' });
  const once = analyticsReducer(start, seen);
  expect(once).toEqual({
    plpViewItems: ['p1'],
    favouriteViewItems: [''],
    viewPromotionItems: [''],
  });
  expect(analyticsReducer(once, seen)).toEqual(once);
  // toBe checks identity: other actions must return the same object.
  expect(analyticsReducer(once, { type: 'OTHER' } as never)).toBe(once);
});
