import { useSelector } from 'react-redux';

/** A picture of the CMS. Its address comes without a scheme. */
export interface CmsAsset {
  fields?: { file?: { url?: string } };
}

export type CmsFields = Record<string, CmsAsset | undefined>;

/** What the kit reads of slices that belong to the features above it; any of it may be missing. */
interface Surroundings {
  braintreePaymentReducer?: { fetchRecentPaymentMethodLoading?: boolean };
  contentReducer?: { isContentfulLoading?: boolean };
  moreReducer?: {
    isGetMoreContentLoading?: boolean;
    response?: { moreContent?: { fields?: CmsFields } };
  };
}

export const useSurroundings = <Value>(read: (state: Surroundings) => Value): Value =>
  useSelector((state) => read(state as Surroundings));

const noFields: CmsFields = {};

/** The market configuration: pictures and texts that marketing keeps for the whole country. */
export const useMarketFields = (): CmsFields =>
  useSurroundings((state) => state.moreReducer?.response?.moreContent?.fields) ?? noFields;
