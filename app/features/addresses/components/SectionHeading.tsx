/*
 * Renders a left-aligned title that screen readers announce as a heading, with a count in brackets
 * if one is given. A count of 0 is shown too; only undefined leaves it out.
 */
import { StyleSheet, Text } from 'react-native';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';

interface Props {
  title: string;
  count?: number;
}

export const SectionHeading = ({ title, count }: Props) => (
  <Text style={[appStyles.h5_withoutCenter, fontFamily(), styles.title]} role="heading">
    {count === undefined ? title : `${title} (${count})`}
  </Text>
);

const styles = StyleSheet.create({ title: { textAlign: 'left', color: colors.BRAND_BLACK } });
