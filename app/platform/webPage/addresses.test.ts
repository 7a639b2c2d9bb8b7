import { Linking } from 'react-native';

import { openPaymentApp } from './addresses';

test.each([
  ['upi://pay?pa=shop@bank', 'upi://pay?pa=shop@bank'],
  ['intent://pay?pa=shop@bank#Intent;scheme=upi;package=app.wallet;end', 'upi://pay?pa=shop@bank'],
  ['vyn://cart', undefined],
  ['javascript:alert(1)', undefined],
  ['intent://cart#Intent;scheme=vyn-au;end', undefined],
])('a payment page that leads to %s opens %s', async (address, opened) => {
  const open = jest.spyOn(Linking, 'openURL').mockReset().mockRejectedValue(new Error('No app'));
  const missing = await openPaymentApp(address);
  expect(open.mock.calls).toEqual(opened ? [[opened]] : []);
  expect(missing).toBe(opened && (address.includes('wallet') ? 'app.wallet' : 'upi'));
});
