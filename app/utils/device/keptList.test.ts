/*
 * Checks that changes to a kept list run in order and fail separately.
 */
import { keptList } from './keptList';

test('changes wait for each other, and one that fails holds up none after it', async () => {
  const list = keptList<number>('numbers');
  const outcomes = await Promise.allSettled([
    list.change((entries) => [...entries, 1]),
    list.change(() => {
      // Throws inside the queue, so only this change's own promise rejects.
      throw new Error('an entry of an older version');
    }),
    list.change((entries) => [...entries, 2]),
  ]);
  expect(outcomes.map(({ status }) => status)).toEqual(['fulfilled', 'rejected', 'fulfilled']);
  expect(await list.read()).toEqual([1, 2]);
});
