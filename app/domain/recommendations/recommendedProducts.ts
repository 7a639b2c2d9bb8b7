import { useQuery, type UseQueryResult } from '@tanstack/react-query';
import { useSelector } from 'react-redux';

import type { RootState } from '@/store/types';

import { directRequest, path } from '../requests/directRequest';
import { fetchItemExclusions } from '../requests/itemExclusions';
import { MenuContext } from './MenuContext';
import { selectType, type ItemDetails, type SelectedRecommendations } from './selectType';

interface ItemKey {
  tenantId: string;
  catalogName: string;
  itemId: string;
}

/** The catalogue's record of an item, with what the basket's store has run out of. */
async function fetchItemDetails(
  { tenantId, catalogName, itemId }: ItemKey,
  context: MenuContext,
): Promise<ItemDetails> {
  const exclusionsResponse = await fetchItemExclusions(context);
  const details = await directRequest<ItemDetails | null>(
    context,
    path`v1/catalogs/${tenantId}/${catalogName}/items/${itemId}`,
    { empty: null },
  );
  return details ? { ...details, exclusionsResponse } : {};
}

function useGetRecommendedProducts<Type extends string>(
  itemId: string,
  type: Type,
): UseQueryResult<SelectedRecommendations<Type>> {
  const context = useSelector((state: RootState) => MenuContext.getInstance(itemId, state));
  const { tenantId, catalogName = '' } = context;
  return useQuery({
    queryKey: ['recommendedProducts', tenantId, catalogName, itemId],
    queryFn: () => fetchItemDetails({ tenantId, catalogName, itemId }, context),
    enabled: Boolean(tenantId && catalogName && itemId),
    gcTime: 0,
    staleTime: 0,
    refetchOnMount: 'always',
    refetchOnWindowFocus: false,
    select: (details) => selectType(details, type, itemId, context),
  });
}

/**
 * What goes with an item: `data.recommendedItems` for "upsell" or "addons", or such a record for
 * each type under "all". What the store has run out of is missing.
 */
export const useGetRecommendedProductsUseCase = <Type extends string>(itemId: string, type: Type) =>
  useGetRecommendedProducts(itemId, type);
