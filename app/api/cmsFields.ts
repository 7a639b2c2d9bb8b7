/*
 * What editors write is held against what the app reads. A field of another kind counts as missing,
 * which every reader bears: so a slip in the CMS costs that field and no more.
 */

/** Gives nothing for what is malformed. */
type Reader = (value: unknown) => unknown;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const text: Reader = (value) => (typeof value === 'string' ? value : undefined);
const flag: Reader = (value) => (typeof value === 'boolean' ? value : undefined);
const number: Reader = (value) =>
  typeof value === 'number' || (text(value) && Number.isFinite(Number(value))) ? value : undefined;
/** A linked entry or picture, or plain data. */
const record: Reader = (value) => (isRecord(value) ? value : undefined);
const richText: Reader = (value) =>
  isRecord(value) && Array.isArray(value.content) ? value : undefined;
const texts: Reader = (value) =>
  Array.isArray(value) ? value.filter((item) => typeof item === 'string') : undefined;
/** Pages are read by position, so what is no entry leaves its place empty. */
const records: Reader = (value) =>
  Array.isArray(value) ? value.map((item) => record(item) ?? {}) : undefined;

const kinds: [Reader, string][] = [
  [
    flag,
    `display displayButton displayIcon displayRoundUpOption isAppCentered isTab isWebCentered
    payOnArrival required scheduleOrders showAddToCartPlusIcon showCalories showDiscount
    showButton showDispositionImage showLabel showMoreInfoButton showServing showStrikeOffPrice showVegButton`,
  ],
  [
    number,
    `animationSpeed autodetectDistance discount index maxLength maxNumber minAgeRequirement
    mintsBeforePickupCheckinEnabled price quantity`,
  ],
  [richText, 'answer css fctText html javascript optionalDescription richText'],
  [texts, 'applicableDays listText pages rnaDescription topics values'],
  [
    records,
    `allowedLanguages body cards carousalContent carousel column1 column2 communicationPreferences
    content donationOptions faqTopics footerContent formField headerSection icons imageMap
    imageOrIcon includeTheseStoresOnly items links listOfCtas localizedAuthenticated localizedguest
    loyaltyColors modules nonlocalizedauthenticated nonlocalizedguest pageLink routingContent
    subHeaderSection supportedDispositions topicContent upiOptions`,
  ],
  [
    record,
    `account accountLoyaltyColors activeIcon addLumenImage addLumenLogo analyticsData appCardImage
    backgroundImage bannerImage bannerLockerIcon bannerVideo bgImage button cancelButton
    cartLandingPopup contactUsInformation cta data defaultIcon defaultLanguage deliveryMapPin
    deliveryVendorLogo desktopImage disposition emptyFallback file footer giftImage header icon image
    loaderImage logo mianImage mobileImage mp4File navigationTray nonLoyalizedFallback other
    pdpBackgroundImage pdpEventBackgroundImage pictogram plpBackgroundImage plpEventBackgroundImage
    productBackgroundImage productCardLockerIcon promoRewardsImageMobile rnaImage secretMenu
    seoStructureData smartBanner unauthenticatedFallback updateButton updateDescription updateIcon
    videoFile whiteLoadingImage`,
  ],
];

/** By the field's name. What stands in no line is a text. */
const readers = new Map(
  kinds.flatMap(([reader, names]) => names.split(/\s+/).map((name) => [name, reader])),
);

/** Names that mean something else in one content type. */
const exceptions: Record<string, Reader | undefined> = {
  'brand icon': records,
  'disposition headline': records,
  'donationOption value': number,
  'fctPageModuleCouponList description': richText,
  'formField description': richText,
  'marketingHero disposition': texts,
  // "Yes" and "no" do too.
  'marketingHero showButton': (value) => flag(value) ?? text(value),
};

export interface RawEntry {
  sys?: { contentType?: { sys?: { id?: string } } };
  fields?: unknown;
}

/** The entry with those of its fields that are what they should be. */
export function readEntry<Entry extends RawEntry>(entry: Entry): Entry {
  const type = entry.sys?.contentType?.sys?.id;
  const fields = Object.entries(record(entry.fields) ?? {}).flatMap(([name, value]) => {
    const read = exceptions[`${type} ${name}`] ?? readers.get(name) ?? text;
    const known = read(value);
    return known === undefined ? [] : [[name, known]];
  });
  return { ...entry, fields: Object.fromEntries(fields) };
}
