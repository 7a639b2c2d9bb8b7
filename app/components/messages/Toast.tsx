/*
 * Draws a dark box placed absolutely near the bottom of its parent, with an optional icon and a
 * message. It has no timer and no state, so appearing and vanishing are the caller's business.
 * `isLive` decides how it meets screen readers: the words then go through LiveText, which
 * announces them, and the icon is hidden as decoration.
 */
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { BrandSansRegular } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { scaledHeight, scaledWidth } from '@/theme/scale';

import { hiddenFromReaders } from '../accessibility';
import { isPicture, type PictureSource } from '../pictures/imageSource';
import { VynImage } from '../pictures/VynImage';
import { LiveText } from './LiveText';

interface Props {
  message?: string;
  shouldShowIcon?: boolean;
  toastContainerStyle?: StyleProp<ViewStyle>;
  /**
   * Comes before BrandSansRegular() in the style list, so what that sets cannot be overridden
   * here.
   */
  toastTextViewStyle?: StyleProp<TextStyle>;
  errorIconStyle?: StyleProp<ViewStyle>;
  /** The icon; a tick when left out. */
  source?: PictureSource;
  /** Screen readers say it as it comes up. */
  isLive?: boolean;
}

/**
 * For the tick alone; other pictures get no size from here.
 */
const TICK_SIZE = { svgWidth: 16, svgHeight: 16 };

/** A short message near the foot of the screen, there for as long as its caller draws it. */
export function Toast({
  message = '',
  shouldShowIcon = true,
  toastContainerStyle,
  toastTextViewStyle,
  errorIconStyle,
  source,
  isLive = false,
}: Props) {
  // The two are different component types, so switching `isLive` on a drawn toast remounts its
  // text.
  const Words = isLive ? LiveText : Text;
  // Compared by identity further down: passing Images.tick as `source` gives the same look as
  // leaving it out.
  const icon = isPicture(source) ? source : Images.tick;
  return (
    <View style={[styles.box, toastContainerStyle]}>
      {shouldShowIcon && (
        <VynImage
          source={icon}
          isSvgImage
          {...(icon === Images.tick && TICK_SIZE)}
          style={[styles.icon, icon === Images.tick && styles.tick, errorIconStyle]}
          {...(isLive && hiddenFromReaders)}
        />
      )}
      <Words
        style={[appStyles.label_ctatext, styles.text, toastTextViewStyle, BrandSansRegular()]}
        testID="txt-toastMsg"
      >
        {message}
      </Words>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    zIndex: 1,
    bottom: '2.5%',
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    width: scaledWidth(320),
    minHeight: scaledHeight(62),
    paddingHorizontal: scaledWidth(16),
    paddingVertical: 8,
    borderRadius: 8,
    backgroundColor: colors.BLACK,
  },
  icon: { marginRight: 10 },
  // The tick is dark, as the box is.
  tick: { padding: 3, borderRadius: 12, backgroundColor: colors.WHITE },
  text: { flexShrink: 1, fontSize: 14, lineHeight: 20, textAlign: 'left', color: colors.WHITE },
});
