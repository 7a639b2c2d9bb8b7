/*
 * Builds the table that pairs each provider's name with the list of functions run for an ordinary
 * event. The functions share one signature, taking kit, event name and payload, so an entry can be
 * swapped without touching the others. Braze appears twice, once for each way of sending a
 * payload.
 */
import { appsFlyerDefaultLogEventFn } from './appsFlyer';
import { branchDefaultLogEventFn } from './branch';
import { brazeDefaultLogEventFn, brazeGenericLogFn } from './braze';
import { fsDefaultLogEventFn } from './fullStory';
import { ga4DefaultLogEventFn } from './googleAnalytics';
import { mParticleDefaultLogEventFn } from './mParticle';
import { Provider } from './records';
import { pushFn } from './tagManager';

/**
 * Called without its owner, so provider cannot rely on this.
 */
const { provider } = Provider;

/** Each provider with what it does about an ordinary event. */
export const DefaultProviders = {
  GA4Provider: provider('GA4', [ga4DefaultLogEventFn]),
  GTMProvider: provider('GTM', [pushFn]),
  BrazeProvider: provider('Braze', [brazeDefaultLogEventFn]),
  EnhancedBrazeProvider: provider('EnhancedBraze', [brazeGenericLogFn]),
  MParticleProvider: provider('MParticle', [mParticleDefaultLogEventFn]),
  BranchProvider: provider('Branch', [branchDefaultLogEventFn]),
  FSProvider: provider('FullStory', [fsDefaultLogEventFn]),
  AppsFlyerProvider: provider('AppFlyer', [appsFlyerDefaultLogEventFn]),
};
