/*
 * Drives the account page in a browser and compares what it shows with the member's record in the
 * memory of the back end. A test opens a visit through visitAccount, goes to the settings, and
 * changes details through the same small helpers. Failures are queued in the server's memory just
 * before the step that should meet them, so their place in the order of calls matters. Where a
 * test compares the visit's problems with an empty list, it does so last, so that the whole visit
 * is covered.
 */
import { strict as assert } from 'node:assert';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { newFaults } from '../backend/control/faults';
import { customerOf } from '../backend/customers';
import { findByEmail, newMembers } from '../backend/identity/members';
import { subscriptionsOf } from '../backend/marketing/subscriptions';
import type { TenantCode } from '../backend/shared/tenants';
import { smallPhone, type Visit } from './harness';
import { insidesOf } from './insides';
import { openSettings, signInAs, signOut, visitAccount } from './steps/account';

const memberOf = ({ server }: Visit, tenant: TenantCode, who: string = tenant) =>
  findByEmail(server.memory.of(newMembers), tenant, `${who}@example.com`)!;

const edit = (page: Page) => page.getByTestId('btn-editPersonalInfo').click();
/**
 * More than one form can be open, each with its own button; the first belongs to the personal
 * details, and the anniversary test takes the last one instead.
 */
const save = (page: Page) => page.getByTestId('save').first().click();
/**
 * A string matches as a part of the value, whatever its case, so 'Priya' also finds 'Priya
 * Sharma'.
 */
const shown = (page: Page, text: string | RegExp) =>
  page.getByTestId('txt-personalInfoValue').filter({ hasText: text }).waitFor();

/**
 * Returns only once the new name is displayed, which is what lets callers reload the page or read
 * the record next.
 */
async function rename(page: Page, firstName: string) {
  await edit(page);
  await page.getByTestId('firstNameLabel').fill(firstName);
  await save(page);
  await shown(page, firstName);
}

test('a member of India reads the messages, changes details, and finds them after signing in again', async () => {
  const visited = await visitAccount({ tenant: 'in', viewport: smallPhone });
  const { page, server, photograph } = visited;
  await page.getByTestId('txt-messageCount').waitFor();
  await photograph('account-in');
  await page.getByRole('button', { name: /^Messages/ }).click();
  await page.getByRole('dialog').getByText('New on the menu').waitFor();
  await photograph('account-messages');
  await page.getByRole('button', { name: 'Close' }).click();
  // Reading the messages has to remove the count from the document, not just hide it behind the
  // dialog.
  await page.getByTestId('txt-messageCount').waitFor({ state: 'detached' });

  await openSettings(page);
  await page.getByRole('checkbox', { name: /^News from Vyn/ }).click();
  await photograph('account-in-settings');
  await page.getByTestId('btn-savePreferences').click();
  // A second save, right after that of the preferences: the reload then shows whether the ticked
  // box outlived both.
  await rename(page, 'Priya');
  await page.reload();
  await page.getByRole('checkbox', { name: /^News from Vyn/, checked: true }).waitFor();
  // The box shows what the page believes; the record shows what was really kept.
  const { basic } = customerOf(server, memberOf(visited, 'in').id);
  assert.deepEqual(basic.marketingPreferences, ['vyn-news']);

  await page.goto(`${visited.address}/account`);
  await signOut(page);
  await photograph('account-signed-out');
  await page.getByTestId('btn-secondButton').click();
  await signInAs(page, 'in@example.com');
  await page.getByRole('button', { name: /^Account tab/ }).click();
  await openSettings(page);
  // Asking for both names shows that editing the first one left the last name in place.
  await shown(page, 'Priya Sharma');
  assert.deepEqual(visited.problems, []);
});

test('a new first name leaves the number and the middle name as the service has them', async () => {
  const visited = await visitAccount({ tenant: 'za' });
  // The save changes this record in place, so basic shows the new values later on, while the phone
  // and middle name taken out of it below stay as they were before.
  const { basic } = customerOf(visited.server, memberOf(visited, 'za').id);
  const { phone, middleName } = basic;
  await openSettings(visited.page);
  await rename(visited.page, 'Lindiwe');
  assert.deepEqual([basic.firstName, basic.phone], ['Lindiwe', phone]);
  // The record keeps the international form: +27 there stands for the leading 0 of the 082 that
  // the form shows.
  assert.match(String(phone), /^\+27/);
  assert.equal(basic.middleName, middleName);
  // The form still shows the number as people of the country write it.
  await edit(visited.page);
  await visited.page
    .locator('input[autocomplete=tel]')
    .and(visited.page.locator('[value^="082"]'))
    .waitFor();
  assert.deepEqual(visited.problems, []);
});

