/*
 * Stacks a picture, a title, a text and the caller's children into the description of a
 * `ModalViewComponent`. Other props, such as visibility, button texts and handlers, pass straight
 * through to that sheet. They are spread last, so a caller's `buttonContainerStyle` wins even over
 * the one that `isStacked` sets.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { ModalViewComponent, type ModalViewProps } from '@/components/modals/ModalViewComponent';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import type { Drawing } from '@/theme/images';

interface Props extends ModalViewProps {
  picture?: Drawing;
  /**
   * Names the sheet for screen readers as well; if it is undefined, `text` does so.
   */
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
          <Txt look="heading" isCentred>
            {title}
          </Txt>
        )}
        {Boolean(text) && (
          <Txt look="detail" tone="grey" isCentred>
            {text}
          </Txt>
        )}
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

/**
 * `column-reverse` puts the last drawn button on top, so the confirming one stands there only as
 * long as the sheet draws it after the cancelling one.
 */
const styles = StyleSheet.create({
  body: { alignSelf: 'stretch', alignItems: 'center', gap: 12 },
  stack: { alignSelf: 'stretch', flexDirection: 'column-reverse', gap: 12 },
  wide: { width: '100%', marginLeft: 0 },
});
