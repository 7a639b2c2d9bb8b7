type Tree = Record<string, unknown>;

const PROTOTYPE_KEYS = new Set(['__proto__', 'constructor', 'prototype']);

const isTree = (value: unknown): value is Tree =>
  typeof value === 'object' &&
  value !== null &&
  (Object.getPrototypeOf(value) === Object.prototype || Object.getPrototypeOf(value) === null);

/** Turns `{ 'a.b': 1 }` into `{ a: { b: 1 } }`. Paths that reach for a prototype are left out. */
export function unflattenFlatObject(flat: Tree): Tree {
  const root: Tree = {};
  for (const [path, value] of Object.entries(flat)) {
    const keys = path.split('.');
    if (keys.some((key) => PROTOTYPE_KEYS.has(key))) continue;
    const leaf = keys.pop()!;
    let node = root;
    for (const key of keys) {
      const next = node[key];
      node = isTree(next) ? next : ((node[key] = {}) as Tree);
    }
    node[leaf] = value;
  }
  return root;
}

/**
 * Writes every leaf of `source` at its place in `target`. Records along the way are copied first,
 * so that whoever else holds them sees no change; lists and expressions are replaced whole.
 */
export function deepMerge(target: Tree, source: Tree): void {
  for (const [key, value] of Object.entries(source)) {
    if (PROTOTYPE_KEYS.has(key)) continue;
    if (isTree(value)) {
      const copy: Tree = isTree(target[key]) ? { ...target[key] } : {};
      deepMerge(copy, value);
      target[key] = copy;
    } else {
      target[key] = value;
    }
  }
}

/** `base` with `differences` written over it, neither of them changed. */
export function overlay<T extends object>(base: T, differences: object): T {
  const copy = { ...base };
  deepMerge(copy as Tree, differences as Tree);
  return copy;
}

/** The value at a dotted path, or undefined where the path ends early. */
export function valueAt(record: unknown, path: string): unknown {
  let value = record;
  for (const key of path.split('.')) {
    if (typeof value !== 'object' || value === null || !Object.hasOwn(value, key)) return undefined;
    value = (value as Tree)[key];
  }
  return value;
}