test('a link to a field of the settings opens it, and leaves nothing of itself in the address', async () => {
  const { page, address } = await visitAccount({ tenant: 'au' });
  // Going to an address that differs only after the # would not load the page again; the blank
  // page in between makes the link start the app afresh.
  await page.goto('about:blank');
  await page.goto(`${address}/account#accountsettings?field=firstName`);
  await page.getByTestId('firstNameLabel').waitFor();
  assert.equal(new URL(page.url()).hash, '');
});

test('a new number counts after its code; three wrong codes and a taken number are said', async () => {
  const { page, problems, photograph } = await visitAccount({ tenant: 'au' });
  await photograph('account-au');
  // Opens the form anew each time, so it can only be called when the form of the previous number
  // has closed.
  const changeNumber = async (number: string) => {
    await edit(page);
    await page.getByPlaceholder('Mobile number*').fill(number);
    await save(page);
  };
  // insertText delivers all four digits in one input event, without key presses, so the page
  // itself has to take the whole code at once.
  const enter = async (code: string) => {
    await page.getByTestId('otp-text-input').first().click();
    await page.keyboard.insertText(code);
    await page.getByRole('button', { name: /^Confirm/ }).click();
  };
  await openSettings(page);
  await changeNumber('0400000001');
  await enter('1234');
  await shown(page, '0400 000 001');

  await changeNumber('0400000002');
  // Enters 0001 and 0002, for which the page counts (1/3) and (2/3); the third wrong code gets
  // another message.
  for (const attempt of [1, 2]) {
    await enter(`000${attempt}`);
    await page.getByText(`match. (${attempt}/3)`).waitFor();
  }
  await enter('0003');
  await page.getByText('Too many wrong codes').waitFor();
  // 0400000002 got no right code, so the number that was confirmed before it has to stay.
  await shown(page, '0400 000 001');
  assert.doesNotMatch(page.url(), /showWarningMessage/);

  await changeNumber('0412345699');
  await page.getByText('This number is already in use.').waitFor();
  await page.getByRole('button', { name: /^We use your number/ }).click();
  await photograph('account-taken');
  // While the form holds a number that is taken, it must not be possible to save it.
  assert.ok(await page.getByTestId('save').isDisabled());
  assert.deepEqual(problems, []);
});

test('a birth date is set once, not by a cancelled form, and no time zone moves it', async () => {
  // Vancouver is eight hours behind UTC in winter: midnight UTC on 1 March 1990 is 16:00 on 28
  // February there, so a date that passes through UTC would be shown a day early.
  const visited = await visitAccount({ tenant: 'ca', timezoneId: 'America/Vancouver' }, 'ca2');
  const { page, photograph } = visited;
  const pickDate = async () => {
    await edit(page);
    await page.getByRole('button', { name: 'Date of birth', exact: true }).click();
    await page.getByTestId('dateTimePicker').fill('1990-03-01');
    await photograph('account-picker');
    await page.getByRole('button', { name: 'Done' }).click();
  };
  await openSettings(page);
  await pickDate();
  await page.getByTestId('cancel').click();
  // Cancelling sends nothing by itself. Saving another field straight afterwards is what would
  // carry along a date that the form had secretly kept.
  await rename(page, 'Zoé');
  // Looked up once and compared twice: the second comparison sees the date because the save
  // changes this same object.
  const member = memberOf(visited, 'ca', 'ca2');
  assert.equal(member.birthYear, undefined);

  await pickDate();
  await save(page);
  await shown(page, '1 March 1990');
  await rename(page, 'Léa');
  await photograph('account-ca');
  // The parts are kept as text with their zeros: 1990-03-01 becomes '1990', '03' and '01'.
  assert.deepEqual([member.birthYear, member.birthMonth, member.birthDay], ['1990', '03', '01']);
  await edit(page);
  // Once set, the date must not be offered as a button any more, even with the form open.
  assert.equal(await page.getByRole('button', { name: '1 March 1990' }).count(), 0);
  assert.deepEqual(visited.problems, []);
});

