/*
 * Reduces the tenant actions to one record. Choosing a country spreads its built-in record over
 * the current state; remote flags and the back end's settings are then applied to that state, so
 * the country action belongs before both. The flags case finds the country through
 * `state.countryCode` and falls back to the shared base while none is set. `loading` and `error`
 * follow each request: its start clears the error, and its outcome clears `loading`.
 */
import { buildKey } from '@/config/build';
import environment from '@/config/environment';
import { type CountryCode, configKeyCatalogue as keys } from '@/config/keys';
import { config } from '@/config/reader';
import { initialState, tenantData, type TenantRecord } from '@/config/tenants';
import { deploymentFields } from '@/config/tenants/deployment';
import { applyFlags, overlay } from '@/config/tenants/merge';
import {
  GET_TENANT_CONFIG,
  GET_TENANT_CONFIG_HARNESS_SUCCESS,
  SETLOCATION_HOME_NAVIGATION,
  SETLOCATION_NAVIGATION,
  SETLOCATION_OFFER_NAVIGATION,
  UPDATE_TENANT_CONFIG,
  UPDATE_TENANT_CONFIG_ERROR,
  UPDATE_TENANT_CONFIG_SUCCESS,
} from '@/store/actionTypes';
import type { TenantAction, TenantUpdateResponse } from '@/store/tenant/actions';

/**
 * Narrows this slice from `unknown` to its real type. The field name has to equal the key under
 * which the reducer is registered in the subsystem.
 */
declare module '@/store/types' {
  interface RootState {
    tenantReducer: TenantRecord;
  }
}

const builtIn: Partial<Record<CountryCode, TenantRecord>> = {};

/** A country's record with the build's values. Made once: its parts are compared by identity. */
function builtInRecord(country: string | undefined): Partial<TenantRecord> | undefined {
  // Own keys only: with `in`, an inherited name such as `toString` would pass for a country. An
  // unknown country gives undefined, which spreads to nothing, so the country action then keeps
  // the present values.
  if (country === undefined || !Object.hasOwn(initialState, country)) return undefined;
  const code = country as CountryCode;
  // The first request for a code builds the record and later ones get the same object, so no
  // caller may change it in place.
  return (builtIn[code] ??= overlay(initialState[code], deploymentFields(code, buildKey)));
}

/**
 * The name of the menu for the current language, from a JSON list of `lang` and `value`. A plain
 * name is returned as it is.
 */
function getGenericMenuName(text: string): string;
function getGenericMenuName(text: string | undefined): string | undefined;
function getGenericMenuName(text: string | undefined): string | undefined {
  try {
    const names: { lang: string; value: string }[] = JSON.parse(text ?? '');
    const { language } = environment.envVars;
    // With entries for `en` and `th` and the language `fr`, the first entry, `en`, is used. The
    // try covers this line too: a plain name that happens to be valid JSON, such as `123`, has no
    // `find`, so it throws and comes back as text.
    return (names.find((name) => name.lang === language) ?? names[0]).value;
  } catch {
    return text;
  }
}

/**
 * Defaults set with `||` also replace 0, false and blank text, while `??` lets an explicit false
 * switch contactless delivery off. Fields without a default take what the response holds, even
 * undefined. The voucher limit tries the response, then the built-in record of the response's
 * country, then 5.
 */
function withSettings(state: TenantRecord, response: TenantUpdateResponse): TenantRecord {
  const imageVersion = response.imageversion || '1.00';
  return {
    ...state,
    authoredContent: {
      ...state.authoredContent,
      appUpdate: { ...state.authoredContent.appUpdate, minSupportedVersion: { imageVersion } },
    },
    imageVersion,
    mobilesecretmenuname: response.mobilesecretmenuname,
    secretmenutime: response.secretmenutime,
    ispolygonrequired: response.ispolygonrequired || false,
    orderstatusnotifications: response.orderstatusnotifications || false,
    cateringmaxorderfuturedaycount: response.cateringmaxorderfuturedaycount || '6',
    maxNoOfVoucher:
      response.maxnoofvoucher ||
      builtInRecord(response.country)?.componentOptions?.app.coupons.maxNoOfVoucherCanBeApplied ||
      5,
    cateringminorderdaycount: response.cateringminorderdaycount || '1',
    mobilecontactlessdeliveryenabled: response.mobilecontactlessdeliveryenabled ?? true,
    storelocatormaxreturncount: response.storelocatormaxreturncount || '10',
    buffertimepmdelivery: response.buffertimepmdelivery || '30',
    buffertimepmpickup: response.buffertimepmpickup || '30',
    accountdashboardpreviousordercount: response.accountdashboardpreviousordercount || '3',
    secondarycontact: response.secondarycontact,
    event: {
      startDate: response.eventstartdate,
      endDate: response.eventenddate,
      eventCode: response.eventcode,
    },

    // These come from the runtime configuration, which may not name the menus.
    genericMenuName: getGenericMenuName(config(keys.GENERIC_MENU_NAME)) || state.genericMenuName,
    genericCateringName: config(keys.GENERIC_MENU_NAME_CATERING) || state.genericCateringName,
    brazeEmailGroupId: config(keys.BRAZE_EMAIL_SUBSCRIPTION_GROUP_ID, ''),
    brazeSMSGroupId: config(keys.BRAZE_SMS_SUBSCRIPTION_GROUP_ID, ''),

    loading: false,
    error: false,
  };
}

/**
 * The tenant record: what every country shares, then the country's own record, then what the back
 * end and remote flags change. Until a country is chosen only the shared base is there; code that
 * may run so early reads through `tenantValue`.
 */
export default function tenantReducer(
  state = tenantData as TenantRecord,
  action: TenantAction,
): TenantRecord {
  switch (action.type) {
    case GET_TENANT_CONFIG:
      // The country's record comes after the state so that its values win over those of the
      // country before; the two status fields come last so that neither source can override them.
      return { ...state, ...builtInRecord(action.country), loading: true, error: false };
    case GET_TENANT_CONFIG_HARNESS_SUCCESS:
      return {
        ...applyFlags(
          state,
          action.response ?? {},
          builtInRecord(state.countryCode?.[0]) ?? tenantData,
        ),
        loading: false,
        error: false,
      };
    case UPDATE_TENANT_CONFIG:
      return { ...state, loading: true, error: false };
    case UPDATE_TENANT_CONFIG_SUCCESS:
      return withSettings(state, action.response);
    case UPDATE_TENANT_CONFIG_ERROR:
      return { ...state, loading: false, error: true };
    case SETLOCATION_NAVIGATION:
      return { ...state, isNavigateFromPromos: action.payload };
    case SETLOCATION_HOME_NAVIGATION:
      return { ...state, isNavigateFromHome: action.payload };
    case SETLOCATION_OFFER_NAVIGATION:
      return { ...state, isNavigateFromOffers: action.payload };
    default:
      // Returning the same object for foreign actions keeps selectors from reporting a change.
      return state;
  }
}
