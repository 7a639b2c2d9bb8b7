import { EventEmitter } from 'node:events';

import type { BrowserContext, Cookie, ElementHandle, Frame, JSHandle, Page } from 'playwright-core';

import { isWaiting, thingOf, waysBack } from '../journeys/moves';
import { look, type Thing } from '../journeys/screen';
import { tabs } from '../journeys/steps';
import { Engine } from './engine';
import { openPage, type ShownView, WebViews } from './webViews';

interface Installed {
  /** The engine's program, the script of the native side, and the app's bundle. */
  program: string;
  scripts: string[];
  platform: 'android' | 'ios';
  start: object;
}

/** What remains on the phone when the app has ended. */
interface Kept {
  stored: Record<string, Record<string, string>>;
  cookies: Cookie[];
}

const CLICK_MILLIS = 15_000;
/** Between two places, in points. */
const FAR = 100;

type Place = number | Page | undefined;

/** The address that the screen has in a browser. On a tab's first page that is the tab's. */
const addressOf = (screen: string): string =>
  Object.entries(tabs).find(([, { text }]) => (text as RegExp).test(screen))?.[0] ?? screen;

/** A phone with the app. The journeys use it like a page of a browser. */
export class Phone extends EventEmitter {
  readonly problems: string[] = [];
  /** What the app has logged or opened, and the native methods that it missed. */
  readonly notes: string[] = [];
  /** The requests with their status. */
  readonly requests: string[] = [];
  private engine!: Engine;
  private views!: WebViews;
  /** A web page that covers the app. */
  private browser?: Page;
  /** An iPhone's app waits for the end of a sign-in page, and the link to which it led. */
  private endSignIn?: (link?: string) => void;
  private screen = '';
  private places: number[] = [];
  /** The element that was pressed last, which has the keyboard. */
  private held: Place;
  /** The link that has opened the app. */
  private link?: string;
  /** What the app has stored on the device. */
  private stored: Kept['stored'] = {};
  /** Scripts that run in the engine before the app. */
  private readonly scripts: string[] = [];
  /** Cancels the requests of the present run. */
  private requesting = new AbortController();

  constructor(
    private readonly session: BrowserContext,
    private readonly installed: Installed,
  ) {
    super();
  }

  get isIPhone(): boolean {
    return this.installed.platform === 'ios';
  }

  private problem = (text: string) => void this.problems.push(text);

  /** Starts the app. */
  run(): void {
    const { program, scripts, platform, start } = this.installed;
    const note = (words: string) => (text: string) => void this.notes.push(`${words} ${text}`);
    const hears = {
      start: () => {
        const { scripts, stored, link } = this;
        // Android hands it over again whenever it rebuilds the app from the recent ones.
        if (this.isIPhone) this.link = undefined;
        return { ...start, platform, scripts, stored, link };
      },
      keep: (place: string, values: Record<string, string>) => void (this.stored[place] = values),
      intl: (
        kind: 'NumberFormat',
        locales: string,
        options: object,
        method: 'format',
        value: number,
      ) => new Intl[kind](locales, options)[method](value),
      fetch: this.fetch,
      problem: this.problem,
      log: note('The app says:'),
      announced: note('A screen reader says:'),
      unplayed: note('Not played:'),
      opened: this.openOutside,
      left: this.putAway,
      browser: this.openBrowser,
      signIn: this.openSignIn,
      dismiss: () => this.closeBrowser(),
      webViews: (shown: ShownView[]) => this.views.show(shown),
      webCommand: (tag: number, name: string, given: string[]) =>
        this.views.command(tag, name, given),
      allows: (lock: number, isAllowed: boolean) => this.engine.settle(`lock ${lock}`, isAllowed),
    };
    this.engine = new Engine(program, scripts, hears, this.problem);
    this.views = new WebViews(this.engine, this.isIPhone, this.newPage, this.problem);
    void this.engine.call('run').catch(() => {});
  }

