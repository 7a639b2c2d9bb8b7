import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { after, afterEach, beforeEach } from 'node:test';

import type { FastifyInstance } from 'fastify';
import { chromium, type Browser, type BrowserContextOptions, type Page } from 'playwright-core';

import { type Fault, newFaults } from '../backend/control/faults';
import { newSeenRequests } from '../backend/control/requests';
import type { WantedManners } from '../backend/otherManners';
import { buildServer } from '../backend/server';
import { buildKeysOf } from '../backend/webApp';
import { findBrowser } from '../scripts/tasks.mjs';
import { sameClock } from './clock';
import { secondPress } from './secondPress';
import { watchStrayTexts } from './strayTexts';

/** An everyday phone, and the smallest that the app must still look good on. */
export const phone = { width: 390, height: 844 };
export const smallPhone = { width: 360, height: 640 };

export interface Visit {
  page: Page;
  server: FastifyInstance;
  /** Address of the back end, which serves the app too. */
  address: string;
  /** What the browser reported as an error so far; a test ends with an empty list. */
  problems: string[];
  /** Keeps a picture of the screen in `e2e/output`, to be looked at. */
  photograph(name: string): Promise<void>;
  /** Closes this visit early; otherwise it ends with its test. */
  close(): Promise<void>;
}

interface VisitOptions extends BrowserContextOptions {
  tenant?: string;
  path?: string;
  /** Build keys over those that the back end gives the page. */
  build?: Record<string, string>;
  /** The back end does otherwise what services are free to do in their own way. */
  otherManners?: WantedManners;
  /** It is for several tests, which close it themselves. */
  isShared?: boolean;
  /** A press on a button that is off counts once it is on: see `secondPress.ts`. */
  pressesAgain?: boolean;
  /** Prepares the back end before the app makes its first request. */
  prepare?: (server: FastifyInstance, address: string) => unknown;
}

let browser: Promise<Browser> | undefined;
const open = new Set<Visit>();
const strayTexts: string[][] = [];
/** Faults that no call has met. Their tests have not shown what they claim. */
const missedFaults: Fault[] = [];

/** Keeps a picture of the screen after a failed test, and lists the last calls. */
async function leaveEvidence({ page, server, problems, photograph }: Visit, test: string) {
  await photograph(`failed-${test.replace(/\W+/g, '-').slice(0, 80)}`);
  // Repeated background calls would hide the ones that matter.
  const calls = server.memory
    .of(newSeenRequests)
    .filter(({ url }) => !/^\/(flags|pictures)\//.test(url));
  const last = calls.slice(-15).map(({ method, url, status }) => `${status} ${method} ${url}`);
  const shown = (await page.innerText('body')).replace(/\s+/g, ' ').slice(-500);
  console.error([`"${test}" ended at: ${shown}`, ...problems, ...last].join('\n  '));
}

/** With `LATE_ANSWERS=7` all calls take a while. Each test has its own luck, alone as among others. */
const lateness = process.env.LATE_ANSWERS;
let running = '';
beforeEach((test) => void (running = (test as { name: string }).name));

afterEach(async (test) => {
  const { name, passed } = test as { name: string; passed?: boolean };
  for (const visited of open) {
    if (passed === false) await leaveEvidence(visited, name).catch(() => {});
    await visited.close();
  }
  const stray = strayTexts.splice(0).flat();
  const missed = missedFaults.splice(0);
  if (stray.length > 0) throw new Error(`Shown in the place of words: ${stray.join(' | ')}`);
  if (missed.length > 0) throw new Error(`No call met the fault ${JSON.stringify(missed)}`);
});

after(async () => {
  await (await browser)?.close();
});

/**
 * The exported bundle, served by the back end, unless `APP_URL` names a development server: then
 * changes show without an export.
 */
const appServer = process.env.APP_URL;

/** Sets build keys over those of the host page, even if the page sets its own later. */
const layBuildKeys = (keys: Record<string, string>) => `{
  let held = {};
  Object.defineProperty(globalThis, '__VYN_BUILD__', {
    // A frame may keep its window when its page replaces the empty one.
    configurable: true,
    get: () => ({ ...held, ...${JSON.stringify(keys)} }),
    set: (value) => (held = value),
  });
}`;

/** Opens the app as a new customer: a phone's screen, nothing stored, a back end of its own. */
export async function visit(options: VisitOptions = {}): Promise<Visit> {
  const {
    tenant = 'au',
    path = '/',
    build = {},
    otherManners,
    isShared,
    pressesAgain,
    prepare,
    ...context
  } = options;
  // Else frames without an origin get a process of their own, whose requests no test can answer.
  const args = ['--disable-site-isolation-trials'];
  browser ??= findBrowser().then((executablePath) => chromium.launch({ executablePath, args }));
  // Before the back end, which would stay open if no browser starts.
  const started = await browser;
  // The sign-in page returns customers only to apps that it knows.
  const appPort = appServer ? Number(new URL(appServer).port) : undefined;
  const latenessSeed = lateness && `${lateness} ${running}`;
  const server = await buildServer({ tenantCode: tenant, appPort, otherManners, latenessSeed });
  const address = await server.listen({ port: 0, host: '127.0.0.1' });
  await prepare?.(server, address);

  const session = await started.newContext({
    viewport: phone,
    // One device pixel for each point, for speed. Tests that need sharp pictures set 2.
    deviceScaleFactor: 1,
    hasTouch: true,
    isMobile: true,
    locale: 'en-AU',
    ...context,
  });
  const keys = appServer ? { ...buildKeysOf(server, tenant, address), ...build } : build;
  await session.addInitScript({ content: sameClock() + layBuildKeys(keys) });
  if (pressesAgain) await session.addInitScript({ content: secondPress });

  strayTexts.push(await watchStrayTexts(session));

  const page = await session.newPage();
  const problems: string[] = [];
  page.on('pageerror', (error) => problems.push(String(error)));

  const visited: Visit = {
    page,
    server,
    address,
    problems,
    async close() {
      open.delete(visited);
      missedFaults.push(...server.memory.of(newFaults).filter(({ hits }) => !hits));
      // An answer that is still on its way is no fault of the test.
      if (!page.isClosed()) await page.unrouteAll({ behavior: 'ignoreErrors' });
      await session.close();
      await server.close();
    },
    async photograph(name) {
      const folder = join(__dirname, 'output');
      mkdirSync(folder, { recursive: true });
      await page.screenshot({ path: join(folder, `${name}.png`) });
    },
  };
  if (!isShared) open.add(visited);

  await page.goto((appServer ?? address) + path);
  return visited;
}
