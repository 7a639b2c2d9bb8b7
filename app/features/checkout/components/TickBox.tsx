import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { CheckBoxComponent } from '@/components/choices/CheckBoxComponent';
import { colors } from '@/theme/colors';

/** The kit's label is red, which in a form reads as a mistake. */
export const TickBox = (props: ComponentProps<typeof CheckBoxComponent>) => (
  <CheckBoxComponent labelStyle={styles.label} itemBottom={0} {...props} />
);

const styles = StyleSheet.create({ label: { color: colors.BRAND_BLACK } });
