/** "Free Small Fries Voucher" and "Small Fries" give the same title. */
export function formatVoucherTitle(name: string, free: string, voucher: string): string {
  // The words are removed here and added again below in the caller's wording, so a name that
  // already has them doesn't show them twice.
  const core = name.replace(/^\s*free\s+/i, '').replace(/\s+voucher\s*$/i, '');
  return `${free} ${core.trim() || 'MARROWICK'} ${voucher}`.toUpperCase();
}

/**
 * The capturing group makes `split` keep the placeholders as pieces of their own. Without the `g`
 * flag, `test` keeps no position between calls, so the pattern can be shared.
 */
const PLACEHOLDER = /(\$product_name|\$price|\$amount)/;
const USUAL_SENTENCE = 'Donate your reward, $product_name to the value of $price to Add Lumen.';

/**
 * The name and price are filled in after the split, so a "$price" inside a product's name stays
 * plain text. A template without a placeholder gives way to the usual sentence.
 */
export const getDonateItemTextParts = (template: string, name: string, price: string) =>
  (PLACEHOLDER.test(template) ? template : USUAL_SENTENCE)
    .split(PLACEHOLDER)
    .filter(Boolean)
    .map((piece) =>
      PLACEHOLDER.test(piece)
        ? { type: 'bold', value: piece === '$product_name' ? name : price }
        : { type: 'text', value: piece },
    );

type Said = { message?: unknown };

/**
 * The values are unknown because the answer isn't checked beforehand; only a text that isn't empty
 * is accepted as a reason.
 */
export interface Refusal extends Said {
  error?: Said;
  error_description?: unknown;
  errorMessage?: unknown;
  validationResult?: { overAll?: Said };
  data?: Said;
  errors?: Said[];
  detail?: unknown;
  title?: unknown;
}

/** Why the service refused a donation, from whichever field of the answer holds the reason. */
export const getDonateErrorMessage = (body: Refusal | null): string | undefined =>
  [
    body?.message,
    body?.error?.message,
    body?.error_description,
    body?.errorMessage,
    body?.validationResult?.overAll?.message,
    body?.data?.message,
    body?.errors?.[0]?.message,
    body?.detail,
    body?.title,
  ].find((text): text is string => typeof text === 'string' && text !== '');
