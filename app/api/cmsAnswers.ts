import { block, byContentType, type CmsEntry, entry } from '@/records/cms';
import * as pages from '@/records/cmsPages';
import { asWritten, type Kind, listOf } from '@/records/fields';
import { flexiblePage } from '@/records/flexiblePage';
import { blocksByType, landingPage, webPage } from '@/records/homePage';
import { marketConfig } from '@/records/market';

/** What the app reads of an entry, by the content type under which it asks for it. */
const kinds: Record<string, Kind<CmsEntry>> = {
  aggregatorImage: pages.aggregatorImage,
  appUpdate: pages.appUpdate,
  brandPage: entry({ body: listOf(entry(webPage)) }),
  cartPageAdditionalText: pages.chargePage,
  deliveryAggregatorServices: pages.deliveryAggregator,
  deliveryLocalization: entry({ data: asWritten }),
  fctLandingPage: flexiblePage,
  form: pages.form,
  imageMapComponent: pages.rewardsPictures,
  landingPage,
  marketConfig,
  offlineCouponPage: pages.offlineCouponPage,
  pdpSizeDescription: pages.sizeDescription,
  staticLandingPage: block,
  tenders: pages.tender,
};

const anyKind = byContentType({ ...blocksByType, ...kinds });

/**
 * Checks the entries of an answer against the fields that the app reads. Linked entries may be of
 * any content type: what is read of them depends on the field that links them.
 */
export function readEntries(entries: unknown[], query: Record<string, unknown>): CmsEntry[] {
  const kind =
    query.content_type === 'supportContent'
      ? pages.supportPages[String(query['fields.title'])]
      : kinds[String(query.content_type)];
  return listOf(kind ?? anyKind)(entries) ?? [];
}
