import type { Result } from '@harnessio/ff-javascript-client-sdk';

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
  /** The vendor's key for this app. The development back end's is the address of its own flags. */
  featureFlagSDKKey: string;
  target: FlagTarget;
}

type ReadyListener = (flags: Flags) => void;
type ChangedListener = (change: FlagChange) => void;
type ErrorListener = (error: unknown) => void;

interface Client {
  sdk?: Result;
  flags?: Flags;
  ready: Set<ReadyListener>;
  changed: Set<ChangedListener>;
  failed: Set<ErrorListener>;
}

let current: Client | undefined;

const nothing = () => undefined;
const silent = { debug: nothing, info: nothing, warn: nothing, error: nothing };

/** The vendor's client is fetched when it is first needed: no screen waits for it. */
async function open(client: Client, { featureFlagSDKKey, target }: FlagOptions) {
  const { Event, initialize } = await import('@harnessio/ff-javascript-client-sdk');
  if (client !== current) return;
  const sdk = initialize(featureFlagSDKKey, target, {
    ...(featureFlagSDKKey.startsWith('http') && { baseUrl: featureFlagSDKKey }),
    enableAnalytics: false,
    logger: silent,
  });
  client.sdk = sdk;

  let hasFailed = false;
  sdk.on(Event.ERROR, (error) => {
    hasFailed = true;
    client.failed.forEach((tell) => tell(error));
  });
  sdk.on(Event.READY, (flags) => {
    // The client also reports that it is ready after a failure, but then it has no flags.
    if (hasFailed) return;
    client.flags = flags;
    client.ready.forEach((tell) => tell(flags));
  });
  sdk.on(Event.CHANGED, ({ flag, value, deleted }) => {
    if (client.flags) client.changed.forEach((tell) => tell({ flag, value, deleted }));
  });
}

/** Harmless when there is no client. */
export async function closeHarnessSDK(): Promise<void> {
  current?.sdk?.close();
  current = undefined;
}

export function initializeFeatureFlags(options: FlagOptions): void {
  record('featureFlags', 'initialize', options.target);
  const client: Client = { ready: new Set(), changed: new Set(), failed: new Set() };
  current = client;
  open(client, options).catch((error: unknown) => client.failed.forEach((tell) => tell(error)));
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
