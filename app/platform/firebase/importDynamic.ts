import { crashReporting } from './crashReporting';
import { branch, dynamicLinks, mParticleHook } from './marketingLinks';
import type { DynamicModules } from './types';

type Loaders = {
  [Name in keyof DynamicModules]: () => Promise<{ default: DynamicModules[Name] }>;
};

/** A kit that weighs something belongs here as `() => import('…')`. */
const loaders: Loaders = {
  DynamicLinks: async () => ({ default: () => dynamicLinks }),
  Messaging: async () => {
    const { pushMessaging } = await import('@/platform/notifications');
    return { default: () => pushMessaging };
  },
  Crashlytics: async () => ({ default: () => crashReporting }),
  RnBranch: async () => ({ default: branch }),
  MParticleHook: async () => ({ default: mParticleHook }),
};

/** Loads an outside kit when it is first needed; rejects when it cannot be loaded. */
export function importDynamic<Name extends keyof DynamicModules>(
  name: Name,
): Promise<{ default: DynamicModules[Name] }> {
  return loaders[name]();
}
