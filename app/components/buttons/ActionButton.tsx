import type { StyleProp, ViewStyle } from 'react-native';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamily, newButtonTextStyle } from '@/theme/fonts';
import type { Drawing } from '@/theme/images';

import { nameWith } from '../accessibility';
import { VynButton } from './VynButton';

interface Props {
  text: string;
  /** For screen readers, where the text alone does not say what is meant. */
  label?: string;
  /** Before the text. */
  icon?: Drawing;
  onPress: () => void;
  /** The one way on; without it the button stands back. */
  isMain?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID: string;
}

/** The usual button of a page. `VynButton`, below it, is for those that look different. */
export const ActionButton = ({
  text,
  label,
  icon,
  onPress,
  isMain,
  disabled,
  style,
  testID,
}: Props) => (
  <VynButton
    buttonText={text}
    accessibilityLabel={label && nameWith(text, label)}
    svgImage={Boolean(icon)}
    imageSource={icon}
    svgImageStyle={icon && { marginRight: 8 }}
    onPress={onPress}
    disabled={disabled}
    customButtonStyles={[isMain ? appStyles.redButton : appStyles.whiteButton, style]}
    onSelectedColor={isMain ? colors.RED_PRESSED_OPACITY : undefined}
    textStyle={[appStyles.h6, fontFamily(), newButtonTextStyle, isMain && appStyles.white_font]}
    testID={testID}
  />
);
