import type { CmsBlock, CmsEntry, CmsImage, CmsPicture } from './cms';

/** One icon of the tab bar, as marketing writes it. */
export interface TrayIcon {
  fields?: {
    /** A tab, or another thing that the tab bar opens. */
    itemId?: string;
    label?: string;
    activeIcon?: CmsPicture;
    defaultIcon?: CmsPicture;
  };
}

export interface NavigationTray {
  icons?: TrayIcon[];
  showLabel?: boolean;
}

export interface OrderTypeEntry {
  Id?: string;
  buttonText?: string;
  dispositionType?: string;
  displayIcon?: boolean;
  image?: CmsPicture;
}

/** What the CMS says about a chooser, a picker or a bar. */
export interface DispositionContent {
  title?: string;
  name?: string;
  headline?: CmsEntry<{ headline?: string; subHeadline?: string }>[];
  supportedDispositions?: CmsEntry<OrderTypeEntry>[];
  /** The order type whose button stands out. */
  colorfulButton?: string;
  showDispositionImage?: boolean;
}

interface ClubPreference {
  code: string;
  value: string;
  subValue?: string;
}

/** A country's settings, pictures and links, as its editors keep them in the CMS. */
export type MarketFields = {
  navigationTray?: CmsEntry<NavigationTray>;
  header?: CmsEntry<{
    headerSection?: CmsEntry<CmsBlock>[];
    subHeaderSection?: CmsEntry<CmsBlock>[];
    accountLoyaltyColors?: CmsEntry<{ loyaltyColors?: LoyaltyColor[] }>;
  }>;
  footer?: CmsEntry<{ footerContent?: CmsEntry<CmsBlock>[] }>;
  disposition?: CmsEntry<DispositionContent>;
  account?: CmsEntry<{ pageLink?: CmsImage[] }>;
  communicationPreferences?: CmsEntry<ClubPreference>[];
  contactUsInformation?: CmsEntry<{ contactUsNumber?: string; contactUsDisplayText?: string }>;
  secretMenu?: CmsEntry<{
    bannerBackgroundType?: string;
    bannerImage?: CmsPicture;
    bannerVideo?: CmsEntry<{ mp4File?: CmsPicture }>;
    bannerLockerIcon?: CmsImage;
    productCardLockerIcon?: CmsImage;
  }>;

  minAgeRequirement?: number;
  mintsBeforePickupCheckinEnabled?: number | string;
  autodetectDistance?: number | string;

  logo?: CmsImage;
  loaderImage?: CmsPicture;
  whiteLoadingImage?: CmsPicture;
  plpBackgroundImage?: CmsPicture;
  plpEventBackgroundImage?: CmsPicture;
  pdpBackgroundImage?: CmsPicture;
  pdpEventBackgroundImage?: CmsPicture;
  deliveryMapPin?: CmsPicture;
  giftImage?: CmsPicture;
  addLumenLogo?: CmsPicture;
  addLumenImage?: CmsPicture;
};

export type LoyaltyColor = CmsEntry<{ rank?: string; colorValue?: string }>;

export type MarketConfigEntry = CmsEntry<MarketFields>;

export interface MarketContent {
  rootSysId?: string | null;
  moreContent?: MarketConfigEntry;
}
