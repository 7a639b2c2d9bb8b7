/**
 * Locale support for countries that format more than plain English. Every engine that runs the app
 * formats numbers and dates itself; the smaller pieces that some phones lack are added here.
 */

type IntlParts = {
  getCanonicalLocales?: (locales?: string | readonly string[]) => string[];
  Locale?: unknown;
  PluralRules?: unknown;
};

const wallClock = new Map<string, Intl.DateTimeFormat>();

/** "fr-ca" becomes "fr-CA", "TH" becomes "th". */
function canonicalTag(tag: string): string {
  return tag
    .split('-')
    .map((part, index) => {
      if (index === 0) return part.toLowerCase();
      if (part.length === 4) return part[0].toUpperCase() + part.slice(1).toLowerCase();
      return part.length === 2 ? part.toUpperCase() : part.toLowerCase();
    })
    .join('-');
}

class PlainLocale {
  readonly baseName: string;
  readonly language: string;
  readonly region?: string;

  constructor(tag: string) {
    this.baseName = canonicalTag(tag);
    const [language, ...rest] = this.baseName.split('-');
    this.language = language;
    this.region = rest.find((part) => part.length === 2);
  }

  toString(): string {
    return this.baseName;
  }
}

/** English rules, which also serve the languages without plural forms. */
class EnglishPluralRules {
  select(count: number): 'one' | 'other' {
    return count === 1 ? 'one' : 'other';
  }

  resolvedOptions() {
    return { locale: 'en', pluralCategories: ['one', 'other'] };
  }
}

function addMissingPieces(): void {
  const intl = Intl as unknown as IntlParts;
  intl.getCanonicalLocales ??= (locales = []) =>
    (typeof locales === 'string' ? [locales] : locales).map(canonicalTag);
  intl.Locale ??= PlainLocale;
  intl.PluralRules ??= EnglishPluralRules;
}

/** The moment as a clock in `timeZone` shows it: "2026-01-31 09:05:00". */
function wallClockText(moment: Date, timeZone: string): string {
  let format = wallClock.get(timeZone);
  if (!format) {
    format = new Intl.DateTimeFormat('en-US', {
      timeZone,
      hourCycle: 'h23',
      calendar: 'gregory',
      year: 'numeric',
      month: '2-digit',
      day: '2-digit',
      hour: '2-digit',
      minute: '2-digit',
      second: '2-digit',
    });
    wallClock.set(timeZone, format);
  }
  const part = Object.fromEntries(
    format.formatToParts(moment).map(({ type, value }) => [type, value]),
  );
  return `${part.year}-${part.month}-${part.day} ${part.hour}:${part.minute}:${part.second}`;
}

/**
 * `toLocaleString('en-US', { timeZone })` gives a text that every engine can turn back into a
 * date; all other calls stay the platform's own.
 */
function makeWallClocksReadable(): void {
  const platformText = Date.prototype.toLocaleString;
  // eslint-disable-next-line no-extend-native
  Date.prototype.toLocaleString = function toLocaleString(
    this: Date,
    locales?: Intl.LocalesArgument,
    options?: Intl.DateTimeFormatOptions,
  ): string {
    const isWallClock =
      locales === 'en-US' && options?.timeZone && Object.keys(options).length === 1;
    return isWallClock
      ? wallClockText(this, options.timeZone as string)
      : platformText.call(this, locales, options);
  };
}

export function installLocaleSupport(): void {
  addMissingPieces();
  makeWallClocksReadable();
}
