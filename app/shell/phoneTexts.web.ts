/** A browser's text size is its owner's own business. */
export {};
