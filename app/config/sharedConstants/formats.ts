/** Formats, words of time, and separators. */
export const formats = {
  dateFormatYYYYMMDD: 'YYYY-MM-DD',
  timeFormatWithSecs24: 'HH:mm:ss',

  // Parts of the day.
  breakfastTime: 'Breakfast',
  lunch: 'Lunch',
  snack: 'Snack',
  dinner: 'Dinner',
} as const;
