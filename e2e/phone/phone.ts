import { EventEmitter } from 'node:events';

import type { BrowserContext, ElementHandle, Frame, JSHandle, Page } from 'playwright-core';

import type { Thing } from '../journeys/screen';
import { Engine } from './engine';
import { openPage, type ShownView, WebViews } from './webViews';

interface Installed {
  /** The engine's program, the script of the native side, and the app's bundle. */
  program: string;
  scripts: string[];
  start: object;
}

const CLICK_MILLIS = 15_000;

type Place = number | Page | undefined;

/** A phone with the app on it. To the journeys it looks like a page of a browser. */
export class Phone extends EventEmitter {
  readonly problems: string[] = [];
  /** What the app has said or opened, and what it has called that nobody plays. */
  readonly notes: string[] = [];
  /** Each with its status. */
  readonly requests: string[] = [];
  private engine!: Engine;
  private views!: WebViews;
  /** Lies over the app. */
  private browser?: Page;
  private screen = '';
  private places: number[] = [];
  /** What was pressed last, and now has the keyboard. */
  private held: Place;
  /** What the app has written to the device. */
  private stored: Record<string, Record<string, string>> = {};

  constructor(
    private readonly session: BrowserContext,
    private readonly installed: Installed,
  ) {
    super();
    this.run();
  }

  private problem = (text: string) => void this.problems.push(text);

  private run(): void {
    const { program, scripts, start } = this.installed;
    const note = (words: string) => (text: string) => void this.notes.push(`${words} ${text}`);
    const hears = {
      start: () => ({ ...start, stored: this.stored }),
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
      unplayed: note('Not played:'),
      opened: this.openOutside,
      left: () => this.problem('The back key has led out of the app'),
      browser: this.openBrowser,
      webViews: (shown: ShownView[]) => this.views.show(shown),
      webCommand: (tag: number, name: string, given: string[]) =>
        this.views.command(tag, name, given),
      allows: (lock: number, isAllowed: boolean) => this.engine.settle(`lock ${lock}`, isAllowed),
    };
    this.engine = new Engine(program, scripts, hears, this.problem);
    this.views = new WebViews(this.engine, this.newPage, this.problem);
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
    this.emit('request', request);
    try {
      const body = bytes ? Buffer.from(bytes, 'latin1') : undefined;
      const answer = await fetch(url, { method, headers, body });
      this.requests.push(`${answer.status} ${method} ${url}`);
      const content = await answer.text();
      return { status: answer.status, url: answer.url, _rawHeaders: [...answer.headers], content };
    } catch (error) {
      this.requests.push(`--- ${method} ${url}`);
      throw error;
    } finally {
      this.emit('requestfinished', request);
    }
  };

  private newPage = async (goesAway: (url: string) => unknown): Promise<Page> => {
    const page = await openPage(this.session, goesAway);
    for (const name of ['request', 'requestfinished', 'requestfailed', 'framedetached'] as const)
      page.on(name as 'request', (given) => this.emit(name, given));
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

  /** Another app has come up, from which the customer is soon back; a browser stays. */
  private openOutside = async (url: string): Promise<void> => {
    this.notes.push(`The app opens ${url}`);
    const page = url.replace(/^googlechrome:\/\/navigate\?url=/, '');
    if (page.startsWith('http')) await this.openBrowser(page);
    else this.engine.tell('openLink');
  };

  /** The customer is back in the app: by a link, or because they have not gone on. */
  async closeBrowser(link?: string): Promise<void> {
    const page = this.browser;
    if (!page) return;
    this.browser = undefined;
    this.engine.tell('openLink', link);
    await page.close();
  }

  // ---- What the journeys ask of a page

  url = () => this.browser?.url() || `http://phone/${this.screen}`;

  frames(): Pick<Frame, 'evaluate' | 'evaluateHandle'>[] {
    const pages = this.browser ? [this.browser] : this.views.pages;
    const look = async () => (this.browser ? '[]' : this.look());
    const hold =
      (page: Page, frame: Frame): Frame['evaluateHandle'] =>
      async (run: never, given?: unknown) => {
        this.held = page;
        const handle: JSHandle = await frame.evaluateHandle(run, given);
        const element = handle.asElement();
        // Nothing lies over these pages: a click that takes long is only slow.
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

  /** Asked for the point at which a thing can be pressed: the thing's number will do. */
  evaluate = async (_run: unknown, place: number) => ({ x: place, y: 0 });

  mouse = {
    click: async (place: number, _y: number, { clickCount = 1 } = {}) => {
      this.held = this.places[place];
      for (let taps = 0; taps < clickCount; taps += 1) {
        const outcome = await this.engine.call<string>('press', this.held);
        if (outcome !== 'done') throw new Error(outcome);
      }
    },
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

  goBack = () => this.engine.call('back');

  /** The phone ends the app, and the customer opens it again. */
  async reload(): Promise<void> {
    this.engine.close();
    this.views.show([]);
    await this.browser?.close();
    this.browser = undefined;
    this.run();
  }

  /** All words on the screen, and the names of what can be pressed without having a role. */
  texts = () => this.engine.call<string>('texts');
  silent = () => this.engine.call<string[]>('silent');
  tree = () => this.engine.call<string>('tree');

  close = () => this.engine.close();
}
