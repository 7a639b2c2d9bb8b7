import type { Page, Request } from 'playwright-core';

const AWAITED = ['fetch', 'xhr', 'script', 'document'];

/** This request lasts as long as the app: it brings changes of flags. */
const isStream = (request: Request) => /\/flags\/\w+\/stream/.test(request.url());

/** The calls of a page that have not ended. */
export class Traffic {
  /** The path of a call that is slow on purpose. The customer does not wait for it. */
  slowCall?: string;
  private readonly calls = new Set<Request>();
  private lastCall = '';

  constructor(page: Page) {
    page.on('request', (request) => {
      if (!AWAITED.includes(request.resourceType()) || isStream(request)) return;
      // A page that only reads its order again and again does not keep the customer waiting.
      const call = `${request.method()} ${request.url()}`;
      if (call !== this.lastCall || !/^GET .*\/orders\//.test(call)) this.calls.add(request);
      this.lastCall = call;
    });
    const end = (request: Request) => this.calls.delete(request);
    page.on('requestfinished', end).on('requestfailed', end);
    // When a page is replaced, the ends of its calls are not reported.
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
