import { asyncStorageKeys } from '@/config/appConstants';
import { connectHelpers } from '@/utils/ports';

import { leavePaymentNotes, type PaymentNote, paymentNotes } from './paymentNotes';

const orders = paymentNotes<PaymentNote & { orderId: string; more?: string[] }>(
  asyncStorageKeys.ORDER_IN_PAYMENT,
);
const giftCards = paymentNotes<PaymentNote & { opened: { orderId: string }; gift?: object }>(
  asyncStorageKeys.GIFT_CARDS_IN_PAYMENT,
);
const become = (customerId: string) => connectHelpers({ authentication: () => ({ customerId }) });

test('who signs out leaves the ids of open payments, which lead nobody else', async () => {
  become('Mia');
  await orders.change(() => [{ orderId: '1', more: ['wrap'] }]);
  await giftCards.change(() => [{ opened: { orderId: '3' }, gift: { to: 'friend@example.com' } }]);
  await leavePaymentNotes('Mia');

  become('Tom');
  expect([await orders.read(), await giftCards.read()]).toEqual([[], []]);
  await orders.change((own) => [...own, { orderId: '4' }]);
  await giftCards.change(() => []);
  await leavePaymentNotes('Tom');

  become('Mia');
  expect(await orders.read()).toEqual([{ orderId: '1', leftBy: 'Mia' }]);
  expect(await giftCards.read()).toEqual([{ opened: { orderId: '3' }, leftBy: 'Mia' }]);
  await leavePaymentNotes('Mia', true);
  expect([await orders.read(), await giftCards.read()]).toEqual([[], []]);
});
