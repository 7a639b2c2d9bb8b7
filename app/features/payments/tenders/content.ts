import type { TenderFields } from '@/records/cmsPages';

export interface CmsFile {
  url?: string;
  contentType?: string;
  details?: { image?: { width?: number; height?: number } };
}

export interface TendersContent {
  items?: { fields: TenderFields }[];
}

export type TenderDisplay = ReturnType<typeof displayOf>;

/** The form in which names of tenders are compared. */
export function formatTenderName(name: string): string;
export function formatTenderName(name?: string | null): string | undefined;
export function formatTenderName(name?: string | null) {
  return name?.replace(/[\\_\-\s]/g, '').toLowerCase();
}

export const pictureOf = (file: CmsFile = {}) => ({
  /** As the CMS names it: `cmsPictureUri` makes the address. */
  imageSource: file.url ?? '',
  imageWidth: file.details?.image?.width ?? 0,
  imageHeight: file.details?.image?.height ?? 0,
  isSvgImage: file.contentType === 'image/svg' || file.contentType === 'image/svg+xml',
});

export const displayOf = (fields: TenderFields = {}) => ({
  displayFormat: fields.displayFormat ?? '',
  displayName: fields.displayName ?? '',
  ...pictureOf(fields.icon?.fields?.mobileImage?.fields?.file),
  title: fields.title ?? '',
  shortDescription: fields.shortDescription ?? '',
  upiOptions: (fields.upiOptions ?? []).flatMap(({ fields: { title, ...option } = {} }) =>
    title ? [{ fields: { title, ...option } }] : [],
  ),
});

export type RowLayout = 'only text' | 'only image' | 'image after text' | 'text after image';

/** A tender without a picture is named, whatever the CMS says: no row may be empty. */
export function layoutOf({ displayFormat, imageSource }: TenderDisplay): RowLayout {
  const format = imageSource ? displayFormat.toLowerCase() : 'only text';
  return format === 'only text' || format === 'only image' || format === 'image after text'
    ? format
    : 'text after image';
}

/** The text keys of the most common ways of paying, so that people can pay while the CMS fails. */
const ownNames: Record<string, string | undefined> = {
  creditcard: 'tenderCard',
  dgftcreditcard: 'tenderCard',
  paybycash: 'tenderCash',
  qrpay: 'tenderQr',
  upi: 'tenderUpi',
};

export function ownDisplayOf(name: string | undefined, translate: (key: string) => string) {
  const key = ownNames[name ?? ''];
  const title = key && translate(key);
  return displayOf({ title, displayName: title });
}

/**
 * What the gateways of India are told. They expect a tender's title with the CMS's capitals, but an editor
 * may have reworded it for customers.
 */
export const tenderNameOf = (tender: string, { title }: TenderDisplay): string =>
  title.toLowerCase() === tender.toLowerCase() ? title : tender;

/** How to draw the tender or card brand of a name that `formatTenderName` has made. */
export function PaymentTenderType(
  slice: { tendersContent?: TendersContent } | null | undefined,
  name: string | undefined,
): TenderDisplay {
  const entryBy = (field: 'orderServName' | 'title') =>
    slice?.tendersContent?.items?.find(
      ({ fields }) => formatTenderName(fields[field] ?? '') === name,
    );
  return displayOf((entryBy('orderServName') ?? entryBy('title'))?.fields);
}
