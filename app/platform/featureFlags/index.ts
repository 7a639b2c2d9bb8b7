import { record } from '@/platform/recorder';

type Flags = Record<string, unknown>;

interface FlagChange {
  flag: string;
  value?: unknown;
  deleted?: boolean;
}

interface FlagTarget {
  /** Who is asked for: a customer, or the bucket of a guest. */
  identifier: string;
  attributes: { deviceId: string; host: string; appVersion: string };
}

interface FlagOptions {
  /** The address that serves the flags of this app. */
  featureFlagSDKKey: string;
  target: FlagTarget;
}

type ReadyListener = (flags: Flags) => void;
type ChangedListener = (change: FlagChange) => void;
type ErrorListener = (error: unknown) => void;

const DEFAULT_REFRESH_SECONDS = 60;

interface Client {
  options: FlagOptions;
  flags?: Flags;
  timer?: ReturnType<typeof setTimeout>;
  ready: Set<ReadyListener>;
  changed: Set<ChangedListener>;
  failed: Set<ErrorListener>;
}

let current: Client | undefined;

async function fetchFlags({ featureFlagSDKKey, target }: FlagOptions) {
  const query = new URLSearchParams({ identifier: target.identifier, ...target.attributes });
  const answer = await fetch(`${featureFlagSDKKey}?${query}`, {
    headers: { Accept: 'application/json' },
  });
  if (!answer.ok) throw new Error(`The flag service answered ${answer.status}`);
  const body = (await answer.json()) as { flags?: Flags; refreshSeconds?: number };
  if (typeof body.flags !== 'object' || body.flags === null) {
    throw new Error('The flag service sent no flags');
  }
  return { flags: body.flags, refreshSeconds: body.refreshSeconds };
}

function changesBetween(before: Flags, after: Flags): FlagChange[] {
  const set = Object.entries(after)
    .filter(([flag, value]) => JSON.stringify(before[flag]) !== JSON.stringify(value))
    .map(([flag, value]) => ({ flag, value }));
  const gone = Object.keys(before)
    .filter((flag) => !(flag in after))
    .map((flag) => ({ flag, deleted: true }));
  return [...set, ...gone];
}

/** Reads the flags and again after each pause; a client that was closed meanwhile stays silent. */
async function follow(client: Client): Promise<void> {
  let pause = DEFAULT_REFRESH_SECONDS;
  try {
    const { flags, refreshSeconds } = await fetchFlags(client.options);
    if (client !== current) return;
    pause = refreshSeconds ?? pause;
    const before = client.flags;
    client.flags = flags;
    if (!before) client.ready.forEach((tell) => tell(flags));
    else {
      changesBetween(before, flags).forEach((change) =>
        client.changed.forEach((tell) => tell(change)),
      );
    }
  } catch (error) {
    if (client !== current) return;
    client.failed.forEach((tell) => tell(error));
  }
  client.timer = setTimeout(() => void follow(client), pause * 1000);
}

/** Harmless when there is no client. */
export async function closeHarnessSDK(): Promise<void> {
  if (current) clearTimeout(current.timer);
  current = undefined;
}

export function initializeFeatureFlags(options: FlagOptions): void {
  record('featureFlags', 'initialize', options.target);
  const client: Client = {
    options,
    ready: new Set(),
    changed: new Set(),
    failed: new Set(),
  };
  current = client;
  void follow(client);
}

/** Told once, with every flag; a listener that comes late is told at once. */
export function addReadyListener(listener: ReadyListener): void {
  current?.ready.add(listener);
  if (current?.flags) listener(current.flags);
}

export function addChangedListener(listener: ChangedListener): void {
  current?.changed.add(listener);
}

export function addErrorListener(listener: ErrorListener): void {
  current?.failed.add(listener);
}
