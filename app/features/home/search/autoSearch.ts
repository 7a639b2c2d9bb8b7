import type { Dispatch } from 'redux';

import { EventType, logEvent } from '@/analytics';
import { currentState } from '@/domain/selectors';
import { type DevicePosition, findLocation, type NoPosition } from '@/features/maps';
import { resetStores, setRoot, userLocation, userLocationDenied } from '@/features/stores';
import { selectHasFood } from '@/store/selectors';

import { addressAt, reactionTo } from '../rules/nearestStore';
import { selectCustomer, selectOrderPlaceKey } from '../selectors';
import { type Finding, findOpenStore } from './findOpenStore';

/*
 * The search for the nearest open store runs to its end once in a run of the app. The home page comes
 * and goes with its tab, so the state of the search is kept here.
 */

/** What the search has found, about which the customer is still to be asked. */
export interface News extends Finding {
  /** They have a store for another place, and are asked first whether to give that up. */
  isMove: boolean;
}

let isOver = false;
let running: object | undefined;
/** The order as it was when the first search began. */
let orderAtStart: string | undefined;
let news: News | undefined;
const listeners = new Set<() => void>();

export const getNews = () => news;

export function setNews(next: News | undefined): void {
  news = next;
  listeners.forEach((listener) => listener());
}

export function listenForNews(listener: () => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** The customer has neither chosen a store meanwhile nor any food in the basket. */
export function isUndecided(): boolean {
  const state = currentState();
  return !selectHasFood(state) && selectOrderPlaceKey(state) === orderAtStart;
}

const askPosition = () =>
  new Promise<{ position?: DevicePosition; reason?: NoPosition }>((resolve) => {
    void findLocation({
      successCallback: (position) => resolve({ position }),
      errorCallback: (reason) => resolve({ reason }),
    });
  });

/** Does nothing while a search runs, or after one has ended. Without a position a search has not ended. */
export async function findLocationCall(dispatch: Dispatch): Promise<void> {
  orderAtStart ??= selectOrderPlaceKey(currentState());
  if (isOver || running || !isUndecided()) return;
  const search = (running = {});
  const isWanted = () => running === search && isUndecided();

  dispatch(setRoot('Home'));
  const { position, reason } = await askPosition();
  if (running !== search) return;
  if (!position) {
    running = undefined;
    dispatch(userLocationDenied(typeof reason === 'string' ? reason : (reason?.code ?? 'denied')));
    return;
  }
  const { latitude: lat, longitude: lng, accuracy } = position.coords;
  logEvent('localisationStart', { '%eventType%': EventType.Other });
  dispatch(userLocation({ lat, lng }));
  dispatch(userLocationDenied(''));

  const finding = await findOpenStore(dispatch, { lat, lng, accuracy }, isWanted);
  if (running !== search) return;
  stopSearch(dispatch, true);
  if (!finding || !isUndecided()) return;
  const customer = selectCustomer(currentState());
  const reaction = reactionTo(finding.ending, addressAt(finding.place, customer), customer);
  if (reaction) setNews({ ...finding, isMove: reaction === 'askAboutMove' });
}

/** Stops a running search, and empties the lists of stores for a search by the customer. */
export function stopSearch(dispatch: Dispatch, isForGood: boolean): void {
  if (!running) return;
  running = undefined;
  isOver = isForGood;
  dispatch(resetStores());
}
