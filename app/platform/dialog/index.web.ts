/*
 * Shows messages and questions in the browser's own blocking boxes.
 */
import type { Question } from './types';

export function showMessage(title: string, message = ''): void {
  window.alert([title, message].filter(Boolean).join('\n\n'));
}

/** A browser labels the buttons itself. */
export async function askQuestion({ title, message, dismiss }: Question): Promise<boolean> {
  const text = `${title}\n\n${message}`;
  // Without `dismiss` there is nothing to refuse, so the answer is true.
  if (dismiss) return window.confirm(text);
  window.alert(text);
  return true;
}
