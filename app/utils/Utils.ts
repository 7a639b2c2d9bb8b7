/*
 * Gathers functions from many modules as static members of one class and keeps a little state for
 * the running app. Apart from that state, the statics are references to functions defined
 * elsewhere, so a call goes straight to the other module and a change of behaviour belongs there.
 * The state is a menu target, which one screen writes and a later one reads, and a background flag
 * held in an object outside the class. It lives in memory only, is shared by all importers and
 * tells nobody when it changes, so the writer has to run before the reader.
 */
import * as cms from './cms/cmsQueries';
import * as cards from './cms/contentCards';
import * as customer from './customer/customerClaims';
import * as marketing from './customer/marketingIdentity';
import * as phones from './customer/phoneNumbers';
import * as redirection from './customer/redirection';
import * as signIn from './customer/signIn';
import * as debugging from './device/debugging';
import * as permissions from './device/devicePermissions';
import { loadAppConfig, updateAppConfig } from './device/refreshFlags';
import { greetingsMessage } from './language/greetings';
import * as texts from './language/texts';
import * as lines from './ordering/basketLines';
import * as dispositions from './ordering/dispositions';
import { createFavOrder } from './ordering/favouriteOrder';
import * as items from './ordering/itemProperties';
import * as prices from './ordering/prices';
import { checkQROrder } from './ordering/tableOrder';
import * as addresses from './places/addressTexts';
import * as clock from './time/clockTexts';
import { setDayJsLocaleConvertion } from './time/dateHelpers';
import { DayJsUtil } from './time/dateTime';
import * as requested from './time/requestedTime';
import * as slots from './time/timeSlots';

/** Whether the app has left the foreground in this run; it is never set back. */
const background = {
  isBackground: false,
  // An accessor, so it is read without parentheses. It looks the flag up through `this` on each
  // read; a value copied out by destructuring does not follow later changes.
  get getCheckBackground() {
    return this.isBackground;
  },
  // Runs on assignment, not on a call: `background.setCheckBackground = true` stores true in
  // `isBackground`.
  set setCheckBackground(isBackground: boolean) {
    this.isBackground = isBackground;
  },
};

/**
 * The helpers under one name. Each group lives in a file of its own, from which most of the app takes
 * them; only what one screen leaves behind for the next is kept here.
 */
export default class Utils {
  // ---- Set before the menu opens: where it should open, and whether a banner led there
  static categoryURL = '';
  /**
   * Stays 0 until an item is set. Ids may be numbers or strings, so a strict comparison has to
   * allow for both: 12 and '12' differ.
   */
  static categoryItemID: string | number = 0;
  static fromBanner = false;

  /**
   * Names the class instead of `this`, so the method still works when it is passed around as a
   * bare callback. The same holds for the other setters and getters of the menu target.
   */
  static setCategoryURL(url: string): void {
    Utils.categoryURL = url;
  }

  /**
   * Reading does not clear the address. The last one stays until something overwrites it, so a
   * second visit to the menu would see it again.
   */
  static getCategoryURL(): string {
    return Utils.categoryURL;
  }

  /**
   * Independent of the category address: setting one leaves the other as it was, so a caller that
   * changes the target has to write both.
   */
  static setCategoryItemId(id: string | number): void {
    Utils.categoryItemID = id;
  }

  static getCategoryItemId(): string | number {
    return Utils.categoryItemID;
  }

  /**
   * Takes the new value instead of just raising the flag, because nothing in this class lowers it
   * after it was read.
   */
  static setFromBanner(isFromBanner: boolean): void {
    Utils.fromBanner = isFromBanner;
  }

  static getFromBanner(): boolean {
    return Utils.fromBanner;
  }

  /**
   * Gives the holder object, not the flag. An object is truthy whatever it contains, so a
   * condition has to read `Utils.checkBackground.getCheckBackground`.
   */
  static get checkBackground(): typeof background {
    return background;
  }

  /**
   * Takes a plain boolean although the getter returns the holder. After `Utils.checkBackground =
   * true` the same holder is still in place, with its `isBackground` now true, so references taken
   * earlier see the change.
   */
  static set checkBackground(isBackground: boolean) {
    background.setCheckBackground = isBackground;
  }

