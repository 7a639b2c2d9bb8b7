import { persistanceStorage } from '@/store/handle';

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

export const PKCE_AUTH_DATA_KEY = 'pkceAuthData';

const CODE_CHALLENGE = 'codeChallenge';
const CODE_VERIFIER = 'codeVerifier';
const REDIRECT_URI = 'redirectUri';
const LOGIN_STATE = 'loginState';
const NAV_URL = 'navUrl';

const read = async (key: string): Promise<string | null> =>
  (await persistanceStorage?.getItem(key)) ?? null;

/** Storage that fails costs only sign-ins that the app does not live through. */
const write = (key: string, value: string): void => {
  persistanceStorage?.setItem(key, value).catch(() => undefined);
};

export function storePkceData(data: PkceAuthData, codeChallenge: string): void {
  write(PKCE_AUTH_DATA_KEY, JSON.stringify(data));
  write(CODE_CHALLENGE, codeChallenge);
  write(CODE_VERIFIER, data.codeVerifier);
  write(REDIRECT_URI, data.redirectUri);
  write(LOGIN_STATE, data.state ?? '');
  if (data.navUrl) write(NAV_URL, data.navUrl);
}

function parse(text: string | null): PkceAuthData | undefined {
  try {
    return text ? ((JSON.parse(text) as PkceAuthData | null) ?? undefined) : undefined;
  } catch {
    return undefined;
  }
}

export async function readPkceData(): Promise<PkceAuthData | undefined> {
  const data = parse(await read(PKCE_AUTH_DATA_KEY));
  if (data) return data;
  // Older versions of the app wrote only the single keys.
  const [redirectUri, codeVerifier] = [await read(REDIRECT_URI), await read(CODE_VERIFIER)];
  if (!redirectUri || !codeVerifier) return undefined;
  return {
    redirectUri,
    codeVerifier,
    state: (await read(LOGIN_STATE)) ?? undefined,
    createdAt: 0,
  };
}

export const hasStoredPkceData = async (): Promise<boolean> =>
  Boolean((await read(PKCE_AUTH_DATA_KEY)) || (await read(CODE_VERIFIER)));

export async function removePkceData(): Promise<void> {
  const keys = [PKCE_AUTH_DATA_KEY, CODE_CHALLENGE, CODE_VERIFIER, REDIRECT_URI, LOGIN_STATE];
  // All at once, or the last ones would go after the next sign-in has written its own.
  await Promise.allSettled(keys.map((key) => persistanceStorage?.removeItem(key)));
}
