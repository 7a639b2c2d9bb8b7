import { entry, image, type Texts } from '../../authoring';

interface Row {
  /** The row's arrow, unless it is drawn as an icon alone. */
  icon?: string;
  text: Texts | string;
  /** What the app does with the row; rows without it open their page. */
  linkId?: string;
  externalurl?: string;
  /** The name by which the app finds the row, if that is not its text. */
  title?: string;
}

/** A row that leads somewhere: to a screen of the app, or to a web page. */
export const linkRow = ({ icon = 'chevron-right', text, ...target }: Row) =>
  entry('link', {
    title: text,
    linkText: text,
    icon: image(`icons/black/${icon}.svg`),
    ...target,
  });
