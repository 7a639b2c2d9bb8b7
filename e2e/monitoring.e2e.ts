/*
 * Makes a signed-in visit fail in three ways, by a refused request, a thrown error and a rejected
 * promise, and reads the reports that the server's memory has received. A build key set in prepare
 * points the client at this server's monitoring address, and reportOf waits for each report by its
 * text. The closing checks search all reports together, so they come after the awaited ones.
 */
import { strict as assert } from 'node:assert';
import { test } from 'node:test';

import { newFaults } from '../backend/control/faults';
import { newSeenRequests } from '../backend/control/requests';
import { monitoringAddress, newErrorReports } from '../backend/monitoring';
import { newBuildKeys } from '../backend/webApp';
import type { Visit } from './harness';
import { openSettings, visitAccount } from './steps/account';

/** Waits until the service has received a report with this text, and returns it. */
async function reportOf({ page, server }: Visit, text: string) {
  // Memory is searched before any waiting, so a report that is already there is returned at once.
  for (;;) {
    const found = server.memory.of(newErrorReports).find((one) => json(one).includes(text));
    if (found) return found;
    await page.waitForResponse(/\/envelope\//);
  }
}

const json = (value: unknown) => JSON.stringify(value);

test('a failed request and a crash reach error monitoring, without token or phone number', async () => {
  const here = await visitAccount({
    tenant: 'au',
    prepare: (server, address) => {
      server.memory.of(newBuildKeys).SENTRY_DSN = monitoringAddress(address);
    },
  });
  const { page, server } = here;
  await openSettings(page);
  await page.getByTestId('btn-editPersonalInfo').click();
  await page.getByTestId('firstNameLabel').fill('Robin');
  // The number stands once with blanks and once without, and the last pattern covers both forms.
  const body = { message: 'No member has 0412 345 678', phoneNumber: '412345678' };
  server.memory.of(newFaults).push({ match: '/basic', status: 500, body });
  await page.getByTestId('save').first().click();

  const failure = await reportOf(here, 'No member has');
  assert.match(failure.message ?? '', /^\[500\] .*basic/);
  assert.equal(failure.environment, 'DEV_au');

  // The token is the one that the client really sent. The assert below keeps the later search from
  // looking for undefined.
  const call = server.memory.of(newSeenRequests).findLast(({ url }) => url.includes('/basic'));
  const token = call?.headers.authorization?.replace('Bearer ', '');
  assert.ok(token);
  // Things that the client could collect by itself: the page's address, a request, a console line.
  await page.evaluate(async (secret) => {
    history.replaceState(history.state, '', '?seen=in-the-address');
    await fetch('/flags/au?seen=in-a-request');
    console.error('in-the-console');
    // Thrown from a timer, the error has no caller that could catch it.
    setTimeout(() => {
      throw new Error(`Crashed with ${secret} for +61412345678`);
    });
    void Promise.reject(new Error('Dropped by au@example.com'));
  }, token);

  const crash = await reportOf(here, 'Crashed with');
  assert.equal(crash.level, 'fatal');
  await reportOf(here, 'Dropped by');

  const reports = server.memory.of(newErrorReports);
  assert.equal(reports.filter((one) => json(one).includes('Crashed with')).length, 1);
  assert.ok(!json(reports).includes(token));
  assert.doesNotMatch(json(reports), /412 ?345 ?678|au@example|in-the-|in-a-request/);
});
