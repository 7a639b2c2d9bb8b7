import type { PersistedClient } from '@tanstack/react-query-persist-client';

/**
 * Android's storage reads no entry above 2 MB, and a character takes up to three bytes. Some queries
 * hold a whole menu, and of several large menus the cart would find no room.
 */
const MOST_CHARACTERS = 600_000;

/** The query cache as it is stored: without the queries that no longer fit. They are asked again. */
export function storedQueries(client: PersistedClient): string {
  const whole = JSON.stringify(client);
  if (whole.length <= MOST_CHARACTERS) return whole;

  let room = MOST_CHARACTERS;
  const queries = client.clientState.queries.filter((query) => {
    const { length } = JSON.stringify(query);
    const fits = length <= room;
    if (fits) room -= length;
    return fits;
  });
  return JSON.stringify({ ...client, clientState: { ...client.clientState, queries } });
}
