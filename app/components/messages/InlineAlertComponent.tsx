/*
 * Draws a coloured message box with an icon and, if wanted, a close button. `type` picks ground
 * and icon from two lookup tables, and the text goes through LiveText, which announces it,
 * prefixed with the translated word for an alert. The box keeps no state: it stands as long as the
 * caller draws it, and pressing the close button merely calls `hideAlert`.
 */
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';

import { status } from '@/config/appConstants';
import { colors } from '@/theme/colors';
import { type Drawing, Images } from '@/theme/images';
import { inlineAlertImages } from '@/theme/inlineAlertImages';
import { scaledHeight, scaledWidth } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import { hiddenFromReaders } from '../accessibility';
import { TouchReach } from '../buttons/TouchReach';
import { VynImage } from '../pictures/VynImage';
import { LiveText } from './LiveText';

interface Props {
  /** "success", "warning" or "error"; anything else has neither colour nor icon. */
  type?: string;
  /**
   * Left out, it still draws the box, and the label then holds the alert word alone.
   */
  message?: string;
  /**
   * Applied after the ground colour, so a backgroundColor here wins over the one of `type`.
   */
  alertStyle?: StyleProp<ViewStyle>;
  customTextStyle?: StyleProp<TextStyle>;
  /**
   * Independent of `hideAlert`: a callback alone brings no button.
   */
  showCloseIcon?: boolean;
  hideAlert?: () => void;
}

const grounds: Partial<Record<string, string>> = {
  [status.success]: colors.TOAST_GREEN_BACKGROUND,
  [status.warning]: colors.YELLOW_ERROR_BACKGROUND,
  [status.error]: colors.ERROR_PINK_BACKGROUND,
};
/**
 * Widened to any string key, because `type` is a free string; a key without an entry gives
 * undefined.
 */
const icons: Partial<Record<string, Drawing>> = inlineAlertImages;

/** A message in the screen's layout, announced when it appears or changes. */
export function InlineAlertComponent({
  type = '',
  message = '',
  alertStyle,
  customTextStyle,
  showCloseIcon = false,
  hideAlert,
}: Props) {
  return (
    <View style={[styles.box, { backgroundColor: grounds[type] }, alertStyle]}>
      <VynImage
        source={icons[type]}
        isSvgImage
        svgWidth={scaledWidth(15)}
        svgHeight={scaledHeight(15)}
        style={styles.icon}
        {...hiddenFromReaders}
      />
      <View style={styles.message}>
        <LiveText
          tone="grey"
          style={customTextStyle}
          accessibilityLabel={`${translate('alert')} ${message}`}
          testID="txt-inlineAlert"
        >
          {message}
        </LiveText>
      </View>
      {showCloseIcon && (
        <TouchableOpacity
          onPress={hideAlert}
          accessibilityRole="button"
          accessibilityLabel={translate('close')}
          style={styles.close}
          testID="close-icon"
        >
          <VynImage
            source={Images.closeIcon}
            isSvgImage
            svgWidth={scaledWidth(16)}
            svgHeight={scaledHeight(16)}
            {...hiddenFromReaders}
          />
          <TouchReach height={16} width={16} />
        </TouchableOpacity>
      )}
    </View>
  );
}

/**
 * The text takes the room between icon and close button; it can shrink below its basis, so long
 * messages wrap instead of pushing the button out.
 */
const styles = StyleSheet.create({
  box: { flexDirection: 'row', justifyContent: 'flex-start', borderRadius: 3 },
  icon: { marginLeft: scaledWidth(15), marginTop: scaledHeight(14) },
  message: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: scaledWidth(215),
    paddingVertical: scaledHeight(10),
    paddingHorizontal: scaledWidth(10),
  },
  close: { marginTop: scaledHeight(8), marginRight: scaledWidth(8) },
});
