import type { CountryCode } from '@/config/keys';
import type { tenantData } from '@/config/tenants/base';
import type { commonRecord } from '@/config/tenants/common';
import type { ComponentOptions } from '@/config/tenants/options';

interface Language {
  /** Language tag, such as "fr-CA". */
  key: string;
  /** Its name in the language itself. */
  value: string;
  /** The app does not read it. */
  short_value?: string;
  /** Language of map-service requests. */
  googleSearchLanguage?: string;
}

type ServiceWord = 'pickup' | 'delivery' | 'dine-in';

/**
 * Which parts of a geocoder's result make up an address. "a|b" takes the first type that is
 * present, "a+b" all that are.
 */
export interface DeliveryAddressMapping {
  pinCode: string;
  country: string;
  state: string;
  city: string;
  addressLine0?: string;
  addressLine1Prepend?: string;
  addressLine1: string;
  addressLine1Alt: string;
  addressLine2: string;
}

/** How delivery tracking shows one state of a delivery. A missing switch is off. */
export interface DeliveryState {
  /** The word that the back end reports. */
  status: string;
  /** Step of the progress bar. */
  progressIndex?: number;
  title?: string;
  statusText?: string;
  findingDriver?: string;
  showdefault?: boolean;
  /** How to reach the rider. */
  displayContactCard?: boolean;
  /** The same for the courier service's riders. */
  displayUberContactCard?: boolean;
  /** The code that the rider asks for. */
  displayOTP?: boolean;
  showOrderDetails?: boolean;
  showAddFav?: boolean;
  assignedStatus?: boolean;
  isDriverFound?: boolean;
  arrivedStatus?: boolean;
  showWebView?: boolean;
  showMap?: boolean;
  showMapWebView?: boolean;
  displayHalfWebview?: boolean;
  /** The order's details start closed. */
  collapseAccordion?: boolean;
  showDeliveredScreen?: boolean;
  showCancelledScreen?: boolean;
  showCancelOrder?: boolean;
  /**
   * On when absent. With `shouldCalculateEstimatedDeliveryTime`, only states that say `true` have
   * the time computed.
   */
  showEsimatedArrival?: boolean;
  /** On when absent. */
  showSubText?: boolean;
}

export interface Deeplink {
  androidUriScheme: string;
  iOSUriScheme: string;
  /** Web addresses that open the app, any sub-domain of them. */
  deepLinkUrl: string;
  /** The app's own scheme, also the return address of payments. */
  internalDeeplink: string;
}

/** What the chain's deployment says: `deployment.json`, or the build's environment. */
export interface DeploymentFields {
  /** The back end's name for the tenant: header `x-tenant-id`, paths of catalogues and pictures. */
  tenantId: string;
  deeplink: Deeplink;

  // The app does not read these two.
  imagebaseurl: string;
  vynPhoneNumber: string;
}

/** Fields that every country's file must give. */
export interface CountryFields {
  countryCode: CountryCode[];
  /** ISO 3166-1 numeric, for card gateways. */
  countryCodeNumeric: string;

  /** Written before prices. */
  currencySymbol: string;
  /** Written before gift-card amounts. */
  rupeeIcon: string;
  /** ISO 4217. */
  currencyShortName: string;
  /** Locale that formats amounts. */
  currencyFormat: string;
  /** Minor units in one major unit: amounts travel as whole minor units. */
  currencyConversionFactor: number;

  basic: {
    allowedLanguages: Partial<Language>[];
    /** Used when none is stored and the device's own is not allowed. */
    defaultLanguage: Language;
    allowedServices: ServiceWord[];
    /** Maps and addresses use the app's language instead of the first `googleSearchLanguage`. */
    displayAddressInSelectedLang: boolean;
  };

  /** The menu shown where no store is chosen. */
  genericMenuName: string;

  addressPostalCodeRegex: RegExp;
  /** Centre of maps when no position is known. */
  defaultLocation: { lat: number; lng: number };
  deliveryAddressMapping: DeliveryAddressMapping;

  deliveryOrderStatus: Record<string, DeliveryState> & { cancel: DeliveryState };
  /** Where an order holds the word that `deliveryOrderStatus` lists. */
  deliveryOrderStatusKeyApi: 'status' | 'deliveryDetails.riderStatus';
  /** Steps of the progress bar. */
  deliveryProgressBar: number;
}

