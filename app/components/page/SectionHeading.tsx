import { StyleSheet, Text } from 'react-native';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamily, newHeadingSM } from '@/theme/fonts';

interface Props {
  title: string;
  /** How many entries follow. */
  count?: number;
  testID?: string;
}

/** The title of a part of a page. */
export const SectionHeading = ({ title, count, testID }: Props) => (
  <Text
    style={[appStyles.h5, fontFamily(), newHeadingSM, styles.title]}
    role="heading"
    aria-level={2}
    testID={testID}
  >
    {count === undefined ? title : `${title} (${count})`}
  </Text>
);

const styles = StyleSheet.create({ title: { textAlign: 'left', color: colors.BLACK } });
