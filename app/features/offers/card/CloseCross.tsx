import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Icon } from '@/components/pictures/Icon';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

interface Props {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  testID: string;
}

export const CloseCross = ({ style, ...button }: Props) => (
  <Pressable
    role="button"
    aria-label={translate('closeButton')}
    style={[styles.zone, style]}
    {...button}
  >
    <Icon source={Images.closeIcon} size={18} />
  </Pressable>
);

const styles = StyleSheet.create({
  zone: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
});
