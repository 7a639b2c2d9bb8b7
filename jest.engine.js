/*
 * Takes away what the phones' script engine lacks, so that no test passes on code that fails there.
 * A browser has it all, and so has Node.
 */
delete Array.prototype.toSorted;
delete Response.json;
for (const reader of ['arrayBuffer', 'bytes', 'stream', 'text']) delete Blob.prototype[reader];

/** The plural rules are the app's own there (`app/shell/localeSupport.ts`). */
const known = [
  ...['Collator', 'DateTimeFormat', 'NumberFormat', 'PluralRules'],
  'getCanonicalLocales',
];
for (const name of Object.getOwnPropertyNames(Intl)) if (!known.includes(name)) delete Intl[name];

const READABLE = /^[+-]?\d{4,6}(-|T|$)|^\w{3}, \d\d? \w{3} \d{4} /;
const { parse } = Date;
Date.parse = (text) => (READABLE.test(text) ? parse(text) : Number.NaN);
