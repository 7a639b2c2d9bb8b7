import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { BrandSansRegular, fontFamily, newBody1SM, newHeadingSM } from '@/theme/fonts';
import type { Drawing } from '@/theme/images';

/* What the sheets about cards and stores are written with. */

interface TextProps {
  children: ReactNode;
  label?: string;
  testID?: string;
}

export const PromptHeading = ({ children, label, testID }: TextProps) => (
  <Text
    style={[appStyles.h5, fontFamily(), newHeadingSM, styles.heading]}
    role="heading"
    accessibilityLabel={label}
    testID={testID}
  >
    {children}
  </Text>
);

export const PromptText = ({ children, testID }: TextProps) => (
  <Text
    style={[appStyles.body_regular_r, BrandSansRegular(), newBody1SM, styles.text]}
    testID={testID}
  >
    {children}
  </Text>
);

export const Accent = ({ children }: TextProps) => <Text style={styles.accent}>{children}</Text>;

export const PromptBody = ({ picture, children }: { picture?: Drawing; children: ReactNode }) => (
  <View style={styles.body}>
    {picture && <VynImage source={picture} svgWidth={70} svgHeight={70} {...hiddenFromReaders} />}
    {children}
  </View>
);

const styles = StyleSheet.create({
  body: { alignSelf: 'stretch', alignItems: 'center', gap: 12 },
  heading: { textAlign: 'center', color: colors.BRAND_BLACK },
  text: { color: colors.DARK_GRAY },
  accent: { color: colors.RED },
});
