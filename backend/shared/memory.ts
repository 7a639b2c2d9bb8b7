/**
 * What the back end remembers, one value per maker function. Ask for it inside a route, never
 * when the plugin is registered: a reset forgets everything, and the next call makes it anew.
 *
 *     const newBaskets = () => new Map<string, Basket>();
 *     const baskets = server.memory.of(newBaskets);
 */
export class Memory {
  private readonly kept = new Map<() => unknown, unknown>();

  of<Value>(make: () => Value): Value {
    if (!this.kept.has(make)) this.kept.set(make, make());
    return this.kept.get(make) as Value;
  }

  clear() {
    this.kept.clear();
  }

  /** Gives a function that puts everything back as it is now, as often as it is called. */
  snapshot(): () => void {
    const then = copyOf(this.kept);
    return () => {
      this.kept.clear();
      for (const [make, value] of copyOf(then)) this.kept.set(make, value);
    };
  }
}

/** Unlike `structuredClone` it takes functions and instances of classes along, as they are. */
function copyOf<Value>(value: Value, copies = new Map<unknown, unknown>()): Value {
  if (typeof value !== 'object' || value === null) return value;
  if (copies.has(value)) return copies.get(value) as Value;
  if (value instanceof Set) return new Set(value) as Value;
  if (value instanceof Map) {
    const entries = [...value].map(([key, member]) => [key, copyOf(member, copies)] as const);
    return new Map(entries) as Value;
  }
  const isList = Array.isArray(value);
  if (!isList && Object.getPrototypeOf(value) !== Object.prototype) return value;
  const copy = (isList ? [] : {}) as Record<string, unknown>;
  copies.set(value, copy);
  for (const [name, member] of Object.entries(value)) copy[name] = copyOf(member, copies);
  return copy as Value;
}
