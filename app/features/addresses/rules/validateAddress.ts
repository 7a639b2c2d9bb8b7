import type { TenantRecord } from '@/config/tenants/types';
import { tenantValue } from '@/store/tenant/selectors';

import type { AddressInfo } from './addressInfo';

/** What the country asks of a saved address. */
interface AddressRules {
  accountNameRegex?: RegExp;
  postalCodeRegex?: RegExp;
  isNickNameRequired: boolean;
  isFloorRequired: boolean;
  isDeliveryOptionRequired: boolean;
}

export function addressRulesOf(
  tenant: TenantRecord,
  isPinMode: boolean,
  lacksDoor = false,
): AddressRules {
  const address = 'componentOptions.app.address';
  return {
    accountNameRegex: tenant.AccountNameRegex,
    postalCodeRegex: tenant.addressPostalCodeRegex,
    isNickNameRequired: tenantValue(tenant, `${address}.nickNameMandatory`, false),
    isFloorRequired:
      // Beside a pin, the same field asks for the house's number.
      (lacksDoor && isPinMode) ||
      tenantValue(tenant, 'componentOptions.app.storeSearch.isAdditionalAddressRequired', false),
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
export function checkNameContainSpecialChar(
  nickName: string,
  others: OtherNames,
  { accountNameRegex }: Pick<AddressRules, 'accountNameRegex'>,
): 'specialCharErr' | 'inlineSavedAddressMsg' | undefined {
  const isOwn = nickName !== '' && nickName === others.ownName;
  if (!isOwn && !accountNameRegex?.test(nickName)) return 'specialCharErr';
  return isNameTaken(nickName.trim(), others) ? 'inlineSavedAddressMsg' : undefined;
}

/** The same for the postal code. */
export function checkIfPostalCodeSaved(
  postalCode: string,
  { postalCodeRegex }: Pick<AddressRules, 'postalCodeRegex'>,
): 'pinCodeRequiredMessage' | 'pinCodeErrorMessage' | undefined {
  const code = postalCode.trim();
  if (!code) return 'pinCodeRequiredMessage';
  return postalCodeRegex && !postalCodeRegex.test(code) ? 'pinCodeErrorMessage' : undefined;
}

/** Keys of the fields' names. */
export const labelKeys = {
  nickName: 'addressNickName',
  address: 'addressLabel',
  floor: 'aptSuiteFloor',
  postalCode: 'postalCode',
  city: 'cityTown',
  state: 'state',
  deliveryOptions: 'savedDeliveryOptions',
} as const;

/** The same where customers put a pin on the map. */
export const pinLabelKeys = { ...labelKeys, floor: 'soiStreetFloor', city: 'district' } as const;

interface AddressProblems {
  nickName?: ReturnType<typeof checkNameContainSpecialChar>;
  postalCode?: ReturnType<typeof checkIfPostalCodeSaved>;
  /** Fields that are still empty. */
  missing: (keyof typeof labelKeys)[];
}

export function validateData(
  info: AddressInfo,
  others: OtherNames,
  rules: AddressRules,
): AddressProblems {
  const { isNickNameRequired, isFloorRequired, isDeliveryOptionRequired } = rules;
  const needed: AddressProblems['missing'] = [
    ...(isNickNameRequired ? (['nickName'] as const) : []),
    'address',
    ...(isFloorRequired ? (['floor'] as const) : []),
    'postalCode',
    'city',
    'state',
    ...(isDeliveryOptionRequired ? (['deliveryOptions'] as const) : []),
  ];
  return {
    nickName: checkNameContainSpecialChar(info.nickName, others, rules),
    postalCode: checkIfPostalCodeSaved(info.postalCode, rules),
    missing: needed.filter((field) => !info[field]?.trim()),
  };
}

export const isValid = ({ nickName, postalCode, missing }: AddressProblems): boolean =>
  !nickName && !postalCode && missing.length === 0;
