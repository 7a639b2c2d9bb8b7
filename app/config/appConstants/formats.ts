// ---- Dates
export const YEAR_MONTH_DATE_FORMAT = 'YYYY-MM-DD';
export const YEAR_MONTH_DATE_FORMAT_NO_DASH = 'YYYYMMDD';
/** With slashes, whatever the name says. */
export const YEAR_MONTH_DATE_FORMAT_WITH_DASH = 'YYYY/MM/DD';
export const DAY_MONTH_YEAR_FORMAT = 'DD-MM-YYYY';
export const dateFormatString = 'DD/MM/YYYY';
export const cateringMonthDateFormatString = 'MMMM DD';
export const FULL_MONTH_DATE_FORMAT = 'MMMM DD';
export const MONTH_DATE_FORMAT = 'MMM DD';
export const FULFILLMENT_DATETIME_FORMAT = 'YYYY-MM-DDTHH:mm:ssZ';
export const POST_ORDER_DATE_TIME_FORMAT = 'dddd D MMMM, hh:mma';
export const POST_ORDER_SCHEDULED_TIME_FORMAT = 'D MMMM, hh:mma';
export const POST_ORDER_MONTH_DAY_FORMAT = 'MMMM D';
export const POST_ORDER_SCHEDULED_TIME_FORMAT_24_HOUR = 'YYYY/MM/DD, HH:mm';
export const CURRENT_WEEK_DAY = 'dddd';
export const CURRENT_DATE_FORMAT = 'D MMMM YYYY';

// ---- Times
export const TIME_FORMAT_HOURS_MINS = 'HHmm';
export const TIME_FORMAT_HOURS_MINS_SECS = 'HHmmss';
export const TIME_FORMAT_HOURS_MINS_WITH_COLON = 'HH:mm';
export const TIME_FORMAT_HOURS_MINS_WITH_AM_PM = 'h:mm a';
export const TIME_FORMAT_HOURS_MINS_WITH_AM_PM_TWO_DIGITS = 'hh:mm a';
export const ZERO_SECS = '00';
export const ZERO_MINS = ':00';
export const UTC = 'UTC';
export const TWO_DIGIT = '2-digit';

// ---- Units of date arithmetic
export const DAY = 'day';
export const MONTH = 'month';
export const MINUTES = 'minutes';

// ---- Placeholders that texts of the CMS carry
export const CATEGORY_NAME_FORMAT = '%categoryName%';
/** Tracking texts are cut at this mark; a piece that equals one of the words below is filled in. */
export const ORDER_STATUS_SPLIT_FORMAT = '##';
export const STORE_NAME = 'storename';
export const TIME = 'time';
export const ORDER_ID = 'orderid';
export const DAY_MONTH_TIME_STAMP_FORMAT = 'fullLengthDate';
export const TIME_STAMP_FORMAT = 'shortLengthDate';
export const TOTAL_AMOUNT_FORMAT = 'totalAmount';
export const CAR_NUMBER = 'carNumber';

// ---- Global expressions, for replacing only: they keep their position from one test to the next
export const CUSTOMER_NAME_REGEX = /##customerName##/g;
export const nonNumericRegex = /\D/g;
export const SPACE_REGEX = /\s/g;
/** Together these turn 1130 into 11:30. */
export const timeRegex = /\b(\d{1,2})(\d{2})/g;
export const replaceTimeFormat = '$1:$2';

export const DEFAULT_PHONE_NUMBER_MASK = '[0000000000]';

// ---- Separators and signs
export const HYPHEN = '-';
export const COMMA = ', ';
export const SPACE = ' ';
export const BULLET = '•';
export const SEPARATOR = '|';
export const BULLET_POINT = '●';
export const PLUS = '+';
export const MINUS = '-';
export const MINUSWITHBRACES = '(-)';
export const ZERO = '0';
