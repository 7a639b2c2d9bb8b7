import { sameClock, setClock } from '../clock';
import type { Visit } from '../harness';
import { startAnew } from '../journeys/bank';
import type { Phone } from '../phone/phone';

const MINUTE = 60 * 1000;

/** Afterwards the browser's own word counts again, or the app would not notice how it is left. */
export const turn = (visibility: 'hidden' | 'visible') => `{
  delete document.visibilityState;
  if ('${visibility}' === 'hidden')
    Object.defineProperty(document, 'visibilityState', { value: 'hidden', configurable: true });
  document.dispatchEvent(new Event('visibilitychange'));
}`;

/** Moves the clock on, here and in the page, which keeps it when it is reloaded. */
export async function passTime(page: Visit['page'], minutes: number): Promise<void> {
  setClock(Date.now() + minutes * MINUTE);
  await page.addInitScript({ content: sameClock() });
  await page.evaluate(sameClock());
}

/**
 * The customer puts the phone aside with the app in front, and takes it up again hours later. If the system
 * has closed the app, they start it anew.
 */
export async function putAside(
  visit: Visit,
  hours: number,
  meanwhile?: () => unknown,
  isClosed = false,
): Promise<void> {
  const { page } = visit;
  const { comeBackAt } = page as unknown as Partial<Phone>;
  if (!comeBackAt) await page.evaluate(turn('hidden'));
  setClock(Date.now() + hours * 60 * MINUTE);
  await meanwhile?.();
  await page.addInitScript({ content: sameClock() });
  if (isClosed) await startAnew(visit);
  else if (comeBackAt) await comeBackAt(sameClock(), sameClock());
  else await page.evaluate(sameClock() + turn('visible'));
}
