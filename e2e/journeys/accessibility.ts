import axe from 'axe-core';
import type { Page } from 'playwright-core';

import type { Screen } from './screen';

/** Identifies a screen, whatever has been typed or counted on it. */
const outlineOf = ({ path, things }: Screen) =>
  [path, ...new Set(things.filter(({ within }) => within.length === 0).map(({ id }) => id))].join();

/** Runs in the browser. */
async function findingsHere() {
  // Moving parts can't be checked, nor frames before they have loaded and got their title.
  const comings = document
    .getAnimations()
    .filter(({ effect }) => effect?.getComputedTiming().endTime !== Infinity);
  const rest = Promise.allSettled(comings.map(({ finished }) => finished)).then(
    () => new Promise((resolve) => requestAnimationFrame(() => requestAnimationFrame(resolve))),
  );
  // Hidden frames are not painted, so waiting for them would never end.
  await Promise.race([rest, new Promise((resolve) => setTimeout(resolve, 2000))]);
  if (document.URL === 'about:blank' || document.readyState === 'loading') return [];
  // Rules for whole pages, which do not apply to a map or a form inside one.
  const ofPages = ['landmark-one-main', 'page-has-heading-one', 'region', 'meta-viewport'];
  const isPart = window !== window.top;
  const rules = Object.fromEntries(ofPages.map((id) => [id, { enabled: !isPart }]));
  const { violations } = await (window as unknown as { axe: typeof axe }).axe.run(
    // Screens below the one in front were checked when they were in front.
    { exclude: [['[aria-hidden=true]']] },
    // All rules but the experimental ones. The one of WCAG 2.2 is off by default.
    {
      resultTypes: ['violations'],
      iframes: false,
      rules: { ...rules, 'target-size': { enabled: true } },
    },
  );
  return violations.flatMap(({ id, nodes }) =>
    nodes.map(({ html, failureSummary = '' }) => {
      const element = html.replace(/ (class|style|dir)="[^"]*"/g, '').slice(0, 200);
      return `${id}: ${element} ${failureSummary.split('\n')[1]?.trim().slice(0, 170)}`;
    }),
  );
}

/** Checks every new screen and its frames with axe-core, and collects all findings. */
export function accessibilityOf(page: Page) {
  const checked = new Set<string>();
  const findings = new Map<string, string>();

  async function check(screen: Screen) {
    const outline = outlineOf(screen);
    if (screen.things.length === 0 || checked.has(outline)) return false;
    const frames = page.frames();
    for (const place of new Set(screen.things.map(({ frame }) => frame))) {
      const frame = frames[place];
      try {
        if (!(await frame.evaluate(() => 'axe' in window))) await frame.evaluate(axe.source);
        for (const found of await frame.evaluate(findingsHere)) findings.set(found, screen.path);
      } catch (error) {
        // If the page was left meanwhile, it is checked when it shows again.
        if (frame && !/destroyed|detached/.test(String(error))) throw error;
        return true;
      }
    }
    checked.add(outline);
    return true;
  }

  return { check, findings: () => [...findings].map(([found, path]) => `${path} ${found}`) };
}
