import type { WrittenEntry } from './library';

/** What editors fill in by copying from a mail or a table, with the blanks and line ends around it. */
const pasted = new Set(['button', 'formField', 'tenders']);

/** An entry as people type it. */
export const asTyped = (entry: WrittenEntry): WrittenEntry =>
  pasted.has(entry.sys.contentType.sys.id)
    ? {
        ...entry,
        fields: Object.fromEntries(
          Object.entries(entry.fields).map(([name, value]) => [
            name,
            typeof value === 'string' ? ` ${value}\n` : value,
          ]),
        ),
      }
    : entry;
