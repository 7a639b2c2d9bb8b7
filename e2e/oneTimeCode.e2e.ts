import { strict as assert } from 'node:assert';
import { test } from 'node:test';

import { newFaults } from '../backend/control/faults';
import { newFlags } from '../backend/flags';
import { newKiosk } from '../backend/kiosk';
import { newTextMessages } from '../backend/oneTimeCodes/codes';
import { visit } from './harness';
import { becomeMember } from './steps/account';
import { fillGuestForm, openCheckout } from './steps/checkout';
import { addDish, menuOfStore } from './steps/menu';
import { openHomeTab } from './steps/tabs';

test('a guest proves a phone number, though one code is wrong and another never leaves', async () => {
  const { page, server, problems } = await visit({ tenant: 'za', path: menuOfStore('ZA101') });
  await addDish(page);
  await openCheckout(page);
  await fillGuestForm(page, '');
  const number = page.getByTestId('input-phoneNumber');
  await number.pressSequentially('0027821234567');
  assert.equal(await number.inputValue(), '082 123 4567');
  // Two digits were forgotten, and are put in before the last four.
  await number.fill('');
  await number.pressSequentially('08214567');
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
  const kiosk = () => server.memory.of(newKiosk);
  const { code } = kiosk();

  await page.getByTestId('enterCodeButton').click();
  await page.getByTestId('code-input').first().click();
  await page.keyboard.type(code.toLowerCase());
  await page.getByRole('button', { name: 'Connect to kiosk' }).click();
  await page.getByText('You are signed in at the kiosk.').waitFor();
  assert.equal(kiosk().greets, 'Ananya');
  await scan.waitFor();

  await scan.click();
  await page.getByRole('button', { name: 'Kiosk', exact: true }).click();
  await page.getByText('You are signed in at the kiosk.').waitFor();
  await scan.waitFor();
  assert.deepEqual(problems, []);
});
