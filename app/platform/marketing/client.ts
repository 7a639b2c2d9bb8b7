import environment from '@/config/environment';
import { record } from '@/platform/recorder';

import { openLink } from '../appLinks';
import type { Completion, ContentCard, MarketingSdk } from './types';

interface QueuedCall {
  /** Whom the call is about; a later flush may happen under another user. */
  userId: string;
  call: string;
  details: unknown[];
}

let endpoint = '';
let apiKey = '';
let userId = '';
let queue: QueuedCall[] = [];
let cards: ContentCard[] = [];
const cardListeners = new Set<(update: { cards: ContentCard[] }) => void>();

function note(call: string, ...details: unknown[]): void {
  record('marketing', call, ...details);
  if (endpoint) queue.push({ userId, call, details });
}

async function request(path: string, body?: unknown): Promise<unknown> {
  const answer = await fetch(`${endpoint}${path}`, {
    method: body ? 'POST' : 'GET',
    headers: {
      Accept: 'application/json',
      'x-api-key': apiKey,
      ...(body ? { 'Content-Type': 'application/json' } : {}),
    },
    ...(body ? { body: JSON.stringify(body) } : {}),
  });
  if (!answer.ok) throw new Error(`The marketing platform answered ${answer.status}`);
  return answer.json();
}

/** Hands over what has gathered; calls that could not be sent go with the next flush. */
async function send(): Promise<void> {
  if (!endpoint || queue.length === 0) return;
  const sent = queue;
  queue = [];
  try {
    await request('/track', { calls: sent });
  } catch (error) {
    queue = [...sent, ...queue];
    throw error;
  }
}

const flushes = new Set<Promise<void>>();

function flush(): Promise<void> {
  const sending = send().finally(() => flushes.delete(sending));
  flushes.add(sending);
  return sending;
}

function changeNow(call: string, value: unknown, done?: Completion): void {
  note(call, value);
  const change = queue.at(-1);
  flush().then(
    () => done?.(undefined, true),
    (error: Error) => {
      // The caller hears that the change failed, so it must not be sent later.
      if (done) queue = queue.filter((waiting) => waiting !== change);
      done?.(error, false);
    },
  );
}

async function refreshCards(): Promise<ContentCard[]> {
  if (!endpoint) return cards;
  // Waits for calls already on their way too: the new cards must take account of them.
  await Promise.allSettled([...flushes, flush()]);
  const addressee = userId;
  // A guest has no profile that could name their language.
  const language = environment.language ? `&language=${environment.language}` : '';
  const answer = (await request(
    `/content-cards?userId=${encodeURIComponent(addressee)}${language}`,
  )) as {
    cards?: ContentCard[];
  };
  // Another user has signed in meanwhile, and gets cards of their own.
  if (addressee !== userId) return cards;
  cards = answer.cards ?? [];
  cardListeners.forEach((tell) => tell({ cards }));
  return cards;
}

/** Returns whether there was a user to forget. */
export function forgetUser(): boolean {
  if (!userId) return false;
  userId = '';
  cards = [];
  cardListeners.forEach((tell) => tell({ cards }));
  return true;
}

/**
 * The marketing platform's client: gathers events and attributes, sends them in batches and keeps
 * the content cards it last received. Reached only through the consent gate beside it.
 */
export const client: MarketingSdk = {
  initialize: (key, address) => {
    apiKey = key;
    endpoint = address.replace(/\/+$/, '');
    record('marketing', 'initialize', endpoint);
  },
  changeUser: (id) => {
    if (id === userId) return;
    userId = id;
    cards = [];
    note('changeUser', id);
  },
  logCustomEvent: (name, properties) => note('logCustomEvent', name, properties),
  logPurchase: (...purchase) => note('logPurchase', ...purchase),
  setFirstName: (name) => note('setFirstName', name),
  setLastName: (name) => note('setLastName', name),
  setEmail: (email) => note('setEmail', email),
  setPhoneNumber: (phone) => note('setPhoneNumber', phone),
  setDateOfBirth: (...date) => note('setDateOfBirth', ...date),
  setHomeCity: (city) => note('setHomeCity', city),
  setLanguage: (language) => note('setLanguage', language),
  setCustomUserAttribute: (name, value, done) => {
    note('setCustomUserAttribute', name, value);
    done?.(undefined, true);
  },
  setEmailNotificationSubscriptionType: (state, done) =>
    changeNow('setEmailNotificationSubscriptionType', state, done),
  setPushNotificationSubscriptionType: (state, done) =>
    changeNow('setPushNotificationSubscriptionType', state, done),
  requestPushPermission: (wishes) => {
    record('marketing', 'requestPushPermission', wishes);
    void import('@/platform/notifications')
      .then(({ requestNotificationPermission }) => requestNotificationPermission(wishes))
      .catch(() => undefined);
  },
  addToSubscriptionGroup: (group, done) => changeNow('addToSubscriptionGroup', group, done),
  removeFromSubscriptionGroup: (group, done) =>
    changeNow('removeFromSubscriptionGroup', group, done),
  requestImmediateDataFlush: () => void flush().catch(() => undefined),
  requestContentCardsRefresh: () => void refreshCards().catch(() => undefined),
  getContentCards: () => refreshCards(),
  getCachedContentCards: async () => cards,
  launchContentCards: () => note('launchContentCards'),
  logContentCardImpression: (id) => note('logContentCardImpression', id),
  logContentCardClicked: (id) => note('logContentCardClicked', id),
  processContentCardClickAction: (id) => {
    const url = cards.find((card) => card.id === id)?.url;
    if (url) openLink(url);
  },
  addListener: (_event, listener) => {
    cardListeners.add(listener);
    return { remove: () => void cardListeners.delete(listener) };
  },
};
