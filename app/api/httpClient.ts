export interface HttpRequest {
  url: string;
  method: string;
  headers?: Record<string, string>;
  body?: string;
  /** Milliseconds; none or 0 waits as long as the system does. */
  timeout?: number;
}

export interface HttpResponse {
  status: number;
  headers: Record<string, string>;
  /** The body as it came. */
  text: string;
  /** The body parsed when it is JSON, else its text; null when it is empty. */
  data: unknown;
}

/** A status outside 200 to 299, or no answer at all (then `response` is absent). */
export class HttpError extends Error {
  constructor(
    message: string,
    readonly request: HttpRequest,
    readonly response?: HttpResponse,
    readonly timedOut = false,
  ) {
    super(message);
    this.name = 'HttpError';
  }
}

/** Sees every request before it leaves. */
export interface RequestHook {
  onFulfilled(request: HttpRequest): HttpRequest;
  onRejected(error: unknown): Promise<never>;
}

/**
 * Services write the same facts in different ways; the app knows one. Ids are texts, for it compares
 * them, and a field that is `null` is missing. The elements of a list keep their places.
 */
function inOneManner(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(inOneManner);
  if (typeof value !== 'object' || value === null) return value;
  const written = value as Record<string, unknown>;
  const record: Record<string, unknown> = {};
  for (const key of Object.keys(written)) {
    const field = written[key];
    if (field === null) continue;
    const isNumericId = typeof field === 'number' && /^id$|Id$|ID$/.test(key);
    record[key] = isNumericId ? String(field) : inOneManner(field);
  }
  return record;
}

/** Going through a large menu takes a phone as long as parsing it, so most answers are spared that. */
const mayDiffer = (text: string) => text.includes('null') || /[iI][dD]"\s*:\s*\d/.test(text);

function parseBody(text: string, isJson: boolean): unknown {
  if (text === '') return null;
  try {
    const body: unknown = JSON.parse(text);
    return mayDiffer(text) ? inOneManner(body) : body;
  } catch (error) {
    // Android reports an answer that broke off as complete; only its JSON shows that it is not.
    if (isJson) throw error;
    return text;
  }
}

const isSuccess = ({ status }: { status: number }) => status >= 200 && status < 300;

async function readResponse(response: Response): Promise<HttpResponse> {
  const headers: Record<string, string> = {};
  response.headers.forEach((value, name) => {
    headers[name.toLowerCase()] = value;
  });
  const text = await response.text();
  const isJson = isSuccess(response) && /json/i.test(headers['content-type'] ?? '');
  return { status: response.status, headers, text, data: parseBody(text, isJson) };
}

/** The time limit covers the body too, so that a stalled answer ends as well. */
async function send(request: HttpRequest): Promise<HttpResponse> {
  const { url, method, headers, body, timeout } = request;
  const abort = new AbortController();
  let timedOut = false;
  const timer = timeout
    ? setTimeout(() => {
        timedOut = true;
        abort.abort();
      }, timeout)
    : undefined;

  let response: HttpResponse;
  try {
    response = await readResponse(
      await fetch(url, { method, headers, body, signal: abort.signal }),
    );
  } catch (error) {
    const reason = timedOut ? `No answer within ${timeout} ms` : `No answer: ${String(error)}`;
    throw new HttpError(reason, request, undefined, timedOut);
  } finally {
    clearTimeout(timer);
  }
  if (isSuccess(response)) return response;
  throw new HttpError(`The answer has status ${response.status}`, request, response);
}

const hooks: RequestHook[] = [];

/** The only HTTP client of the app. `invokeApi` and all plain requests use it. */
export const httpClient = {
  addRequestHook(hook: RequestHook): void {
    hooks.push(hook);
  },

  async request(request: HttpRequest): Promise<HttpResponse> {
    let passed = Promise.resolve(request);
    for (const hook of hooks) {
      passed = passed.then(
        (current) => hook.onFulfilled(current),
        (error) => hook.onRejected(error),
      );
    }
    return send(await passed);
  },

  get(url: string, options: Omit<HttpRequest, 'url' | 'method'> = {}): Promise<HttpResponse> {
    return httpClient.request({ ...options, url, method: 'GET' });
  },
};
