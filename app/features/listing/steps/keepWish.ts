import { setFlagNonLocalizedAddCartAction } from '@/features/basket';
import { dispatchPlain } from '@/utils/sharedState';

import type { MenuLink } from '../rules/links';

/** Keeps what a link asks for until the customer has a store, in whose menu it then opens. */
export function keepWish({ categoryName, itemName, action }: MenuLink): void {
  if (!categoryName) return;
  dispatchPlain(
    setFlagNonLocalizedAddCartAction({
      itemId: '',
      itemPrice: 0,
      itemName: itemName ?? '',
      catergoryName: categoryName,
      linkAction: action,
      setFlag: true,
    }),
  );
}
