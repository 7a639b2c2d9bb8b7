type Tree = Record<string, unknown>;

const PROTOTYPE_KEYS = new Set(['__proto__', 'constructor', 'prototype']);

const isTree = (value: unknown): value is Tree =>
  typeof value === 'object' &&
  value !== null &&
  (Object.getPrototypeOf(value) === Object.prototype || Object.getPrototypeOf(value) === null);

const shapeOf = (value: unknown) =>
  isTree(value) ? 'record' : Array.isArray(value) ? 'list' : 'value';

/** Turns `{ 'a.b': 1 }` into `{ a: { b: 1 } }`. Paths that reach for a prototype are left out. */
function unflattenFlatObject(flat: Tree): Tree {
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

/** Flags arrive as JSON, which has no regular expressions: their text is made into one. */
function asExpected(value: unknown, current: unknown): unknown {
  if (!(current instanceof RegExp) || typeof value !== 'string') return value;
  try {
    return new RegExp(value, current.flags);
  } catch {
    return current;
  }
}

/**
 * Writes every leaf of `source` at its place in `target`. Records along the way are copied first,
 * so that other holders see no change; lists and expressions are replaced whole. A value that would
 * turn a record or a list into something else is ignored, because readers rely on the shape.
 */
function deepMerge(target: Tree, source: Tree): void {
  for (const [key, value] of Object.entries(source)) {
    if (PROTOTYPE_KEYS.has(key)) continue;
    const current = target[key];
    const keepsShape =
      value === undefined || current == null || shapeOf(value) === shapeOf(current);
    if (!keepsShape) continue;
    if (isTree(value)) {
      const copy = { ...(current as Tree | undefined) };
      deepMerge(copy, value);
      target[key] = copy;
    } else {
      target[key] = asExpected(value, current);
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

/**
 * Applies remote flags, which name their place in the record by a dotted path. A deleted flag
 * arrives as null and gives back the built-in value.
 */
export function applyFlags<T extends object>(record: T, flags: Tree, builtIn: object): T {
  const settled = Object.entries(flags).map(([path, value]) => [
    path,
    value === null ? valueAt(builtIn, path) : value,
  ]);
  return overlay(record, unflattenFlatObject(Object.fromEntries(settled)));
}
