import { call, put, select } from 'redux-saga/effects';

import { resolveApiHeader } from '@/api/mapHeaders';
import type { ExtraHeaders } from '@/api/types';
import { request, tellFailure } from '@/api/worker';
import type { TenantRecord } from '@/config/tenants/types';
import type { GeocodeResult } from '@/records/place';
import * as types from '@/store/actionTypes';
import { notifyError, notifySuccess } from '@/store/callbacks';
import { selectTenant, tenantValue } from '@/store/tenant/selectors';
import type { RootState } from '@/store/types';

import type {
  FoundPlace,
  GeocodeQuery,
  getCurrentAddress,
  getGeographicLocation,
  getPlacesList,
  Suggestions,
} from '../actions';
import * as afriGis from '../rules/afriGisAnswers';
import { addressOfHouse, findHouse, type House, isAtStreet, isLong } from '../rules/door';
import { bestFirst } from '../rules/geocodeResults';
import { parseAddress, removePlusCode } from '../rules/parseAddress';
import * as requests from '../rules/placeRequests';

const NOTHING = { predictions: [], results: [], status: 'ZERO_RESULTS' };

const selectLastPlaces = ({ placesAutocompleteReducer }: RootState) =>
  placesAutocompleteReducer.geolocationResult ?? [];

interface Question<Payload, Reply, AfriGisReply> {
  write: (payload: Payload, tenant: TenantRecord) => requests.PlaceRequest;
  reshape: (reply: AfriGisReply) => Reply;
  /** The screen itself tells the customer of a failure: no error pop-up. */
  isQuiet?: boolean;
}

/** Asks the country's map service. Fails when the token that it needs does not come. */
function* ask<Payload, Reply, AfriGisReply>(
  action: { type: string; payload: Payload },
  { write, reshape, isQuiet }: Question<Payload, Reply, AfriGisReply>,
) {
  const tenant: TenantRecord = yield select(selectTenant);
  const useAfriGis = requests.usesAfriGis(tenant);
  const headers: ExtraHeaders = yield call(resolveApiHeader, useAfriGis);
  const values = { ...write(action.payload, tenant), headers };
  const answer = yield* request<Reply | AfriGisReply>({ ...values, handles: 'all' }, action);
  const { status, response } = answer;
  // The service knows no such place. Without a body nothing came back.
  if (status === 404 && response) return NOTHING as Reply;
  if (!isQuiet) yield* tellFailure(values, answer, action);
  if (status >= 400) return null;
  return useAfriGis && response ? reshape(response as AfriGisReply) : (response as Reply | null);
}

/**
 * Leaves the places to which food can be brought, where the country says what these are. If the service
 * knows no house, its streets are left: the customer is asked for the house there.
 */
function keepDelivered(suggestions: Suggestions, { deliveryAddressFilter = [] }: TenantRecord) {
  const ofTypes = (wanted: string[]) =>
    suggestions.predictions?.filter(({ types }) => types?.some((type) => wanted.includes(type)));
  const houses = ofTypes(deliveryAddressFilter);
  return { ...suggestions, predictions: houses?.length ? houses : ofTypes(['route']) };
}

/** Suggestions for what has been typed so far. */
export function* placesAutocompleteCall(action: ReturnType<typeof getPlacesList>) {
  const reply = yield* ask(action, {
    write: requests.autocompleteRequest,
    reshape: afriGis.transformAfriGisAutocompleteResponse,
    isQuiet: true,
  });
  if (!reply?.predictions) {
    yield put({ type: types.PLACES_AUTOCOMPLETE_ERROR });
    notifyError(action);
    return;
  }
  const tenant: TenantRecord = yield select(selectTenant);
  const isFiltered = action.payload.isDelivery && tenant.deliveryAddressFilter;
  const response = isFiltered ? keepDelivered(reply, tenant) : reply;
  yield put({ type: types.PLACES_AUTOCOMPLETE_SUCCESS, response });
  notifySuccess(action, response);
}

interface Outcome {
  /** Only the caller's callbacks get the answer; the slice stays as it is. */
  isDirect?: boolean;
  success: string;
  failure: string;
  /** The result that says most about the address; the first if not said. */
  choose?: (results: GeocodeResult[], tenant: TenantRecord) => GeocodeResult | undefined;
  /** How the first result is written. */
  write: (reply: afriGis.GeocodeReply, tenant: TenantRecord) => string;
}

