import { Txt } from '../texts/Txt';

interface Props {
  title: string;
  /** How many entries follow. */
  count?: number;
  testID?: string;
}

/** The title of a part of a page. */
export const SectionHeading = ({ title, count, testID }: Props) => (
  <Txt look="heading" testID={testID}>
    {count === undefined ? title : `${title} (${count})`}
  </Txt>
);
