import type { Locator, Page, Request } from 'playwright-core';

export const median = (values: number[]) => [...values].sort((a, b) => a - b)[values.length >> 1];

const QUIET_MILLIS = 400;

/** Waits until the page does nothing, and the count stays the same, for a moment. */
export async function quiet(page: Page, count: () => number | Promise<number>): Promise<void> {
  for (let before = NaN; before !== (before = await count());) {
    await page.waitForTimeout(QUIET_MILLIS);
    await page.evaluate(
      'new Promise((resolve) => requestIdleCallback(resolve, { timeout: 2000 }))',
    );
  }
}

/**
 * Uses the hook of React's developer tools to keep the first element of each component that ran.
 * React leaves the children of a skipped part unchanged, and flags drawn parts with 1.
 */
const LISTENER = `{
  globalThis.redrawn = [];
  const visit = (first) => {
    for (let fiber = first; fiber; fiber = fiber.sibling) {
      if (fiber.flags & 1) {
        let host = fiber;
        while (host && !(host.stateNode instanceof Element)) host = host.child;
        if (host) redrawn.push(host.stateNode);
      }
      if (fiber.child !== fiber.alternate?.child) visit(fiber.child);
    }
  };
  globalThis.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: (_, root) => visit(root.current),
  };
}`;

/** For a page that is yet to load the app. */
export const listenToRedraws = (page: Page) => page.addInitScript({ content: LISTENER });

/** How many of the rows a step draws again, in whole or in part. */
export async function redrawsOf(page: Page, rows: Locator, step: () => Promise<unknown>) {
  const count = () => page.evaluate<number>('redrawn.length');
  await quiet(page, count);
  await page.evaluate('redrawn.length = 0');
  await step();
  await quiet(page, count);
  return rows.evaluateAll((all) => {
    const { redrawn } = globalThis as unknown as { redrawn: Element[] };
    const touched = all.filter((row) => redrawn.some((element) => row.contains(element)));
    return { redrawn: touched.length, of: all.length };
  });
}

/** Not counted: pictures, and the flags, whose stream never ends. */
const BESIDES = /^\/(pictures|flags)\//;

function nameOf(request: Request): string {
  const { pathname, search } = new URL(request.url());
  return `${request.method()} ${pathname.replace(/[0-9a-f]{28}\.js$/, '.js')}${search}`;
}

/** The size of the scripts that have arrived. Those that `roundsOf` still holds back do not count. */
const scriptBytes = (page: Page) =>
  page.evaluate(() =>
    (performance.getEntriesByType('resource') as PerformanceResourceTiming[])
      .filter(({ name }) => new URL(name).pathname.endsWith('.js'))
      .reduce((sum, { decodedBodySize }) => sum + decodedBodySize, 0),
  );

/**
 * The calls and scripts between a step and its goal, in rounds. Each round is held back until the
 * app makes no further request, and is then released. So a call in a later round has waited for one
 * in an earlier.
 * `bytes` are those of all scripts that the page had when the goal was reached.
 */
export async function roundsOf(page: Page, step: () => Promise<unknown>, goal: Locator) {
  const rounds: string[][] = [];
  const held: { name: string; letGo: () => Promise<void> }[] = [];
  let asked = 0;
  const countAsked = () => (asked += 1);
  page.on('request', countAsked);
  await quiet(page, () => asked);
  await page.route('**', (route, request) => {
    if (
      BESIDES.test(new URL(request.url()).pathname) ||
      !['fetch', 'xhr', 'script'].includes(request.resourceType())
    )
      return route.fallback();
    held.push({
      name: nameOf(request),
      async letGo() {
        const answered = page.waitForResponse((response) => response.request() === request, {
          timeout: 10_000,
        });
        // The app may have cancelled it meanwhile.
        await Promise.allSettled([answered, route.fallback()]);
      },
    });
  });

  await step();
  for (let idle = 0; idle < 20;) {
    await quiet(page, () => asked);
    if (await goal.isVisible()) break;
    const round = held.splice(0);
    if (round.length === 0) idle += 1;
    else rounds.push(round.map(({ name }) => name));
    await Promise.all(round.map(({ letGo }) => letGo()));
  }
  await goal.waitFor({ timeout: 1000 });
  const meanwhile = held.map(({ name }) => name);
  const bytes = await scriptBytes(page);
  page.off('request', countAsked);
  await Promise.all(held.map(({ letGo }) => letGo()));
  await page.unrouteAll({ behavior: 'ignoreErrors' });

  const all = [...rounds.flat(), ...meanwhile];
  return {
    rounds,
    meanwhile,
    bytes,
    twice: all.filter((name, place) => all.indexOf(name) < place),
  };
}

export type Rounds = Awaited<ReturnType<typeof roundsOf>>;
