/*
 * Reads the query parameters of a list request and applies them to entries that are already
 * written in one language. filterOf makes a single test out of the content type and the filters,
 * sorted orders what passes, selected trims the fields, and count reads the numbers for paging and
 * depth. Parameters that can't be understood end in an InvalidQuery, which answers with status
 * 400.
 */
import { Refusal } from '../shared/errors';
import { isPlainRecord, type WrittenEntry } from './library';

type Query = Record<string, string | undefined>;
type Test = (value: unknown, wanted: string) => boolean;

/**
 * Makes values comparable with query texts: true becomes 'true', a list gives the texts of its
 * parts, and a missing value gives none.
 */
const asTexts = (value: unknown): string[] =>
  Array.isArray(value) ? value.flatMap(asTexts) : value === undefined ? [] : [String(value)];

/**
 * The options are split at commas and trimmed. For a list, one common text is enough.
 */
const isOneOf: Test = (value, wanted) => {
  const options = wanted.split(',').map((option) => option.trim());
  return asTexts(value).some((text) => options.includes(text));
};

/** The operators that may follow a filter's path in brackets. Without one: equal values. */
const tests: Record<string, Test> = {
  '': (value, wanted) => asTexts(value).includes(wanted),
  // A missing field passes here and in nin, as it has no texts that could be equal.
  ne: (value, wanted) => !asTexts(value).includes(wanted),
  in: isOneOf,
  nin: (value, wanted) => !isOneOf(value, wanted),
  // Any wanted text but 'true' asks for the field to be missing. A null value counts as present.
  exists: (value, wanted) => (value !== undefined) === (wanted === 'true'),
  match: (value, wanted) =>
    asTexts(value).some((text) => text.toLowerCase().includes(wanted.toLowerCase())),
};

/**
 * These are handled elsewhere. A new setting must be added here, or filterOf refuses it as an
 * unknown filter.
 */
const settings = [
  'access_token',
  'content_type',
  'include',
  'limit',
  'locale',
  'order',
  'select',
  'skip',
];

class InvalidQuery extends Refusal {
  constructor(message: string) {
    super(400, 'InvalidQuery', message, { sys: { type: 'Error', id: 'InvalidQuery' } });
  }
}

/** The filters of a query as one test. Parameters that the CMS does not know are refused. */
export function filterOf(query: Query): (entry: WrittenEntry) => boolean {
  // Names are checked here, once per query, so a wrong one is refused even when there are no
  // entries. Filters with an empty value are dropped.
  const filters = Object.entries(query)
    .filter(([name, wanted]) => !settings.includes(name) && wanted)
    .map(([name, wanted]) => {
      // 'fields.title[in]' gives the path 'fields.title' and the operator 'in'; without brackets
      // the operator is empty and means equality. A name of another form leaves the path
      // undefined.
      const [, path, operator = ''] = /^((?:sys|fields)\.[\w.]+)(?:\[(\w+)\])?$/.exec(name) ?? [];
      if (!path || !(operator in tests)) {
        throw new InvalidQuery(`The query parameter "${name}" is not known`);
      }
      if (path.startsWith('fields.') && !query.content_type) {
        throw new InvalidQuery(`The filter "${name}" needs a content_type`);
      }
      return (entry: WrittenEntry) => tests[operator](valueAt(entry, path), wanted ?? '');
    });
  return (entry) =>
    (!query.content_type || entry.sys.contentType.sys.id === query.content_type) &&
    filters.every((passes) => passes(entry));
}

/**
 * Follows the path through plain records only. A missing step, or one that leads into a list,
 * gives undefined instead of an error.
 */
function valueAt(entry: WrittenEntry, path: string): unknown {
  return path
    .split('.')
    .reduce<unknown>((value, name) => (isPlainRecord(value) ? value[name] : undefined), entry);
}

export function sorted(entries: WrittenEntry[], order: string | undefined): WrittenEntry[] {
  if (!order) return entries;
  // '-sys.updatedAt,fields.title' sorts by time, latest first, and then by title where times are
  // equal.
  const keys = order.split(',').map((key) => ({
    path: key.replace(/^-/, ''),
    direction: key.startsWith('-') ? -1 : 1,
  }));
  return [...entries].sort((a, b) => {
    for (const { path, direction } of keys) {
      const [left, right] = [valueAt(a, path), valueAt(b, path)];
      // Two numbers compare by size, so 9 comes before 10. Anything else compares as text, with
      // missing values as empty text.
      const difference =
        typeof left === 'number' && typeof right === 'number'
          ? left - right
          : String(left ?? '').localeCompare(String(right ?? ''));
      if (difference !== 0) return difference * direction;
    }
    // Equal entries keep the order in which they came, because the sort is stable.
    return 0;
  });
}

/** Keeps the selected fields. `sys` always stays: without it links could not be followed. */
export function selected(entry: WrittenEntry, select: string | undefined): WrittenEntry {
  // 'sys.id,fields.title' keeps only the title among the fields. No selection, or a plain
  // 'fields', keeps them all.
  const names = (select ?? 'fields').split(',').map((name) => name.trim());
  if (names.includes('fields')) return entry;
  const fields = Object.fromEntries(
    Object.entries(entry.fields).filter(([name]) => names.includes(`fields.${name}`)),
  );
  return { ...entry, fields };
}

/**
 * A missing or empty parameter gives the fallback. A number out of range is refused, not cut down:
 * with most at 10, 11 throws.
 */
export function count(query: Query, name: string, fallback: number, most: number): number {
  const text = query[name];
  if (!text) return fallback;
  const value = Number(text);
  if (Number.isInteger(value) && value >= 0 && value <= most) return value;
  throw new InvalidQuery(`${name} must be a whole number from 0 to ${most}`);
}
