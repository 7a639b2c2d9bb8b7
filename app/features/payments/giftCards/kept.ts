import type { PaymentNote } from '@/auth/paymentNotes';
import type { PaymentResponse } from '@/records/payment';

import type { Gift } from '../rules/purchase';

/**
 * A purchase that was sent to the payment page. It stays on the device until the buyer has read how it
 * ended, for the app can be closed at any moment, and a bank approves when it likes.
 */
export interface KeptPurchase extends PaymentNote {
  /**
   * A digest of the form that was filled in. If the buyer closes the payment page and sends the same
   * form again, the same page opens. Removed when the page has ended, for it cannot be used again.
   */
  form?: string;
  gift?: Gift;
  opened: PaymentResponse;
  /** The gateway has taken the payment, and only the status tells how it ended. */
  isTaken?: boolean;
}

/** What stays of a purchase when its buyer signs out. The gift and the payment page do not. */
export const withoutGift = ({ opened, isTaken }: KeptPurchase): KeptPurchase => ({
  opened: { orderId: opened.orderId },
  isTaken,
});
