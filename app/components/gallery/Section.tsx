import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { BrandSansRegular, fontFamily } from '@/theme/fonts';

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
      <Text style={[appStyles.h5_withoutCenter, fontFamily()]} accessibilityRole="header">
        {title}
      </Text>
      {children}
    </View>
  );
}

interface ExampleProps {
  /** The state that it shows. */
  name: string;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export function Example({ name, children, style }: ExampleProps) {
  return (
    <View style={styles.example}>
      <Text style={[styles.name, BrandSansRegular()]}>{name}</Text>
      <View style={style}>{children}</View>
    </View>
  );
}

/** A piece of a screen, for what places itself on one. */
export function Stage({ height, children }: { height: number; children: ReactNode }) {
  return <View style={[styles.stage, { height }]}>{children}</View>;
}

const styles = StyleSheet.create({
  section: { paddingTop: 32, gap: 16 },
  example: { gap: 8 },
  name: { fontSize: 13, lineHeight: 18, color: colors.GRANITE_GRAY },
  stage: { overflow: 'hidden', borderRadius: 8, backgroundColor: colors.WARM_GRAY },
});
