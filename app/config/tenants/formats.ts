/** Times on the 24-hour clock, wherever a country's record names a format that nothing reads. */
export const clock24 = {
  timeFormat: 'HH:mm',
  timeFormatcaps: 'HH:mm',
  pastOrderTimeFormat: 'HH:mm',
  orderTrackingtimeFormat: 'HH:mm',
  startTimeFormat: 'HH:mm',
  orderTrackingDateTimeFormat: 'D MMMM, HH:mm',
};
