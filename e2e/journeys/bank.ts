import type { Visit } from '../harness';
import { OUTSIDE } from './customer';

/* What happens while a customer is at their bank's. */

/** Runs in the bank's page: the answer "approve" with all that its form holds. */
function readForm() {
  const dialog = document.getElementById('dialog');
  if (!dialog?.querySelector('[data-answer=approve], [data-answer=pass]')) return undefined;
  const body = new URLSearchParams({ answer: 'approve' });
  for (const input of dialog.querySelectorAll('input'))
    if (input.type === 'text' || input.checked) body.set(input.name, input.value);
  return { address: dialog.dataset.action ?? '', body: String(body) };
}

/**
 * The way to approve the payment whose page is open, also once the page is gone: in the bank's own
 * app, or by a page that had sent its form.
 */
export async function approvalOf({ page, address }: Visit) {
  const [, ...frames] = page.frames();
  const forms = await Promise.all(
    frames.map((frame) => frame.evaluate(readForm).catch(() => undefined)),
  );
  const form = forms.findLast(Boolean);
  if (!form) return undefined;
  const headers = { 'content-type': 'application/x-www-form-urlencoded' };
  return () => fetch(new URL(form.address, address), { method: 'POST', headers, body: form.body });
}

/** The phone ends the app, and the customer starts it anew: only what the device has stored is left. */
export async function startAnew({ page }: Visit): Promise<void> {
  if ('context' in page) {
    await page.goto(new URL(OUTSIDE, page.url()).href);
    await page.evaluate(() => {
      sessionStorage.clear();
      history.replaceState(null, '', '/');
    });
    const browser = await page.context().newCDPSession(page);
    await browser.send('Page.resetNavigationHistory');
    await browser.detach();
  }
  await page.reload({ waitUntil: 'commit' });
}