test('an anniversary on 29 February outlives a failed refresh and the next save', async () => {
  const visited = await visitAccount({ tenant: 'jp', locale: 'ja-JP' });
  const { page, server, photograph } = visited;
  // Without exact, 月 would also match 2月, and 日 the button 記念日を追加.
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await openSettings(page);
  // Queued only once the settings are open, so that opening them is not what fails.
  server.memory.of(newFaults).push({ match: '/signed-in', cutOff: true });
  await edit(page);
  await press('記念日を追加');
  await page.getByLabel('記念日の名前').last().fill('うるう日');
  // The month comes before the day, and no year is chosen, so the days of February have to go up
  // to 29.
  for (const name of ['月', '2月', '日']) await press(name);
  await photograph('account-anniversary');
  await press('29');
  // Each form has its own "Save": what is typed into the other one waits for that.
  await page.getByTestId('firstNameLabel').fill('花子');
  await page.getByTestId('save').last().click();
  await shown(page, '2月 29日');
  await photograph('account-jp');
  // The error is closed only now, because the date had to appear without the refresh that was cut
  // off.
  await page.getByTestId('btn-errorModalClose').click();
  await save(page);
  await shown(page, '花子');
  await page.reload();
  await rename(page, '美咲');
  const { basic } = customerOf(server, memberOf(visited, 'jp').id);
  // The added date makes two. A later save that dropped or repeated it would give another number.
  assert.equal(basic.anniversaryDates?.length, 2);
});

test('the combined link sets both channels to what it names, and a failure changes nothing', async () => {
  const visited = await visitAccount({ tenant: 'za' }, 'za2');
  const { page, server, photograph } = visited;
  const kept = subscriptionsOf(server, memberOf(visited, 'za', 'za2'));
  // Reads the kept record again at each call, and copies the groups into an array so that they
  // compare by content.
  const held = () => [kept.email, [...kept.groups]];
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  // Meets the first reading of the subscriptions once, so the press on retry succeeds.
  server.memory.of(newFaults).push({ match: '/braze/subscriptions', status: 503, times: 1 });
  await openSettings(page);
  await page.getByTestId('btn-retrySubscriptions').waitFor();
  await photograph('account-za');
  await page.getByTestId('btn-retrySubscriptions').click();

  await press('Unsubscribe');
  await page.getByText('You are unsubscribed.').waitFor();
  assert.deepEqual(held(), [false, []]);

  server.memory.of(newFaults).push({ match: '/marketing/za/track', status: 503, times: 1 });
  await press('Subscribe');
  await page.getByText("We couldn't save that").waitFor();
  // Saving also sends what is still waiting for the marketing platform.
  await rename(page, 'Lindiwe');
  // The refused wish must not slip through with the later save of the name.
  assert.deepEqual(held(), [false, []]);

  await press('Subscribe');
  await page.getByText('You are subscribed.').waitFor();
  assert.deepEqual(held(), [true, ['sms-offers', 'sms-news']]);
  assert.deepEqual(visited.problems, []);
});

test('an account is deleted at the second try, and the way back leads home', async () => {
  const visited = await visitAccount({ tenant: 'au' });
  const { page, server, photograph } = visited;
  const remove = async () => {
    await page.getByTestId('btn-personalInfoDeleteAccount').click();
    await page.getByTestId('btn-confirmDeleteAccount').click();
  };
  await openSettings(page);
  // By its status, 202 with an empty body is a success, yet the page must not report the account
  // as deleted.
  server.memory.of(newFaults).push({ match: '/remove', status: 202, body: {}, times: 1 });
  await remove();
  await page.getByText("We couldn't delete your account").waitFor();
  await page.getByRole('button', { name: 'OK' }).click();

  await remove();
  await page.getByRole('heading', { name: 'Your account has been deleted' }).waitFor();
  await photograph('account-deleted');
  assert.equal(memberOf(visited, 'au'), undefined);
  // Going back must not reopen the settings of a member who no longer exists.
  await page.goBack();
  await page.getByRole('button', { name: /^Home tab selected/ }).waitFor();
  assert.deepEqual(visited.problems, []);
});

test('a member whose sign-in is refused goes on as a guest', async () => {
  const { page, server, problems } = await visitAccount({ tenant: 'in' });
  await openSettings(page);
  server.memory.of(newFaults).push({ match: '/signed-in', status: 403, times: 1 });
  // Nothing is changed in the form: saving it is enough to send the request that is refused.
  await edit(page);
  await save(page);
  await page.getByRole('heading', { name: 'Your sign-in has expired' }).waitFor();
  await page.getByTestId('btn-firstButton').click();
  await page.getByRole('button', { name: /^Home tab selected/ }).waitFor();
  assert.deepEqual(problems, []);
});

test('without consent the panel rests, and says why', async () => {
  const { page, photograph } = await visitAccount({ tenant: 'ca' });
  await openSettings(page);
  await page.getByTestId('btn-emailMarketing').waitFor();
  // Sent straight to the app's store after the button has appeared, so the open panel has to react
  // to the change.
  await (
    await insidesOf(page)
  ).evaluate(({ store }) =>
    store.dispatch({ type: 'UPDATE_BRAZE_SDK', payload: { brazeSdkEnabled: false } }),
  );
  await page.getByRole('link', { name: /allow/i }).waitFor();
  await photograph('account-consent');
  assert.ok(await page.getByTestId('btn-emailMarketing').isDisabled());
});
