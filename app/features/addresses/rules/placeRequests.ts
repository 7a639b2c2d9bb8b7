/*
 * Builds the endpoint and query for searching places, finding a place's position and finding the
 * address of a point; nothing is sent from here. Each builder first asks whether the tenant uses
 * AfriGis, because the two services differ in endpoints and in parameter names. AfriGis queries
 * carry neither key nor language, while the others take the language from the tenant's settings.
 */
import endpointCatalogue, { type EndpointDescriptor } from '@/api/endpoints';
import environment from '@/config/environment';
import type { TenantRecord } from '@/config/tenants/types';
import { tenantValue } from '@/store/tenant/selectors';

import type { GeocodeQuery, PlacesQuery, PointQuery } from '../actions';

/** Where a request goes, and what it asks. */
export interface PlaceRequest {
  endpoint: EndpointDescriptor;
  query: Record<string, unknown>;
}

export const usesAfriGis = (tenant: TenantRecord) => tenantValue(tenant, 'useAfriGis', false);

/**
 * Each of these keys needs a twin in the endpoint catalogue with "Proxy" at its end, because
 * afriGis builds that name when the tenant goes through the proxy.
 */
type AfriGisEndpoint =
  | 'placesAutocompleteAfriGis'
  | 'placesGeolocationAfriGis'
  | 'placesGeolocationAddressAfriGis'
  | 'reverseGeocodeAfriGis';

/** AfriGis is called directly or through a proxy that speaks the same. */
const afriGis = (tenant: TenantRecord, key: AfriGisEndpoint): EndpointDescriptor =>
  tenantValue(tenant, 'componentOptions.web.global.useAfriGisProxy', false)
    ? endpointCatalogue[`${key}Proxy`]
    : endpointCatalogue[key];

/** The language in which addresses are written. */
function getLanguage(tenant: TenantRecord): string | undefined {
  // Without the option only the first allowed language counts; "en" steps in when there is none or
  // it names no search language.
  return tenantValue(tenant, 'basic.displayAddressInSelectedLang', false)
    ? environment.envVars.language
    : (tenant.basic?.allowedLanguages?.[0]?.googleSearchLanguage ?? 'en');
}

const AFRIGIS_TYPES = [
  'street_address_level_1',
  'street_address_level_2',
  'premise_level_1',
  'premise_level_2',
  'premise_level_3',
  'subpremise_level_1',
  'subpremise_level_2',
  'subpremise_level_3',
  'intersection_level_1',
  'intersection_level_2',
  'site_address_erven_level_1',
  'site_address_erven_level_2',
  'site_address_farmportion_level_1',
  'site_address_holding_level_1',
  'site_address_holding_level_2',
];

export function autocompleteRequest(payload: PlacesQuery, tenant: TenantRecord): PlaceRequest {
  if (usesAfriGis(tenant)) {
    return {
      endpoint: afriGis(tenant, 'placesAutocompleteAfriGis'),
      query: { query: payload.query, include_types: AFRIGIS_TYPES },
    };
  }
  // Country codes become one filter: "au" and "nz" give "country:au|country:nz", and no codes give
  // an empty string.
  return {
    endpoint: endpointCatalogue.placesAutocomplete,
    query: {
      components: (payload.countryCode ?? []).map((code) => `country:${code}`).join('|'),
      key: payload.key,
      country: payload.country,
      input: payload.query,
      types: payload.types ?? [],
      language: getLanguage(tenant),
    },
  };
}

export function geocodeRequest(payload: GeocodeQuery, tenant: TenantRecord): PlaceRequest {
  // Callers may use either spelling. An empty place_id counts as missing, so placeId still gets
  // its turn.
  const placeId = payload.place_id || payload.placeId;
  const { key, address } = payload;
  if (!usesAfriGis(tenant)) {
    // Either the id or the address is sent, never both; the id wins.
    const asked = placeId ? { place_id: placeId } : { address };
    return {
      endpoint: endpointCatalogue.placesGeolocation,
      query: { key, ...asked, language: getLanguage(tenant) },
    };
  }
  // AfriGis has separate endpoints for a known reference and for free text, so the id decides the
  // endpoint here and not just the parameter.
  if (placeId) {
    return {
      endpoint: afriGis(tenant, 'placesGeolocationAfriGis'),
      query: { reference: placeId },
    };
  }
  // The first name that is not empty is searched for, and the plain address only when neither
  // spelling of the name has a value.
  return {
    endpoint: afriGis(tenant, 'placesGeolocationAddressAfriGis'),
    query: { query: payload.placeName || payload.place_name || address },
  };
}

export function reverseGeocodeRequest(payload: PointQuery, tenant: TenantRecord): PlaceRequest {
  const { lat, lng, key, useLatLngForReverseGeocode } = payload;
  if (usesAfriGis(tenant)) {
    return {
      endpoint: afriGis(tenant, 'reverseGeocodeAfriGis'),
      query: { longitude: lng, latitude: lat },
    };
  }
  // The point travels as one text, latitude first: 1 and 2 become "1,2". The flag changes only the
  // parameter's name, which is "address" when the flag is missing.
  return {
    endpoint: endpointCatalogue.reverseGeocode,
    query: {
      key,
      [useLatLngForReverseGeocode ? 'latlng' : 'address']: `${lat},${lng}`,
      language: getLanguage(tenant),
    },
  };
}
