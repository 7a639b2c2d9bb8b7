/* Dates and amounts in words. Android's answers come from the same tables as those of Node. */
import { ask, start } from './outside';

const told = new Map<string, unknown>();

/**
 * The JSON text of all arguments is the key, so formatters with equal locales and options share
 * their answers.
 */
function intl<Answer>(...given: unknown[]): Answer {
  const key = JSON.stringify(given);
  if (!told.has(key)) {
    // Each new time or amount adds a key, so the full table is emptied at once; later questions
    // are simply asked again.
    if (told.size > 50_000) told.clear();
    told.set(key, ask('intl', ...given));
  }
  return told.get(key) as Answer;
}

type Locales = string | string[];

function formatOf(kind: 'DateTimeFormat' | 'NumberFormat') {
  const isForDates = kind === 'DateTimeFormat';
  // A date formatter called without a value means now. A `Date` becomes its milliseconds.
  const valueOf = (value?: Date | number) =>
    isForDates && value === undefined ? Date.now() : Number(value);

  class Format {
    readonly format: (value?: Date | number) => string;
    readonly formatToParts: (value?: Date | number) => unknown;
    readonly resolvedOptions: () => object;

    constructor(locales: Locales = start.locale, options?: object) {
      // The caller's options are spread last, so their own `timeZone` wins over the phone's.
      const zone = isForDates ? { timeZone: start.timeZone } : {};
      const given = [kind, locales, { ...zone, ...options }];
      // This object also stays in `told`, shared by equal formatters, which is why
      // `resolvedOptions` hands out copies.
      const resolved = intl<object>(...given, 'resolvedOptions');
      this.format = (value) => intl(...given, 'format', valueOf(value));
      this.formatToParts = (value) => intl(...given, 'formatToParts', valueOf(value));
      this.resolvedOptions = () => ({ ...resolved });
    }

    static supportedLocalesOf = (locales: Locales) => [locales].flat();
  }
  // The built-in classes can be called without "new".
  return new Proxy(Format, {
    apply: (_, _this, [locales, options]) => new Format(locales, options),
  });
}

const [DateTimeFormat, NumberFormat] = [formatOf('DateTimeFormat'), formatOf('NumberFormat')];
Object.assign(Intl, { DateTimeFormat, NumberFormat });

/**
 * The inner function needs its own `this`, the date. `standard` counts only when no options are
 * given: `{ month: 'long' }` yields the month alone.
 */
const dateText = (standard: object) =>
  function (this: Date, locales?: Locales, options?: object) {
    // `format` of an invalid date would throw a RangeError, while these methods of `Date` return
    // this text.
    if (Number.isNaN(Number(this))) return 'Invalid Date';
    return new DateTimeFormat(locales, options ?? standard).format(this);
  };
const day = { year: 'numeric', month: 'numeric', day: 'numeric' };
const time = { hour: 'numeric', minute: 'numeric', second: 'numeric' };

Object.assign(Date.prototype, {
  toLocaleDateString: dateText(day),
  toLocaleTimeString: dateText(time),
  toLocaleString: dateText({ ...day, ...time }),
});
Object.assign(Number.prototype, {
  toLocaleString(this: number, locales?: Locales, options?: object) {
    return new NumberFormat(locales, options).format(Number(this));
  },
});
