/** Values for an event's placeholders, by their whole texts: `{ '%currency%': 'AUD' }`. */
export type Parameters = Record<string, unknown>;

/**
 * Gives every field whose value is a placeholder the parameter of that name, whatever its kind, or
 * nothing where there is none. Other values stay.
 */
export function replaceInline(
  fields: object | undefined,
  parameters: Parameters,
): Record<string, unknown> | undefined {
  if (!fields) return undefined;
  return Object.fromEntries(
    Object.entries(fields).map(([field, value]) => [
      field,
      typeof value === 'string' && value.includes('%') ? parameters[value] : value,
    ]),
  );
}

/** Fills placeholders within the texts of a JSON text; one without a parameter stays as it is. */
export function replaceInlineForAllNamedParams(json: string, parameters: Parameters): string {
  return json.replace(/%\w+%/g, (placeholder) => {
    const value = parameters[placeholder];
    if (value === undefined) return placeholder;
    const written = JSON.stringify(value);
    return typeof value === 'string' ? written.slice(1, -1) : written;
  });
}
