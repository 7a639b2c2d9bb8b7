export interface LoggedRequest {
  id: number;
  method: string;
  url: string;
  startedAt: number;
  /** Set when the answer has arrived. */
  status?: number;
  milliseconds?: number;
  failure?: string;
}

const MOST_KEPT = 200;

let requests: readonly LoggedRequest[] = [];
let nextId = 1;
let isStarted = false;
const listeners = new Set<() => void>();

function keep(next: readonly LoggedRequest[]): void {
  requests = next.slice(0, MOST_KEPT);
  listeners.forEach((tell) => tell());
}

function finish(id: number, outcome: Partial<LoggedRequest>): void {
  const at = Date.now();
  keep(
    requests.map((request) =>
      request.id === id
        ? { ...request, ...outcome, milliseconds: at - request.startedAt }
        : request,
    ),
  );
}

function addressOf(input: RequestInfo | URL): string {
  if (typeof input === 'string') return input;
  return input instanceof URL ? input.href : input.url;
}

/** Records every web request of the app from now on, newest first; a second call does nothing. */
export function startNetworkLogging(): void {
  if (isStarted) return;
  isStarted = true;
  const send = globalThis.fetch;
  globalThis.fetch = async (input, init) => {
    const id = nextId++;
    const method = init?.method ?? (input instanceof Request ? input.method : 'GET');
    keep([{ id, method, url: addressOf(input), startedAt: Date.now() }, ...requests]);
    try {
      const answer = await send(input, init);
      finish(id, { status: answer.status });
      return answer;
    } catch (error) {
      finish(id, { failure: error instanceof Error ? error.message : String(error) });
      throw error;
    }
  };
}

export const networkLog = {
  current: () => requests,
  subscribe: (tell: () => void) => {
    listeners.add(tell);
    return () => {
      listeners.delete(tell);
    };
  },
};
