import { useSelector } from 'react-redux';

import { dispositionTypeEvent } from '@/config/appConstants';
import { selectFlatMenu, selectMenuItem } from '@/features/menu';
import { availabilityOf, getProductContent, ProductListCard } from '@/features/product';
import type { MenuProduct } from '@/records/menu';
import { selectDisposition } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';

import type { CardHandlers } from '../hooks/useCardActions';
import { isSecret, type Section } from '../rules/sections';
import { goToPDP } from '../steps/openProduct';
import { selectSecretMenuData, selectUIFlags, uriOf } from '../surroundings';

interface Props {
  product: MenuProduct;
  index: number;
  /** None among the results of a search: each has its own category. */
  section?: Section;
  title?: string;
  handlers: CardHandlers;
}

const selectEventStock = (state: RootState) =>
  selectDisposition(state) === dispositionTypeEvent
    ? state.specialEventReducer.specialEventItemAvailability
    : undefined;

export function MenuRow({ product, index, section, title, handlers }: Props) {
  const [{ id }] = product.items;
  const { timeFormat, mobilesecretmenuname } = useTenant();
  const { products, categoryMapById } = useSelector(selectFlatMenu);
  const own = useSelector((state: RootState) => selectMenuItem(state, id));
  const eventStock = useSelector(selectEventStock);
  const flags = useSelector(selectUIFlags);
  const locker = useSelector(selectSecretMenuData)?.productCardLockerIcon?.fields?.mobileImage;
  const category = section ?? categoryMapById?.[own?.categoryId ?? ''];
  const itemCategory = title ?? own?.categoryName ?? '';

  return (
    <ProductListCard
      propsForShowCard={{
        ...handlers,
        ...availabilityOf(product, { category, eventStock, timeFormat }),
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
