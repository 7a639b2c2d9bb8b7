import { EventType } from '@/platform/analyticsKits';

import { AnalyticsProviders, type AnalyticsProvider } from '../providers/names';
import type { DataFunction, Event, Payload, PayloadEntry } from '../providers/records';

import { withKind } from './mParticleKinds';
import { replaceInline, replaceInlineForAllNamedParams, type Parameters } from './placeholders';

let catalogue: Record<string, Event | undefined> = {};

/** Loads the catalogue of events. It is large, so no screen waits for it. */
export async function loadCatalogue(): Promise<void> {
  catalogue = (await import('../catalogue')).default;
}

type Filled = [payload?: Payload, userAttributes?: Payload];

/** Starts a call to a provider without waiting for it. A failure affects no other provider. */
function start(dataFunction: DataFunction, kit: unknown, eventName: string, payload: Payload) {
  Promise.resolve()
    .then(() => (dataFunction as DataFunction<unknown>)(kit, eventName, payload))
    .catch(() => undefined);
}

/** Turns the catalogue's events into calls on the kit of one provider. */
export abstract class AAnalyticsManager {
  abstract readonly name: AnalyticsProvider;
  protected readonly takesUserAttributes: boolean = false;
  /** For a kit that changes what it is given. */
  protected readonly copiesParameters: boolean = false;

  /** `analyticsObj` gives the provider's kit; it is asked anew for every event. */
  constructor(private readonly analyticsObj: () => unknown) {}

  registerEvent(eventKey: string, parameters: Parameters = {}): void {
    this.executeDataFn(
      eventKey,
      this.copiesParameters ? JSON.parse(JSON.stringify(parameters)) : parameters,
    );
  }

  protected executeDataFn(eventKey: string, parameters: Parameters): void {
    const entry = this.isProviderSupported(catalogue[eventKey]);
    if (!entry) return;

    const [filled = {}, userAttributes] = this.generatePayload(entry, parameters);
    const payload = this.complete(eventKey, filled);
    const kit = this.analyticsObj();
    const provider = entry.providers?.find(({ name }) => name === this.name);
    const eventName = entry.eventName ?? eventKey;
    provider?.dataFunctions.forEach((send) => start(send, kit, eventName, payload));
    if (this.takesUserAttributes && userAttributes && entry.userAttributeFn) {
      start(entry.userAttributeFn, kit, eventName, userAttributes);
    }
  }

  /** The catalogue's entry of an event for this provider. */
  isProviderSupported(event?: Event): PayloadEntry | undefined {
    return event?.payload.find(({ providers }) =>
      providers?.some(({ name }) => name === this.name),
    );
  }

  generatePayload({ data, userAttributes }: PayloadEntry, parameters: Parameters): Filled {
    return [replaceInline(data, parameters), replaceInline(userAttributes, parameters)];
  }

  /** Adds fields that the provider requires: most callers give no event type. */
  protected complete(_eventKey: string, payload: Payload): Payload {
    const lacksType = 'eventType' in payload && payload.eventType === undefined;
    return lacksType ? { ...payload, eventType: EventType.Other } : payload;
  }
}

class GA4AnalyticsManager extends AAnalyticsManager {
  readonly name = 'GA4';
}

class BrazeAnalyticsManager extends AAnalyticsManager {
  readonly name: AnalyticsProvider = 'Braze';
  protected readonly takesUserAttributes = true;
  protected readonly copiesParameters = true;
}

class EnhancedBrazeAnalyticsManager extends BrazeAnalyticsManager {
  readonly name = 'EnhancedBraze';
}

class MParticleAnalyticsManager extends AAnalyticsManager {
  readonly name = 'MParticle';
  protected readonly takesUserAttributes = true;

  protected complete(eventKey: string, payload: Payload): Payload {
    return withKind(eventKey, payload);
  }
}

class BranchAnalyticsManager extends AAnalyticsManager {
  readonly name = 'Branch';
  protected readonly takesUserAttributes = true;
}

class FSAnalyticsManager extends AAnalyticsManager {
  readonly name = 'FullStory';
}

class AppsFlyerAnalyticsManager extends AAnalyticsManager {
  readonly name = 'AppFlyer';
}

/** The data layer also takes placeholders within longer texts. */
class GTMAnalyticsManager extends AAnalyticsManager {
  readonly name = 'GTM';

  generatePayload({ data }: PayloadEntry, parameters: Parameters): Filled {
    if (!data) return [parameters.data as Payload | undefined];
    return [JSON.parse(replaceInlineForAllNamedParams(JSON.stringify(data), parameters))];
  }
}

/** The managers by the names of their providers; any other name has none. */
export const managers: Partial<Record<string, new (kit: () => unknown) => AAnalyticsManager>> = {
  [AnalyticsProviders.GA4]: GA4AnalyticsManager,
  [AnalyticsProviders.GTM]: GTMAnalyticsManager,
  [AnalyticsProviders.Braze]: BrazeAnalyticsManager,
  [AnalyticsProviders.EnhancedBraze]: EnhancedBrazeAnalyticsManager,
  [AnalyticsProviders.MParticle]: MParticleAnalyticsManager,
  [AnalyticsProviders.Branch]: BranchAnalyticsManager,
  [AnalyticsProviders.FullStory]: FSAnalyticsManager,
  [AnalyticsProviders.AppFlyer]: AppsFlyerAnalyticsManager,
};
