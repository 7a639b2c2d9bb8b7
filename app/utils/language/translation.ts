import { createInstance } from 'i18next';
import { useSyncExternalStore } from 'react';

import { getDataFromAsync, saveDataToAsync } from '../device/storage';

/**
 * Values for the text's placeholders (`{{days}}`), with `defaultValue` for a key without a text; a
 * plain text is short for that default.
 */
type TranslateOptions = string | ({ defaultValue?: string } & Record<string, unknown>);
type Translate = (key: string, options?: TranslateOptions) => string;

export type TextsRequest = { method: 'GET'; url: string; headers: Record<string, string> };
export type TranslationStatus = { status: boolean; options?: TextsRequest; error?: string };

type Texts = Record<string, string>;

/** The language in which every text is its own key. */
export const KEYS_ONLY = 'cimode';
/** What the translation service says, and the app's own words, which serve where it says nothing. */
const NAMESPACE = 'translation';
const OWN_NAMESPACE = 'own';

const ownTexts: Record<string, () => Promise<{ default: Texts }>> = {
  en: () => import('./ownTexts/en.json'),
  fr: () => import('./ownTexts/fr.json'),
  ja: () => import('./ownTexts/ja.json'),
  th: () => import('./ownTexts/th.json'),
};

/** How long the first texts may take; with a stored copy at hand the app does not wait long. */
const FIRST_TEXTS_TIMEOUT = 20_000;
const PATIENCE_WITH_STORED_TEXTS = 1_500;

const engine = createInstance();
void engine.init({
  initAsync: false,
  resources: {},
  fallbackLng: false,
  load: 'currentOnly',
  ns: [NAMESPACE, OWN_NAMESPACE],
  defaultNS: NAMESPACE,
  fallbackNS: OWN_NAMESPACE,
  // Keys are flat names, some of them with dots or colons.
  keySeparator: false,
  nsSeparator: false,
  interpolation: { escapeValue: false },
  // A text that the service has left empty counts as missing.
  returnEmptyString: false,
  // In place of an empty default the engine hands over the key.
  parseMissingKeyHandler: (key, defaultText?: string, options?: { defaultValue?: string }) =>
    options?.defaultValue === '' ? '' : (defaultText ?? wordsOf(key)),
});

const missing = new Set<string>();

/** For a key without a text: "viewCart" as "View cart". */
function wordsOf(key: string): string {
  if (!engine.language || !/^[a-z]+([A-Z][a-z\d]*)+$/.test(key)) return key;
  if (!missing.has(key)) console.warn(`No text for the key ${key}`);
  missing.add(key);
  const words = key.replace(/[A-Z]+/g, (capitals) => ` ${capitals.toLowerCase()}`);
  return words.charAt(0).toUpperCase() + words.slice(1);
}

let baseUrl = '';
let newestChoice = 0;

const setBaseUrl = (appApiBaseUrl: string) => {
  baseUrl = appApiBaseUrl.replace(/\/+$/, '');
};

interface Loading {
  url: string;
  /** The copy of the last run. */
  stored: Promise<Texts | undefined>;
  /** Settles once the service's texts are at hand. */
  fresh: Promise<void>;
  /** Settles once the app's own are. */
  own: Promise<void>;
}

/** Texts that the start has asked for and nobody has used yet. */
let ahead: Loading | undefined;

/** Gets texts ready that `initI18N` will want in a moment, while the start waits for other things. */
export function fetchTextsAhead(appApiBaseUrl: string, language: string): void {
  setBaseUrl(appApiBaseUrl);
  ahead = startLoading(language);
}

/** Brings the texts of `language` into use; the answer says whether the app has words to show. */
export async function initI18N(
  appApiBaseUrl: string,
  language: string,
): Promise<TranslationStatus> {
  setBaseUrl(appApiBaseUrl);
  const options = textsRequest(language);
  try {
    await changeLanguage(language);
    return { status: true, options };
  } catch (error) {
    return {
      status: false,
      options,
      error: error instanceof Error ? error.message : String(error),
    };
  }
}

/**
 * Resolves once the texts of `language` are at hand, with the way to bring them into use, or rejects
 * when they cannot be had. Of two quick choices the later one wins.
 */
