/*
 * Draws the picture and the title that the pages of a product share; both parts only turn their
 * props into views.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { VynProductImage } from '@/components/pictures/VynProductImage';
import { Txt } from '@/components/texts/Txt';
import type { ProductContent } from '@/records/menu';
import { stackNavigation } from '@/routes/names';
import { withBreaks } from '@/utils/language/texts';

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

interface TitleProps extends ComponentProps<typeof Txt> {
  title: string;
}

/**
 * Readers get the plain title, without the breaks put in for the eye. `rest` comes last, so a
 * caller can replace the look, the label or the test ID.
 */
export const ProductTitleComponent = ({ title, ...rest }: TitleProps) => (
  <Txt look="title" aria-label={title} testID="txt-pdpProductTitle" {...rest}>
    {withBreaks(title)}
  </Txt>
);

/**
 * The picture's percentages refer to the frame: 85% of 284 is about 241.
 */
const styles = StyleSheet.create({
  frame: { width: '100%', height: 284 },
  picture: { width: '80%', height: '85%', alignSelf: 'center' },
});
