import type { BrowserContext } from 'playwright-core';

import { type Customer, type Notes, OUTSIDE } from '../journeys/customer';

/** A journey as it stood before one of its steps: in the back end, the browser and the customer's mind. */
export interface Prepared {
  url: string;
  /** Of the browser's history. The app opens its last pages again only where it finds its entry. */
  entry: unknown;
  recall: () => void;
  storage: string;
  cookies: Awaited<ReturnType<BrowserContext['cookies']>>;
  notes: Notes;
}

/** Leaves the app, which writes down where it was. */
export async function prepare({ visit, notes }: Customer): Promise<Prepared> {
  const { page, server, address } = visit;
  const url = page.url().replace(OUTSIDE, '/');
  const entry: unknown = await page.evaluate(() => history.state);
  await page.goto(address + OUTSIDE);
  return {
    url,
    entry,
    storage: await page.evaluate(() =>
      JSON.stringify([{ ...localStorage }, { ...sessionStorage }]),
    ),
    cookies: await page.context().cookies(),
    recall: server.memory.snapshot(),
    notes: structuredClone(notes),
  };
}

/** Ends ready for a reload. The page stays the same one, so that its scripts need not be fetched and compiled again. */
export async function restore(customer: Customer, prepared: Prepared): Promise<void> {
  const { page, address, problems } = customer.visit;
  // A running app would write to the storage.
  await page.goto(address + OUTSIDE);
  await page.evaluate(
    (kept) => {
      const [local, session] = JSON.parse(kept);
      localStorage.clear();
      sessionStorage.clear();
      Object.assign(localStorage, local);
      Object.assign(sessionStorage, session);
    },
    prepared.storage.replace(/(?<=leftAt\\":)\d+/, String(Date.now())),
  );
  await page.context().clearCookies();
  await page.context().addCookies(prepared.cookies);
  prepared.recall();
  problems.length = 0;
  customer.notes = structuredClone(prepared.notes);
  await page.evaluate(({ entry, url }) => history.replaceState(entry, '', url), {
    entry: prepared.entry,
    url: prepared.url,
  });
}
