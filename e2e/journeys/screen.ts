import type { Frame, Page } from 'playwright-core';

/** Something that a customer can read or press. */
export interface Thing {
  /** Its test id. On pages of other companies: its name, or the value that it sends. */
  id: string;
  /** The test ids of the elements around it. */
  within: string[];
  text: string;
  isDisabled: boolean;
  /** Ticked, chosen or opened. */
  isOn: boolean;
  /** Its position among the elements of its frame, and the frame's position in the page. */
  place: number;
  frame: number;
}

export interface Target {
  id?: string | RegExp;
  text?: string | RegExp;
  within?: string;
}

const fits = (value: string, wanted?: string | RegExp) =>
  wanted instanceof RegExp ? wanted.test(value) : wanted === undefined || value === wanted;

/** Everything that can be seen at one moment, including gateways' frames. */
export class Screen {
  constructor(
    readonly things: Thing[],
    readonly path: string,
  ) {}

  all(wanted: Target | string): Thing[] {
    const { id, text, within }: Target = typeof wanted === 'string' ? { id: wanted } : wanted;
    return this.things.filter(
      (thing) =>
        fits(thing.id, id) && fits(thing.text, text) && (!within || thing.within.includes(within)),
    );
  }

  has = (wanted: Target | string) => this.all(wanted).length > 0;

  text = (wanted: Target | string) => this.all(wanted)[0]?.text ?? '';

  /** In minor units. */
  amount(wanted: Target | string): number | undefined {
    const digits = this.text(wanted).replace(/\D/g, '');
    return digits ? Number(digits) : undefined;
  }

  toString() {
    // Countdowns and long lists that scroll don't make it another screen.
    const named = this.things.filter(
      ({ id, within }) =>
        !id.endsWith('Timer') && !within.some((above) => above.startsWith('list-')),
    );
    const words = named.map(
      ({ id, text, isDisabled, isOn }) =>
        `${id}${isDisabled ? '(off)' : ''}${isOn ? '(on)' : ''}${text && `"${text.slice(0, 36)}"`}`,
    );
    return `${this.path} ${words.join(' ')}`;
  }
}

type Seen = { seenThings?: HTMLElement[] };

/** Runs in the browser. Returns a text, which is transferred much faster than a list of records. */
function readThings(): string {
  const dialogs = [...document.querySelectorAll('[aria-modal=true]')];
  const front = dialogs.findLast((dialog) => dialog.checkVisibility()) ?? document;
  const kinds = '[data-testid], [role=button], [role=checkbox], [role=alert]';
  const spinner = '[role=progressbar]:not([aria-valuenow])';
  // The launch screen stays below the app. A page that shows only this counts as empty.
  const unseen =
    '[inert], [aria-hidden=true], [data-testid=launch-screen], [data-testid=vyn-image]';
  const elements = [
    ...front.querySelectorAll<HTMLElement>(
      `${kinds}, ${spinner}, a, button, input, iframe, h1, #amount`,
    ),
  ].filter((element) => !element.closest(unseen) && element.checkVisibility());
  (window as Seen).seenThings = elements;
  const things = elements.map((element, place) => {
    const within = [];
    for (let above = element.parentElement; above; above = above.parentElement) {
      if (above.dataset.testid) within.push(above.dataset.testid);
    }
    const { testid, answer } = element.dataset;
    const isField = element.matches('input, textarea');
    const text = isField ? (element as HTMLInputElement).value : element.textContent;
    return {
      id:
        testid ??
        answer ??
        (element.getAttribute('name') || element.role || element.id || element.localName),
      within,
      text: (text || (isField ? '' : element.ariaLabel) || '').trim().slice(0, 160),
      isDisabled: element.closest('[aria-disabled=true], :disabled') !== null,
      isOn: element.matches('[aria-checked=true], [aria-selected=true], [aria-expanded=true]'),
      place,
    };
  });
  return JSON.stringify(things);
}

/** The elements of a frame. None if its page is loading or being left. */
async function thingsOf(frame: Frame, number: number): Promise<Thing[]> {
  const read = await frame.evaluate(readThings).catch(() => '[]');
  // Without the marks that tell where the lines of Japanese and Thai names may end.
  const things = JSON.parse(read.replace(/[\u200B\u2060]/g, '')) as Thing[];
  return things.map((thing) => ({ ...thing, frame: number }));
}

export async function look(page: Page): Promise<Screen> {
  const [app, ...frames] = page.frames();
  const things = await thingsOf(app, 0);
  const framed = await Promise.all(frames.map((frame, place) => thingsOf(frame, place + 1)));
  return new Screen([...things, ...framed.flat()], new URL(page.url()).pathname);
}

/** Runs in the browser: scrolls to an element and returns its centre, once nothing covers it. */
async function reach(place: number) {
  const element = (window as Seen).seenThings?.[place];
  for (const block of ['nearest', 'center'] as const) {
    if (!element?.isConnected) return undefined;
    element.scrollIntoView({ block, inline: 'nearest', behavior: 'instant' });
    const before = element.getBoundingClientRect();
    await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame);
    const { left, top, width, height } = element.getBoundingClientRect();
    if (left !== before.left || top !== before.top) return 'moves';
    const [x, y] = [left + width / 2, top + height / 2];
    if (element.contains(document.elementFromPoint(x, y))) return { x, y };
  }
  return undefined;
}

type Touch = 'done' | 'covered' | 'moves';

/** Taps an element of the last look at the screen, or replaces the text of a field. */
export async function touch(page: Page, thing: Thing, taps = 1, text?: string): Promise<Touch> {
  try {
    if (thing.frame > 0) {
      const held = await page
        .frames()
        [thing.frame].evaluateHandle((place) => (window as Seen).seenThings?.[place], thing.place);
      await held.asElement()?.click({ clickCount: taps, timeout: 2000, noWaitAfter: true });
    } else {
      const point = await page.evaluate(reach, thing.place);
      if (typeof point !== 'object') return point ?? 'covered';
      await page.mouse.click(point.x, point.y, { clickCount: taps });
    }
    if (text === undefined) return 'done';
    await page.keyboard.press('ControlOrMeta+A');
    await page.keyboard.insertText(text);
    return 'done';
  } catch {
    // Its page has gone meanwhile, or another one covers its frame.
    return 'covered';
  }
}
