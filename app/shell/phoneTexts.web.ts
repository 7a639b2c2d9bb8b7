/** In a browser the user's own text size applies. */
export {};
