import type { BrowserResult } from './index';
import { beginVisit } from './visit.web';

export type { BrowserResult } from './index';

/**
 * Leaves the app for the page, in the same tab: phones' browsers block new windows and lose them.
 * The app starts anew afterwards and learns from `takeLastVisit` how the visit ended, so this
 * promise settles only when there is no network to leave by.
 */
export async function openSignInBrowser(url: string, redirectUrl: string): Promise<BrowserResult> {
  if (!navigator.onLine) throw new Error('There is no network');
  // The browser may restore this page as it was before the sign-in: then load it anew.
  addEventListener('pageshow', ({ persisted }) => persisted && location.reload());
  beginVisit(url, redirectUrl);
  return new Promise(() => undefined);
}

/** Never: the app starts anew after a visit. */
export const lateEndOf = (_redirectUrl: string): Promise<BrowserResult> =>
  new Promise(() => undefined);

export function closeSignInBrowser(): void {}
