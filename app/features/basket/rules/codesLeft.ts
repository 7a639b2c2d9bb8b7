import { decrypt, encrypt } from '@/config/reader';
import { dealText } from '@/domain/coupons/texts';
import type { Basket } from '@/records/basket';

import { codesOf } from './changes';

type Code = [code: string, name: string];

/** A basket's codes, with the names by which customers know them. Undefined if there are none. */
export function sealCodes(basket: Partial<Basket>): string | undefined {
  const nameOf = (code: string) =>
    dealText(
      basket.discountLines?.find(({ couponCode, promoCode }) => (couponCode ?? promoCode) === code)
        ?.title,
    ) || code;
  const codes = codesOf(basket).map((code): Code => [code, nameOf(code)]);
  return codes.length > 0 ? encrypt(JSON.stringify(codes)) : undefined;
}

export function openCodes(sealed: string): Code[] {
  try {
    return JSON.parse(decrypt(sealed)) as Code[];
  } catch {
    return [];
  }
}
