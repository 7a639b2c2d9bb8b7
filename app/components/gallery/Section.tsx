import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { colors } from '@/theme/colors';
import { Txt } from '../texts/Txt';

/** One family of components; `id` is its anchor for browser tests. */
export function Section({
  id,
  title,
  children,
}: {
  id: string;
  title: string;
  children: ReactNode;
}) {
  return (
    <View style={styles.section} testID={`gallery-${id}`}>
      <Txt look="heading">{title}</Txt>
      {children}
    </View>
  );
}

interface ExampleProps {
  /** The state that the example shows. */
  name: string;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export function Example({ name, children, style }: ExampleProps) {
  return (
    <View style={styles.example}>
      <Txt look="small" tone="grey">
        {name}
      </Txt>
      <View style={style}>{children}</View>
    </View>
  );
}

/** Stands for a part of a screen, for components that position themselves on one. */
export function Stage({ height, children }: { height: number; children: ReactNode }) {
  return <View style={[styles.stage, { height }]}>{children}</View>;
}

const styles = StyleSheet.create({
  section: { paddingTop: 32, gap: 16 },
  example: { gap: 8 },
  stage: { overflow: 'hidden', borderRadius: 8, backgroundColor: colors.WARM_GRAY },
});
