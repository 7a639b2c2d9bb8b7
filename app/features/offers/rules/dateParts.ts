/**
 * Supplies the rules for picking a date in three separate fields: their order from a format
 * string, the options of each, and what a new choice does to the others. Selections and options
 * are the same plain strings, which lets withChoice look up the chosen day among the days of the
 * new month.
 */
export type DatePart = 'Day' | 'Month' | 'Year';
/** Empty for what is not chosen; the month by its English name. */
export type DateSelection = Record<Lowercase<DatePart>, string>;

export const noDate: DateSelection = { day: '', month: '', year: '' };
export const fieldOf = (part: DatePart) => part.toLowerCase() as Lowercase<DatePart>;

/**
 * The last year offered is thisYear minus this age. For a minimum age of 18 in 2026 the list runs
 * from 2008 back to 1904, 122 - 18 + 1 = 105 years.
 */
const OLDEST_AGE = 122;
const parts: Record<string, DatePart> = {
  dd: 'Day',
  mm: 'Month',
  yyyy: 'Year',
  d: 'Day',
  m: 'Month',
  y: 'Year',
};
/**
 * The order of the keys is also the order of the month options.
 */
const monthLengths: Record<string, number> = {
  January: 31,
  February: 29,
  March: 31,
  April: 30,
  May: 31,
  June: 30,
  July: 31,
  August: 31,
  September: 30,
  October: 31,
  November: 30,
  December: 31,
};

/** Every sequence of distinct tokens. */
const generateCombinations = (tokens: string[]): string[] =>
  tokens.flatMap((token) => [
    token,
    ...generateCombinations(tokens.filter((other) => other !== token)).map(
      (rest) => `${token}/${rest}`,
    ),
  ]);

export function parseDateStringFormat(format: string): DatePart[] {
  const pattern = format.toLowerCase();
  const supported = generateCombinations(Object.keys(parts));
  // Case does not matter, but the separator must be a slash and no token may repeat: 'YYYY/m/dd'
  // passes, 'dd-mm' and 'dd/dd' throw.
  if (!supported.includes(pattern)) {
    throw new Error(`Invalid date pattern. Supported patterns are: ${supported.join(', ')}`);
  }
  return pattern.split('/').map((token) => parts[token]);
}

/**
 * While no month is chosen, 31 days are offered.
 */
const getDaysInMonth = (month: string) =>
  Array.from({ length: monthLengths[month] ?? 31 }, (_, index) => String(index + 1));

export const getYearsArray = (minimumAge: number, thisYear: number) =>
  Array.from({ length: OLDEST_AGE - minimumAge + 1 }, (_, index) =>
    String(thisYear - minimumAge - index),
  );

export function optionsOf(
  part: DatePart,
  { month }: DateSelection,
  minimumAge: number,
  thisYear: number,
) {
  if (part === 'Day') return getDaysInMonth(month);
  return part === 'Month' ? Object.keys(monthLengths) : getYearsArray(minimumAge, thisYear);
}

/** The chosen day is unset if the new month does not have it. */
export function withChoice(selected: DateSelection, part: DatePart, value: string): DateSelection {
  const next = { ...selected, [fieldOf(part)]: value };
  // Day 31 is emptied by a change to April, whereas 29 survives one to February.
  return getDaysInMonth(next.month).includes(next.day) ? next : { ...next, day: '' };
}