/** Fields that only some countries hold. */
export interface SomeCountriesFields {
  /** Which analytics providers the consent to a category switches on. */
  analyticsProvidersConsentMap?: Record<string, string[]>;
  /** Signing in makes sure that the member has a miles account. */
  loyaltyUserPostSignIn?: boolean;
  /** The point service is announced, but cannot be linked yet. */
  rakutenComingSoon?: boolean;
  /** The details of the linked point service leave out the member's number. */
  hideRakutenIdInDetails?: boolean;
  /** Delivery addresses are chosen from a list of districts, each served by one store. */
  enableAddressLocalisation?: boolean;
  /** Sign before a postcode. */
  postalCodePrefix?: string;
  /** Addresses are written as on an envelope: from the postcode down to the house, no commas. */
  isAddressShowWithoutComma?: boolean;
  /** Autocomplete keeps only delivery suggestions of these types. */
  deliveryAddressFilter?: string[];
}

/** Fields that the back end, a remote flag or the app itself adds at run time. */
export interface RuntimeFields {
  /** Vouchers that one order takes; no limit while absent. */
  maxNoOfVoucher?: number | string;
  /** The window of special-event orders. */
  event?: { startDate?: string | number; endDate?: string | number; eventCode?: string };
  /** Remote flags have arrived. */
  isHarnessInvoked?: boolean;

  /** The app covers itself with the offline page while the phone is offline. */
  enableNoInternetPage?: boolean;
  /** The order types include special-event orders. */
  isSpecialEventEnabled?: boolean;
  /** Time slots, scheduling texts and the cart follow the stores' order capacity. */
  enableOrderCapacityManagement?: boolean;
  /** Dine-in orders count as wanted as soon as possible. */
  dineInAsapCheck?: boolean;
  /** First parts of a store's status message that mean that it does not open again today. */
  storeCloseStatusMessages?: string[];

  /** The screen to return to once a customer has chosen a store. */
  isNavigateFromPromos?: boolean;
  isNavigateFromHome?: boolean;
  isNavigateFromOffers?: boolean;

  // The app writes these, but does not read them.
  loading?: boolean;
  error?: boolean;
  genericCateringName?: string;
  brazeEmailGroupId?: string;
  brazeSMSGroupId?: string;
}

type BaseFields = typeof tenantData;
type CommonFields = typeof commonRecord;

/**
 * Everything that makes one country's app differ from another's. Screens read it through
 * `useTenant` or, by dotted path with a default, through `useTenantValue`.
 */
export interface TenantRecord
  extends
    BaseFields,
    CommonFields,
    DeploymentFields,
    CountryFields,
    SomeCountriesFields,
    RuntimeFields {}

/** Any part of a record; lists and expressions are replaced whole. */
export type Differences<T> = T extends RegExp | readonly unknown[]
  ? T
  : T extends object
    ? { [K in keyof T]?: Differences<T[K]> }
    : T;

/** Options that have no common value: a country that forgets one does not compile. */
interface OwnOptions {
  phoneNumberConstants: ComponentOptions['phoneNumberConstants'];
  accountSettings: Pick<ComponentOptions['accountSettings'], 'phoneNumberMask'>;
  checkout: Pick<
    ComponentOptions['checkout'],
    'phoneNumberLength' | 'phoneNumberMask' | 'phoneNumberRegExp'
  >;
  payment: Pick<ComponentOptions['payment'], 'paymentProvider'>;
  app: {
    accountSettings: Pick<App['accountSettings'], 'postalCodeLength' | 'postalCodeRegEx'>;
    address: Pick<App['address'], 'postalCodeLength'>;
    checkout: Pick<App['checkout'], 'countrycode' | 'defaultDeliveryPartner'>;
  };
}
type App = ComponentOptions['app'];

/** What a country's file holds: its own fields, and where it differs from most countries. */
export type CountryDefinition = CountryFields &
  SomeCountriesFields &
  RuntimeFields &
  Differences<BaseFields & CommonFields> & { componentOptions: OwnOptions };
