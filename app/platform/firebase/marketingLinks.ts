import { listenForPlayed } from '@/platform/recorder';

import type { BranchSdk, DynamicLinks, LinkParams, MParticleHook } from './types';

/**
 * The link services of marketing campaigns. None of them has a service behind it here: a test
 * plays their links through the recorder, under the facility names used below.
 */
export const dynamicLinks: DynamicLinks = {
  getInitialLink: async () => null,
  onLink: (callback) => listenForPlayed('dynamicLinks', callback),
};

export const branch: BranchSdk = {
  subscribe: (callback) => listenForPlayed('branch', callback),
  getLatestReferringParams: async () => undefined,
};

let isHookStarted = false;

export const mParticleHook: MParticleHook = {
  subscribe: (callback) => ({
    remove: listenForPlayed<{ linkInfo?: string | LinkParams }>('mParticleLinks', (event) => {
      if (isHookStarted) callback(event);
    }),
  }),
  start: () => {
    isHookStarted = true;
  },
  stop: () => {
    isHookStarted = false;
  },
};
