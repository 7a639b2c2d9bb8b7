import { setTimeout as pause } from 'node:timers/promises';

import type { Locator, Page } from 'playwright-core';

import type { Phone } from './phone/phone';

/** People tap twice by habit, and a little later when nothing seems to happen. */
export const HASTE = [120, 250, 400];

export interface Point {
  x: number;
  y: number;
}

/** Whatever clock a test has set: the browser does not know that one. */
const realTime = () => performance.timeOrigin + performance.now();

type Finger = (point: Point, time: number) => Promise<void>;

/** A finger that comes down at the given time, however late a busy machine tells the page. */
async function fingerOn(page: Page): Promise<Finger> {
  const { tapAt } = page as unknown as Partial<Phone>;
  if (tapAt) return ({ x, y }, time) => tapAt(x, y, time);
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchEnd', touchPoints: Point[], time: number) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp: time / 1000 });
  return async (point, time) => {
    const tap = Promise.all([touch('touchStart', [point], time), touch('touchEnd', [], time)]);
    let leave = () => {};
    const isLeft = new Promise<void>((resolve) => (leave = resolve));
    page.once('domcontentloaded', leave);
    // A page that is left meanwhile never answers.
    await Promise.race([tap, isLeft]).finally(() => page.off('domcontentloaded', leave));
  };
}

/** Taps a point, and again every so many milliseconds, whatever lies there by then. */
export async function tapOften(page: Page, point: Point, millis: number, times: number) {
  const tap = await fingerOn(page);
  const now = realTime();
  const first = tap(point, now);
  let last = first;
  for (let taps = 1; taps < times; taps += 1) {
    // A browser keeps the taps that its page is too busy for, and fingers do not wait for it.
    if ('tapAt' in page) await last;
    await pause(millis);
    // On a phone nothing may lie there any more.
    last = tap(point, now + taps * millis).catch(() => {});
  }
  await Promise.all([first, last]);
}

export const tapTwice = (page: Page, point: Point, millis: number) =>
  tapOften(page, point, millis, 2);

export async function middleOf(control: Locator): Promise<Point> {
  const { x, y, width, height } = (await control.boundingBox())!;
  return { x: x + width / 2, y: y + height / 2 };
}

/** Scrolls a control to a point, or as near as it gets. Returns where to tap it. */
export async function bringTo(control: Locator, point: Point): Promise<Point> {
  await control.evaluate((element, y) => {
    for (let above = element.parentElement; above; above = above.parentElement) {
      const { top, height } = element.getBoundingClientRect();
      above.scrollBy({ top: top + height / 2 - y, behavior: 'instant' });
    }
  }, point.y);
  const { x, y, width, height } = (await control.boundingBox())!;
  const within = (value: number, start: number, length: number) =>
    Math.min(Math.max(value, start + 2), start + length - 2);
  return { x: within(point.x, x, width), y: within(point.y, y, height) };
}

/** Nobody who has looked at a page goes on sooner. */
const GLANCE_MILLIS = 600;

/**
 * This customer taps everything twice, until the app starts anew. Where both taps count, as at "+" or a box
 * to tick, they see it, and put it right with a single one.
 */
export function hurryFingers(page: Page): void {
  const { mouse, reload } = page;
  const { click } = mouse;
  const tappedTwice = new Set<string>();
  let taps = 0;
  mouse.click = async (x, y) => {
    const place = `${x} ${y}`;
    if (tappedTwice.delete(place)) await tapOften(page, { x, y }, 0, 1);
    else {
      tappedTwice.add(place);
      await tapTwice(page, { x, y }, HASTE[(taps += 1) % HASTE.length]);
    }
    await pause(GLANCE_MILLIS);
  };
  page.reload = (how) => {
    mouse.click = click;
    page.reload = reload;
    return page.reload(how);
  };
}
