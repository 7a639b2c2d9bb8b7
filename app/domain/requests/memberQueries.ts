import type { Query, QueryClient } from '@tanstack/react-query';

/** The `meta` of a query whose data belongs to the signed-in member. */
export const ofMember = { isOfMember: true } as const;

const filters = { predicate: ({ meta }: Query) => meta?.isOfMember === true };

/** Drops what the query cache, also the part on the device, knows about a member who left. */
export async function forgetMemberQueries(client: QueryClient): Promise<void> {
  await client.cancelQueries(filters);
  client.removeQueries(filters);
}
