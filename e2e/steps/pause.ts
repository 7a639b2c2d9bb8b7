import { sameClock, setClock } from '../clock';
import type { Visit } from '../harness';

const HOUR = 60 * 60 * 1000;

const turn = (visibility: 'hidden' | 'visible') => `{
  Object.defineProperty(document, 'visibilityState', { value: '${visibility}', configurable: true });
  document.dispatchEvent(new Event('visibilitychange'));
}`;

/** The customer puts the phone aside with the app in front, and takes it up again hours later. */
export async function putAside({ page }: Visit, hours: number, meanwhile?: () => unknown) {
  await page.evaluate(turn('hidden'));
  setClock(Date.now() + hours * HOUR);
  await meanwhile?.();
  await page.evaluate(sameClock() + turn('visible'));
}
