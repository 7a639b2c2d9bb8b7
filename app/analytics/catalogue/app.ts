import { Braze, EnhancedBraze, events, fields, FullStory, GA4, GTM, MParticle } from './notation';

const contentCard = [
  'user_id=%userId% emailAddress eventTime eventHour eventMinute eventSource',
  'contentName contentDescription contentCTAText contentURLApp isFirstClick',
] as const;

export const appEvents = events({
  appLaunch: [{ data: fields({ item_clicked: 'Product (%productname%) Card clicked' }) }],
  app_open: [{ providers: [EnhancedBraze, MParticle], data: fields('eventType') }],
  navigationLinkClick: [
    { providers: [GTM] },
    { providers: [GA4], data: fields('navigationLink') },
    { providers: [EnhancedBraze, MParticle], data: fields('navigationLink eventType') },
  ],
  topNavigationLinks: [{ providers: [GTM, EnhancedBraze], data: fields('event navigationLink') }],
  menuNavigation: [
    { providers: [GTM, EnhancedBraze], data: fields('event menuNavigationLink menuIndex') },
  ],
  footerClick: [
    { providers: [GTM], data: fields('event') },
    { providers: [GA4, EnhancedBraze], data: fields('footerClickType') },
  ],
  footerLinks: [{ providers: [GTM] }],
  homepageBannerCTA: [
    { providers: [GA4], data: fields('index content') },
    { providers: [GTM] },
    { providers: [EnhancedBraze, MParticle], data: fields('index content eventType') },
  ],
  homepageBannerClickToAction: [{ providers: [GTM] }],
  viewHomePageOffer: [{ providers: [GA4] }, { providers: [MParticle], data: fields('eventType') }],
  contentCardClick: [
    {
      providers: [GA4],
      eventName: 'contentCardClick',
      data: fields(...contentCard),
    },
    { providers: [MParticle], data: fields('eventType', ...contentCard) },
  ],
  virtualPageView: [
    { providers: [GTM], data: fields('event pageUrl', { pageTitle: 'Vyn - %pageTitle%' }) },
  ],
  customDimension: [
    {
      providers: [GTM],
      data: fields(
        'event collectionPoint disposition loggedIn postLocalisation storeID userID',
        'platform',
      ),
    },
  ],
  messageWrapperLoaded: [{ providers: [GTM, GA4], data: fields('event') }],
  popupView: [{ providers: [GTM, EnhancedBraze, GA4], data: fields('event popupTitle') }],
  setAttributes: [{ providers: [EnhancedBraze], data: fields('loggedIn') }, { providers: [GTM] }],
  viewMenu: [{ providers: [EnhancedBraze, GTM] }],
  myPageView: [{ providers: [EnhancedBraze] }],
  findAStore: [{ providers: [GA4, EnhancedBraze] }],
  findAVyn: [{ providers: [GTM], data: fields('event') }],
  deliveryAggregatorClick: [{ providers: [EnhancedBraze, GTM] }],
  suggestedSearchClick: [
    { providers: [GTM] },
    { providers: [GA4], data: fields('suggestedSearchTerm') },
    { providers: [EnhancedBraze, MParticle], data: fields('suggestedSearchTerm eventType') },
  ],
  userSearch: [
    { providers: [GTM] },
    { providers: [GA4], data: fields('searchTerm resultsFound') },
    { providers: [EnhancedBraze, MParticle], data: fields('searchTerm resultsFound eventType') },
  ],
  filterItems: [{ providers: [GTM, EnhancedBraze] }],
  refineItems: [{ providers: [EnhancedBraze, GA4], data: fields('refineItems') }],
  embeddedErrorMessage: [
    { providers: [GTM], data: fields('event popupOrPageTitle errorMessage') },
    {
      providers: [Braze, EnhancedBraze, MParticle],
      data: fields('popupTitle=%popupOrPageTitle% errorMessage eventType'),
    },
    { providers: [GA4], data: fields('popupOrPageTitle errorMessage') },
    { providers: [FullStory], data: fields('popupOrPageTitle errorMessage') },
  ],
});
