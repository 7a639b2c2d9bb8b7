import { marketing } from '@/platform/marketing';
import { connectHelpers } from '@/utils/ports';

import type { EventName } from '../catalogue';
import AnalyticsService, { type EventOptions } from '../service/AnalyticsService';

import type { EventParameters } from './parameters';

/**
 * Reports an event to every provider that the country and the customer's consent allow. Returns at
 * once and never fails:
 *
 *     logEvent('userSearch', { '%searchTerm%': term, '%resultsFound%': results.length });
 */
export function logEvent<Name extends EventName>(
  eventName: Name,
  parameters: EventParameters<Name> = {},
  options?: EventOptions,
): void {
  void AnalyticsService.registerEvent(eventName, parameters, options);
  if (eventName === 'logPurchase') marketing.requestImmediateDataFlush();
}

// For the helpers below this layer, which know events by name only.
connectHelpers({
  registerEvent: (name, parameters) => logEvent(name as EventName, parameters),
});
