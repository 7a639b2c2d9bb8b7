/*
 * Shows a plus and a minus button in one white column over the lower right corner of its parent.
 * It holds no zoom level: each press only calls the caller's function.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

interface Props {
  onZoomIn: () => void;
  onZoomOut: () => void;
}

/**
 * The icons carry no label of their own, so the translated label on each button is what names it.
 */
export const ZoomButtons = ({ onZoomIn, onZoomOut }: Props) => (
  <View style={styles.column}>
    <TouchableOpacity
      style={styles.button}
      onPress={onZoomIn}
      accessibilityRole="button"
      accessibilityLabel={translate('zoomIn')}
    >
      <VynImage source={Images.plusLocation} isSvgImage {...hiddenFromReaders} />
    </TouchableOpacity>
    <View style={styles.line} />
    <TouchableOpacity
      style={styles.button}
      onPress={onZoomOut}
      accessibilityRole="button"
      accessibilityLabel={translate('zoomOut')}
    >
      <VynImage source={Images.minusLocation} isSvgImage {...hiddenFromReaders} />
    </TouchableOpacity>
  </View>
);

/**
 * The shadow is spread first, so the keys after it win. The line is 35 wide in a column of 44,
 * which leaves 4.5 free on either side.
 */
const styles = StyleSheet.create({
  column: {
    ...appStyles.box_shadow,
    position: 'absolute',
    right: 20,
    bottom: 28,
    alignItems: 'center',
    borderRadius: 4,
    backgroundColor: colors.WHITE,
  },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  line: { width: 35, height: 1, backgroundColor: colors.LIGHT_GRAY },
});
