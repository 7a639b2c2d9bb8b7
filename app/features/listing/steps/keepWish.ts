import { setFlagNonLocalizedAddCartAction } from '@/features/basket';
import { dispatchPlain } from '@/utils/sharedState';

import type { MenuLink } from '../rules/links';

/** What a link asks for before there is a store waits, and opens in that store's menu. */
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
