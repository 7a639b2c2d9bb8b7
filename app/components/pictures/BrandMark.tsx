/*
 * Draws a small square emblem through VynImage inside a wrapper hidden from screen readers, unless
 * a tenant option turns it off, in which case nothing is rendered.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { useTenantValue } from '@/store/tenant/useTenant';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { hiddenFromReaders } from '../accessibility';
import { VynImage } from './VynImage';

interface Props {
  /**
   * Sets both sides of the drawing, so the default of 20 gives a square of 20 by 20.
   */
  height?: number;
  style?: StyleProp<ViewStyle>;
}

/** The chain's emblem, an ornament. Nothing in a country that does without them. */
export function BrandMark({ height = 20, style }: Props) {
  const isHidden = useTenantValue('componentOptions.app.home.hideBrandMark', false);
  if (isHidden) return null;
  return (
    <View style={style} {...hiddenFromReaders}>
      <VynImage
        source={Images.brandMarkSmall}
        isSvgImage
        svgWidth={height}
        svgHeight={height}
        accessibilityLabel={translate('brandMarkLabel')}
      />
    </View>
  );
}
