import { registerTokenProvider } from '@/api/tokenProvider';
import environment from '@/config/environment';

/** A request as it left the app. */
export interface SentRequest {
  method: string;
  url: string;
  headers: Record<string, string>;
  body?: string;
}

export interface FakeAnswer {
  status?: number;
  /** A text goes out as it is, anything else as JSON. */
  body?: unknown;
  headers?: Record<string, string>;
  /** `none`: the connection breaks. `never`: it stays silent until the time runs out. */
  answers?: 'none' | 'never';
}

const silence = (signal?: AbortSignal | null) =>
  new Promise<never>((_resolve, reject) => {
    signal?.addEventListener('abort', () => reject(new Error('aborted')));
  });

/** Gives calls what they wait for before they leave the app: the services' addresses and a token. */
export function configureApi(): void {
  environment.envVars = {
    oloApiBaseUrl: 'https://os.example/',
    appApiBaseUrl: 'https://app.example',
    googleBaseUrl: 'https://maps.example',
    afrigisBaseUrl: 'https://afrigis.example',
  };
  registerTokenProvider(() => ({ checkAndGetAuthToken: async () => 'token', authTokens: {} }));
}

/**
 * Puts a back end of the test's own behind `fetch`, for the rest of the test file. Returns the
 * requests that reached it, in order. The endpoints' calls leave only after `configureApi`.
 *
 *     const sent = fakeBackend(({ url }) => ({ status: 200, body: { id: 'B1' } }));
 */
export function fakeBackend(answer: (request: SentRequest) => FakeAnswer): SentRequest[] {
  const sent: SentRequest[] = [];
  globalThis.fetch = (async (url: string, { method, headers, body, signal }: RequestInit) => {
    const request = { method, url, headers, body } as SentRequest;
    sent.push(request);
    const { status = 200, body: reply = '', headers: received = {}, answers } = answer(request);
    if (answers === 'none') throw new TypeError('Network request failed');
    if (answers === 'never') await silence(signal);
    return {
      status,
      headers: new Map(Object.entries(received)),
      text: async () => (typeof reply === 'string' ? reply : JSON.stringify(reply)),
    };
  }) as unknown as typeof fetch;
  return sent;
}
