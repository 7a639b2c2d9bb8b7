/** The kiosk's session from the text of its QR code: a record that names it, or the bare code. */
export function sessionIdOf(text: string): string {
  try {
    const { sessionId } = JSON.parse(text) ?? {};
    return sessionId ? String(sessionId) : text;
  } catch {
    return text;
  }
}
