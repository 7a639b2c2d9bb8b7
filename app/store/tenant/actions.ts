import type { CountryCode } from '@/config/keys';
import type { TenantSettings } from '@/records/tenantSettings';
import {
  GET_TENANT_CONFIG,
  GET_TENANT_CONFIG_HARNESS_SUCCESS,
  SETLOCATION_HOME_NAVIGATION,
  SETLOCATION_NAVIGATION,
  SETLOCATION_OFFER_NAVIGATION,
  UPDATE_CURRENT_APP_VERSION,
  UPDATE_TENANT_CONFIG,
  UPDATE_TENANT_CONFIG_ERROR,
  UPDATE_TENANT_CONFIG_SUCCESS,
} from '@/store/actionTypes';

interface TenantUpdateRequest {
  tenantId?: string;
  platform: string;
  /** Names the country whose built-in limits apply where the back end sets none. */
  country: CountryCode;
  appUpdateConfigSuccessCallback?: (updated: boolean) => void;
}

/** The settings with what the request added to them. */
export type TenantUpdateResponse = TenantSettings & { platform?: string; country?: string };

export const getTenantConfig = (country: string) => ({ type: GET_TENANT_CONFIG, country }) as const;

export const getTenantConfigUpdate = (request: TenantUpdateRequest) =>
  ({ type: UPDATE_TENANT_CONFIG, request }) as const;

export const tenantConfigUpdateSuccess = (response: TenantUpdateResponse) =>
  ({ type: UPDATE_TENANT_CONFIG_SUCCESS, response }) as const;

export const tenantConfigUpdateError = (error?: unknown) =>
  ({ type: UPDATE_TENANT_CONFIG_ERROR, error }) as const;

/** Remote flags: each key is a dotted path into the tenant record; null deletes the flag. */
export const tenantConfigHarnessSuccess = (response?: Record<string, unknown>) =>
  ({ type: GET_TENANT_CONFIG_HARNESS_SUCCESS, response }) as const;

/** Marks the screen to return to once a customer has chosen a store: the promos tab … */
export const promosandrewards = (payload: boolean) =>
  ({ type: SETLOCATION_NAVIGATION, payload }) as const;

/** … home … */
export const promosandrewardsFromHome = (payload: boolean) =>
  ({ type: SETLOCATION_HOME_NAVIGATION, payload }) as const;

/** … or the offers page. */
export const promosandrewardsFromOfferPage = (payload: boolean) =>
  ({ type: SETLOCATION_OFFER_NAVIGATION, payload }) as const;

export const updateCurrentVersion = (version: string) =>
  ({ type: UPDATE_CURRENT_APP_VERSION, version }) as const;

export type TenantAction =
  | ReturnType<typeof getTenantConfig>
  | ReturnType<typeof getTenantConfigUpdate>
  | ReturnType<typeof tenantConfigUpdateSuccess>
  | ReturnType<typeof tenantConfigUpdateError>
  | ReturnType<typeof tenantConfigHarnessSuccess>
  | ReturnType<typeof promosandrewards>
  | ReturnType<typeof promosandrewardsFromHome>
  | ReturnType<typeof promosandrewardsFromOfferPage>;
