/** Formats, words of time, and separators. */
export const formats = {
  momentWeekDay: 'dddd',
  dayformat: 'dddd',
  localeEn: 'en',
  everyDay: 'everyday',
  momentOf24HoursAndMinutes: 'HH:mm',
  dateTimeFormatHHmm: 'HHmm',
  dateTimeFormatHHmmss: 'HHmmss',
  dateFormatYYYYMMDD: 'YYYY-MM-DD',
  timeFormatWithSecs24: 'HH:mm:ss',
  am: 'am',
  pm: 'pm',
  minutes: 'minutes',
  enUs: 'en-US',

  // Parts of the day.
  breakfastTime: 'Breakfast',
  lunch: 'Lunch',
  snack: 'Snack',
  dinner: 'Dinner',

  commaSeparator: ',',
  pipeSeparator: '|',
  newLine: '\n',
  ellipsis: '...',
  zeroList: '(0)',
} as const;
