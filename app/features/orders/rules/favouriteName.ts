const SHORTEST = 3;

interface NameRule {
  /** Whether the name holds nothing that is not allowed. */
  isWellFormed: (name: string) => boolean;
  usedNames: (string | undefined)[];
}

/** The key of what is wrong with a favourite's name. Nothing is wrong with one not yet begun. */
export function problemWithName(typed: string, { isWellFormed, usedNames }: NameRule) {
  const name = typed.trim();
  if (!name) return undefined;
  if (name.length < SHORTEST) return isWellFormed(name) ? 'favouriteNameLengthError' : 'invalidMsg';
  if (!isWellFormed(name)) return 'cannotContainSpecialChar';
  const isUsed = usedNames.some((used) => used?.toUpperCase() === name.toUpperCase());
  return isUsed ? 'enterDifferentOrderName' : undefined;
}
