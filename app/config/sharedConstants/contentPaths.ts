/** Names of CMS entries, paths into them, and the links that the app recognises. */
export const contentPaths = {
  // ---- Content types, titles and pages
  landingPage: 'landingPage',
  marketConfig: 'marketConfig',
  supportContent: 'supportContent',
  staticLandingPage: 'staticLandingPage',
  PLPDisclaimer: 'PLPDisclaimer',
  orderTracking: 'OrderTracking',
  orderLookUpPageLink: 'Order Lookup',
  Giftcard: 'Gift card',
  app: 'app',

  // ---- Paths relative to an entry
  id: 'sys.contentType.sys.id',
  orderServName: 'fields.name',
  dispositionName: 'fields.name',
  dispositionFields: 'fields.title',
  headerText: 'fields.linkText',
  headerLinkId: 'fields.linkId',
  imageUrl: 'fields.mobileImage.fields.file.url',
  fileUrl: 'fields.file.url',
  videoUrl: 'fields.mp4File.fields.file.url',
  buttonText: 'fields.button.fields.buttonText',
  headline: 'fields.headline',
  backgroundTextColor: 'fields.background',
  rightArrowMobile: 'fields.icon.fields.mobileImage.fields.file.url',
  rightArrowIconType: 'fields.icon.fields.desktopImage.fields.file.contentType',
  socialIconTitle: 'fields.title',
  socialExternalURL: 'fields.externalurl',
  socialIconImageURL: 'fields.icon.fields.mobileImage.fields.file.url',

  // Relative to the market configuration.
  moreContent: 'moreContent.fields.footer.fields.footerContent[0].fields.links',
  copyRightText: 'moreContent.fields.footer.fields.footerContent[1].fields.headline',
  logoImageUrl: 'moreContent.fields.logo.fields.desktopImage.fields.file.url',
  logoImageType: 'moreContent.fields.logo.fields.desktopImage.fields.file.contentType',
  subHeaderData: 'moreContent.fields.header.fields.subHeaderSection',

  // Relative to a tender.
  paymentTenderImage: 'icon.fields.mobileImage.fields.file.url',
  paymentTenderImageType: 'icon.fields.mobileImage.fields.file.contentType',
  paymentTenderImageWidth: 'icon.fields.mobileImage.fields.file.details.image.width',
  paymentTenderImageHeight: 'icon.fields.mobileImage.fields.file.details.image.height',
  /** CMS files come without a scheme. */
  https: 'https:',
  doubleSlash: '//',

  // Either one marks a vector picture.
  svgImageType: 'image/svg+xml',
  paymentImageTypeSvg: 'image/svg',

  // Words that entries carry for colours and kinds.
  dark: 'Dark',
  black: 'Black',
  white: 'White',
  transparent: 'Transparent',
  video: 'Video',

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

  // Titles, compared in lower case.
  termsOfUseLink: 'TermsOfUseLink',
  privacyPolicyLink: 'PrivacyPolicyLink',
  externalFaqLink: 'External FAQ link',

  // Parameters of the web page screen.
  externalLink: 'params.externalurl',
  externalLinkTitle: 'params.linkText',
} as const;
