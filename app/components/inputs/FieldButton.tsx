import {
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  type TouchableOpacityProps,
  type ViewStyle,
} from 'react-native';

import { translate } from '@/utils/language/translation';

import { hiddenFromReaders } from '../accessibility';
import { isPicture, type PictureSource } from '../pictures/imageSource';
import { VynImage } from '../pictures/VynImage';

interface Props extends Pick<TouchableOpacityProps, 'onPress' | 'testID'> {
  source?: PictureSource;
  isSvgImage?: boolean;
  /** The side of a vector picture. */
  size?: number;
  style?: StyleProp<ViewStyle>;
  /** Where gestures around the field would swallow a press. */
  Touchable?: typeof TouchableOpacity;
}

/** The picture at a field's end that clears it. Without a picture there is no button. */
export function FieldButton({
  source,
  isSvgImage = false,
  size = 0,
  style,
  Touchable = TouchableOpacity,
  ...rest
}: Props) {
  if (!isPicture(source)) return null;
  return (
    <Touchable
      {...rest}
      accessibilityRole="button"
      accessibilityLabel={translate('clearSearch')}
      style={[styles.button, style]}
    >
      <VynImage
        source={source}
        isSvgImage={isSvgImage}
        svgWidth={size}
        svgHeight={size}
        accessibilityRole="none"
        {...hiddenFromReaders}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: { minWidth: 44, minHeight: 44, alignItems: 'flex-end', justifyContent: 'center' },
});
