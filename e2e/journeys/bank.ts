import type { FastifyInstance } from 'fastify';

import { newPayments } from '../../backend/payments/book';
import type { Visit } from '../harness';
import { OUTSIDE } from './customer';
import type { Screen } from './screen';

/* A phone may end the app while its customer is at their bank's, which approves the payment later. */

/** A gateway's page, or the bank's check. */
export const isAtBank = (screen: Screen) => screen.has({ id: /^(approve|pass)$/ });

/** Runs in the bank's page: where its form goes, and all that it holds. */
function readForm() {
  const dialog = document.getElementById('dialog');
  if (!dialog) return undefined;
  const body = new URLSearchParams({ answer: 'approve' });
  for (const input of dialog.querySelectorAll('input'))
    if (input.type === 'text' || input.checked) body.set(input.name, input.value);
  return { address: dialog.dataset.action ?? '', body: String(body) };
}

/** The way to approve the payment whose page is open. It also works when the page is gone. */
export async function approvalOf({ page, address }: Visit) {
  const [, ...frames] = page.frames();
  const forms = await Promise.all(
    frames.map((frame) => frame.evaluate(readForm).catch(() => undefined)),
  );
  const form = forms.findLast(Boolean);
  if (!form) throw new Error('No page of a bank is open');
  const headers = { 'content-type': 'application/x-www-form-urlencoded' };
  return () => fetch(new URL(form.address, address), { method: 'POST', headers, body: form.body });
}

/** The phone ends the app, and the customer starts it anew: only what the device has stored is left. */
export async function startAnew({ page }: Visit): Promise<void> {
  // A phone's page does just that when it is reloaded.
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

type Approve = Awaited<ReturnType<typeof approvalOf>>;
const newOpenPages = (): { paymentId?: string; approve?: Approve } => ({});

const lastPayment = (server: FastifyInstance) => [...server.memory.of(newPayments).values()].at(-1);

/** The app ends, and the payment stays open at the bank. */
export async function leaveAtBank(visit: Visit): Promise<void> {
  const approve = await approvalOf(visit);
  const paymentId = lastPayment(visit.server)?.id;
  Object.assign(visit.server.memory.of(newOpenPages), { paymentId, approve });
  await startAnew(visit);
}

/** Nobody approves an old payment who has begun another one. */
export function mayApproveLate(server: FastifyInstance): boolean {
  const { paymentId, approve } = server.memory.of(newOpenPages);
  const last = lastPayment(server);
  return approve !== undefined && last?.id === paymentId && last?.status === 'pending';
}

export async function approveLate({ server }: Visit): Promise<void> {
  const open = server.memory.of(newOpenPages);
  await open.approve?.();
  open.approve = undefined;
}

/** Whether the payment that was left at the bank has been made. */
export const isPaidLate = (server: FastifyInstance): boolean => {
  const { paymentId = '' } = server.memory.of(newOpenPages);
  return server.memory.of(newPayments).get(paymentId)?.status === 'success';
};
