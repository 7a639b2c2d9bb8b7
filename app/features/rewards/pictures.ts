import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { imageEndPointURL } from '@/api/endpoints';
import { fetchRewardsAppImagesAndIcons, rewardsPicturesQuery } from '@/content/keyedPages/slice';
import type { CmsEntries } from '@/records/cms';
import type { RootState } from '@/store/types';
import { getContentFulObject } from '@/utils/cms/cmsQueries';
import { createImageUri, offersCardImage } from '@/utils/cms/imageUri';
import { tenantOption } from '@/utils/sharedState';

import type { Voucher } from './rules/collection';
import { isAbsolute } from './rules/coupons';
import { getRewardsContentfulImageUrls, imageUrlsOf } from './rules/pictures';

/** The CMS's entry of the pictures. A page that finds it missing asks for it. */
function usePicturesEntry(): CmsEntries | undefined {
  const dispatch = useDispatch();
  const { response, loading, error } = useSelector((state: RootState) => state.contentfulReducer);
  const entry = response.rewardsAppImagesAndIcons;
  const isNeeded = useIsFocused() && !entry;
  const hasAsked = useRef(false);
  useEffect(() => {
    // A newer request of this slice cancels the last one. So this one waits for any that is running, and
    // is sent again if it was cancelled.
    if (!isNeeded) hasAsked.current = false;
    else if (!loading && !(hasAsked.current && error)) {
      hasAsked.current = true;
      dispatch(fetchRewardsAppImagesAndIcons(getContentFulObject()));
    }
  }, [dispatch, isNeeded, loading, error]);
  return entry;
}

export const useRewardsContentfulImages = () => getRewardsContentfulImageUrls(usePicturesEntry());

export const useRewardsImages = () => imageUrlsOf(usePicturesEntry());

export async function fetchRewardsImagesFromContentful(): Promise<Record<string, string>> {
  const entries = await getContentFulObject()?.getEntries(rewardsPicturesQuery);
  return imageUrlsOf(entries as CmsEntries | undefined);
}

/** The address of a voucher's card; empty when it has no picture. */
export function getRewardImageUri({ picture }: Voucher): string {
  if (!picture) return '';
  if (isAbsolute(picture)) return picture.replace('/images/offers/detail/', '/images/offers/card/');
  const file = picture.trim().split('?')[0].split('/').at(-1) ?? '';
  const name = file.replace(/\.(jpe?g|png|webp)$/i, '');
  const tenantId = tenantOption('tenantId', '');
  return createImageUri(imageEndPointURL(), tenantId, '', name, '.png', offersCardImage, '1.00');
}
