import { persistanceStorage } from '@/store/handle';
import { DayJsUtil } from '@/utils/time/dateTime';

import { normalizeState } from './callbackParams';

/** What must survive the trip to the hosted page, during which the system may end the app. */
export interface PkceAuthData {
  codeVerifier: string;
  redirectUri: string;
  navUrl?: string;
  /** Epoch seconds; 0 when unknown. */
  createdAt: number;
  /** Sent to the page, and expected back from it. */
  state?: string;
}

/** The newest try, and those before it that may still come back: from another tab, for instance. */
type StoredTries = PkceAuthData & { earlier?: PkceAuthData[] };

export const PKCE_AUTH_DATA_KEY = 'pkceAuthData';

const CODE_CHALLENGE = 'codeChallenge';
const CODE_VERIFIER = 'codeVerifier';
const REDIRECT_URI = 'redirectUri';
const LOGIN_STATE = 'loginState';
const NAV_URL = 'navUrl';
const SINGLE_KEYS = [CODE_CHALLENGE, CODE_VERIFIER, REDIRECT_URI, LOGIN_STATE];

/** A try that comes back after this is told apart from a stranger's redirect no more. */
const KEPT_SECS = 24 * 60 * 60;
const MOST_TRIES = 5;

const read = async (key: string): Promise<string | null> =>
  (await persistanceStorage?.getItem(key)) ?? null;

/** Storage that fails costs only sign-ins that the app does not live through. */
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
  // At once, for the page is about to take the app's place. The others are added when they are read.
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
  // All at once, or the last ones would go after the next sign-in has written its own.
  const keys = [PKCE_AUTH_DATA_KEY, ...SINGLE_KEYS];
  await Promise.allSettled(keys.map((key) => persistanceStorage?.removeItem(key)));
}

export const ageOf = ({ createdAt }: PkceAuthData): number =>
  createdAt ? DayJsUtil.nowInEpoch() - createdAt : 0;