/** The service has looked and knows no such place; anything else without a result is a failure. */
const isEmptyAnswer = (reply: afriGis.GeocodeReply | null): boolean =>
  reply?.code === 404 ||
  (Array.isArray(reply?.results) && ['OK', 'ZERO_RESULTS'].includes(reply.status ?? 'OK'));

/** Reads the address of the place that was found, if any was. */
function* keepPlace(
  action: { type: string },
  reply: HouseReply | null,
  { success, failure, choose, write, isDirect }: Outcome,
) {
  const [first, ...others] = reply?.results ?? [];
  if (!reply || !first) {
    if (!isDirect) yield put({ type: failure });
    notifyError(action, { isUnknown: isEmptyAnswer(reply), isStreetLong: reply?.isStreetLong });
    return;
  }
  const tenant: TenantRecord = yield select(selectTenant);
  const chosen = choose?.([first, ...others], tenant) ?? first;
  const results = [{ ...first, formatted_address: write(reply, tenant) }, ...others];
  const found: FoundPlace = {
    results,
    deliveryAddress: parseAddress(chosen.address_components, tenant.deliveryAddressMapping),
    deliveryAddressPlaceId: chosen.place_id,
  };
  if (!isDirect) yield put({ ...found, type: success, response: { ...reply, results } });
  notifySuccess(action, found);
}

type Geocode = ReturnType<typeof getGeographicLocation>;

const askGeocoder = (action: Geocode) =>
  ask(action, {
    write: requests.geocodeRequest,
    reshape: afriGis.transformAfriGisGeolocationResponse,
    isQuiet: action.payload.isQuiet,
  });

interface HouseReply extends afriGis.GeocodeReply {
  /** The street's point says too little about a house that is not found. */
  isStreetLong?: boolean;
}

/** Looks up a house in its street. Nothing is found where the point in hand is better. */
function* askForHouse(action: Geocode, { door, placeId, point }: House) {
  const nothing: HouseReply = { results: [] };
  if (!placeId) return nothing;
  const askFor = (payload: GeocodeQuery) =>
    askGeocoder({ ...action, payload: { ...payload, isQuiet: true } });
  const [last]: GeocodeResult[] = yield select(selectLastPlaces);
  const isKnown = last?.place_id === placeId;
  const ofStreet = isKnown ? { results: [last] } : yield* askFor({ placeId });
  const [street] = ofStreet?.results ?? [];
  // Map services forget their ids over the years.
  if (!street) return ofStreet;
  if (!isAtStreet(point, street)) return nothing;

  const reply = yield* askFor({ address: addressOfHouse(door, street) });
  const house = findHouse(reply?.results ?? [], door, street);
  const answer: HouseReply | null = reply && {
    ...reply,
    results: house ? [house] : [],
    isStreetLong: isLong(street),
  };
  return answer;
}

/** Where a suggestion, a place or an address is. */
export function* placesGeolocationCall(action: Geocode) {
  const { placeName, house } = action.payload;
  const reply = house ? yield* askForHouse(action, house) : yield* askGeocoder(action);
  yield* keepPlace(action, reply, {
    success: types.PLACES_GEOLOCATION_SUCCESS,
    failure: types.PLACES_GEOLOCATION_ERROR,
    write: (answer, tenant) => {
      const path = 'componentOptions.app.address.includeStreetNumberInAddress';
      // Geocoders drop a house number that they do not know; the customer has typed it.
      const isAsTyped = tenantValue(tenant, path, false) && placeName;
      return isAsTyped || removePlusCode(answer, tenant);
    },
  });
}

/** What stands at a point. */
export function* getAddressCall(action: ReturnType<typeof getCurrentAddress>) {
  const reply = yield* ask(action, {
    write: requests.reverseGeocodeRequest,
    reshape: afriGis.transformAfriGisReverseGeocodeResponse,
    isQuiet: action.payload.directResponse,
  });
  const best = reply?.results && { ...reply, results: bestFirst(reply.results) };
  yield* keepPlace(action, best ?? reply, {
    isDirect: action.payload.directResponse,
    success: types.PLACES_REVERSE_GEOCODE_SUCCESS,
    failure: types.PLACES_REVERSE_GEOCODE_FAILURE,
    choose: (results, { addressTypeFilter: type }) =>
      type ? results.find((result) => result.types.includes(type)) : undefined,
    write: removePlusCode,
  });
}
