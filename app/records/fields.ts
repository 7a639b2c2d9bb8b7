/*
 * CMS editors can enter anything. The kinds below describe a page once, for the compiler and for a
 * check at run time. A value of the wrong kind counts as missing, so an editor's mistake costs only
 * that field. Fields that no description names are passed on unchecked.
 */

/** Returns undefined for a value of another kind. */
export type Kind<Value> = (value: unknown) => Value | undefined;

export type ValueOf<Of> = Of extends Kind<infer Value> ? Value : never;

type Description = Record<string, Kind<unknown>>;

/** A record with the described fields, any of which editors may have left out. */
export type Described<By extends Description> = { [Name in keyof By]?: ValueOf<By[Name]> };

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Any record, passed on unchecked. */
export const asWritten: Kind<Record<string, unknown>> = (value) =>
  isRecord(value) ? value : undefined;

/**
 * Numbers are accepted too: editors often enter store numbers and the like as numbers. Blanks and line
 * ends around a text mean nothing, but would make another word of a name, a link or a pattern.
 */
export const text: Kind<string> = (value) =>
  typeof value === 'string' || typeof value === 'number' ? String(value).trim() : undefined;

export const number: Kind<number> = (value) => {
  const known = typeof value === 'string' && value.trim() !== '' ? Number(value) : value;
  return typeof known === 'number' && Number.isFinite(known) ? known : undefined;
};

export const flag: Kind<boolean> = (value) => (typeof value === 'boolean' ? value : undefined);

export const texts: Kind<string[]> = (value) =>
  Array.isArray(value) ? value.flatMap((item) => text(item) ?? []) : undefined;

/** Lists are read by position, so an item that is not a record is replaced by an empty one. */
export const listOf =
  <Item extends object>(kind: Kind<Item>): Kind<Item[]> =>
  (value) =>
    Array.isArray(value) ? value.map((item) => kind(item) ?? ({} as Item)) : undefined;

/** Records may hold each other in a circle, so each is read once. */
export function record<By extends Description>(description: By): Kind<Described<By>> {
  const known = new WeakMap<object, Record<string, unknown>>();
  return (value) => {
    if (!isRecord(value)) return undefined;
    const earlier = known.get(value);
    if (earlier) return earlier as Described<By>;
    const read = { ...value };
    known.set(value, read);
    for (const [name, kind] of Object.entries(description)) {
      if (name in value) read[name] = kind(value[name]);
      if (read[name] === undefined) delete read[name];
    }
    return read as Described<By>;
  };
}
