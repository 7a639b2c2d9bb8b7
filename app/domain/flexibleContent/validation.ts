/** The given fields, known to be there and not empty. */
type Complete<Fields, Name extends keyof Fields> = Fields & {
  [Field in Name]-?: NonNullable<Fields[Field]>;
};

/** Fails with a list of everything that is missing. Empty texts count as missing too. */
export function requireFields<Fields extends object, Name extends keyof Fields & string>(
  kind: string,
  content: Fields | null | undefined,
  names: Name[],
): Complete<Fields, Name> {
  if (!content) throw new Error(`Invalid ${kind}: contentData is null or undefined`);
  const missing = names.filter((name) => !content[name]);
  if (missing.length === 0) return content as Complete<Fields, Name>;
  throw new Error(`Invalid ${kind}: ${missing.map((name) => `${name} is missing`).join(', ')}`);
}
