import { useSelector } from 'react-redux';

import { selectFlatMenu, selectMenuItem, useLack } from '@/features/menu';
import { cardAvailability, getProductContent, ProductListCard } from '@/features/product';
import type { MenuProduct } from '@/records/menu';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';

import type { CardHandlers } from '../hooks/useMenuCards';
import { isSecret, type Section } from '../rules/sections';
import { selectSecretMenuData, selectUIFlags, uriOf } from '../selectors';
import { goToPDP } from '../steps/openProduct';

interface Props {
  product: MenuProduct;
  index: number;
  /** None among the results of a search: each has its own category. */
  section?: Section;
  title?: string;
  handlers: CardHandlers;
}

export function MenuRow({ product, index, section, title, handlers }: Props) {
  const [item] = product.items;
  const { id } = item;
  const { mobilesecretmenuname } = useTenant();
  const { products, categoryMapById } = useSelector(selectFlatMenu);
  const own = useSelector((state: RootState) => selectMenuItem(state, id));
  const flags = useSelector(selectUIFlags);
  const locker = useSelector(selectSecretMenuData)?.productCardLockerIcon?.fields?.mobileImage;
  const category = section ?? categoryMapById?.[own?.categoryId ?? ''];
  // In the menu a dish is judged where it stands: its record names only one of its categories. Results
  // of a search stand nowhere, and their `product` has the item's id: the menu knows their places.
  const lack = useLack(section ? { ...item, parentID: product.id, categoryId: section.id } : own);
  const itemCategory = title ?? own?.categoryName ?? '';

  return (
    <ProductListCard
      propsForShowCard={{
        ...handlers,
        ...cardAvailability(lack),
        item: product,
        isFromPlp: true,
        content: getProductContent(id, products),
        sectionName: category?.id,
        itemCategory,
        productCardLockerIcon:
          category && isSecret(category, mobilesecretmenuname) ? uriOf(locker) : undefined,
        plpUIFlagsReducerData: flags,
        goToPDP: () => goToPDP(product, { categoryName: itemCategory, itemIndex: index }),
      }}
    />
  );
}
