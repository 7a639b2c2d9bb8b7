import { strict as assert } from 'node:assert';
import { test } from 'node:test';

import { newFaults } from '../backend/control/faults';
import { newKiosk } from '../backend/kiosk';
import { newTextMessages } from '../backend/oneTimeCodes/codes';
import { becomeMember, visit } from './harness';
import { insidesOf } from './insides';

test('a guest proves a phone number, though one code is wrong and another never leaves', async () => {
  const { page, server, problems } = await visit();
  await page.getByRole('button', { name: /^Home tab/ }).waitFor();
  const app = await insidesOf(page);
  // What the guest's form in the checkout does.
  await app.evaluate(({ store }) => store.dispatch({ type: 'GET_GUEST_OTP_TOKEN' }));
  await page.waitForFunction(
    ({ store }) => store.getState().guestOtpReducer.tokenResponse.access_token,
    app,
  );
  await app.evaluate(({ store, navigation }) => {
    const phoneNumber = '0412345678';
    const { access_token: accessToken } = store.getState().guestOtpReducer.tokenResponse;
    const form = { phoneNumber, setPhoneVerified() {}, setGuestOTPWarning() {} };
    const params = { isFromCheckout: true, updateProfileinfo: form };
    store.dispatch({
      type: 'GENERATE_OTP',
      payload: {
        accessToken,
        phone: phoneNumber,
        countrycode: '',
        sucessCallBack() {
          navigation.navigate('PopUp', { screen: 'ModalTwoFactorAuth', params });
        },
      },
    });
  });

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
  // As when it is pasted, or offered above the keyboard.
  await page.keyboard.insertText(text.slice(0, 4));
  await confirm.click();
  await page.getByRole('heading', { name: 'Checkout' }).waitFor();
  assert.deepEqual(problems, []);
});

test('a member signs a kiosk in, by its code and through the camera', async () => {
  const { page, server, problems } = await visit({ tenant: 'in' });
  await becomeMember(page);
  const account = page.getByTestId('btn-accountUserStatus');
  const app = await insidesOf(page);
  const kiosk = () => server.memory.of(newKiosk);
  const { code } = kiosk();

  await app.evaluate(({ navigation }) => navigation.navigate('LoyaltyEnterCode'));
  await page.getByTestId('code-input').first().click();
  await page.keyboard.type(code.toLowerCase());
  await page.getByRole('button', { name: 'Connect to kiosk' }).click();
  await page.getByText('You are signed in at the kiosk.').waitFor();
  assert.equal(kiosk().greets, 'Ananya');
  await account.waitFor();

  await app.evaluate(({ navigation }) => navigation.navigate('LoyaltyQRScanner'));
  await page.getByRole('button', { name: 'Kiosk', exact: true }).click();
  await page.getByText('You are signed in at the kiosk.').waitFor();
  await account.waitFor();
  assert.deepEqual(problems, []);
});
