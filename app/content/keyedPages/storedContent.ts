import { createSelector } from '@reduxjs/toolkit';

import type { CmsEntry } from '@/records/cms';
import type { CouponPageContent, FormFieldContent } from '@/records/cmsPages';
import type { RootState } from '@/store/types';

import type { PageKey } from './keys';
import { selectContentfulResponse } from './slice';

/*
 * Small pieces of content that the store already holds. Screens hand these functions to
 * `useSelector`, and so follow the content.
 */

const fieldsOf =
  <Fields>(key: PageKey) =>
  (state: RootState): Fields | undefined => {
    return selectContentfulResponse(state)?.[key]?.items?.[0]?.fields as Fields | undefined;
  };

const NO_TEXTS: CouponPageContent = {
  bannerButtonText: '',
  bannerHeaderTextMobile: '',
  bannerHeaderTextDesktop: '',
};

const getOfflineCouponLoginBanner = createSelector(
  fieldsOf<CouponPageContent>('OfflineCouponsContent'),
  (fields): CouponPageContent =>
    fields
      ? {
          bannerButtonText: fields.bannerButtonText,
          bannerHeaderTextMobile: fields.bannerHeaderTextMobile,
          bannerHeaderTextDesktop: fields.bannerHeaderTextDesktop,
        }
      : NO_TEXTS,
);

/** The texts that ask guests to sign in for the coupons used in a store. */
export const getOfflineCouponLoginBannerUseCase = getOfflineCouponLoginBanner;

interface SaveAddressField {
  name: string;
  label: string;
  type: string;
  isRequired: boolean;
  dataType: string;
  values: string[];
}

const GetRegisteredCheckoutSaveAddress = createSelector(
  fieldsOf<{ formField?: CmsEntry<FormFieldContent>[] }>('registeredCheckoutSaveAddress'),
  (fields): SaveAddressField[] =>
    (fields?.formField ?? []).map((entry) => {
      const { name, label, type, required, dataType, values } = entry?.fields ?? {};
      return {
        name: name ?? '',
        label: label ?? '',
        type: type ?? '',
        isRequired: required ?? false,
        dataType: dataType ?? '',
        values: values ?? [],
      };
    }),
);

/** The fields of the form in which members save an address during checkout. */
export const getRegisteredCheckoutSaveAddressUseCase = GetRegisteredCheckoutSaveAddress;
