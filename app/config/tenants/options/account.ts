import { postalCodeRegExAU } from '@/config/expressions';

/** Home screen. */
export const home = {
  /**
   * The missions rewards programme: the Promos tab opens its rewards page, and home shows its
   * block.
   */
  showZALoyaltyRewards: false,
  /**
   * The rewards programme's need-help section hides its "chatwithus" item (chat through WhatsApp).
   */
  hideZAWhatsappRewards: false,
  /**
   * The rewards dashboard shows the special-missions block to signed-in members whose rewards are
   * unlocked.
   */
  showZASpecialMissionCards: false,
  /** Headings go without the brand mark above them, and the newer brand pictures are used. */
  hideBrandMark: false,
  /** The home screen includes the onboarding component. */
  showOnboardingComponent: false,
  /**
   * Home always requests the store's menu, else only when another one than the generic menu is held
   * (true when absent).
   */
  callFetchMenu: false,
  /** Signed-in customers see the kiosk sign-in at the top of home. */
  isKioskLoginEnabled: undefined as boolean | undefined,
  carousel: {
    /** Field of a carousel slide that decides the colour of the page dots … */
    paginationColor: 'textColor',
    /** … which are dark when that field holds this value, else light. */
    backgroundColor: 'Black',
  },
  welcomeBanner: {
    /** The welcome banner shows the offers link with the number of applicable offers. */
    showOffersLink: false,
    /** The welcome banner shows, for signed-in users, a "myAccount" link with an arrow. */
    showMyAccountLink: true,
  },
  marketingHero: {
    /** White text on a transparent background gets a dark gradient behind it. */
    checkHeadlineToRenderGradient: false,
    /** A video slide plays by itself, and the carousel waits for its end. */
    enableVideoBannerAutoPlay: true,
    /** The hero's note line has a margin. */
    addNoteLineMargin: true,
  },
};

/** Behaviour that several screens share. */
export const global = {
  /**
   * Fallback picture of the global loading overlay when the CMS loader picture of the market
   * configuration cannot be shown.
   */
  defaultLoaderImage: 'vynLoaderGif',
  /** Cart lines show the picture of the item's CMS content instead of the one addressed by name. */
  getImageFromContent: true,
  /** Buttons stay enabled while a tracked request is in flight. */
  shouldEnableButtonOnApi: false,
  /**
   * A scheduled order is late only once its time has passed, else already at that time less the
   * store's promise time.
   */
  allowCheckoutForScheduleOrder: false,
  /** Content cards come from the marketing platform's cache unless a refresh is forced. */
  useBrazeCachedContentCards: true,
  /** Active pickup and dine-in orders can be tracked until three hours after their time. */
  enableTrackOrderForDITA: false,
};

/** Shared header. */
export const headerComponent = {
  /** The header's close button opens home when nothing else is asked of it, else it goes back. */
  navigateToHome: false,
};

/** Account screen and saved cards. */
export const account = {
  /** The account list gets the row "message", which opens the marketing content cards. */
  showContentCards: true,
  /** The message count includes messages already read. */
  showCardsCountAlways: false,
  /** The sign-out button asks for confirmation in a modal. */
  showLogoutModal: true,
  /**
   * Text key of the address row: "addressPlaceHolder" opens saved addresses, "addresses" saved
   * places with favourite stores.
   */
  addressText: 'addresses',
  /** The account list gets the row "myPaymentMethods", which opens the payment-methods pop-up. */
  showMyPaymentMethods: false,
  /** The saved-cards screen shows the "addNewCardButtonText" button. */
  showAddNewCardOption: false,
  /**
   * The saved-cards screen shows its warning toast once the number of cards reaches
   * maxSavedCardLimit.
   */
  showMaxSavedCardWarningToast: false,
  /** Limit of saved cards, for the list, the warning and the hosted card page. */
  maxSavedCardLimit: 1000,
  /** The saved-cards list and its count show at most maxSavedCardLimit cards. */
  limitSavedCardList: false,
  /**
   * When a user signs in, the tab bar sends the customer's external-id update to the profile
   * service.
   */
  sendExternalCustomerId: false,
  /** The account screen begins with the order-type blocks of the home CMS content. */
  showDispositionBanner: true,
  /** The account is a tab, else a screen of the More tab. */
  isAccountTab: false,
  /** Sign-up opens the sign-up page, and signing in starts on the More tab. */
  isRedirectToSignupPage: true,
};

