/** Phones have all functions that the browser version adds. */
export {};
