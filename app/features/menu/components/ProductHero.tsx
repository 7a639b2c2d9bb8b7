import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';

import { VynProductImage } from '@/components/pictures/VynProductImage';
import type { ProductContent } from '@/records/menu';
import { stackNavigation } from '@/routes/names';

import { headlineText } from './textStyles';

/** The large picture at the top of a product's pages. */
export const ProductImageComponent = ({ content }: { content?: ProductContent | null }) => (
  <View style={styles.frame}>
    <VynProductImage
      imageData={content ?? {}}
      imageHeight={300}
      imageWidth={400}
      screenName={stackNavigation.PDP}
      imageStyle={styles.picture}
      backgroundImageStyle={styles.frame}
    />
  </View>
);

interface TitleProps {
  title: string;
  style?: StyleProp<TextStyle>;
}

export const ProductTitleComponent = ({ title, style }: TitleProps) => (
  <Text
    style={[headlineText(), styles.title, style]}
    role="heading"
    aria-label={title}
    testID="txt-pdpProductTitle"
  >
    {title}
  </Text>
);

const styles = StyleSheet.create({
  frame: { width: '100%', height: 284 },
  picture: { width: '80%', height: '85%', alignSelf: 'center' },
  title: { textAlign: 'left' },
});
