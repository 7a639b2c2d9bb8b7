/** By weekday, Sunday first; the last entry stands for every day. */
export const days: readonly string[] = [
  'SUNDAY',
  'MONDAY',
  'TUESDAY',
  'WEDNESDAY',
  'THURSDAY',
  'FRIDAY',
  'SATURDAY',
  'EVERYDAY',
];
/** First part of a store's status message when it takes no orders from the app. */
export const onLineOrderUnavailable: readonly string[] = ['TECHNICAL_SHUTDOWN', 'STORE_NOT_ALIVE'];
export const HOLIDAYS = 'Holidays';
/** Opening and closing time of a day on which the store stays closed. */
export const zeroTime = '00:00';
export const zeroTimeWithoutColon = '0000';
export const timeHHmmFormatRegex = /^\d{2}:\d{2}$/;
