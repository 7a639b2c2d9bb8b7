/** What an order is and how far it has come. Compare in lower case where the word is stored so. */
export const orderWords = {
  // ---- Order types
  delivery: 'delivery',
  pickup: 'pickup',
  dineIn: 'dine-in',
  cateringType: 'catering',

  // Collection points of a pickup order.
  inStore: 'in-store',
  driveThruCollectionPoint: 'drive-thru',
  curbside: 'curb-side',

  // ---- Order status
  staged: 'staged',
  accepted: 'accepted',
  posCompleted: 'sent-to-pos-completed',
  posFailed: 'sent-to-pos-failed',
  paymentFailed: 'payment-failed',
  refundSuccess: 'refund-success',
} as const;
