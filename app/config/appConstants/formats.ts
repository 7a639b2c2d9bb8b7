// ---- Dates
export const DAY_MONTH_YEAR_FORMAT = 'DD-MM-YYYY';

// ---- Times
export const TIME_FORMAT_HOURS_MINS = 'HHmm';

// ---- Separators and signs
export const BULLET = '•';
export const SEPARATOR = '|';
export const MINUSWITHBRACES = '(-)';
