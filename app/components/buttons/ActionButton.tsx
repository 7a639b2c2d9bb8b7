import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamily, newButtonTextStyle } from '@/theme/fonts';
import type { Drawing } from '@/theme/images';

import { nameWith } from '../accessibility';
import { VynActivityIndicator } from '../loading/VynActivityIndicator';
import { VynButton } from './VynButton';

interface Props {
  text: string;
  /** For screen readers, where the text alone does not say what is meant. */
  label?: string;
  /** Before the text. */
  icon?: Drawing;
  onPress: () => void;
  /** The page's main action. Other buttons are less prominent. */
  isMain?: boolean;
  disabled?: boolean;
  /** Disabled, with the market's loader in place of the text. */
  isBusy?: boolean;
  style?: StyleProp<ViewStyle>;
  testID: string;
}

const Loader = () => (
  <View style={styles.loader}>
    <VynActivityIndicator showWhiteLoadingIndicator />
  </View>
);

/** The usual button of a page. `VynButton`, below it, is for those that look different. */
export const ActionButton = ({
  text,
  label,
  icon,
  onPress,
  isMain,
  disabled,
  isBusy,
  style,
  testID,
}: Props) => (
  <VynButton
    buttonText={isBusy ? <Loader /> : text}
    accessibilityLabel={label ? nameWith(text, label) : text}
    svgImage={Boolean(icon)}
    imageSource={icon}
    svgImageStyle={icon && { marginRight: 8 }}
    onPress={onPress}
    disabled={disabled || isBusy}
    showBlackBackground={isBusy}
    customButtonStyles={[
      isMain ? appStyles.redButton : appStyles.whiteButton,
      isBusy && styles.busy,
      style,
    ]}
    onSelectedColor={isMain ? colors.RED_PRESSED_OPACITY : undefined}
    textStyle={[appStyles.h6, fontFamily(), newButtonTextStyle, isMain && appStyles.white_font]}
    testID={testID}
  />
);

const styles = StyleSheet.create({
  busy: { backgroundColor: colors.BLACK, borderColor: colors.BLACK },
  // As high as a line of text, so that the button keeps its size.
  loader: { width: 60, height: 24 },
});
