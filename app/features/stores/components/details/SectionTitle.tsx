/*
 * Draws one text in the heading style with the heading role, by which screen readers can jump from
 * part to part; `styles.title` stands last in the list, so its colour and alignment win over the
 * theme's.
 */
import { StyleSheet, Text } from 'react-native';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamily, newHeadingSM } from '@/theme/fonts';

interface Props {
  children: string;
  testID?: string;
}

/** The title of a part of the store's page. */
export const SectionTitle = ({ children, testID }: Props) => (
  <Text
    style={[appStyles.h5, newHeadingSM, fontFamily(), styles.title]}
    role="heading"
    testID={testID}
  >
    {children}
  </Text>
);

const styles = StyleSheet.create({ title: { color: colors.BLACK, textAlign: 'left' } });
