/*
 * Connects the engine with `phone.ts`, which has the network, web pages and time zones: both
 * exchange lines of JSON. It also adds timers, which the engine lacks.
 */

interface Host {
  __send: (line: string) => void;
  __receive: (millis: number) => string | undefined;
  __now: () => number;
  __tick: () => void;
}

/** The engine's globals. The bundle uses more of them than any type describes. */
export const host = globalThis as unknown as Host & Record<string, unknown>;
const { __now: now, __receive: receive, __send: send } = host;
/** The engine's own random numbers, for ids and secrets. A test may give the app fixed ones. */
export const { random } = Math;

interface Message {
  /** A function that `phone.ts` calls, and the number under which it expects the result. */
  call?: string;
  id?: number;
  given?: never[];
  /** Or the number of the call that this answers. */
  answers?: number;
  error?: string;
  value?: unknown;
}

export const tell = (kind: string, ...given: unknown[]) => send(JSON.stringify({ kind, given }));
export const problem = (text: unknown) => tell('problem', String(text).slice(0, 3000));

const unplayed = new Set<string>();
/** Reports that the app has called a native method that is not played here. */
export function lacks(name: string): void {
  if (!unplayed.has(name)) tell('unplayed', name);
  unplayed.add(name);
}

const heard: Message[] = [];
let lastId = 0;

/** Waits for the answer. The engine stands still meanwhile, as for a synchronous native method. */
export function ask<Answer>(kind: string, ...given: unknown[]): Answer {
  const id = (lastId += 1);
  send(JSON.stringify({ id, kind, given }));
  for (;;) {
    const line = receive(60_000);
    if (line === undefined) throw new Error(`No answer to ${kind}`);
    const message = JSON.parse(line) as Message;
    if (message.answers !== id) heard.push(message);
    else if (message.error !== undefined) throw new RangeError(message.error);
    else return message.value as Answer;
  }
}

type Settle = [(value: never) => void, (error: Error) => void];
const waiting = new Map<number, Settle>();

export const request = <Answer>(kind: string, ...given: unknown[]) =>
  new Promise<Answer>((resolve, reject) => {
    const id = (lastId += 1);
    waiting.set(id, [resolve, reject]);
    send(JSON.stringify({ id, kind, given }));
  });

/** The functions that `phone.ts` can call. */
export const remote: Record<string, (...given: never[]) => unknown> = {};

function hear({ answers = 0, error, value, id, call, given = [] }: Message): void {
  if (call) {
    let result: unknown;
    try {
      result = remote[call](...given);
    } finally {
      if (id) tell('result', id, result ?? null);
    }
    return;
  }
  const [resolve, reject] = waiting.get(answers) ?? [];
  waiting.delete(answers);
  if (error === undefined) resolve?.(value as never);
  else reject?.(new Error(error));
}

interface Timer {
  at: number;
  /** 0 for a timer that runs once. */
  every: number;
  run: (...given: unknown[]) => void;
  given: unknown[];
}

const timers = new Map<number, Timer>();
let lastTimer = 0;

const adds =
  (isRepeated: boolean) =>
  (run: Timer['run'], millis?: number, ...given: unknown[]) => {
    const wait = Math.max(Number(millis) || 0, isRepeated ? 4 : 0);
    timers.set((lastTimer += 1), { at: now() + wait, run, given, every: isRepeated ? wait : 0 });
    return lastTimer;
  };
const clear = (id: number) => void timers.delete(id);

export const later = adds(false);

Object.assign(host, {
  setTimeout: later,
  setInterval: adds(true),
  requestAnimationFrame: (run: (time: number) => void) => later(() => run(now()), 16),
  clearTimeout: clear,
  clearInterval: clear,
  cancelAnimationFrame: clear,
  performance: { now },
});

/** The engine calls this again and again. Each time it handles one message or one timer. */
host.__tick = () => {
  const [next] = [...timers].sort(([, one], [, other]) => one.at - other.at);
  try {
    const wait = next ? Math.min(Math.max(next[1].at - now(), 0), 1000) : 1000;
    const line = heard.length > 0 ? undefined : receive(Math.ceil(wait));
    const message = heard.shift() ?? (line && (JSON.parse(line) as Message));
    if (message) return hear(message);
    if (!next || next[1].at > now()) return;
    const [id, timer] = next;
    if (timer.every) timer.at = now() + timer.every;
    else timers.delete(id);
    timer.run(...timer.given);
  } catch (error) {
    problem(`Thrown at the engine: ${(error as Error)?.stack ?? String(error)}`);
  }
};

interface Start {
  platform: 'android' | 'ios';
  /** Scripts of a test, such as one that sets the clock. */
  scripts: string[];
  manifest: {
    name?: string;
    version?: string;
    android?: { package?: string };
    ios?: { bundleIdentifier?: string };
  };
  locale: string;
  timeZone: string;
  /** The link with which the system starts the app. */
  link?: string;
  /** What earlier runs of the app have stored on the device. */
  stored: Record<string, Record<string, string> | undefined>;
}

/** Sent by `phone.ts` before the app starts. */
export const start = ask<Start>('start');
export const isIPhone = start.platform === 'ios';
export const evaluate = (script: string) => void (0, eval)(script);
remote.evaluate = evaluate;
start.scripts.forEach((script) => evaluate(script));
