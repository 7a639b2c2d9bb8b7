/** Where the ten digits begin that keyboards of Japan, Thailand and India write. */
const zeros = ['０', '๐', '०'].map((zero) => zero.charCodeAt(0));

const asPlain = (digit: string): string => {
  const code = digit.charCodeAt(0);
  return String(code - Math.max(...zeros.filter((zero) => zero <= code)));
};

/** The digits of a text, whichever way a keyboard writes them. */
export const digitsOf = (text: string): string =>
  text.replace(/[０-９๐-๙०-९]/g, asPlain).replace(/\D/g, '');
