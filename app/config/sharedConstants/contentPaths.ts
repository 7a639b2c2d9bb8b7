/** Names of CMS entries, and the links that the app recognises. */
export const contentPaths = {
  // ---- Content types, titles and pages
  landingPage: 'landingPage',
  marketConfig: 'marketConfig',
  supportContent: 'supportContent',
  PLPDisclaimer: 'PLPDisclaimer',
  orderLookUpPageLink: 'Order Lookup',
  app: 'app',

  // ---- Link texts and ids
  offerDealLink: 'Offers & Deals',
  giftCardLink: 'Gift Cards',
  findVynLink: 'Find A Vyn',
  helpPageLink: 'Get Help',
  findVynLinkID: 'findavyn',
  supportLinkID: 'support',
  favouriteorderLinkID: 'favouriteorder',
  accountLinkID: 'account',
  cookieLinkID: 'cookiesettings',
  orderHistory: 'orderHistory',
} as const;
