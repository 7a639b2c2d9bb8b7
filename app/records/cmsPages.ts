import type { CmsEntries, CmsEntry, CmsPicture, CmsRichText } from './cms';

/** The answer for a small page: one entry, which lists its blocks. */
export type CmsPage<Block, Fields = object> = CmsEntries<
  CmsEntry<Fields & { content?: CmsEntry<Block>[] }>
>;

/** What the CMS holds for one status and kind of order. */
export interface StatusContent {
  orderStatus?: string;
  scheduleOrders?: boolean;
  /** It is only for orders that are collected there. */
  collectionPoint?: string;
  headline?: string;
  subHeadline?: string;
  payOnArrival?: boolean;
  payOnArrivalSubheadline?: string;
  icon?: CmsPicture;
  confirmationEmailSubHeadline?: string;
  buttonText?: string;
  mainHeadingOne?: string;
  mainHeadingTwo?: string;
  /** The key of a text. */
  description?: string;
}

/** The small print under the menu. */
export interface Disclaimer {
  richText?: CmsRichText;
  bannerText?: string;
  bannerTextColor?: string;
  bannerBackgroundColor?: string;
}

export interface UtensilContent {
  title?: string;
  /** The untranslated word by which its basket line is found. */
  kind?: string;
  image?: CmsPicture;
}

export interface FoodDonationContent {
  headerTitle?: string;
  displayRoundUpOption?: boolean;
  donationOptions?: { fields: { label: string; value: number } }[];
  cartLandingPopup?: {
    fields?: { display?: boolean } & Partial<
      Record<'subtitle' | 'displayText' | 'footerText' | 'roundUpText', string>
    >;
  };
  other?: { fields?: { display?: boolean; title?: string; maxNumber?: number } };
}

export interface ChargeContent {
  line?: string;
  strikethroughValue?: string;
  amount?: string;
}
