/*
 * Takes the place of the AppsFlyer kit: starting it is only recorded, and its links come from
 * those played through the recorder.
 */
import { listenForPlayed, record } from '@/platform/recorder';

interface AppsFlyerOptions {
  devKey?: string;
  appId?: string;
  isDebug: boolean;
  onInstallConversionDataListener: boolean;
  onDeepLinkListener: boolean;
  /** Seconds. */
  timeToWaitForATTUserAuthorization: number;
}

interface AppsFlyerLink {
  deepLinkStatus?: string;
  data?: { deep_link_value?: string; link?: string };
}

export const appsFlyerLinks = {
  // Just these two options reach the record; `devKey` is dropped here.
  initSdk: ({ appId, isDebug }: AppsFlyerOptions) =>
    record('appsFlyerLinks', 'initSdk', { appId, isDebug }),
  onDeepLink: (callback: (link: AppsFlyerLink) => void) =>
    listenForPlayed('appsFlyerLinks', callback),
};
