/** Times on the 24-hour clock, wherever a country's record names a format. */
export const clock24 = {
  is24HoursFormatEnabled: true,
  timeFormat: 'HH:mm',
  timeFormatcaps: 'HH:mm',
  pastOrderTimeFormat: 'HH:mm',
  orderTrackingtimeFormat: 'HH:mm',
  startTimeFormat: 'HH:mm',
  orderTrackingDateTimeFormat: 'D MMMM, HH:mm',
};
