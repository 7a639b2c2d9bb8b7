import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { ModalViewComponent, type ModalViewProps } from '@/components/modals/ModalViewComponent';
import { VynImage } from '@/components/pictures/VynImage';
import type { Drawing } from '@/theme/images';

import { CartText } from './CartText';

interface Props extends ModalViewProps {
  picture?: Drawing;
  title?: string;
  text?: string;
  /** The buttons span the width, the confirming one on top. */
  isStacked?: boolean;
  children?: ReactNode;
}

/** A sheet that asks something about the basket. */
export const Question = ({ picture, title, text, isStacked, children, ...sheet }: Props) => (
  <ModalViewComponent
    accessibilityLabel={title ?? text}
    descriptionView={
      <View style={styles.body}>
        {picture && (
          <VynImage source={picture} svgWidth={70} svgHeight={70} {...hiddenFromReaders} />
        )}
        {Boolean(title) && (
          <CartText look="heading" isCentred>
            {title}
          </CartText>
        )}
        {Boolean(text) && <CartText isCentred>{text}</CartText>}
        {children}
      </View>
    }
    {...(isStacked && {
      buttonContainerStyle: styles.stack,
      submitButtonStyle: styles.wide,
      cancelButtonStyle: styles.wide,
    })}
    {...sheet}
  />
);

const styles = StyleSheet.create({
  body: { alignSelf: 'stretch', alignItems: 'center', gap: 12 },
  stack: { alignSelf: 'stretch', flexDirection: 'column-reverse', gap: 12 },
  wide: { width: '100%', marginLeft: 0 },
});
