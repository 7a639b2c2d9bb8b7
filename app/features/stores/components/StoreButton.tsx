import type { StyleProp, ViewStyle } from 'react-native';

import { VynButton } from '@/components/VynButton';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamily, newButtonTextStyle } from '@/theme/fonts';

interface Props {
  text: string;
  /** For screen readers, where the text alone does not say which store is meant. */
  label?: string;
  onPress: () => void;
  /** The one way on; without it the button stands back. */
  isMain?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  testID: string;
}

/** A button about a store. */
export const StoreButton = ({ text, label, onPress, isMain, disabled, style, testID }: Props) => (
  <VynButton
    buttonText={text}
    accessibilityLabel={label}
    onPress={onPress}
    disabled={disabled}
    customButtonStyles={[isMain ? appStyles.redButton : appStyles.whiteButton, style]}
    onSelectedColor={isMain ? colors.RED_PRESSED_OPACITY : undefined}
    textStyle={[appStyles.h6, fontFamily(), newButtonTextStyle, isMain && appStyles.white_font]}
    testID={testID}
  />
);
