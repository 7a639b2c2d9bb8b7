/*
 * Describes the parts of the outside kits that the app uses, so that callers and the objects
 * behind them agree on one shape. `DynamicModules` ties each shape to the name under which it is
 * loaded.
 */
import type { PushMessaging } from '@/platform/notifications/types';

export type Unsubscribe = () => void;

export interface CrashReporting {
  log: (text: string) => void;
  recordError: (error: Error) => void;
  setAttributes: (attributes: Record<string, string>) => Promise<void>;
  setUserId: (userId: string) => Promise<void>;
  setCrashlyticsCollectionEnabled: (enabled: boolean) => Promise<void>;
}

export interface DynamicLinks {
  getInitialLink: () => Promise<{ url?: string } | null>;
  onLink: (callback: (link: { url?: string }) => void) => Unsubscribe;
}

/** What a marketing link carries; the address that it stands for is `$canonical_url`. */
export type LinkParams = Record<string, unknown> & { $canonical_url?: string };

export interface BranchSdk {
  subscribe: (callback: (event: { error?: unknown; params?: LinkParams }) => void) => Unsubscribe;
  getLatestReferringParams: () => Promise<LinkParams | undefined>;
}

/**
 * In `mParticleHook`, subscribing is not enough: events are passed on only between `start` and
 * `stop`.
 */
export interface MParticleHook {
  subscribe: (
    callback: (event: { linkInfo?: string | LinkParams }) => void,
  ) => { remove: () => void } | undefined;
  start: () => void;
  stop: () => void;
}

/**
 * The first three are functions to call for the kit, the last two the kit itself. The loaders are
 * typed over these keys, so a new one needs a loader to compile.
 */
export interface DynamicModules {
  DynamicLinks: () => DynamicLinks;
  Messaging: () => PushMessaging;
  Crashlytics: () => CrashReporting;
  RnBranch: BranchSdk;
  MParticleHook: MParticleHook;
}
