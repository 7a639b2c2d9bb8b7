import type { Page, Request } from 'playwright-core';

const AWAITED = ['fetch', 'xhr', 'script', 'document'];

/** It lasts as long as the app: the flags that change meanwhile come by it. */
const isStream = (request: Request) => /\/flags\/\w+\/stream/.test(request.url());

/** The calls that a page has under way. */
export class Traffic {
  /** The path of one that takes long on purpose: the customer goes on without waiting for it. */
  slowCall?: string;
  private readonly calls = new Set<Request>();
  private lastCall = '';

  constructor(page: Page) {
    page.on('request', (request) => {
      if (!AWAITED.includes(request.resourceType()) || isStream(request)) return;
      // A page that asks for its order again and again is at rest for whoever looks at it.
      const call = `${request.method()} ${request.url()}`;
      if (call !== this.lastCall || !/^GET .*\/orders\//.test(call)) this.calls.add(request);
      this.lastCall = call;
    });
    const end = (request: Request) => this.calls.delete(request);
    page.on('requestfinished', end).on('requestfailed', end);
    // Of the calls of a page that has gone, no end is told.
    page.on('domcontentloaded', () => {
      for (const call of this.calls) if (call.resourceType() !== 'script') end(call);
    });
    page.on('framedetached', (frame) => {
      for (const call of this.calls) if (call.frame() === frame) end(call);
    });
  }

  get isQuiet() {
    return this.calls.size === 0;
  }

  get isAwaited() {
    return [...this.calls].some((call) => !this.slowCall || !call.url().endsWith(this.slowCall));
  }
}
