/** A web request as it leaves the app. */
export interface WebRequest {
  method: string;
  url: string;
  headers: Record<string, string>;
}

/** Hears of each request, with the answer to come. It must not read the answer's own body. */
type Watcher = (request: WebRequest, answer: Promise<Response>) => void;

const watchers = new Set<Watcher>();

const namedValues = (headers?: HeadersInit): Record<string, string> =>
  Object.fromEntries(new Headers(headers).entries());

function describe(input: RequestInfo | URL, init: RequestInit = {}): WebRequest {
  const request = input instanceof Request ? input : undefined;
  return {
    method: init.method ?? request?.method ?? 'GET',
    url: request?.url ?? String(input),
    headers: namedValues(init.headers ?? request?.headers),
  };
}

function install(): void {
  const send = globalThis.fetch;
  globalThis.fetch = (input, init) => {
    const answer = send(input, init);
    const request = describe(input, init);
    watchers.forEach((watch) => watch(request, answer));
    return answer;
  };
}

/** Tells of every web request of the app from now on. */
export function watchRequests(watcher: Watcher): void {
  if (watchers.size === 0) install();
  watchers.add(watcher);
}
