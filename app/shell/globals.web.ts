/** Browsers encode Base64 themselves, and nothing that runs in them asks for a `Buffer`. */
export function installGlobals(): void {}
