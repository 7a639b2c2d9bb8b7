import { translate } from './translation';

/** A greeting for the time of day, on a line of its own. */
export function greetingsMessage(): string {
  const hour = new Date().getHours();
  const key = hour < 12 ? 'goodMorning' : hour < 17 ? 'goodAfternoon' : 'goodEvening';
  return `${translate(key)},\n`;
}
