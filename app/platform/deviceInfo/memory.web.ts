const { deviceMemory } = globalThis.navigator as Navigator & { deviceMemory?: number };

/**
 * In bytes, from the browsers that tell it in gigabytes. The kit that phones ask brings a table of
 * all browsers along.
 */
export const totalMemory = deviceMemory ? deviceMemory * 1024 ** 3 : null;
