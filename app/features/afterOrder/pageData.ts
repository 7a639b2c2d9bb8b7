import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { getCustomerInfo } from '@/auth/memberActions';
import { getContentCall } from '@/content/home/actions';
import { contentfulActions } from '@/content/keyedPages/slice';
import { selectIsLocalized, selectIsLoggedIn } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { pageBlocks } from '@/utils/cms/pageBlocks';
import { getContentFulObject } from '@/utils/cms/cmsQueries';
import { getCustomerIdFromToken, isValidAccessToken } from '@/utils/customer/customerClaims';

import type { TaxIdentity } from './rules/details';

/* What the pages of an order read of content and profile; any of it may be missing. */

/** It is part of the home page's content, which is missing when a browser has loaded another page. */
export function useTaxIdentity(): TaxIdentity {
  const dispatch = useDispatch();
  const blocks = useSelector(
    (state: RootState) => state.contentReducer.response.homeContentfulResp,
  );
  const loggedIn = useSelector(selectIsLoggedIn);
  const localized = useSelector(selectIsLocalized);
  const isMissing = !blocks;
  useEffect(() => {
    if (!isMissing) return;
    const contentFull = { content_type: 'landingPage', 'fields.channel': 'app', include: '5' };
    const userParams = { loggedIn, localized };
    dispatch(getContentCall({ object: getContentFulObject(), contentFull, userParams }));
  }, [isMissing, loggedIn, localized, dispatch]);
  return blocks?.find(({ fields }) => fields?.title === 'Store tax id')?.fields ?? {};
}

export const selectDonationTitle = ({ contentfulReducer }: RootState): string | undefined =>
  pageBlocks(contentfulReducer.response.foodDonation).at(0)?.headerTitle;

/** The CMS's texts for each status. Those for pickups and for deliveries share one field of the slice. */
export function useStatusContent(service: 'pickup' | 'delivery', isWanted: boolean) {
  const dispatch = useDispatch();
  const page = useSelector(
    ({ contentfulReducer }: RootState) => contentfulReducer.response.orderTracking,
  );
  useEffect(() => {
    if (!isWanted) return;
    const query = {
      content_type: 'supportContent',
      'fields.title': 'OrderTracking',
      'fields.service': service,
      include: '5',
    };
    dispatch(contentfulActions.fetch({ contentful: getContentFulObject(), query }));
  }, [service, isWanted, dispatch]);

  return page?.items?.[0]?.fields?.service === service ? pageBlocks(page) : [];
}

/** A new order changes a member's record: it is read again as the page opens. */
export function useCustomerRefresh(): void {
  const dispatch = useDispatch();
  const isLoggedIn = useSelector(selectIsLoggedIn);
  const refresh = useEffectEvent(() => {
    if (!isLoggedIn || !isValidAccessToken() || !getCustomerIdFromToken()) return;
    dispatch(getCustomerInfo({ updateUserData: true }));
  });
  useEffect(() => void refresh(), []);
}
