import { numberRegex } from '@/config/expressions';

/** The text cut into cells, at most `count` of them. */
export function getOTPTextChucks(count: number, cellLength: number, text: string): string[] {
  const needed = Math.min(count, Math.ceil(text.length / cellLength));
  return Array.from({ length: needed }, (_, index) =>
    text.slice(index * cellLength, (index + 1) * cellLength),
  );
}

/** Letters alone are no code. */
export const basicValidation = (text: string): boolean => numberRegex.test(text);
