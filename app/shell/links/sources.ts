/*
 * Collects the links that open the app from several kits and from the platform, and hands each on
 * as a plain URL text. The Branch and mParticle kits load only when both the provider list and the
 * build ask for them; the caller then passes the result, or null, to the functions that read or
 * subscribe. Each subscribe function passes on only events that carry a URL, and returns undefined
 * when its kit is absent or off.
 */
import { Linking } from 'react-native';

import { buildKey, type BuildKey } from '@/config/build';
import { appsFlyerLinks } from '@/platform/firebase/appsFlyerLinks';
import { importDynamic } from '@/platform/firebase/importDynamic';
import RNFirebase from '@/platform/firebase/RNFirebase';
import type { BranchSdk, LinkParams, MParticleHook } from '@/platform/firebase/types';

type OnLink = (url: string) => void;
type Unsubscribe = () => void;

const isOn = (name: BuildKey) => buildKey(name) === 'yes';

/** Starts the kit that reports which campaign led to an install. */
export function initAppsFlyer(): void {
  if (!isOn('APPS_FLYER_ENABLED')) return;
  try {
    appsFlyerLinks.initSdk({
      devKey: buildKey('APPS_FLYER_DEV_KEY'),
      isDebug: false,
      appId: buildKey('APPS_FLYER_APP_ID'),
      onInstallConversionDataListener: true,
      onDeepLinkListener: true,
      timeToWaitForATTUserAuthorization: 45,
    });
  } catch {
    // Only this source's links are missing then.
  }
}

export async function importRNBranchIfEnabled(
  providers: readonly string[],
): Promise<BranchSdk | null> {
  // The check comes before the import, so a kit that is not wanted is never loaded; null then
  // stands for it in the functions below.
  if (!providers.includes('Branch') || !isOn('BRANCH_SDK_ENABLED')) return null;
  return (await importDynamic('RnBranch')).default;
}

export async function importMParticleIfEnabled(
  providers: readonly string[],
): Promise<MParticleHook | null> {
  if (!providers.includes('MParticleBranchKit') || !isOn('MPARTICLE_ENABLED')) return null;
  return (await importDynamic('MParticleHook')).default;
}

/** The link that started the app; empty when Branch will report it through its subscription. */
export async function getInitialUrl(branch: BranchSdk | null): Promise<string | null> {
  // With a null `branch` this is undefined, and the Firebase link and then the platform's own are
  // asked in turn. A null result means that none of them had a link.
  if ((await branch?.getLatestReferringParams())?.$canonical_url) return '';
  const dynamicLink = await RNFirebase.dynamicLinks?.getInitialLink();
  return dynamicLink?.url ?? (await Linking.getInitialURL());
}

export function subscribeToBranch(
  branch: BranchSdk | null,
  onLink: OnLink,
): Unsubscribe | undefined {
  return branch?.subscribe(({ error, params }) => {
    // The operating system reports the links that are not Branch's own.
    if (error || params?.['+non_branch_link']) return;
    if (params?.$canonical_url) onLink(params.$canonical_url);
  });
}

function linkParams(linkInfo: string | LinkParams = '{}'): LinkParams {
  if (typeof linkInfo !== 'string') return linkInfo;
  try {
    // The text "null" is valid JSON, and taking `$canonical_url` out of null would throw, so it
    // becomes an empty record like a text that cannot be parsed.
    return (JSON.parse(linkInfo) ?? {}) as LinkParams;
  } catch {
    return {};
  }
}

export function subscribeToMParticle(hook: MParticleHook | null, onLink: OnLink) {
  const subscription = hook?.subscribe(({ linkInfo }) => {
    const { $canonical_url: url } = linkParams(linkInfo);
    if (url) onLink(url);
  });
  // The kit starts only once the listener is in place, so that a link reported during the start
  // finds it.
  if (subscription) hook?.start();
  return subscription;
}

export function subscribeToFirebase(onLink: OnLink): Unsubscribe | undefined {
  return RNFirebase.dynamicLinks?.onLink(({ url }) => {
    if (url) onLink(url);
  });
}

export function subscribeToAppsflyerDirect(onLink: OnLink): Unsubscribe | undefined {
  if (!isOn('APPS_FLYER_ENABLED')) return undefined;
  return appsFlyerLinks.onDeepLink(({ deepLinkStatus, data }) => {
    // `||` rather than `??`, so that an empty `deep_link_value` also gives way to `link`.
    const url = data?.deep_link_value || data?.link;
    if (deepLinkStatus !== 'NOT_FOUND' && url) onLink(url);
  });
}
