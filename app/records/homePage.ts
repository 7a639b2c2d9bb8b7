import {
  button,
  byContentType,
  type CmsEntry,
  entry,
  image,
  picture,
  pictureFields,
  richText,
} from './cms';
import {
  asWritten,
  type Described,
  flag,
  type Kind,
  listOf,
  number,
  record,
  text,
  texts,
} from './fields';
import { pageModules } from './flexiblePage';
import { disposition } from './market';

/** What analytics is told of a campaign. The app passes the fields on without reading them. */
export interface Promotion {
  sys?: { type?: string };
  fields?: Record<string, string | number | undefined>;
}
const promotion: Kind<Promotion> = asWritten;

/** What a slide and a banner need when they are tapped: the link and the data for analytics. */
const campaign = { name: text, subHeadline: text, externalUrl: text, analyticsData: promotion };
export type Campaign = Described<typeof campaign>;

const slide = {
  ...campaign,
  id: text,
  title: text,
  headline: text,
  noteLine: text,
  background: text,
  textColor: text,
  backgroundImageType: text,
  bannerType: text,
  videoFile: entry({ mp4File: picture }),
  rnaImage: picture,
  /** Editors write either a switch or the word "yes". */
  showButton: ((value) =>
    typeof value === 'string' ? value.toLowerCase() === 'yes' : flag(value)) as Kind<boolean>,
  buttonType: text,
  onClick: text,
  textVerticalAlign: text,
  subHeadlineTextSize: text,
  disposition: texts,
  includeTheseStoresOnly: listOf(entry({ storeId: text, storeGroupId: text })),
  startDate: text,
  endDate: text,
  applicableDays: texts,
};
export type SlideFields = Described<typeof slide>;
export type Slide = CmsEntry<SlideFields>;

const slides = {
  carousalContent: listOf(entry(slide)),
  items: listOf(entry(slide)),
  animationSpeed: number,
};
export type SlidesContent = Described<typeof slides>;

const banner = {
  ...campaign,
  backgroundImageType: text,
  headline: text,
  noteLine: text,
  image: picture,
  showButton: flag,
  buttonText: text,
  internalUrl: text,
  textColor: text,
};
export type BannerContent = Described<typeof banner>;

const routingCard = {
  mobileImage: picture,
  headline: text,
  background: text,
  displayButton: flag,
  button,
};
export type RoutingCardContent = Described<typeof routingCard>;

const offer = {
  headline: text,
  description: text,
  mobileImage: picture,
  /** The picture above the promotions. */
  promoRewardsImageMobile: picture,
  button,
};
export type OfferContent = Described<typeof offer>;

const brand = {
  headline: text,
  icon: listOf(entry({ category: text, mobileImage: picture })),
  button,
};
export type BrandContent = Described<typeof brand>;

const signUp = {
  headline: text,
  subHeadline: text,
  subHeadline2: text,
  mobileImage: picture,
  icon: image,
  button,
};
export type SignUpContent = Described<typeof signUp>;

const giftCard = {
  headline: text,
  subHeadline: text,
  description: text,
  image: picture,
  button,
};
export type GiftCardContent = Described<typeof giftCard>;

/** A small web page. */
export const webPage = { title: text, html: richText, css: richText, javascript: richText };
export type WebPageContent = Described<typeof webPage>;

const storySlide = {
  appCardImage: picture,
  image: record({ url: text, fields: pictureFields }),
  imageUrl: text,
};
const story = {
  carousel: listOf(entry({ cards: listOf(record({ ...storySlide, fields: record(storySlide) })) })),
};
/** How the rewards programme introduces itself. */
export type StoryContent = Described<typeof story>;

/** Blocks that are found by their title or name, whatever their content type is called. */
const named = {
  ...disposition,
  // The invitation to sign in
  bgImage: picture,
  desktopImage: picture,
  mobileImage: picture,
  headingText: text,
  // The chain's registration for taxes
  storeTaxId: text,
  oldTaxId: text,
  taxId: text,
  taxIdChangeDate: text,
  // The chain's own page of questions
  externalurl: text,
  linkText: text,
};
export type NamedContent = Described<typeof named>;

export const blocksByType = {
  ...pageModules,
  carousalComponent: entry(slides),
  grid: entry(slides),
  singleBanner: entry(banner),
  routingComponent: entry({ routingContent: listOf(entry(routingCard)) }),
  limitedTimeOffers: entry(offer),
  brand: entry(brand),
  crmSignUp: entry(signUp),
  giftCard: entry(giftCard),
  staticBrandPage: entry(webPage),
  vynRewardsComponent: entry(story),
  fctPageModuleContentCardList: entry({ contentCardLocation: text }),
};

const homeBlock = byContentType(blocksByType, entry(named));

const smartBanner = { pages: texts, bannerImage: picture, externalUrl: text };
/** A campaign's banner on other pages. */
export type SmartBannerContent = Described<typeof smartBanner>;

/** The home page, with a list of blocks for each kind of customer. */
export const landingPage = entry({
  nonlocalizedguest: listOf(homeBlock),
  localizedguest: listOf(homeBlock),
  nonlocalizedauthenticated: listOf(homeBlock),
  localizedAuthenticated: listOf(homeBlock),
  smartBanner: entry(smartBanner),
});
