/*
 * What editors write may be anything. A page's description, made of the kinds below, is both its type
 * and the check on it: a value of another kind counts as missing, which every reader bears. So a slip
 * costs that field and no more, and what no description names passes as it came.
 */

/** Gives nothing for a value of another kind. */
export type Kind<Value> = (value: unknown) => Value | undefined;

export type ValueOf<Of> = Of extends Kind<infer Value> ? Value : never;

type Description = Record<string, Kind<unknown>>;

/** What a record holds by its description. Editors may leave out anything. */
export type Described<By extends Description> = { [Name in keyof By]?: ValueOf<By[Name]> };

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Plain data, and whatever is only passed on. */
export const asWritten: Kind<Record<string, unknown>> = (value) =>
  isRecord(value) ? value : undefined;

/** Numbers of stores and the like are often kept as numbers. */
export const text: Kind<string> = (value) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

export const number: Kind<number> = (value) => {
  const known = typeof value === 'string' && value.trim() !== '' ? Number(value) : value;
  return typeof known === 'number' && Number.isFinite(known) ? known : undefined;
};

export const flag: Kind<boolean> = (value) => (typeof value === 'boolean' ? value : undefined);

export const texts: Kind<string[]> = (value) =>
  Array.isArray(value) ? value.flatMap((item) => text(item) ?? []) : undefined;

/** Lists are read by position, so what is no record leaves its place empty. */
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
