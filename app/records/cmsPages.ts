import { button, type CmsEntries, type CmsEntry, entry, image, picture, richText } from './cms';
import {
  type Described,
  flag,
  type Kind,
  listOf,
  number,
  text,
  texts,
  type ValueOf,
} from './fields';

/** The answer for a small page: one entry, which lists its blocks. */
export type CmsPage<Block, Fields = object> = CmsEntries<
  CmsEntry<Fields & { content?: CmsEntry<Block>[] }>
>;

const pageOf = (content: Kind<CmsEntry>) => entry({ service: text, content: listOf(content) });

/** What the CMS holds for one status and kind of order. */
const status = {
  orderStatus: text,
  scheduleOrders: flag,
  /** If set, the text is only for orders that are collected at this point. */
  collectionPoint: text,
  headline: text,
  subHeadline: text,
  payOnArrival: flag,
  payOnArrivalSubheadline: text,
  icon: picture,
  confirmationEmailSubHeadline: text,
  buttonText: text,
  mainHeadingOne: text,
  mainHeadingTwo: text,
  /** The key of a text. */
  description: text,
};
export type StatusContent = Described<typeof status>;

/** The small print under the menu. */
const disclaimer = {
  richText,
  bannerText: text,
  bannerTextColor: text,
  bannerBackgroundColor: text,
};
export type Disclaimer = Described<typeof disclaimer>;

const utensil = { title: text, image: picture };
export type UtensilContent = Described<typeof utensil>;

const foodDonation = {
  headerTitle: text,
  displayRoundUpOption: flag,
  donationOptions: listOf(entry({ label: text, value: number })),
  cartLandingPopup: entry({
    display: flag,
    subtitle: text,
    displayText: text,
    footerText: text,
    roundUpText: text,
  }),
  other: entry({ display: flag, title: text, maxNumber: number }),
};
export type FoodDonationContent = Described<typeof foodDonation>;

/** What is said when a menu that is served for some hours only ends. */
const alert = {
  title: text,
  headline: text,
  subHeadline: text,
  image: picture,
  cta: button,
};
export type AlertContent = Described<typeof alert>;

const courierTerms = {
  firstHeadline: text,
  secondHeadline: text,
  thirdHeadline: text,
  description: text,
  moreInfoLink: text,
  secondMainHeadline: text,
  thirdTitle: text,
  subTitle: text,
  closeButtonText: text,
  mianImage: picture,
  deliveryVendorLogo: picture,
};
export type CourierTermsContent = Described<typeof courierTerms>;

/** The support pages by their title in the CMS. */
export const supportPages: Record<string, Kind<CmsEntry>> = {
  Alerts: pageOf(entry(alert)),
  FoodDonation: pageOf(entry(foodDonation)),
  NutritionAllergenDisclaimer: pageOf(entry(disclaimer)),
  OrderTracking: pageOf(entry(status)),
  PLPDisclaimer: pageOf(entry(disclaimer)),
  UberEatsAlert: pageOf(entry(courierTerms)),
  Utensils: pageOf(entry(utensil)),
};

const charge = { line: text, strikethroughValue: text, amount: text };
export type ChargeContent = Described<typeof charge>;
export const chargePage = entry(charge);

const formField = {
  name: text,
  type: text,
  dataType: text,
  label: text,
  required: flag,
  pattern: text,
  maxLength: number,
  phoneNumberMask: text,
  description: richText,
  rnaDescription: texts,
  links: listOf(entry({ linkText: text, externalurl: text })),
  values: texts,
  optionalDescription: richText,
  /** On a phone field: its button's text. If set, the number must be verified with a code. */
  buttonText: text,
};
export type FormFieldContent = Described<typeof formField>;
export const form = entry({ formField: listOf(entry(formField)) });

const couponPage = {
  bannerButtonText: text,
  bannerHeaderTextMobile: text,
  bannerHeaderTextDesktop: text,
};
export type CouponPageContent = Described<typeof couponPage>;
export const offlineCouponPage = entry(couponPage);

/** An app that pays through UPI. */
const upiOption = { title: text, mobileImage: picture };

/** How a way of paying presents itself. */
const tenderFields = {
  title: text,
  /** What orders and the back end call it. */
  orderServName: text,
  displayName: text,
  displayFormat: text,
  shortDescription: text,
  icon: image,
  upiOptions: listOf(entry(upiOption)),
};
export type TenderFields = Described<typeof tenderFields>;
export const tender = entry(tenderFields);

/** Another company that also delivers the chain's food. */
const aggregator = { name: text, link: text, logo: picture };
export type DeliveryAggregator = Described<typeof aggregator>;
export const deliveryAggregator = entry(aggregator);

const serviceIcon = entry({ category: text, mobileImage: picture });
export type ServiceIcon = ValueOf<typeof serviceIcon>;
/** Pictures for the delivery services of others. */
export const aggregatorImage = entry({ icons: listOf(serviceIcon) });

const updateFields = {
  updateIcon: image,
  backgroundImage: image,
  updateDescription: entry({ shortText: text, longText: text, richText, headline: text }),
  updateButton: button,
  cancelButton: button,
  appStoreUrl: text,
  playStoreUrl: text,
};
export type AppUpdateFields = Described<typeof updateFields>;
export const appUpdate = entry(updateFields);

const SIZE_KINDS = ['twoSizeNonBreakfast', 'twoSize', 'threeSize'];
const sizeTexts = SIZE_KINDS.flatMap((kind) =>
  [1, 2, 3].flatMap((place) => [`${kind}Title${place}`, `${kind}Description${place}`]),
);
/** What the sizes of a dish are called. */
export const sizeDescription = entry(Object.fromEntries(sizeTexts.map((name) => [name, text])));

/** The pictures that the CMS keeps in this entry. Other reward pictures may be in any entry. */
const rewardsFields = {
  imageOrIcon: listOf(picture),
  rewardsUsedTag: picture,
  rewardsUnavailableTag: picture,
};
export type RewardsPictures = Described<typeof rewardsFields>;
export const rewardsPictures = entry(rewardsFields);
