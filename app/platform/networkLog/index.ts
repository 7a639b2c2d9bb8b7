import { watchRequests } from '@/platform/webRequests';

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

/** Records every web request of the app from now on, newest first; a second call does nothing. */
export function startNetworkLogging(): void {
  if (isStarted) return;
  isStarted = true;
  watchRequests(({ method, url }, answer) => {
    const id = nextId++;
    keep([{ id, method, url, startedAt: Date.now() }, ...requests]);
    answer.then(
      ({ status }) => finish(id, { status }),
      (error: unknown) => finish(id, { failure: String(error) }),
    );
  });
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
