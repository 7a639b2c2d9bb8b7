import { sharedConstants } from '@/config/sharedConstants';

import * as pkce from './customer/pkce';
import * as claims from './customer/tokenClaims';
import { flatGoogleAddress } from './places/googleAddress';

interface ExclusionTime {
  storeId?: string;
  service?: string;
  startDateInEpoch?: number | string;
}

/** What the point-card service says, and the texts that customers read instead. */
const POINT_CARD_MESSAGES = new Map([
  ['The card is already linked to a different user', 'cardAleadyLinked'],
  ['Something Went Wrong', 'somethingWentWrong'],
  ['Card unlinked or linked successfully', 'cardLinkUnLinkedSuccessfully'],
]);

/** Stateless helpers of sign-in, profile, addresses, menu and point cards. */
export class SharedUtils {
  static dec2hex = pkce.dec2hex;
  static generateId = pkce.generateId;
  static encryptionFlow = pkce.encryptionFlow;
  static generateCodeChallenge = pkce.generateCodeChallenge;
  static base64URL = pkce.base64URL;

  static parseJwt = claims.parseJwt;
  static getCustomerIdFromToken = claims.getCustomerIdFromToken;
  static getPhoneNumberFromToken = claims.getPhoneNumberFromToken;
  static getExpFromToken = claims.getExpFromToken;
  static getIATfromToken = claims.getIATfromToken;
  static getEmailFromToken = claims.getEmailFromToken;
  static getFirstNameFromToken = claims.getFirstNameFromToken;
  static getMiddleNameFromToken = claims.getMiddleNameFromToken;
  static getFamilyNameFromToken = claims.getFamilyNameFromToken;
  static getUserNameFromToken = claims.getUserNameFromToken;
  static getLoginMethodFromToken = claims.getLoginMethodFromToken;

  static flatGoogleAddress = flatGoogleAddress;

  /** A deep copy of plain data. */
  static copyObj<Value>(value: Value): Value {
    return JSON.parse(JSON.stringify(value) ?? '{}');
  }

  static checkAllTrue(values: unknown[]): boolean {
    return values.every((value) => value === true);
  }

  static checkCateringService(service: string): boolean {
    return service === sharedConstants.cateringType;
  }

  /** Whether the menu has to leave out what is not available at a later time. */
  static futureMenuExclusionCall(
    { storeId, service, startDateInEpoch }: ExclusionTime,
    schedulable: readonly string[],
  ): boolean {
    return Boolean(storeId && service && startDateInEpoch && schedulable.includes(service));
  }

  /** The translation key of a point-card message; a message without one is passed on as it is. */
  static mapMessageInJP(message: string): string {
    return POINT_CARD_MESSAGES.get(message) ?? message;
  }
}
