/*
 * Fetches the courier's terms from the CMS and opens them in a popup. One effect asks for the
 * content when the order goes by courier; the answer arrives through the Redux store, and a second
 * effect reacts to it. Content that is already in the store opens the popup without waiting for
 * the new answer.
 */
import { useEffect, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { contentfulActions, selectContentfulResponse } from '@/content/keyedPages/slice';
import type { CmsEntry } from '@/records/cms';
import type { CourierTermsContent } from '@/records/cmsPages';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { FIELD_TITLE, UBER_EATS_ALERT } from '@/store/actionTypes';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { getContentFulObject } from '@/utils/cms/cmsQueries';

/**
 * The one list of text fields: the type below is derived from it and the copying loops over it, so
 * a new text needs adding here and in the popup that shows it.
 */
const TEXTS = [
  'firstHeadline',
  'secondHeadline',
  'thirdHeadline',
  'description',
  'moreInfoLink',
  'secondMainHeadline',
  'thirdTitle',
  'subTitle',
  'closeButtonText',
] as const;

type Texts = Partial<Record<(typeof TEXTS)[number], string>>;
export type CourierTerms = Texts & { mainImageSource?: string; deliveryVendorLogoSource?: string };

/**
 * A text that the entry lacks becomes an empty string, so each name in the list is present in the
 * result.
 */
const getUberTermsAnConditionsContentData = (entry: CourierTermsContent): CourierTerms => ({
  ...Object.fromEntries(TEXTS.map((name) => [name, entry[name] ?? ''])),
  mainImageSource: cmsPictureUri(entry.mianImage?.fields?.file?.url),
  deliveryVendorLogoSource: cmsPictureUri(entry.deliveryVendorLogo?.fields?.file?.url),
});

/** Shows the courier's terms, once a visit, as soon as the CMS has given them. */
export function useCourierTerms(isByCourier: boolean): void {
  const dispatch = useDispatch();
  const page = useSelector(selectContentfulResponse).uberTermsAndConditions?.items?.[0]?.fields;
  const entry = (page as { content?: CmsEntry<CourierTermsContent>[] } | undefined)?.content?.[0]
    ?.fields;
  // A ref and not state, as changing it needs no new render. It lasts as long as the component is
  // mounted.
  const wasShown = useRef(false);

  useEffect(() => {
    if (!isByCourier) return;
    const query = { content_type: 'supportContent', [FIELD_TITLE]: UBER_EATS_ALERT, include: '5' };
    dispatch(contentfulActions.fetch({ contentful: getContentFulObject(), query }));
  }, [dispatch, isByCourier]);

  useEffect(() => {
    if (!isByCourier || !entry || wasShown.current) return;
    // Set before navigating: a refetch can put a new `entry` object in the store and run this
    // effect again, which would otherwise open the popup a second time.
    wasShown.current = true;
    navigation.navigateToPopup(popUpNavigation.UberDriectTermsAndConditionsModal, {
      reset: true,
      disableBackButton: true,
      ...getUberTermsAnConditionsContentData(entry),
    });
  }, [isByCourier, entry]);
}
