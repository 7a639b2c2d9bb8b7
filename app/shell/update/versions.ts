/** Completes a two-part version ("5.10") with its third part. */
function validateVersion(version: string): string {
  return /^[^.]+\.[^.]+$/.test(version) ? `${version}.0` : version;
}

interface Version {
  numbers: number[];
  /** The parts of a pre-release, which comes before its release. */
  preRelease: string[];
}

const SEMANTIC_VERSION = /^(\d+)\.(\d+)\.(\d+)(?:-([\w.-]+))?(?:\+[\w.-]+)?$/;

function parse(text: string): Version | undefined {
  const match = SEMANTIC_VERSION.exec(validateVersion(text));
  if (!match) return undefined;
  return { numbers: match.slice(1, 4).map(Number), preRelease: match[4]?.split('.') ?? [] };
}

function comparePart(a: string | undefined, b: string | undefined): number {
  if (a === b) return 0;
  if (a === undefined) return -1;
  if (b === undefined) return 1;
  const [isNumberA, isNumberB] = [a, b].map((part) => /^\d+$/.test(part));
  if (isNumberA && isNumberB) return Number(a) - Number(b);
  if (isNumberA !== isNumberB) return isNumberA ? -1 : 1;
  return a < b ? -1 : 1;
}

function comparePreRelease(a: string[], b: string[]): number {
  if (a.length === 0 || b.length === 0) return b.length - a.length;
  const length = Math.max(a.length, b.length);
  for (let index = 0; index < length; index += 1) {
    const order = comparePart(a[index], b[index]);
    if (order !== 0) return order;
  }
  return 0;
}

/** Whether `text` is a lower version than `other`; false if either is no semantic version. */
export function isLowerVersion(text: string, other: string): boolean {
  const [a, b] = [parse(text), parse(other)];
  if (!a || !b) return false;
  const index = a.numbers.findIndex((number, place) => number !== b.numbers[place]);
  return index >= 0
    ? a.numbers[index] < b.numbers[index]
    : comparePreRelease(a.preRelease, b.preRelease) < 0;
}
