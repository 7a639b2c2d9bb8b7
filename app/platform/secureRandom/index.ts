/** Phones have all of it. */
export {};
