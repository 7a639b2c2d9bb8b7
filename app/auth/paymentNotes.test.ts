/*
 * Takes one stored list through the sign-outs of two customers and checks what each of them can
 * read.
 */
import { connectHelpers } from '@/utils/ports';

import {
  leavePaymentNotes,
  type PaymentNote,
  paymentNotes,
  registerPaymentNotes,
} from './paymentNotes';

interface Note extends PaymentNote {
  id: string;
  food?: string;
}

const notes = paymentNotes<Note>('notes');
const become = (customerId: string) => connectHelpers({ authentication: () => ({ customerId }) });

test('who signs out leaves what a feature keeps of open payments, which leads nobody else', async () => {
  registerPaymentNotes('notes', ({ id }: Note) => ({ id }));
  become('Mia');
  await notes.change(() => [{ id: '1', food: 'wrap' }]);
  // The registered function returns only the id, so food is dropped, and leftBy 'Mia' is added.
  await leavePaymentNotes('Mia');

  become('Tom');
  expect(await notes.read()).toEqual([]);
  await notes.change((own) => [...own, { id: '2' }]);
  // Mia's hidden note survives this, because a note with another leftBy is passed through
  // unchanged.
  await leavePaymentNotes('Tom');

  become('Mia');
  expect(await notes.read()).toEqual([{ id: '1', leftBy: 'Mia' }]);
  await leavePaymentNotes('Mia', true);
  expect(await notes.read()).toEqual([]);
});
