import type { BrowserContext, CDPSession, Page } from 'playwright-core';

import { begin } from '../journeys/begin';
import { type Customer, type Notes, OUTSIDE } from '../journeys/customer';
import type { Journey } from '../journeys/table';
import { beginOnPhone } from '../phone/begin';

/** The browser or phone on which the app runs, and what the app stores there. */
interface Device<Kept> {
  /** Closes the app and returns what it has stored. */
  keep: () => Promise<Kept>;
  /** Restores that while the app is closed. A reload then starts it. */
  putBack: (kept: Kept) => Promise<void>;
}

/** The state before a step: of the back end, the device and the customer's notes. */
export interface Prepared {
  kept: unknown;
  recall: () => void;
  notes: Notes;
}

/** A customer who can return to an earlier state. On a phone if `PHONE_BUNDLE` is set. */
export class Stage {
  private constructor(
    readonly customer: Customer,
    private readonly device: Device<unknown>,
  ) {}

  static async open(journey: Journey, options?: Parameters<typeof begin>[1]): Promise<Stage> {
    if (process.env.PHONE_BUNDLE) {
      const { customer, phone } = await beginOnPhone(journey);
      return new Stage(customer, phone as Device<unknown>);
    }
    const customer = await begin(journey, options);
    return new Stage(customer, (await Tab.of(customer)) as Device<unknown>);
  }

  async prepare(): Promise<Prepared> {
    const { visit, notes } = this.customer;
    const kept = await this.device.keep();
    return { kept, recall: visit.server.memory.snapshot(), notes: structuredClone(notes) };
  }

  /** Afterwards a reload starts the app in this state. */
  async restore({ kept, recall, notes }: Prepared): Promise<void> {
    await this.device.putBack(kept);
    recall();
    this.customer.visit.problems.length = 0;
    this.customer.notes = structuredClone(notes);
  }
}

interface KeptInTab {
  url: string;
  /** The history entry. The app opens its last pages again only if it finds this one. */
  entry: unknown;
  storage: string;
  cookies: Awaited<ReturnType<BrowserContext['cookies']>>;
}

/** Reuses the same page, so that its scripts need not be loaded and compiled again. */
class Tab implements Device<KeptInTab> {
  private constructor(
    private readonly page: Page,
    private readonly address: string,
    private readonly browser: CDPSession,
  ) {}

  static async of({ visit: { page, address } }: Customer): Promise<Tab> {
    const browser = await page.context().newCDPSession(page);
    await browser.send('Network.enable');
    await browser.send('Network.setBlockedURLs', { urls: ['*/pictures/*', '*/tiles/*'] });
    return new Tab(page, address, browser);
  }

  async keep(): Promise<KeptInTab> {
    const { page } = this;
    const url = page.url().replace(OUTSIDE, '/');
    const entry: unknown = await page.evaluate(() => history.state);
    await page.goto(this.address + OUTSIDE);
    const storage = await page.evaluate(() =>
      JSON.stringify([{ ...localStorage }, { ...sessionStorage }]),
    );
    return { url, entry, storage, cookies: await page.context().cookies() };
  }

  async putBack({ url, entry, storage, cookies }: KeptInTab): Promise<void> {
    const { page } = this;
    // A running app would overwrite the storage.
    await page.goto(this.address + OUTSIDE);
    await page.evaluate(
      (kept) => {
        const [local, session] = JSON.parse(kept);
        localStorage.clear();
        sessionStorage.clear();
        Object.assign(localStorage, local);
        Object.assign(sessionStorage, session);
      },
      storage.replace(/(?<=leftAt\\":)\d+/, String(Date.now())),
    );
    await page.context().clearCookies();
    await page.context().addCookies(cookies);
    await page.evaluate((given) => history.replaceState(given.entry, '', given.url), {
      entry,
      url,
    });
    // Going back must neither leave the app nor lead to an earlier run.
    await this.browser.send('Page.resetNavigationHistory');
  }
}