  // ---- Time slots and clock texts
  static filterAvailableTimeSlots = slots.filterAvailableTimeSlots;
  /**
   * Like the aliases below, this copies a function reference once, while the class is being
   * evaluated. Replacing the function on its module later, as a spy in a test does, leaves the
   * alias pointing at the old one. If one of the imported modules came to import this file, the
   * load order could also leave an alias undefined.
   */
  static timeSlots12HoursFormat = slots.timeSlots12HoursFormat;
  static timeSlots24HoursFormat = slots.timeSlots24HoursFormat;
  static validatePastTimeSlots = slots.validatePastTimeSlots;
  static showAsapInTimeSlot = slots.showAsapInTimeSlot;
  static checkIsAsapOrderAvailable = slots.checkIsAsapOrderAvailable;
  static selectedTimeIsInTimeSlot = slots.selectedTimeIsInTimeSlot;
  static setToNearestInterval = clock.setToNearestInterval;
  static get12HourFormat = clock.get12HourFormat;
  static timeDifferenceInMinutesAndSeconds = clock.timeDifferenceInMinutesAndSeconds;

  // ---- Requested time and scheduling
  static getBasketRequestedDateTime = requested.getBasketRequestedDateTime;
  static getAllowScheduleOrderForDispositions = requested.getAllowScheduleOrderForDispositions;
  static isMidNightOrderingEnabled = requested.isMidNightOrderingEnabled;
  static getOpenLater = requested.getOpenLater;
  static getCanPlaceOrder = requested.getCanPlaceOrder;
  static checkIfUnvailLessThanOperatingCloseHour =
    requested.checkIfUnvailLessThanOperatingCloseHour;
  static isStoreOpen = requested.isStoreOpen;
  static getExclusionPayload = requested.getExclusionPayload;
  static getActiveOrders = requested.getActiveOrders;
  static getStoreCurrentTime = requested.getStoreCurrentTime;
  static getFullfillmentData = requested.getFullfillmentData;

  // ---- Prices
  static currencyFormat = prices.currencyFormat;
  static currencyFormatWithoutSymbol = prices.currencyFormatWithoutSymbol;
  static getLatestPrice = prices.getLatestPrice;
  static isCurrentTimeBetweenStartAndEndTime = prices.isCurrentTimeBetweenStartAndEndTime;
  static getPriceForEverydayAvailability = prices.getPriceForEverydayAvailability;
  static getPriceWithoutTax = prices.getPriceWithoutTax;
  static getModifierPriceWithoutTax = prices.getModifierPriceWithoutTax;
  static getModifierPriceFromCustomProperties = prices.getModifierPriceFromCustomProperties;
  static getModifierData = prices.getModifierData;

  // ---- Properties of items
  static getPriceWithoutTaxKeyValue = items.getPriceWithoutTaxKeyValue;
  static getKeyValue = items.getKeyValue;
  static getCustomProperties = items.getCustomProperties;
  static getCalories = items.getCalories;
  static getServings = items.getServings;
  static getBadgeValue = items.getBadgeValue;
  static calculateBannerWidth = items.calculateBannerWidth;

  // ---- Basket and menu
  static getLineItemId = lines.getLineItemId;
  static getFoodItemsAddLumenAndCarryBag = lines.getFoodItemsAddLumenAndCarryBag;
  static getFoodItemsFromFoodLines = lines.getFoodItemsFromFoodLines;
  static getCarryBagFromFoodLines = lines.getCarryBagFromFoodLines;
  static getAddLumenfromFoodLines = lines.getAddLumenfromFoodLines;
  static getCategoryName = lines.getCategoryName;
  static getCatID = lines.getCatID;
  static checkIsBundle = lines.checkIsBundle;
  static createFavOrder = createFavOrder;
  static checkQROrder = checkQROrder;

  // ---- Sign-in and the customer
  static getCustomerInfoFromToken = customer.getCustomerInfoFromToken;
  /**
   * Called without a token and gives an empty string while nobody has signed in. `SharedUtils` has
   * a function of the same name that takes the token as an argument and gives undefined when there
   * is no claim, so the two cannot be swapped.
   */
  static getCustomerIdFromToken = customer.getCustomerIdFromToken;
  static getAccessTokenFromSecuredStorage = customer.getAccessTokenFromSecuredStorage;
  static getRefreshTokenFromSecuredStorage = customer.getRefreshTokenFromSecuredStorage;
  static isValidAccessToken = customer.isValidAccessToken;
  static isTokenValid = customer.isTokenValid;
  static buildLoginURL = signIn.buildLoginURL;
  static openAuthBrowser = signIn.openAuthBrowser;
  static resolveAuthentication = signIn.resolveAuthentication;
  static isContinueAsGuest = signIn.isContinueAsGuest;
  static getGuestURL = signIn.getGuestURL;
  static getQueryParams = signIn.getQueryParams;
  static getDeepLink = signIn.getDeepLink;
  static signInStartAnalytics = signIn.signInStartAnalytics;
  static signUpStartAnalytics = signIn.signUpStartAnalytics;
  static getBrazeExternalId = marketing.getBrazeExternalId;
  static getBrazeSmsSubId = marketing.getBrazeSmsSubId;
  static logFSIdentify = marketing.logFSIdentify;
  static toggleFullstory = marketing.toggleFullstory;

