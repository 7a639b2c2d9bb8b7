/*
 * Drives a browser through the one-time codes that prove a guest's phone number, sign a member in
 * at a kiosk and pay with a wallet. A visit hands over the page together with the server behind
 * it, and both work on one shared state: the server's memory. The tests write flags, faults and
 * token lifetimes there, and read back the codes to type and the requests that arrived. Two of
 * them hold back the renewal of a token, so that a second press falls into the wait.
 */
import { strict as assert } from 'node:assert';
import { test } from 'node:test';

import type { Locator } from 'playwright-core';

import { newFaults } from '../backend/control/faults';
import { newSeenRequests } from '../backend/control/requests';
import { newFlags } from '../backend/flags';
import { newTokenLifetimes } from '../backend/identity/tokens';
import { newKiosk } from '../backend/kiosk';
import { newTextMessages } from '../backend/oneTimeCodes/codes';
import { type Visit, visit } from './harness';
import { becomeMember } from './steps/account';
import {
  addPaymentMethod,
  fillGuestForm,
  openCheckout,
  pressPlaceOrder,
  progressPage,
} from './steps/checkout';
import { addDish, menuOfStore } from './steps/menu';
import { passTime } from './steps/pause';
import { chooseTender, fillPanel } from './steps/payments';
import { openHomeTab } from './steps/tabs';

test('a guest proves a phone number, though one code is wrong and another never leaves', async () => {
  const { page, server, problems } = await visit({ tenant: 'za', path: menuOfStore('ZA101') });
  await addDish(page);
  await openCheckout(page);
  await fillGuestForm(page, '');
  const number = page.getByTestId('input-phoneNumber');
  // The international prefix gives way to the local zero while typing: 0027 82 123 4567 has to end
  // up as 082 123 4567.
  await number.pressSequentially('0027821234567');
  assert.equal(await number.inputValue(), '082 123 4567');
  // Two digits were forgotten, and are put in before the last four.
  await number.fill('');
  await number.pressSequentially('08214567');
  // The caret moves over characters, not digits, so the blank that the field puts in counts as
  // well: five presses for 45 67, which leaves it right behind 082 1.
  for (let place = '45 67'.length; place > 0; place -= 1) await number.press('ArrowLeft');
  await page.keyboard.type('23');
  assert.equal(await number.inputValue(), '082 123 4567');
  await page.getByTestId('btn-sendCode').click();

  const cells = page.getByTestId('otp-text-input');
  const confirm = page.getByRole('button', { name: /^Confirm/ });
  await cells.first().click();
  await page.keyboard.type('0000');
  await confirm.click();
  await page.getByText("That code doesn't match. (1/3)").waitFor();

  // Has to be in place before the press, or a second code would go out. The first code must
  // survive this failure, as it is the one entered below.
  server.memory.of(newFaults).push({ match: 'otp-generate', status: 503 });
  await page.getByRole('button', { name: 'Send a new code' }).click();
  await page.getByText("We couldn't send a new code").waitFor();

  const [{ text }] = server.memory.of(newTextMessages);
  await cells.first().click();
  // In one go, as when a code is offered above the keyboard or pasted, here with a blank.
  await page.keyboard.insertText(`${text.slice(0, 2)} ${text.slice(2, 4)}`);
  await confirm.click();
  await page.getByTestId('btn-changePhone').waitFor();
  assert.deepEqual(problems, []);
});

test('a member signs a kiosk in, by its code and through the camera', async () => {
  const { page, server, problems } = await visit({
    tenant: 'in',
    prepare: ({ memory }) => {
      memory.of(newFlags)['componentOptions.app.home.isKioskLoginEnabled'] = true;
    },
  });
  await becomeMember(page);
  await openHomeTab(page);
  const scan = page.getByTestId('scanQRButton');
  // Looked up anew on each call, so that the check of the greeting sees the state after the
  // sign-in.
  const kiosk = () => server.memory.of(newKiosk);
  const { code } = kiosk();

  await page.getByTestId('enterCodeButton').click();
  await page.getByTestId('code-input').first().click();
  // Lower case on purpose: the code has to be accepted however it is typed.
  await page.keyboard.type(code.toLowerCase());
  await page.getByRole('button', { name: 'Connect to kiosk' }).click();
  await page.getByText('You are signed in at the kiosk.').waitFor();
  assert.equal(kiosk().greets, 'Ananya');
  await scan.waitFor();

  await scan.click();
  // Without the exact match, "Connect to kiosk" would fit this name too.
  await page.getByRole('button', { name: 'Kiosk', exact: true }).click();
  await page.getByText('You are signed in at the kiosk.').waitFor();
  await scan.waitFor();
  assert.deepEqual(problems, []);
});

/** Tokens that end before a code does. */
const shortTokens = ({ memory }: Visit['server']) => {
  memory.of(newTokenLifetimes).accessSeconds = 60;
};

/** The code has to wait for a new token, and its customer presses once more. */
async function pressTwice({ page }: Visit, button: Locator) {
  const renewal = page.waitForRequest(/\/token$/);
  let answerRenewal = () => {};
  const isPressed = new Promise<void>((resolve) => (answerRenewal = resolve));
  await page.route(/\/token$/, async (route) => {
    await isPressed;
    await route.continue();
  });
  await passTime(page, 1.5);
  await button.click();
  await renewal;
  // Forced, because a button that is disabled meanwhile would make the click wait for the renewal,
  // which itself waits for this click.
  await button.click({ force: true });
  answerRenewal();
}

const timesSent = ({ server }: Visit, path: string) =>
  server.memory.of(newSeenRequests).filter(({ url }) => url.includes(path)).length;

test('Thailand: a wallet’s code that waits for a token is sent once, and pays', async () => {
  const here = await visit({ tenant: 'th', path: menuOfStore('TH101'), prepare: shortTokens });
  const { page } = here;
  await addDish(page);
  await openCheckout(page);
  await fillGuestForm(page, '0898765432');
  await addPaymentMethod(page);
  await chooseTender(page, /TrueMoney/i);
  await fillPanel(page, '0898765432');
  await pressPlaceOrder(page);
  await page.getByTestId('otp-text-input').first().fill('1234');
  await pressTwice(here, page.getByTestId('submit_button_text'));
  await progressPage(page).waitFor();
  // One means that the held request did go out after the renewal, and that the second press added
  // none.
  assert.equal(timesSent(here, 'submittransaction'), 1);
});

test('a kiosk’s code that waits for a token is sent once', async () => {
  const here = await visit({
    tenant: 'in',
    prepare: (server) => {
      shortTokens(server);
      server.memory.of(newFlags)['componentOptions.app.home.isKioskLoginEnabled'] = true;
    },
  });
  const { page, server } = here;
  await becomeMember(page);
  await openHomeTab(page);
  await page.getByTestId('enterCodeButton').click();
  await page.getByTestId('code-input').first().click();
  await page.keyboard.type(server.memory.of(newKiosk).code);
  await pressTwice(here, page.getByTestId('connect-button'));
  await page.getByText('You are signed in at the kiosk.').waitFor();
  assert.equal(timesSent(here, 'kiosk-login'), 1);
});
