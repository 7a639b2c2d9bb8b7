/*
 * Shows the products of the exclusive category as a grid of cards under a banner. The categories
 * come from the store and are fetched here if there are none. A press opens the product once the
 * app is localized; before that it leads to choosing a store.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { fetchCurrentMenu, selectMenuCategories } from '@/features/menu';
import { selectIsLocalized } from '@/store/selectors';
import { translate } from '@/utils/language/translation';

import { DealCard, DealGrid, MenuBanner } from '../components/DealCard';
import { Page } from '../components/page';
import { useRewardsContentfulImages } from '../pictures';
import { exclusiveProducts } from '../rules/deals';
import { chooseStore, openProduct } from '../waysOn';

/** The menu's hidden category, to which only this page leads. */
export function ExclusivePartnerMenuContainer() {
  const dispatch = useDispatch();
  const isLocalized = useSelector(selectIsLocalized);
  const categories = useSelector(selectMenuCategories);
  const { rewardsSecretMenuGetEarlyAccessCardUri } = useRewardsContentfulImages();

  // After a link or a reload nobody has fetched the menu.
  const hasMenu = categories.length > 0;
  // If the fetch brings no categories, hasMenu stays false and the effect does not run again, so
  // an empty menu causes no endless fetching.
  useEffect(() => {
    if (!hasMenu) dispatch(fetchCurrentMenu());
  }, [dispatch, hasMenu]);

  return (
    <Page title={translate('exclusivePartnerMenu')} testID="page-exclusiveMenu">
      <MenuBanner uri={rewardsSecretMenuGetEarlyAccessCardUri} />
      <DealGrid>
        {exclusiveProducts(categories).map((product) => {
          // A product without items stands in for its own only item, so the first item always
          // exists for the card.
          const items = product.items.length > 0 ? product.items : [product];
          const [item] = items;
          return (
            <DealCard
              key={product.id}
              title={item.dname?.[0]?.value || item.name || product.name || ''}
              item={item}
              onPress={() => (isLocalized ? openProduct(product.code, items) : chooseStore())}
              testID={`deal-${item.id}`}
            />
          );
        })}
      </DealGrid>
    </Page>
  );
}