  private fetch = async (
    url: string,
    method: string,
    headers: [string, string][],
    bytes?: string,
  ) => {
    const request = {
      resourceType: () => 'fetch',
      method: () => method,
      url: () => url,
      frame: () => undefined,
    };
    const { signal } = this.requesting;
    this.emit('request', request);
    try {
      const body = bytes ? Buffer.from(bytes, 'latin1') : undefined;
      const answer = await fetch(url, { method, headers, body, signal });
      this.requests.push(`${answer.status} ${method} ${url}`);
      const content = await answer.text();
      return { status: answer.status, url: answer.url, _rawHeaders: [...answer.headers], content };
    } catch (error) {
      if (!signal.aborted) this.requests.push(`--- ${method} ${url}`);
      throw error;
    } finally {
      this.emit('requestfinished', request);
    }
  };

  private newPage = async (goesAway: (url: string) => unknown): Promise<Page> => {
    // Counts as a request: the customer sees that a page is loading before it asks for anything.
    const opening = {
      resourceType: () => 'document',
      method: () => 'GET',
      url: () => 'a page',
      frame: () => undefined,
    };
    this.emit('request', opening);
    const page = await openPage(this.session, goesAway);
    for (const name of ['request', 'requestfinished', 'requestfailed', 'framedetached'] as const)
      page.on(name as 'request', (given) => this.emit(name, given));
    for (const name of ['request', 'domcontentloaded', 'close'] as const)
      page.once(name as 'close', () => this.emit('requestfinished', opening));
    // The browser does not report the ends of what a closed page was loading.
    page.once('close', () =>
      page.frames().forEach((frame) => void this.emit('framedetached', frame)),
    );
    page.on('pageerror', (error) => this.problem(`On a web page: ${error}`));
    return page;
  };

  private openBrowser = async (url: string): Promise<void> => {
    const page = await this.newPage((link) => this.browser === page && this.closeBrowser(link));
    this.browser = page;
    await page.goto(url, { waitUntil: 'commit' }).catch((error: Error) => {
      if (this.browser === page) this.problem(`The browser: ${error.message}`);
    });
  };

  private openSignIn = (url: string) =>
    new Promise<string | undefined>((resolve) => {
      this.endSignIn = resolve;
      void this.openBrowser(url);
    });

  /** Opens another app, from which the customer soon returns, or a browser, which stays open. */
  private openOutside = async (url: string): Promise<void> => {
    this.notes.push(`The app opens ${url}`);
    const page = url.replace(/^googlechrome:\/\/navigate\?url=/, '');
    if (page.startsWith('http')) await this.openBrowser(page);
    else this.engine.tell('openLink');
  };

  /** Going back has left the app. The customer opens it again. */
  private putAway = (): void => {
    // While the app is starting there is no screen to leave. The tab that was visited first is the last one.
    if (!/^(home|$)/i.test(this.screen) && addressOf(this.screen) === this.screen)
      this.problem(`The back key leads out at "${this.screen}"`);
    this.engine.tell('leave');
    this.engine.tell('openLink');
  };

  /** Returns to the app: by a link, or because the customer gave up on the page. */
  async closeBrowser(link?: string): Promise<void> {
    const page = this.browser;
    if (!page) return;
    this.browser = undefined;
    if (this.endSignIn) this.endSignIn(link);
    else this.engine.tell('openLink', link);
    this.endSignIn = undefined;
    await page.close();
  }

  // ---- The functions of a browser's page that the journeys use

  url = () => this.browser?.url() || `http://phone/${addressOf(this.screen)}`;

  frames(): Pick<Frame, 'evaluate' | 'evaluateHandle'>[] {
    const pages = this.browser ? [this.browser] : this.views.pages;
    const look = async () => (this.browser ? '[]' : this.look());
    const hold =
      (page: Page, frame: Frame): Frame['evaluateHandle'] =>
      async (run: never, given?: unknown) => {
        this.held = page;
        const handle: JSHandle = await frame.evaluateHandle(run, given);
        const element = handle.asElement();
        // Nothing covers these pages, so a slow click is only slow.
        const click: ElementHandle['click'] = (how) =>
          element!.click({ ...how, timeout: CLICK_MILLIS });
        return { asElement: () => element && { click } } as never;
      };
    const frames = pages.flatMap((page) =>
      page.frames().map((frame) => ({
        evaluate: frame.evaluate.bind(frame) as Frame['evaluate'],
        evaluateHandle: hold(page, frame),
      })),
    );
    return [{ evaluate: look as never, evaluateHandle: look as never }, ...frames];
  }

