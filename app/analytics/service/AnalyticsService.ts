import type { AnalyticsProvider } from '../providers/names';

import { loadCatalogue, managers, type AAnalyticsManager } from './managers';
import type { Parameters } from './placeholders';

/** A provider's name with the function that gives its kit. */
export type RegistrationEntry = Record<string, () => unknown>;

export interface EventOptions {
  /** Providers that this one event must not reach. */
  excludeProviders?: readonly AnalyticsProvider[];
}

const nextTurn = () => new Promise<void>((resolve) => setTimeout(resolve, 0));

/**
 * Passes events to the providers that the country and the customer's consent allow. These are set
 * at the start and at each change of consent. Until then, no event is sent.
 */
class AnalyticsManager {
  readonly KEY_DEFAULT_ANALYTICS_PROVIDERS = 'default.analytics.providers';
  private readonly _data = new Map<string, unknown>();

  registerAnalyticsProviders(analyticsProviders: readonly RegistrationEntry[]): void {
    if (!analyticsProviders?.length) throw new Error('analyticsProviders must not be empty');
    analyticsProviders.forEach((entry) => this.setAnalyticsManagerForProvider(entry));
  }

  setAnalyticsManagerForProvider(entry: RegistrationEntry): void {
    for (const [name, kit] of Object.entries(entry)) {
      const Manager = managers[name];
      this._data.set(name, Manager && new Manager(kit));
    }
  }

  getAnalyticsManager(name: string): AAnalyticsManager | undefined {
    return this._data.get(name) as AAnalyticsManager | undefined;
  }

  /** Who receives events, in this order. */
  get defaultAnalyticsProviders(): readonly string[] | undefined {
    return this._data.get(this.KEY_DEFAULT_ANALYTICS_PROVIDERS) as string[] | undefined;
  }

  set defaultAnalyticsProviders(names: readonly string[]) {
    if (!names?.length) throw new Error('defaultAnalyticsProviders must not be empty');
    this._data.set(this.KEY_DEFAULT_ANALYTICS_PROVIDERS, names);
  }

  deregisterAnalyticsProviders(): void {
    this._data.set(this.KEY_DEFAULT_ANALYTICS_PROVIDERS, []);
  }

  /**
   * Reports an event, one provider a turn, so that no screen is held up. Completes when all have had
   * it; what they make of it is not waited for.
   */
  async registerEvent(
    eventKey: string,
    parameters: Parameters = {},
    { excludeProviders = [] }: EventOptions = {},
  ): Promise<string> {
    if (!this.defaultAnalyticsProviders?.length) return eventKey;
    try {
      await loadCatalogue();
    } catch {
      // There is no network, so the event is lost.
      return eventKey;
    }
    // Consent may have been withdrawn in the meantime.
    for (const name of this.defaultAnalyticsProviders) {
      const manager = this.getAnalyticsManager(name);
      if (!manager || excludeProviders.includes(manager.name)) continue;
      try {
        manager.registerEvent(eventKey, parameters);
      } catch {
        // This provider cannot take the event; the others can.
      }
      await nextTurn();
    }
    return eventKey;
  }
}

const AnalyticsService = new AnalyticsManager();
Object.freeze(AnalyticsService);

export default AnalyticsService;
