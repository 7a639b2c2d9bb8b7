import { persistanceStorage } from '@/store/handle';
import { DayJsUtil } from '@/utils/time/dateTime';

import { normalizeState } from './callbackParams';

/** What must be kept while the hosted page is open, because the system may close the app. */
export interface PkceAuthData {
  codeVerifier: string;
  redirectUri: string;
  navUrl?: string;
  /** Epoch seconds; 0 when unknown. */
  createdAt: number;
  /** Sent to the page, and expected back from it. */
  state?: string;
}

/** The newest sign-in, and earlier ones that may still return, for instance from another tab. */
type StoredTries = PkceAuthData & { earlier?: PkceAuthData[] };

export const PKCE_AUTH_DATA_KEY = 'pkceAuthData';

const CODE_CHALLENGE = 'codeChallenge';
const CODE_VERIFIER = 'codeVerifier';
const REDIRECT_URI = 'redirectUri';
const LOGIN_STATE = 'loginState';
const NAV_URL = 'navUrl';
const SINGLE_KEYS = [CODE_CHALLENGE, CODE_VERIFIER, REDIRECT_URI, LOGIN_STATE];

/** After this time a redirect of the sign-in is no longer recognised. */
const KEPT_SECS = 24 * 60 * 60;
const MOST_TRIES = 5;

const read = async (key: string): Promise<string | null> =>
  (await persistanceStorage?.getItem(key)) ?? null;

/** Without storage, a sign-in fails only if the app was closed while the hosted page was open. */
const write = (key: string, value: string): void => {
  persistanceStorage?.setItem(key, value).catch(() => undefined);
};

function keepTries([newest, ...earlier]: PkceAuthData[]): void {
  write(PKCE_AUTH_DATA_KEY, JSON.stringify({ ...newest, earlier }));
}

function parse(text: string | null): StoredTries | undefined {
  try {
    return text ? ((JSON.parse(text) as StoredTries | null) ?? undefined) : undefined;
  } catch {
    return undefined;
  }
}

/** Newest first. */
async function readTries(): Promise<PkceAuthData[]> {
  const stored = parse(await read(PKCE_AUTH_DATA_KEY).catch(() => null));
  if (!stored) return [];
  const { earlier = [], ...newest } = stored;
  return [newest, ...earlier];
}

export async function storePkceData(data: PkceAuthData, codeChallenge: string): Promise<void> {
  const before = readTries();
  // Write this one at once: the app may be left for the hosted page before the others are read.
  keepTries([data]);
  write(CODE_CHALLENGE, codeChallenge);
  write(CODE_VERIFIER, data.codeVerifier);
  write(REDIRECT_URI, data.redirectUri);
  write(LOGIN_STATE, data.state ?? '');
  if (data.navUrl) write(NAV_URL, data.navUrl);
  const isKept = ({ createdAt }: PkceAuthData) => data.createdAt - createdAt < KEPT_SECS;
  const others = (await before).filter(isKept);
  if (others.length > 0) keepTries([data, ...others].slice(0, MOST_TRIES));
}

export const isOfState = ({ state }: PkceAuthData, wanted: string): boolean =>
  wanted !== '' && normalizeState(state) === wanted;

/** The try that has this state, or without one the newest. */
export async function readPkceData(state?: string): Promise<PkceAuthData | undefined> {
  const tries = await readTries();
  if (tries.length > 0) {
    return state === undefined ? tries[0] : tries.find((one) => isOfState(one, state));
  }
  // Older versions of the app wrote only the single keys.
  const [redirectUri, codeVerifier] = [await read(REDIRECT_URI), await read(CODE_VERIFIER)];
  if (!redirectUri || !codeVerifier) return undefined;
  const loginState = (await read(LOGIN_STATE)) ?? undefined;
  const old = { redirectUri, codeVerifier, state: loginState, createdAt: 0 };
  return state === undefined || isOfState(old, state) ? old : undefined;
}

export const hasStoredPkceData = async (): Promise<boolean> =>
  Boolean((await read(PKCE_AUTH_DATA_KEY)) || (await read(CODE_VERIFIER)));

/** Each try is used once. The others stay. */
export async function removePkceData({ state }: PkceAuthData): Promise<void> {
  const others = (await readTries()).filter((one) => one.state !== state);
  if (others.length > 0) {
    keepTries(others);
    return;
  }
  // All at once: one by one, the last ones might delete what the next sign-in has written.
  const keys = [PKCE_AUTH_DATA_KEY, ...SINGLE_KEYS];
  await Promise.allSettled(keys.map((key) => persistanceStorage?.removeItem(key)));
}

export const ageOf = ({ createdAt }: PkceAuthData): number =>
  createdAt ? DayJsUtil.nowInEpoch() - createdAt : 0;
