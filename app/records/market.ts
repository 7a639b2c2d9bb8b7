import { block, type CmsEntry, entry, image, picture } from './cms';
import { type Described, flag, listOf, number, text, type ValueOf } from './fields';

/** One icon of the tab bar, as marketing writes it. */
const trayIcon = entry({
  /** A tab, or another thing that the tab bar opens. */
  itemId: text,
  label: text,
  activeIcon: picture,
  defaultIcon: picture,
});

const navigationTray = { icons: listOf(trayIcon), showLabel: flag };
export type NavigationTray = Described<typeof navigationTray>;

const orderType = {
  Id: text,
  buttonText: text,
  dispositionType: text,
  displayIcon: flag,
  image: picture,
};
export type OrderTypeEntry = Described<typeof orderType>;

/** What the CMS says about a chooser, a picker or a bar. */
export const disposition = {
  title: text,
  name: text,
  headline: listOf(entry({ headline: text, subHeadline: text })),
  supportedDispositions: listOf(entry(orderType)),
  /** The order type whose button stands out. */
  colorfulButton: text,
  showDispositionImage: flag,
};
export type DispositionContent = Described<typeof disposition>;

const loyaltyColor = entry({ rank: text, colorValue: text });
export type LoyaltyColor = ValueOf<typeof loyaltyColor>;

/** A country's settings, pictures and links, as its editors keep them in the CMS. */
const market = {
  navigationTray: entry(navigationTray),
  header: entry({
    headerSection: listOf(block),
    subHeaderSection: listOf(block),
    accountLoyaltyColors: entry({ loyaltyColors: listOf(loyaltyColor) }),
  }),
  footer: entry({ footerContent: listOf(block) }),
  disposition: entry(disposition),
  account: entry({ pageLink: listOf(image) }),
  communicationPreferences: listOf(entry({ code: text, value: text, subValue: text })),
  contactUsInformation: entry({ contactUsNumber: text, contactUsDisplayText: text }),
  secretMenu: entry({
    bannerBackgroundType: text,
    bannerImage: picture,
    bannerVideo: entry({ mp4File: picture }),
    bannerLockerIcon: image,
    productCardLockerIcon: image,
  }),

  minAgeRequirement: number,
  mintsBeforePickupCheckinEnabled: number,
  autodetectDistance: number,

  logo: image,
  loaderImage: picture,
  whiteLoadingImage: picture,
  plpBackgroundImage: picture,
  plpEventBackgroundImage: picture,
  pdpBackgroundImage: picture,
  pdpEventBackgroundImage: picture,
  deliveryMapPin: picture,
  giftImage: picture,
  addLumenLogo: picture,
  addLumenImage: picture,
};
export type MarketFields = Described<typeof market>;

export const marketConfig = entry(market);
export type MarketConfigEntry = CmsEntry<MarketFields>;

export interface MarketContent {
  rootSysId?: string | null;
  moreContent?: MarketConfigEntry;
}
