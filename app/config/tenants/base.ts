/** The record before a country is known; every country's record starts from it. */
export const tenantData = {
  /** Where analytics events go; `web` is the website's. */
  analyticsProviders: { web: ['GTM'], mobile: ['GA4', 'FullStory'] },
  /** The same for events that name no provider. */
  defaultAnalyticsProviders: { web: ['GTM'], mobile: ['GA4', 'FullStory'] },
  /** Sources of deep links. */
  deepLinkProviders: { mobile: ['Universal'] },
  /** "PHONE_NUMBER" names customers to analytics by phone number, anything else by customer id. */
  analyticsUniqueIdentifier: '',
  /** The rating prompt is offered after every so many successful orders … */
  appReviewMinOrdersToLaunch: 3,
  /** … and at the earliest this many days after the last one. */
  appReviewPromptDaysToWait: 180,
  /** Where the upsell prompt opens: "plp", "pdp" or, empty, nowhere. */
  upsellModalEnabledSetting: '',
  /** JSON text: `ENABLED` covers the app with a page that says `HEADER` and `BODY`. */
  rnaShowMaintenancePage: JSON.stringify({
    ENABLED: false,
    HEADER: 'WE WILL BE BACK SOON!',
    BODY: 'Our Vyn App is currently under maintenance. Do not worry, we will be back soon',
  }),
  /** The pinned place on the map becomes the location of a saved address. */
  pinLocationEnabledOnMyAddress: false,
  showCustomLoaderSecretMenuIOS: false,
  /** The revised rewards pages and cart offers. */
  showRevampedRewards: false,
  /** The runtime configuration is asked for in its second version. */
  useV2Config: true,
  isDineInDispositionOptionEnabled: false,

  // ---- Settings that the back end overwrites. Counts are texts of digits.
  mobilesecretmenuname: null as string | null | undefined,
  /** Stores deliver within polygons instead of within a distance. */
  ispolygonrequired: false,
  /** Past orders in the reorder block of home. */
  accountdashboardpreviousordercount: '3',
  mobilecontactlessdeliveryenabled: true,
  /** Pickup stores that a search keeps. */
  storelocatormaxreturncount: '10',
  /** Minutes before closing from which a store counts as closing soon. */
  buffertimepmpickup: '30',
  /** Added to the addresses of pictures, so that new ones are fetched. */
  imageVersion: '1.0.0',

  // ---- The app does not read the rest, except for `minSupportedVersion` and `defaultdisposition`.
  region: 'NA',
  gtmContainerName: '',
  storeFilterTags: [] as string[],
  productFilterTags: [] as string[],
  secretmenutime: null as string | null | undefined,
  orderstatusnotifications: false,
  cateringmaxorderfuturedaycount: '6',
  cateringminorderdaycount: '1',
  buffertimepmdelivery: '30',
  secondarycontact: null as string | null | undefined,
  authoredContent: {
    appUpdate: {
      currentVersion: { imageVersion: '1.10' },
      minSupportedVersion: { imageVersion: '1.10' },
    },
    supporteddispositions: ['Delivery', 'Takeaway', 'DineIn'],
    defaultdisposition: 'Takeaway',
    defaultcateringdisposition: 'Catering',
    Carousel: {},
    'General Routing Information': {},
    'Loyalty Sign Up': {},
    Header: {},
    Footer: {},
    'Generic Offers & Deals': {},
    'Generic Categories': {},
    i18n: { title: 'screen title', '10001': 'Error message' },
  },
};
