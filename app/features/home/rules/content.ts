import type { CmsEntry } from '@/records/cms';

/* What marketing writes into the home page. Any field may be missing. */

export type Picture = CmsEntry<{
  file?: { url?: string; details?: { image?: { width?: number; height?: number } } };
}>;

export type CmsButton = CmsEntry<{
  buttonText?: string;
  url?: string;
  externalUrl?: string;
  /** The gift card's button spells it so. */
  externalurl?: string;
}>;

/** What analytics is told of a campaign. */
export interface Promotion {
  sys?: { type?: string };
  fields?: Record<string, string | number | undefined>;
}

/** What a tap on a slide or a banner goes by. */
export interface Campaign {
  name?: string;
  subHeadline?: string;
  externalUrl?: string;
  analyticsData?: Promotion;
}

export interface SlideFields extends Campaign {
  id?: string;
  title?: string;
  headline?: string;
  noteLine?: string;
  background?: string;
  textColor?: string;
  backgroundImageType?: string;
  bannerType?: string;
  videoFile?: CmsEntry<{ mp4File?: Picture }>;
  rnaImage?: Picture;
  showButton?: boolean | string;
  buttonType?: string;
  onClick?: string;
  textVerticalAlign?: string;
  subHeadlineTextSize?: string;
  disposition?: string[];
  includeTheseStoresOnly?: CmsEntry<{ storeId?: string; storeGroupId?: string }>[];
  startDate?: string;
  endDate?: string;
  applicableDays?: string[];
}

export type Slide = CmsEntry<SlideFields>;

export const urlOf = (picture?: Picture): string => picture?.fields?.file?.url ?? '';
