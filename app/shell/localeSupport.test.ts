/*
 * Checks that the install changes only the en-US text with a time zone as its sole option.
 */
import { installLocaleSupport } from './localeSupport';

test('the time on a clock elsewhere is a text that makes a date again', () => {
  const moment = new Date('2026-01-31T15:05:09Z');
  const options = { timeZone: 'Asia/Tokyo' };
  // Taken before the install, which replaces the method for all dates.
  const [withHours, british] = [
    moment.toLocaleString('en-US', { ...options, hour: '2-digit' }),
    moment.toLocaleString('en-GB', options),
  ];
  installLocaleSupport();
  // Tokyo is nine hours ahead, so day and month turn too.
  expect(moment.toLocaleString('en-US', options)).toBe('2026-02-01 00:05:09');
  expect(moment.toLocaleString('en-US', { ...options, hour: '2-digit' })).toBe(withHours);
  expect(moment.toLocaleString('en-GB', options)).toBe(british);
});
