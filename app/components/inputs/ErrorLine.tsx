import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';

import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { scaledWidth } from '@/theme/scale';

import { hiddenFromReaders } from '../accessibility';
import { LiveText } from '../messages/LiveText';
import type { PictureSource } from '../pictures/imageSource';
import { VynImage } from '../pictures/VynImage';

interface Props {
  message: string;
  image?: PictureSource;
  /** Laid over the error colour. */
  textStyle?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
  /** Joins it to its field. */
  nativeID?: string;
}

/** What is wrong with a field, under it; read out as soon as it appears. */
export function ErrorLine({
  message,
  image = Images.error,
  textStyle,
  accessibilityLabel,
  nativeID,
}: Props) {
  return (
    <View style={styles.line} nativeID={nativeID}>
      <VynImage
        source={image}
        isSvgImage
        svgWidth={ICON_SIZE}
        svgHeight={ICON_SIZE}
        style={styles.icon}
        accessibilityRole="none"
        {...hiddenFromReaders}
      />
      <LiveText
        look="detail"
        style={[styles.text, textStyle]}
        accessible
        accessibilityLabel={accessibilityLabel}
      >
        {message}
      </LiveText>
    </View>
  );
}

const ICON_SIZE = scaledWidth(15);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 6, marginTop: 6 },
  // Beside the first line of a long message.
  icon: { marginTop: 4 },
  text: { flexShrink: 1, color: colors.RED_ORANGE },
});
