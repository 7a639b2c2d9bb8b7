/** The website's options, as far as the app reads them. */
export const web = {
  /** The first eleven are handed to the sign-in page as parameters of the same names. */
  global: {
    showVipContent: false,
    showVipLogo: false,
    showVipBanner: true,
    marketingEnabled: undefined as boolean | undefined,
    showPostalCode: false,
    showTermsConditions: false,
    showTermsUsePwa: false,
    showMandatoryItem: false,
    showPersonalInfoAccountTitle: false,
    showCreateAccountTitle: false,
    showCreateAccountList: false,
    /** AfriGis requests go through the proxy (only with the tenant's `useAfriGis`). */
    useAfriGisProxy: false,
  },
  accountPage: {
    /** The cart's price details load the free-delivery banner from the CMS. */
    showDeliveryFee: false,
    /** When present, the account menu lists communication preferences. */
    preferenceCenter: undefined as
      | {
          /** Account settings leave out their own preference block. */
          showCommunicationPreferences?: boolean;
        }
      | undefined,
    /** Names in personal information lose their white space when the field is left. */
    removeInputSpaces: false,
    /** Handed to the hosted card-payment page. */
    showSavedCardCvv: false,
    /** Handed to the hosted card-payment page. */
    termsAndConditionsShow: true,
  },
  checkout: {
    /** Handed to the hosted card-payment page. */
    enableValidateOrder: true,
  },
};
