import AnalyticsService, { type RegistrationEntry } from '@/analytics/service/AnalyticsService';
import type { TenantRecord } from '@/config/tenants';
import { appsFlyer, branchAnalytics, googleAnalytics, mParticle } from '@/platform/analyticsKits';
import { marketing } from '@/platform/marketing';
import { captureException } from '@/platform/monitoring';
import { sessionRecording } from '@/platform/sessionRecording';

/** How each provider's kit is loaded; a kit whose provider is not used is never loaded. */
const kitLoaders: Record<string, () => Promise<() => unknown>> = {
  FullStory: async () => () => sessionRecording,
  GA4: async () => () => googleAnalytics,
  Braze: async () => () => marketing,
  EnhancedBraze: async () => () => marketing,
  Branch: async () => () => branchAnalytics,
  MParticle: async () => () => mParticle,
  AppFlyer: async () => () => appsFlyer,
};

/** A promise for each provider; undefined for one without a kit, or whose kit fails to load. */
export function getProviderList(
  names: readonly string[],
): Promise<RegistrationEntry | undefined>[] {
  return names.map(async (name) => {
    try {
      const kit = await kitLoaders[name]?.();
      return kit && { [name]: kit };
    } catch (error) {
      captureException(error);
      return undefined;
    }
  });
}

let finishFirstSetUp: () => void;

/** Resolves when the providers of events have been chosen for the first time in this run. */
export const firstAnalyticsSetUp = new Promise<void>((resolve) => {
  finishFirstSetUp = resolve;
});

/**
 * Gives events the providers that the country uses or, with consent management, those that the user
 * agreed to. `isOutdated` lets a newer decision overtake this one while kits load.
 */
export async function setUpAnalytics(
  tenant: Partial<TenantRecord>,
  useConsent = false,
  consentedProviders: readonly string[] = [],
  isOutdated = () => false,
): Promise<RegistrationEntry[]> {
  const names = useConsent ? consentedProviders : (tenant.analyticsProviders?.mobile ?? []);
  const defaults = useConsent
    ? consentedProviders
    : (tenant.defaultAnalyticsProviders?.mobile ?? []);

  const loaded = await Promise.all(getProviderList(names));
  const entries = loaded.filter((entry) => entry !== undefined);
  if (isOutdated()) return entries;

  if (entries.length > 0) {
    AnalyticsService.registerAnalyticsProviders(entries);
    AnalyticsService.defaultAnalyticsProviders = defaults;
  } else if (useConsent) {
    AnalyticsService.deregisterAnalyticsProviders();
  }
  finishFirstSetUp();
  return entries;
}
