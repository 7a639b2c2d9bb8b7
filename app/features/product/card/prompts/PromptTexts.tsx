/*
 * Holds the stateless text and layout pieces from which the prompts are put together: a centred
 * column with an optional picture, a heading, grey detail text and a red accent.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';
import type { Drawing } from '@/theme/images';

/* What the sheets about cards and stores are written with. */

interface TextProps {
  children: ReactNode;
  label?: string;
  testID?: string;
}

/**
 * Pass `label` when the heading is split by nested text and should be read out as one sentence.
 */
export const PromptHeading = ({ children, label, testID }: TextProps) => (
  <Txt look="heading" isCentred aria-level={1} accessibilityLabel={label} testID={testID}>
    {children}
  </Txt>
);

export const PromptText = ({ children, testID }: TextProps) => (
  <Txt look="detail" tone="grey" isCentred testID={testID}>
    {children}
  </Txt>
);

/**
 * Sets nothing but the colour, so inside a heading it inherits size and font from the text around
 * it.
 */
export const Accent = ({ children }: TextProps) => <Text style={styles.accent}>{children}</Text>;

export const PromptBody = ({ picture, children }: { picture?: Drawing; children: ReactNode }) => (
  <View style={styles.body}>
    {picture && <VynImage source={picture} svgWidth={70} svgHeight={70} {...hiddenFromReaders} />}
    {children}
  </View>
);

const styles = StyleSheet.create({
  body: { alignSelf: 'stretch', alignItems: 'center', gap: 12 },
  accent: { color: colors.RED },
});
