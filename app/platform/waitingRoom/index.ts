import { record } from '@/platform/recorder';

export const EnqueueResultState = {
  Passed: 'Passed',
  Disabled: 'Disabled',
  Unavailable: 'Unavailable',
} as const;

export interface EnqueueResult {
  State: (typeof EnqueueResultState)[keyof typeof EnqueueResultState];
  QueueITToken?: string;
}

/** What the waiting-room page shows while the user is in line. */
interface PlaceInLine {
  /** How many are ahead, when the room tells. */
  ahead?: number;
}

type QueueEvent = 'openingQueueView';

const CHECK_AGAIN_MILLIS = 3000;
/** A room that says nothing for so long counts as out of reach. */
const LONGEST_SILENCE_MILLIS = 10_000;

let place: PlaceInLine | undefined;
const onceListeners = new Map<QueueEvent, Set<() => void>>();
const placeListeners = new Set<() => void>();
/** Open screens that have a waiting room. Without one, the user needs no place in line. */
let doors = 0;
/** One line for each room: a screen that asks again joins the wait that is under way. */
const waits = new Map<string, Promise<EnqueueResult>>();

function setPlace(next: PlaceInLine | undefined): void {
  const isOpening = next && !place;
  place = next;
  if (isOpening) {
    const listeners = [...(onceListeners.get('openingQueueView') ?? [])];
    onceListeners.delete('openingQueueView');
    listeners.forEach((tell) => tell());
  }
  placeListeners.forEach((tell) => tell());
}

async function ask(customerId: string, room: string, ticket: string) {
  const answer = await fetch(`${customerId}/${encodeURIComponent(room)}`, {
    method: 'POST',
    headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
    body: JSON.stringify({ ticket }),
    signal: AbortSignal.timeout(LONGEST_SILENCE_MILLIS),
  });
  if (!answer.ok) throw new Error(`The waiting room answered ${answer.status}`);
  return (await answer.json()) as {
    state: 'waiting' | 'passed' | 'disabled';
    ticket?: string;
    token?: string;
    ahead?: number;
  };
}

async function standInLine(customerId: string, room: string): Promise<EnqueueResult> {
  let ticket = '';
  try {
    for (;;) {
      const answer = await ask(customerId, room, ticket);
      ticket = answer.ticket ?? ticket;
      if (answer.state === 'passed') {
        return { State: EnqueueResultState.Passed, QueueITToken: answer.token };
      }
      if (answer.state === 'disabled') {
        return { State: EnqueueResultState.Disabled, QueueITToken: answer.token };
      }
      setPlace({ ahead: answer.ahead });
      await new Promise((resolve) => setTimeout(resolve, CHECK_AGAIN_MILLIS));
    }
  } catch {
    // A waiting room that cannot be reached must not keep anyone from ordering.
    return { State: EnqueueResultState.Unavailable };
  } finally {
    setPlace(undefined);
  }
}

/** The waiting-room kit. The shell draws its page from `waitingRoomView`. */
export const waitingRoom = {
  /** Resolves when the user has passed, or when there is no line to stand in. */
  run: (customerId: string, room: string): Promise<EnqueueResult> => {
    const underWay = waits.get(room);
    if (underWay) return underWay;
    record('waitingRoom', 'run', room);
    const wait = standInLine(customerId, room).finally(() => waits.delete(room));
    waits.set(room, wait);
    return wait;
  },
  /** Returns the way to withdraw a listener that was not told. */
  once: (event: QueueEvent, listener: () => void): (() => void) => {
    const listeners = onceListeners.get(event) ?? new Set();
    onceListeners.set(event, listeners.add(listener));
    return () => {
      listeners.delete(listener);
    };
  },
};

export const waitingRoomView = {
  current: () => (doors > 0 ? place : undefined),
  /** Called when such a screen opens: the line shows only before one. Returns a way to leave it. */
  standBefore: (): (() => void) => {
    const count = (more: 1 | -1) => {
      doors += more;
      placeListeners.forEach((tell) => tell());
    };
    count(1);
    return () => count(-1);
  },
  subscribe: (tell: () => void) => {
    placeListeners.add(tell);
    return () => {
      placeListeners.delete(tell);
    };
  },
};
