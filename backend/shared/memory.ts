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
}
