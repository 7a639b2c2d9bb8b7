import type { ErrorKind } from '@/features/stores';
import { isPrecise } from '@/platform/position/precision';
import type { Point } from '@/records/place';

import { addressWithFlat, NOWHERE, type Place } from './place';

/**
 * A search for a delivery asks for the address, whether it is right, and the flat or what else its door
 * is called, then lists stores.
 */
export type Step = 'address' | 'offer' | 'flat' | 'list';

export interface SearchState {
  /** The text of the field. */
  query: string;
  /** Who picks one of the suggestions for the text. Unset once its place is known. */
  picker?: 'customer' | 'app';
  hasLeftField?: boolean;
  /** Always the place that `query` and `pin` show; unset while they have none. */
  place?: Place;
  /** Where the map stands, which is known before the address there. */
  pin?: Point;
  showMap: boolean;
  /**
   * The street with the house that the customer has named there and the map service does not know, or a
   * whole address that it does not know. A pin or the phone says where it is, and it keeps its name until
   * they type another address.
   */
  house?: Place;
  /** The customer wants stores for the place. Each request is a new object, and starts a new search. */
  request?: { orderType: string };
  step: Step;
  /** Why the text or pin led to no place, or the place to no store. */
  error?: ErrorKind;
  /** The favourite store of this name does not deliver to the place. */
  outOfRange?: string;
}

export const emptySearch: SearchState = { query: '', showMap: false, step: 'address' };

export type SearchEvent =
  | { type: 'opened'; state: SearchState }
  | { type: 'typed'; query: string; picker?: SearchState['picker'] }
  | { type: 'fieldLeft'; hasLeftField: boolean }
  /** A suggestion or a known address is being looked up. */
  | { type: 'picked'; query: string }
  | { type: 'pinned'; pin: Point; showMap: boolean }
  | { type: 'found'; place: Place; showMap: boolean; request?: SearchState['request'] }
  | { type: 'failed'; error: ErrorKind }
  | { type: 'houseUnknown'; query: string }
  /** Of a saved or recent address, the map service knows only the area, whose middle `place` has, or nothing. */
  | { type: 'homeUnknown'; place: Place }
  | { type: 'mapOpened' }
  /** With `isConfirmed`, the customer has said that the place is right. */
  | { type: 'requested'; orderType: string; isConfirmed?: boolean }
  | { type: 'stepped'; step: Step; flat?: string; door?: string }
  /** The place stays, and waits to be confirmed anew. */
  | { type: 'returned' };

export function searchReducer(state: SearchState, event: SearchEvent): SearchState {
  const { query, place, pin, showMap, house } = state;
  const unconfirmed = { ...emptySearch, query, place, pin, showMap, house };
  switch (event.type) {
    case 'opened':
      return event.state;
    case 'typed':
      return { ...emptySearch, query: event.query, picker: event.picker ?? 'customer' };
    case 'fieldLeft':
      return { ...state, hasLeftField: event.hasLeftField };
    case 'picked':
      return { ...emptySearch, query: event.query };
    case 'pinned':
      return { ...emptySearch, pin: event.pin, showMap: event.showMap, house };
    case 'found':
      return {
        ...emptySearch,
        query: event.place.text,
        place: event.place,
        pin: event.place.point,
        showMap: showMap || event.showMap,
        request: event.request,
        house: event.place.isPinned ? house : undefined,
      };
    case 'failed':
      return { ...unconfirmed, error: event.error };
    case 'houseUnknown':
      return {
        ...unconfirmed,
        query: event.query,
        house: place,
        error: 'unidentifiedAddress',
      };
    case 'homeUnknown': {
      const near = event.place.point === NOWHERE ? undefined : event.place;
      return {
        ...emptySearch,
        query: event.place.text,
        place: near,
        pin: near?.point,
        house: event.place,
        error: 'noSuggestionError',
      };
    }
    case 'mapOpened':
      return { ...unconfirmed, query: place ? query : '', showMap: true };
    case 'requested':
      return {
        ...unconfirmed,
        query: place?.text ?? query,
        house: place?.isPinned ? house : undefined,
        place:
          place && (event.isConfirmed || isPrecise(place.point))
            ? { ...place, isTakenUnasked: true }
            : place,
        request: { orderType: event.orderType },
      };
    case 'stepped':
      return {
        ...state,
        step: event.step,
        place: place && {
          ...place,
          flat: event.flat ?? place.flat,
          door: event.door ?? place.door,
          ...(event.step === 'flat' &&
            event.flat !== undefined && { deliveryAddress: addressWithFlat(place, event.flat) }),
        },
      };
    case 'returned':
      return unconfirmed;
  }
}