export async function loadLanguage(language: string): Promise<() => Promise<void>> {
  const choice = ++newestChoice;
  if (language !== KEYS_ONLY) await loadTexts(language);
  return async () => {
    if (choice === newestChoice) await engine.changeLanguage(language);
  };
}

/** Resolves once every key answers in `language`, or rejects and leaves the current one in use. */
export async function changeLanguage(language: string): Promise<void> {
  const bringIntoUse = await loadLanguage(language);
  await bringIntoUse();
}

export function getLanguage(): string {
  return engine.language;
}

function translateWithI18Next(key: string, options?: TranslateOptions): string {
  return typeof options === 'string'
    ? engine.t(key, { defaultValue: options })
    : engine.t(key, options);
}

/** The text of `key` in the current language, else the default, else words made of the key. */
export const translate: Translate = (key, options) => translateWithI18Next(key, options);

/**
 * The current language, for a component that has to draw anew when it changes. Compiled components
 * keep what they have drawn, `translate` calls included: use it as the `key` of a whole screen.
 */
export function useLanguage(): string {
  return useSyncExternalStore(onLanguageChange, getLanguage);
}

/** Calls `tell` after a language's texts are in use. Returns a way to stop it. */
export function onLanguageChange(tell: () => void): () => void {
  engine.on('languageChanged', tell);
  return () => engine.off('languageChanged', tell);
}

function textsRequest(language: string): TextsRequest {
  return {
    method: 'GET',
    url: `${baseUrl}/api/i18n/dev/${encodeURIComponent(language)}`,
    headers: { Accept: 'application/json' },
  };
}

function startLoading(language: string): Loading {
  const request = textsRequest(language);
  const storageKey = `translations:${language}`;
  const stored = getDataFromAsync(storageKey).then(({ [storageKey]: copy }) =>
    isTexts(copy) ? copy : undefined,
  );
  const fresh = fetchTexts(request).then(async (texts) => {
    applyTexts(language, texts);
    const copy = await stored;
    if (!copy || JSON.stringify(texts) !== JSON.stringify(copy)) {
      void saveDataToAsync(storageKey, texts);
    }
  });
  const own = loadOwnTexts(language);
  // Texts that failed to load ahead are asked for again when they are needed.
  Promise.all([fresh, own]).catch(() => {
    if (ahead?.fresh === fresh) ahead = undefined;
  });
  return { url: request.url, stored, fresh, own };
}

async function loadOwnTexts(language: string): Promise<void> {
  const load = ownTexts[language.split('-')[0]] ?? ownTexts.en;
  engine.addResourceBundle(language, OWN_NAMESPACE, (await load()).default);
}

/**
 * Prefers fresh texts, but opens with the copy of the last run when the network is slow or absent.
 * Texts that arrive late serve everything that is drawn from then on.
 */
async function loadTexts(language: string): Promise<void> {
  const loading = ahead?.url === textsRequest(language).url ? ahead : startLoading(language);
  ahead = undefined;
  const { fresh, own } = loading;
  const [stored] = await Promise.all([loading.stored, own]);
  if (!stored) {
    return fresh;
  }

  let timer: ReturnType<typeof setTimeout> | undefined;
  const patience = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('slow')), PATIENCE_WITH_STORED_TEXTS);
  });
  try {
    await Promise.race([fresh, patience]);
  } catch {
    if (!engine.hasResourceBundle(language, NAMESPACE)) {
      applyTexts(language, stored);
    }
  } finally {
    clearTimeout(timer);
  }
}

function applyTexts(language: string, texts: Texts) {
  engine.addResourceBundle(language, NAMESPACE, texts, false, true);
}

async function fetchTexts({ method, url, headers }: TextsRequest): Promise<Texts> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), FIRST_TEXTS_TIMEOUT);
  try {
    const answer = await fetch(url, { method, headers, signal: abort.signal });
    if (!answer.ok) {
      throw new Error(`The texts were refused with status ${answer.status}.`);
    }
    const texts: unknown = await answer.json();
    if (!isTexts(texts)) {
      throw new Error('The answer holds no texts.');
    }
    return texts;
  } finally {
    clearTimeout(timer);
  }
}

function isTexts(value: unknown): value is Texts {
  return (
    typeof value === 'object' &&
    value !== null &&
    !Array.isArray(value) &&
    Object.values(value).some((text) => typeof text === 'string')
  );
}
