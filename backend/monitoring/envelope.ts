import type { Event } from '@sentry/react-native';

/**
 * The events of an envelope: one line of JSON about the whole, then two parts for each item: a line
 * about it and its content. The content has the length that the line gives, or else is one line.
 * Throws on anything else.
 */
export function eventsIn(envelope: Buffer): Event[] {
  let at = 0;
  const next = (length?: number): string => {
    const found = length === undefined ? envelope.indexOf('\n', at) : at + length;
    const end = found < at ? envelope.length : found;
    const text = envelope.toString('utf8', at, end);
    at = end + 1;
    return text;
  };

  JSON.parse(next());
  const events: Event[] = [];
  while (at < envelope.length) {
    const { type, length } = JSON.parse(next()) as { type: string; length?: number };
    const content = next(length);
    if (type === 'event') events.push(JSON.parse(content));
  }
  return events;
}
