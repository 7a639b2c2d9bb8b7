/** Words of the menu and its products. */
export const productWords = {
  /** The kind of recommendation that takes in all others. */
  all: 'all',
} as const;
