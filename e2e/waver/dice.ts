/** Random numbers that depend only on the seed and on what is thrown for, not on earlier throws. */
export class Dice {
  constructor(readonly seed: number) {}

  /** From 0 up to 1. */
  throw(...what: (string | number)[]): number {
    let hash = 0x811c9dc5;
    for (const letter of [this.seed, ...what].join(' '))
      hash = Math.imul(hash ^ letter.charCodeAt(0), 0x01000193);
    hash = Math.imul(hash ^ (hash >>> 16), 0x85ebca6b);
    hash = Math.imul(hash ^ (hash >>> 13), 0xc2b2ae35);
    return ((hash ^ (hash >>> 16)) >>> 0) / 2 ** 32;
  }

  /** Chooses one of these. A weight of 2 is chosen twice as often as one of 1. */
  pick<Given>(
    of: readonly Given[],
    what: string | number,
    weightOf: (given: Given) => number = () => 1,
  ): Given | undefined {
    let left = this.throw(what) * of.reduce((sum, given) => sum + weightOf(given), 0);
    return of.find((given) => (left -= weightOf(given)) < 0);
  }
}
