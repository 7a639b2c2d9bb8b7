import type { BrowserContext, Page, Route } from 'playwright-core';

import type { Engine } from './engine';

/** One of the app's web views, as the app draws it. */
export interface ShownView {
  tag: number;
  source: { uri?: string; html?: string; baseUrl?: string };
  /** Runs after each load. */
  script?: string;
}

interface WebView extends ShownView {
  opening: Promise<Page>;
  page?: Page;
  /** The address that the app itself is loading. For this one it is not asked. */
  own?: { address: string; html?: string };
}

/** Called with the address of a link that leads out of the page, into an app. */
type GoesAway = (url: string) => unknown;

const isWebAddress = (url: string) => /^(https?|about|data|blob):/.test(url);

/** A page of the phone's browser or of a web view. `goesAway` hears of its links into apps. */
export async function openPage(session: BrowserContext, goesAway: GoesAway): Promise<Page> {
  const page = await session.newPage();
  // Links into apps are no requests, so they are found in redirects and in scripts' navigations.
  page.on('response', (response) => {
    const to = response.headers().location;
    if (to && !isWebAddress(new URL(to, response.url()).href)) void goesAway(to);
  });
  const tools = await session.newCDPSession(page);
  await tools.send('Page.enable');
  tools.on('Page.frameRequestedNavigation', ({ url }) => {
    if (!isWebAddress(url)) void goesAway(url);
  });
  return page;
}

const WAY_TO_APP =
  'window.ReactNativeWebView = { postMessage: (text) => void __tellApp(String(text)) }';

const about = (url: string) => ({
  url,
  title: '',
  loading: false,
  canGoBack: false,
  canGoForward: false,
  lockIdentifier: 0,
});

/** The app's web views, each a page in Chromium. */
export class WebViews {
  private readonly views = new Map<number, WebView>();

  constructor(
    private readonly engine: Engine,
    private readonly isIPhone: boolean,
    private readonly newPage: (goesAway: GoesAway) => Promise<Page>,
    private readonly problem: (text: string) => void,
  ) {}

  get pages(): Page[] {
    return [...this.views.values()].flatMap(({ page }) => page ?? []);
  }

  show(shown: ShownView[]): void {
    for (const [tag, view] of this.views) {
      if (shown.some((one) => one.tag === tag)) continue;
      this.views.delete(tag);
      void view.opening.then((page) => page.close());
    }
    for (const one of shown) {
      const view = this.views.get(one.tag);
      if (!view) {
        const fresh = { ...one } as WebView;
        this.views.set(one.tag, fresh);
        fresh.opening = this.open(fresh);
      } else if (JSON.stringify(view.source) !== JSON.stringify(one.source)) {
        Object.assign(view, one);
        void view.opening.then((page) => this.load(page, view));
      }
    }
  }

  async command(tag: number, name: string, [given]: string[]): Promise<void> {
    const page = await this.views.get(tag)?.opening;
    if (name === 'injectJavaScript') await page?.evaluate(given).catch(() => {});
    else if (name === 'goBack') await page?.goBack();
  }

  private isHere = (view: WebView) => this.views.get(view.tag) === view;

  private say({ tag }: WebView, name: 'Message' | 'ShouldStartLoadWithRequest', given: object) {
    this.engine.tell('webMessage', tag, name, given);
  }

  /** Asks the app whether a page may be loaded. */
  private mayLoad(view: WebView, url: string, isTopFrame = true): Promise<boolean> {
    const lockIdentifier = this.engine.newNumber();
    const answer = this.engine.resultOf<boolean>(`lock ${lockIdentifier}`).catch(() => false);
    const navigation = { navigationType: 'other', isTopFrame };
    this.say(view, 'ShouldStartLoadWithRequest', { ...about(url), lockIdentifier, ...navigation });
    return answer;
  }

  private async open(view: WebView): Promise<Page> {
    const page = await this.newPage((url) => this.mayLoad(view, url));
    const main = page.mainFrame();
    const tell = (name: string, given: object) =>
      this.isHere(view) && this.engine.tell('webEvent', view.tag, name, given);

    await page.exposeBinding('__tellApp', ({ frame }, data: string) => {
      if (this.isHere(view)) this.say(view, 'Message', { ...about(frame.url()), data });
    });
    await page.addInitScript(WAY_TO_APP);
    await page.route('**/*', (route) => this.followLink(page, view, route));
    page.on('framenavigated', (frame) => {
      if (frame === main) tell('topLoadingStart', { ...about(frame.url()), loading: true });
    });
    page.on('load', async () => {
      if (view.script) await page.evaluate(view.script).catch(() => {});
      tell('topLoadingProgress', { ...about(page.url()), progress: 1 });
      tell('topLoadingFinish', about(page.url()));
    });
    view.page = page;
    void this.load(page, view);
    return page;
  }

  private async followLink(page: Page, view: WebView, route: Route): Promise<void> {
    const request = route.request();
    if (!request.isNavigationRequest()) return route.continue();
    const isTop = request.frame() === page.mainFrame();
    const own = isTop && view.own?.address === request.url() ? view.own : undefined;
    if (own) view.own = undefined;
    // An iPhone asks about every page. Android asks about none in a frame, nor about its own one and
    // forms that are submitted.
    const isAsked = this.isIPhone || (isTop && !own && request.method() === 'GET');
    if (isAsked && !(await this.mayLoad(view, request.url(), isTop))) return route.abort('aborted');
    if (own?.html === undefined) return route.continue();
    return route.fulfill({ contentType: 'text/html; charset=utf-8', body: own.html });
  }

  private async load(page: Page, view: WebView): Promise<void> {
    const { uri, html, baseUrl } = view.source;
    try {
      if (html === undefined || baseUrl) {
        const address = new URL(uri ?? baseUrl ?? '').href;
        view.own = { address, html };
        await page.goto(address, { waitUntil: 'commit' });
      } else {
        await page.evaluate(WAY_TO_APP);
        await page.setContent(html);
      }
    } catch (error) {
      if (this.isHere(view)) this.problem(`A web view: ${(error as Error).message}`);
    }
  }
}