  // ---- The device
  static notificationPermission = permissions.notificationPermission;
  static checkLocationPermission = permissions.checkLocationPermission;
  static recheckLocationPermission = permissions.recheckLocationPermission;
  static requestLocationPermission = permissions.requestLocationPermission;
  static getPermission = permissions.getPermission;
  static checkIsAppUpiReady = permissions.checkIsAppUpiReady;
  static isNonProd = debugging.isNonProd;
  static isInternalUser = debugging.isInternalUser;
  static showDebugInfo = debugging.showDebugInfo;

  // ---- Addresses, phone numbers, order types and stores
  static getAddressLines = addresses.getAddressLines;
  static getCityAddress = addresses.getCityAddress;
  static getAddress = addresses.getAddress;
  static removeCommaFromString = addresses.removeCommaFromString;
  static mapAddress = addresses.mapAddress;
  static getDeliveryAddress = addresses.getDeliveryAddress;
  static pickupAndDropoffLatLng = addresses.pickupAndDropoffLatLng;
  static getGoogleApiConfig = addresses.getGoogleApiConfig;
  static getUpdatedPhoneNumber = phones.getUpdatedPhoneNumber;
  static formatPhoneNumber = phones.formatPhoneNumber;
  static getDispositionType = dispositions.getDispositionType;
  static getDisplayDispositionType = dispositions.getDisplayDispositionType;
  static captalizeParams = dispositions.captalizeParams;
  static getDispositionPayload = dispositions.getDispositionPayload;
  static getStoreDetails = dispositions.getStoreDetails;

  // ---- Content
  static generateBrazeContent = cards.generateBrazeContent;
  /**
   * Returns nothing: the number arrives later through the callback, and is 0 when the cards cannot
   * be fetched.
   */
  static getContentCardCount = cards.getContentCardCount;
  /**
   * The counting step alone, for cards already at hand; a null list counts as 0.
   */
  static contentCardSuccess = cards.contentCardSuccess;
  /**
   * Gives the CMS client itself, not an entry.
   */
  static getContentFulObject = cms.getContentFulObject;
  /**
   * Only assembles the client and the query; the fetching is left to whoever receives them.
   */
  static getI18nContentObject = cms.getI18nContentObject;
  /**
   * Passes its query to the `getTendersContent` callback it is given. Any non-empty store id makes
   * the user count as localized.
   */
  static getTendersData = cms.getTendersData;
  /**
   * An entry without a content type gives a single blank, which is truthy, so a plain truth test
   * does not detect it.
   */
  static getIdFromContentful = cms.getIdFromContentful;
  /**
   * This and the two header functions below each read one field of the entry and give an empty
   * string when it is missing.
   */
  static getIdOfOSUIFromContentFul = cms.getIdOfOSUIFromContentFul;
  static getHeaderItems = cms.getHeaderItems;
  static getHeaderItemsForMoreComponent = cms.getHeaderItemsForMoreComponent;
  /**
   * With height 40 and width 80, `a.png` becomes `a.png?h=40&w=80&fit=fill&fm=webp`; an address
   * ending in `.svg` comes back unchanged.
   */
  static constructImageQueryParam = cms.constructImageQueryParam;

  // ---- Redirections, greetings, small functions
  static buildRedirectionUrl = redirection.buildRedirectionUrl;
  static navigateToFaqHelp = redirection.navigateToFaqHelp;
  static isComponentFocused = redirection.isComponentFocused;
  static greetingsMessage = greetingsMessage;
  /**
   * Taken off its class, so inside a call made as `Utils.getDayPart()` the value of `this` is
   * `Utils`, not `DayJsUtil`.
   */
  static getDayPart = DayJsUtil.getDayPart;
  static setDayJsLocaleConvertion = setDayJsLocaleConvertion;
  static loadAppConfig = loadAppConfig;
  static updateAppConfig = updateAppConfig;
  static capitalizeWords = texts.capitalizeWords;
  static replaceCurlyQuoteFromString = texts.replaceCurlyQuoteFromString;
  static hasLowerCase = texts.hasLowerCase;
  static validateAndReturnValue = texts.validateAndReturnValue;
  static getAndCheckIfOneTrue = texts.getAndCheckIfOneTrue;
  static getFirstItem = texts.getFirstItem;
}