/** Account settings and personal information. */
export const accountSettings = {
  /**
   * Saving personal information with a changed phone number asks the back end for one-time-password
   * validation.
   */
  isAuthOtpRequired: true,
  /** The form shows the email as read-only text instead of an input. */
  showNonEditableEmailField: true,
  /** Settings show the "postcode" row and the form its postcode input. */
  showPostalCodeField: true,
  /** Settings show the "dateOfBirth" row and the form its date-of-birth picker. */
  showDOBField: true,
  /** Settings show the club-member block. */
  showWardensClubMember: false,
  /**
   * Communication preferences show the row "emailMarketing" with a subscribe / unsubscribe link.
   */
  showEmailPreference: true,
  /** Communication preferences show the row "smsMarketing". */
  showSmsPreference: true,
  /**
   * Communication preferences show the push-notification switch, which opens the system settings.
   */
  showNotificationPreference: true,
  /**
   * Communication preferences show one row "marketingCommunications" for email and SMS together.
   */
  showMarketingPreference: false,
  /** The SMS subscription state is membership of any of the SMS subscription groups. */
  defaultSubscriptionToSMSGroup: true,
  /** The email subscription state is membership of the email subscription group. */
  isEmailPrefGroupSubscription: false,
  /** The name input is marked as mandatory. */
  isFirstNameMandatoryField: true,
  /** The name input is marked as mandatory. */
  isLastNameMandatoryField: true,
  /** An empty postcode is invalid. */
  isPostalCodeMandtoryField: false,
  /** An empty date of birth makes the form invalid. */
  isDOBMandatoryField: false,
  /** An empty e-mail address is invalid. */
  isEmailMandatoryField: true,
  /** Maximum length of the postcode input. */
  postalCodeLength: 4,
  /** A non-empty postcode must match it. */
  postalCodeRegEx: postalCodeRegExAU,
  /** A typed postcode is cut into groups of three characters … */
  formatPostalCode: false,
  /** … which this text joins. */
  joinChar: '',
  /** An exclamation icon beside the mobile number shows a hint for 2000 ms. */
  showToolTip: true,
  /** The same beside the email input. */
  showEmailTooltip: false,
  /**
   * The Save button is disabled while any field shows an error (or a mandatory date of birth is
   * empty).
   */
  isPhoneNumberValidationEnabled: true,
  /** Saving requires every field validation to pass. */
  addAdditionalAttribute: true,
  /**
   * What the marketing platform knows the customer by: "CustomerId", "PhoneNumber" or
   * "MParticleId".
   */
  brazeExternalId: 'CustomerId',
  /** A date of birth cannot be changed once it is stored. */
  showNonEditableDOBField: true,
  /** Each change of the phone number clears its error message. */
  hidePhoneNumberErrorMessageOnChange: true,
  /** Scheduling a delivery from a favourite store too far away opens store selection. */
  navigateToSelectStoreForOutOfRange: false,
  /** Names that the form refuses. */
  restrictedBadWordsList: undefined as string[] | undefined,
};

/** More tab. */
export const more = {
  /**
   * After a successful hosted sign-in that started on the More tab, the app opens this route before
   * it processes the sign-in.
   */
  loginRedirectFromMore: 'home',
  /** The More tab's sub-header rows, and the language chooser, are centred instead of indented. */
  showSubHeadersInMiddle: false,
  /**
   * "Find a store" opens store selection for pickup, else the order-type chooser, where no store is
   * chosen.
   */
  shouldUserRedirectToFindVyn: false,
  /** The More tab shows the mileage programme block to signed-in users. */
  showPebblemark: false,
  /**
   * An FAQ topic is written into the link's path before its ending, else appended with the
   * language.
   */
  formatFaqUrl: false,
  /** The account list leaves out the "orderhistory" row. */
  showOrderHistoryInHeaderSection: false,
  /** The More tab's social icons wrap onto several lines, with a bottom margin. */
  activeSocialIconsWrapping: false,
};

/** Help page: each switch shows one of its elements. */
export const help = {
  /** The CMS page of the help screen. */
  contentPayload: 'Support Help',
  /** The CMS title as the header, else a title by order type. */
  mainHeading: false,
  /** Opening block with a short text. */
  showNeedHelpNow: true,
  /** Opening block with the nearest store. */
  showNearVyn: false,
  /** Button that calls the order's delivery partner, else support. */
  showCallVynStore: true,
  /** Button that calls the nearest store, or starts store search. */
  showCallRestaurant: false,
  /** Headline of the call-back section. */
  showGetBackToMe: true,
  /** Title of the call section. */
  showNeedToTalk: false,
  /** Sub-headline text of that section. */
  showDropUsText: true,
  /** Call description. */
  showCallUsText: false,
  /**
   * Send-a-message button (CMS link text and icon), which opens the CMS link in the web-page
   * screen.
   */
  showSendUsMsg: true,
  /** Call button that dials the support number. */
  showCallText: false,
  /** Contact title. */
  showContactText: false,
  /** Contact description. */
  showcontactDesc: false,
  /** Contact button. */
  showContactButtonText: false,
  /** FAQ title. */
  showFqaText: true,
  /** FAQ description. */
  showFaqDes: true,
  /**
   * View-all-FAQs button (when its CMS text is not empty), which opens the FAQ link in the web-page
   * screen.
   */
  showViewAllButtonText: true,
};

/** In-app web pages. */
export const webView = {
  /**
   * Layout of in-app web pages: "renderTitleIn" looks like a browser, "renderTitleAu" has a plain
   * header.
   */
  titleJSX: 'renderTitleAu',
};

/** Shared modal. */
export const modal = {
  /** "modalStyleAu" lets the caller style the modal's container, "modalStyleIn" does not. */
  modalStyle: 'modalStyleAu',
  /** The review-order pop-up has a close icon. */
  shouldShowCloseButtonOnReviewOrderModal: false,
};
