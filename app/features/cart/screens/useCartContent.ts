/*
 * Fetches up to three small content pages for the cart and picks the needed parts out of the
 * shared content state. Each run of the effect dispatches at most one request, and the change of
 * `loading` at its end starts the run for the next page. The set in `asked` holds the titles
 * already requested during this visit.
 */
import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { contentfulActions } from '@/content/keyedPages/slice';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { pageBlocks } from '@/utils/cms/pageBlocks';
import { getContentFulObject } from '@/utils/cms/cmsQueries';
import { useLanguage } from '@/utils/language/translation';

/** Asks for the cart's small pages. They would cancel each other, so each waits for the one before. */
export function useCartContent(isFocused: boolean) {
  const dispatch = useDispatch();
  const language = useLanguage();
  const { cartPage, web } = useTenant().componentOptions;
  const { loading, response } = useSelector((state: RootState) => state.contentfulReducer);
  const { showUtensilsComponent, addVynFoodDonation } = cartPage;
  const { showDeliveryFee } = web.accountPage;
  const asked = useRef(new Set<string>());

  useEffect(() => {
    // Leaving the cart empties the set, so the next visit requests the pages again.
    if (!isFocused) asked.current.clear();
    if (!isFocused || loading) return;
    const pages = [
      { isWanted: showUtensilsComponent, type: 'supportContent', title: 'Utensils' },
      { isWanted: addVynFoodDonation, type: 'supportContent', title: 'FoodDonation' },
      { isWanted: showDeliveryFee, type: 'cartPageAdditionalText', title: 'Charge' },
    ];
    const next = pages.find(({ isWanted, title }) => isWanted && !asked.current.has(title));
    if (!next) return;
    // Marked before the request and not after its success. A page that fails is therefore skipped
    // for this visit, where it would otherwise be requested again each time `loading` ends.
    asked.current.add(next.title);
    const query = { content_type: next.type, 'fields.title': next.title, include: '5' };
    dispatch(contentfulActions.fetch({ contentful: getContentFulObject(), query }));
  }, [
    dispatch,
    isFocused,
    language,
    loading,
    showUtensilsComponent,
    addVynFoodDonation,
    showDeliveryFee,
  ]);

  return {
    utensils: pageBlocks(response.utensils),
    foodDonation: pageBlocks(response.foodDonation).at(0),
    charge: showDeliveryFee ? response.freeDeliveryContent?.items?.[0]?.fields : undefined,
  };
}
