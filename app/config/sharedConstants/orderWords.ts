/** What an order is and how far it has come. Compare in lower case where the word is stored so. */
export const orderWords = {
  // ---- Order types
  delivery: 'delivery',
  pickup: 'pickup',
  dineIn: 'dine-in',
  cateringType: 'catering',
  takeaway: 'takeaway',

  // Collection points of a pickup order.
  inStore: 'in-store',
  driveThruCollectionPoint: 'drive-thru',
  drive_thru: 'drive-thru',
  curbside: 'curb-side',

  // Names that analytics uses for the collection points.
  inStoreEvent: 'In Store',
  driveThruEvent: 'Drive Thru',

  switchDisposition: 'switchDisposition',

  // Reasons given to the prompt that clears the basket.
  editStore: 'editStore',
  editOrderType: 'editOrderType',
  cancel: 'cancel',

  specialEvent: 'festive-ordering',

  // ---- Order status
  staged: 'staged',
  accepted: 'accepted',
  posCompleted: 'sent-to-pos-completed',
  posFailed: 'sent-to-pos-failed',
  paymentFailed: 'payment-failed',
  readyForPosInjection: 'ready-for-pos-injection',
  created: 'created',
  checkedInStatus: 'checkedIn',
  checkedIn: 'checkedIn',
  checkedInCooking: 'checkedin-cooking',
  checkedInClosed: 'checkedin-closed',
  /** As the back end spells it: compared as stored, unlike its neighbours. */
  collectedStatus: 'CheckedIn-Closed',
  checkedInNotCollected: 'checkedin-not_collected',
  checkedInRemake: 'checkedin-remake',
  checkedInAbandoned: 'checkedin-abandoned',
  cancelledStatus: 'cancelled',
  cancelled: 'cancelled',
  refundSuccess: 'refund-success',
  refundProgress: 'refund-progress',
  refundFailed: 'refund-failed',

  invalidated: 'Invalidated',

  // Statuses of the rider.
  assigned: 'assigned',
  pickedUp: 'picked-up',
  outForDelivery: 'out for delivery',
  arrived: 'arrived',
  delivered: 'delivered',
  estimatedArrival: 'Estimated Arrival',
} as const;
