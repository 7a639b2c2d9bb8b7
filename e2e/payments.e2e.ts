import { test } from 'node:test';

import { giftCardsOf } from '../backend/giftCards/ledger';
import { smallPhone, visit } from './harness';
import { insidesOf } from './insides';
import { answerGateway } from './steps/payments';

test('a guest buys a gift card at the second try, and checks its balance', async () => {
  const { page, server, photograph } = await visit({ tenant: 'in', viewport: smallPhone });
  await (await insidesOf(page)).evaluate(({ navigation }) => navigation.navigate('GiftCards'));
  const field = (name: string) => page.getByRole('textbox', { name }).filter({ visible: true });

  await page.getByRole('radio', { name: '₹500' }).waitFor();
  await photograph('gift-cards');
  await page.getByRole('radio', { name: '₹500' }).click();
  await field('Recipient’s email').fill('Friend@example.com');
  await field('Your full name').fill('Asha Rao');
  await field('Your email').fill('asha@example.com');
  await field('Your mobile number').fill('9876543210');
  await page.getByTestId('btn-continuePayment').click();
  await answerGateway(page, 'Decline');
  await page.getByText(/could not take your payment/).waitFor();
  await page.getByTestId('btn-continuePayment').click();
  await answerGateway(page);
  await page.getByText('Your gift is on its way').waitFor();
  await page.getByRole('button', { name: 'Buy another' }).click();

  const [bought] = giftCardsOf(server, 'in').filter(({ note }) => note.includes('friend@'));
  await page.getByTestId('btn-openCheckBalance').click();
  await field('Gift card number').fill(bought.number);
  await field('PIN').fill('000001');
  await page.getByTestId('btn-checkBalance').click();
  await page.getByText('The number or the PIN is wrong.').waitFor();
  await field('PIN').fill(bought.pin);
  await page.getByTestId('btn-checkBalance').click();
  await page.getByText('Balance: ₹500').waitFor();
  await photograph('gift-card-balance');
});
