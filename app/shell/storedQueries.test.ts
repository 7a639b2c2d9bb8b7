/*
 * Fills a query cache with texts of known sizes, passes its dehydrated form through
 * `storedQueries` and checks which queries survive.
 */
import { dehydrate, QueryClient } from '@tanstack/react-query';
import type { PersistedClient } from '@tanstack/react-query-persist-client';

import { storedQueries } from './storedQueries';

test('a menu that is too large for the storage costs no other query its place', () => {
  // An infinite `gcTime` sets no clean-up timers that could outlast the test.
  const cache = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  const sizes = { page: 1_000, hugeMenu: 3_000_000, menu: 400_000, secondMenu: 400_000, deals: 5 };
  for (const [name, size] of Object.entries(sizes)) cache.setQueryData([name], 'x'.repeat(size));

  const client = { timestamp: 1, buster: 'au', clientState: dehydrate(cache) };
  const stored = JSON.parse(storedQueries(client)) as PersistedClient;
  expect(stored).toMatchObject({ timestamp: 1, buster: 'au' });
  const names = stored.clientState.queries.map(({ queryKey }) => queryKey[0]);
  // A query that doesn't fit is skipped, and smaller ones after it still get in: the three kept
  // hold 401,005 characters, and `secondMenu` would have made it 801,005.
  expect(names).toEqual(['page', 'menu', 'deals']);
});
