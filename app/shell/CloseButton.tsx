import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { Images } from '@/theme/images';

import { startUpText } from './startUp/builtInTexts';

interface CloseButtonProps {
  onPress: () => void;
  label?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The cross in the corner of a page or sheet. */
export function CloseButton({ onPress, label, style, testID }: CloseButtonProps) {
  return (
    <Pressable
      onPress={onPress}
      style={[styles.button, style]}
      hitSlop={12}
      accessibilityRole="button"
      accessibilityLabel={label ?? startUpText('close')}
      testID={testID}
    >
      <VynImage
        source={Images.closeIcon}
        isSvgImage
        svgWidth={22}
        svgHeight={22}
        {...hiddenFromReaders}
      />
    </Pressable>
  );
}

// Large enough to be hit in a browser, which knows no `hitSlop`.
const styles = StyleSheet.create({
  button: { minWidth: 24, minHeight: 24, alignItems: 'center', justifyContent: 'center' },
});
