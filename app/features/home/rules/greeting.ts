/**
 * Composes the greeting from translated pieces, with the translator passed in, so the rules need
 * neither React nor the store. `greetingOf` picks the wording and leaves the courtesy title to
 * `getFirstName`.
 */
type Translate = (key: string) => string;

export interface Greeted {
  loggedIn: boolean;
  firstName?: string;
  hasOrders: boolean;
  /** Where the country's courtesy title stands, if it has one. */
  title?: 'before' | 'after';
}

export function getFirstName(name: string, title: Greeted['title'], translate: Translate): string {
  if (!title) return name;
  return title === 'before' ? `${translate('mrMiss')} ${name}` : `${name} ${translate('mrMiss')}`;
}

/**
 * A guest's name and orders are ignored.
 */
export function greetingOf(greeted: Greeted, translate: Translate): string {
  const { loggedIn, firstName, hasOrders, title } = greeted;
  if (!loggedIn) return `${translate('welcomeTo').trim()} ${translate('vynTxt')}`;
  const welcome = hasOrders ? translate('welcomeBackText') : translate('welcomeBack').trim();
  // An empty name counts as none, and the nameless greeting gets no courtesy title.
  const name = firstName
    ? getFirstName(firstName, title, translate)
    : translate('namelessGreeting');
  return `${welcome}, ${name}`;
}
