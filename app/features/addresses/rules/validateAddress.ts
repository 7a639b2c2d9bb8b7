import type { TenantRecord } from '@/config/tenants/types';
import { tenantValue } from '@/store/tenant/selectors';

import type { AddressInfo } from './addressInfo';

/** What the country asks of a saved address. */
export interface AddressRules {
  accountNameRegex?: RegExp;
  postalCodeRegex?: RegExp;
  isNickNameRequired: boolean;
  isFloorRequired: boolean;
  isDeliveryOptionRequired: boolean;
}

export function addressRulesOf(tenant: TenantRecord, isPinMode: boolean): AddressRules {
  const address = 'componentOptions.app.address';
  return {
    accountNameRegex: tenant.AccountNameRegex,
    postalCodeRegex: tenant.addressPostalCodeRegex,
    isNickNameRequired: tenantValue(tenant, `${address}.nickNameMandatory`, false),
    isFloorRequired: tenantValue(
      tenant,
      'componentOptions.app.storeSearch.isAdditionalAddressRequired',
      false,
    ),
    isDeliveryOptionRequired:
      !isPinMode && tenantValue(tenant, `${address}.showdeliveryOptions`, false),
  };
}

interface OtherNames {
  /** Names of the member's saved addresses. */
  savedNames: string[];
  /** That of the address which is being changed: it may stay. */
  ownName?: string;
}

function isNameTaken(nickName: string, { savedNames, ownName = '' }: OtherNames): boolean {
  const names = savedNames.map((name) => name.toLowerCase());
  const place = nickName ? names.indexOf(nickName.toLowerCase()) : -1;
  return place !== -1 && place !== names.indexOf(ownName.toLowerCase());
}

/** The key of what is wrong with a name, if anything is. */
export function checkNickName(
  nickName: string,
  others: OtherNames,
  { accountNameRegex }: Pick<AddressRules, 'accountNameRegex'>,
): 'specialCharErr' | 'inlineSavedAddressMsg' | undefined {
  if (!accountNameRegex?.test(nickName)) return 'specialCharErr';
  return isNameTaken(nickName.trim(), others) ? 'inlineSavedAddressMsg' : undefined;
}

/** The same for the postal code. */
export function checkPostalCode(
  postalCode: string,
  { postalCodeRegex }: Pick<AddressRules, 'postalCodeRegex'>,
): 'pinCodeRequiredMessage' | 'pinCodeErrorMessage' | undefined {
  const code = postalCode.trim();
  if (!code) return 'pinCodeRequiredMessage';
  return postalCodeRegex && !postalCodeRegex.test(code) ? 'pinCodeErrorMessage' : undefined;
}

export interface AddressProblems {
  nickName?: ReturnType<typeof checkNickName>;
  postalCode?: ReturnType<typeof checkPostalCode>;
  /** Whether something is missing of which no message tells. */
  isIncomplete: boolean;
}

export function validateAddress(
  info: AddressInfo,
  others: OtherNames,
  rules: AddressRules,
): AddressProblems {
  const needed = [
    info.address,
    info.city,
    info.state,
    ...(rules.isNickNameRequired ? [info.nickName] : []),
    ...(rules.isFloorRequired ? [info.floor] : []),
    ...(rules.isDeliveryOptionRequired ? [info.deliveryOptions] : []),
  ];
  return {
    nickName: checkNickName(info.nickName, others, rules),
    postalCode: checkPostalCode(info.postalCode, rules),
    isIncomplete: !needed.every((text) => text.trim()),
  };
}

export const isValid = ({ nickName, postalCode, isIncomplete }: AddressProblems): boolean =>
  !nickName && !postalCode && !isIncomplete;

/** A name for an address that was given none: the highest number that is still free. */
export function nameAddress(
  nickName: string,
  savedNames: string[],
  { numbered, first }: { numbered: string; first: string },
): string {
  if (nickName || savedNames.length === 0) return nickName || first;
  const names = savedNames.map((_, index) => `${numbered}${index + 1}`);
  const candidates = [...names, `${numbered}${savedNames.length + 1}`];
  return candidates.findLast((name) => !savedNames.includes(name)) ?? nickName;
}
