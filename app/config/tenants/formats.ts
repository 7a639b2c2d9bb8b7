/** How days and times are written, in the date library's signs. */
export const dateFormats = {
  /** End dates of coupons, deals and offers. */
  promoDateFormat: 'DD/MM/YY',
  /** Date … */
  pastOrderDateformat: 'MMM D, YYYY',
  /** … and time of past orders. */
  pastOrderTimeFormat: 'h:mma',
  /** Order date of the receipt after an order … */
  postOrderDateformat: 'MMM D, YYYY',
  /** … and the rows that say when it was placed and when it is due. */
  postOrder24HourTimeFormat: 'YYYY/MM/DD, HH:mm',
  /** Times of slots, stores and orders. */
  timeFormat: 'h:mm a',
  /** The same in capitals: for the banner of an order under way, catering, and limited slots. */
  timeFormatcaps: 'h:mm A',
  /** Times of scheduling texts and of the list of active orders. */
  orderTrackingtimeFormat: 'h:mma',
  /** Date and time on the delivery-tracking screen. */
  orderTrackingDateTimeFormat: 'D MMMM, hh:mma',
  /** Time … */
  startTimeFormat: 'h:mm',
  /** … and date of a chosen time slot. */
  startDateFormat: 'MMM D',
  /** Dates of the cards to order again. */
  reOrderCardDateFormat: 'dddd, MMM DD',
  /** Dates of the list of active orders. */
  activeOrderDateFormat: 'dddd DD/MM/YY',
  /** Month and day beside the word for today, and of catering orders. */
  cateringMonthDateFormat: 'MMMM DD',
};

/** All times on the 24-hour clock. */
export const clock24 = {
  is24HoursFormatEnabled: true,
  timeFormat: 'HH:mm',
  timeFormatcaps: 'HH:mm',
  pastOrderTimeFormat: 'HH:mm',
  orderTrackingtimeFormat: 'HH:mm',
  startTimeFormat: 'HH:mm',
  orderTrackingDateTimeFormat: 'D MMMM, HH:mm',
};
