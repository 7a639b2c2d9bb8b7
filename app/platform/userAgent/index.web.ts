/** The user-agent text that payment services are told. */
export function getUserAgent(): string {
  return navigator.userAgent;
}
