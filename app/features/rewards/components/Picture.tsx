import {
  type DimensionValue,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';

import { isValidImageUrl } from '../rules/cards';

interface Props {
  uri?: string;
  /** Drawn when the picture is missing or does not load. */
  fallback?: string;
  width: DimensionValue;
  height: DimensionValue;
  resizeMode?: 'cover' | 'contain';
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A remote picture in a frame; nothing without an address. Screen readers only read the text around it. */
export function Picture({ uri, fallback, width, height, resizeMode, style, testID }: Props) {
  const shown = [uri, fallback].find(isValidImageUrl);
  if (!shown) return null;
  return (
    <View style={[styles.frame, { width, height }, style]} testID={testID} {...hiddenFromReaders}>
      <VynImage
        key={shown}
        source={{ uri: shown }}
        altImageSource={fallback ? { uri: fallback } : undefined}
        resizeMode={resizeMode}
        style={styles.picture}
        {...hiddenFromReaders}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  picture: { width: '100%', height: '100%' },
});
