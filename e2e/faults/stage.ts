import type { BrowserContext, CDPSession, Page } from 'playwright-core';

import { begin } from '../journeys/begin';
import { type Customer, type Notes, OUTSIDE } from '../journeys/customer';
import type { Journey } from '../journeys/table';
import { beginOnPhone } from '../phone/begin';

/** Where the app runs, and what it has left there. */
interface Device<Kept> {
  /** Ends the app, which writes down where it was. */
  keep: () => Promise<Kept>;
  /** Puts that back while the app does not run: a reload starts it. */
  putBack: (kept: Kept) => Promise<void>;
}

/** A journey as it stood before one of its steps: in the back end, on the device and in the customer's mind. */
export interface Prepared {
  kept: unknown;
  recall: () => void;
  notes: Notes;
}

/** A customer who can be sent back to where a journey has stood: in a browser, or on a phone where `PHONE_BUNDLE` is set. */
export class Stage {
  private constructor(
    readonly customer: Customer,
    private readonly device: Device<unknown>,
  ) {}

  static async open(journey: Journey): Promise<Stage> {
    if (process.env.PHONE_BUNDLE) {
      const { customer, phone } = await beginOnPhone(journey);
      return new Stage(customer, phone as Device<unknown>);
    }
    const customer = await begin(journey);
    return new Stage(customer, (await Tab.of(customer)) as Device<unknown>);
  }

  async prepare(): Promise<Prepared> {
    const { visit, notes } = this.customer;
    const kept = await this.device.keep();
    return { kept, recall: visit.server.memory.snapshot(), notes: structuredClone(notes) };
  }

  /** Ends ready for a reload. */
  async restore({ kept, recall, notes }: Prepared): Promise<void> {
    await this.device.putBack(kept);
    recall();
    this.customer.visit.problems.length = 0;
    this.customer.notes = structuredClone(notes);
  }
}

interface KeptInTab {
  url: string;
  /** Of the browser's history. The app opens its last pages again only where it finds its entry. */
  entry: unknown;
  storage: string;
  cookies: Awaited<ReturnType<BrowserContext['cookies']>>;
}

/** The page stays the same one, so that its scripts need not be fetched and compiled again. */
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
    // A running app would write to the storage.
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
    // The back key must lead neither out of the app nor to an earlier walk.
    await this.browser.send('Page.resetNavigationHistory');
  }
}