  private async look(): Promise<string> {
    type Seen = { seen: Thing[]; screen: string };
    const { seen, screen } = await this.engine.call<Seen>('look');
    this.screen = screen;
    this.places = seen.map(({ place }) => place);
    return JSON.stringify(seen.map((thing, place) => ({ ...thing, place })));
  }

  /** Runs a script. Asked where to press an element, it returns its number, which is enough. */
  evaluate = async (run: unknown, place?: number) =>
    typeof run === 'string' ? this.engine.call('evaluate', run) : { x: place, y: 0 };

  /** The app comes back from the background while its clock, set by such a script, is wrong. */
  comeBackAt = (then: string, now: string) => this.engine.call('comeBackAt', then, now);

  addInitScript = async ({ content }: { content: string }) => void this.scripts.push(content);

  mouse = {
    click: async (place: number, _y: number, { clickCount = 1 } = {}) => {
      this.held = this.places[place];
      for (let taps = 0; taps < clickCount; taps += 1) {
        const outcome = await this.engine.call<string>('press', this.held);
        if (outcome !== 'done') throw new Error(outcome);
      }
    },
  };

  /**
   * A finger taps whatever has that number among the things in sight, or lies over it. As nothing has a real
   * place here, this is how one thing slides under the finger that was meant for another.
   */
  tapAt = async (place: number, y: number, time: number): Promise<void> => {
    await this.look();
    this.held = this.places[place % this.places.length];
    const outcome = await this.engine.call<string>('tap', this.held, place * FAR, y, time);
    if (outcome !== 'done') throw new Error(outcome);
  };

  keyboard = {
    press: async (key: string) => {
      if (typeof this.held === 'object') await this.held.keyboard.press(key);
    },
    insertText: async (text: string) => {
      if (typeof this.held === 'object') await this.held.keyboard.insertText(text);
      else await this.engine.call('type', this.held, text);
    },
  };

  /** Goes back on a web page over the app, and from its first page to the app. */
  async goBack(): Promise<void> {
    const { browser } = this;
    if (browser) {
      if (!(await browser.goBack({ waitUntil: 'commit' }))) await this.closeBrowser();
      return;
    }
    const screen = await look(this as unknown as Page);
    const hasSwiped = await this.engine.call<boolean>('back');
    // Not everybody knows that an iPhone's pages can be swiped away.
    // A window that makes people wait may have closed since.
    if (hasSwiped && !isWaiting(screen) && !waysBack.some((move) => thingOf(move, screen, [])))
      this.problem(`Only a swipe leads back from ${screen}`);
  }

  /** The phone ends the app, and the customer opens it again. */
  async reload(): Promise<void> {
    await this.end();
    this.run();
  }

  /** The customer presses a link somewhere else: while the app runs, or else that starts it. */
  async follow(link: string, isRunning = true): Promise<void> {
    if (isRunning) {
      this.engine.tell('leave');
      this.engine.tell('openLink', link);
      return;
    }
    await this.end();
    this.link = link;
    this.run();
  }

  /** Puts the app into the background, where it stores its last changes, and then ends it. */
  private async end(): Promise<void> {
    // The second call is answered only when everything that the first has started is done.
    for (const call of ['leave', 'texts']) await this.engine.call(call).catch(() => {});
    this.close();
    this.views.show([]);
    const { browser } = this;
    this.browser = this.endSignIn = undefined;
    await browser?.close();
  }

  async keep(): Promise<Kept> {
    await this.end();
    return structuredClone({ stored: this.stored, cookies: await this.session.cookies() });
  }

  /** The next reload starts the app with this. */
  async putBack({ stored, cookies }: Kept): Promise<void> {
    await this.end();
    this.stored = structuredClone(stored);
    await this.session.clearCookies();
    await this.session.addCookies(cookies);
  }

  /** All texts on the screen. `silent`: elements that can be pressed but have no role. */
  texts = () => this.engine.call<string>('texts');
  silent = () => this.engine.call<string[]>('silent');
  tree = () => this.engine.call<string>('tree');

  close(): void {
    this.engine.close();
    this.requesting.abort();
    this.requesting = new AbortController();
  }
}
