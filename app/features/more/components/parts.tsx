/*
 * Supplies the small pieces that the More pages are built from: a touchable, a CMS icon, a button,
 * small text and a header hook. `Pill` is made of `Touch` and `CmsIcon`, and both `Pill` and
 * `CmsIcon` render nothing without their text or URL, so callers can pass on optional CMS fields
 * unchecked.
 */
import { useNavigation } from '@react-navigation/native';
import { type ComponentProps, useLayoutEffect } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynHeaderCloseButton } from '@/components/header';
import { HeaderSpacer } from '@/components/header/sideElements';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { brandSansMedium, newBody1SM, newButtonStyle } from '@/theme/fonts';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';

import { shared } from '../styles';

/**
 * Takes plain styles only, because `Touch` itself uses the function form of `style` to learn
 * whether it is pressed.
 */
type TouchProps = Omit<PressableProps, 'style'> & { style?: StyleProp<ViewStyle> };

/**
 * The pressed style stands last and so wins over the caller's. `role` stands before the spread, so
 * a caller can replace it.
 */
export const Touch = ({ style, ...props }: TouchProps) => (
  <Pressable role="button" {...props} style={({ pressed }) => [style, pressed && shared.pressed]} />
);

/**
 * The ending is tested on the URL as the CMS gave it, before `cmsPictureUri` changes it.
 */
export const CmsIcon = ({ url, size }: { url?: string; size: number }) =>
  url ? (
    <VynImage
      source={{ uri: cmsPictureUri(url) }}
      isSvgImage={url.endsWith('.svg')}
      svgWidth={size}
      svgHeight={size}
      style={{ width: size, height: size }}
      resizeMode="contain"
      {...hiddenFromReaders}
    />
  ) : null;

interface PillProps extends TouchProps {
  /**
   * Doubles as the accessibility label, unless the caller passes another one.
   */
  text?: string;
  iconUrl?: string;
}

/** An outlined button whose text and icon are the CMS's. */
export const Pill = ({ text, iconUrl, style, ...props }: PillProps) =>
  text ? (
    <Touch accessibilityLabel={text} style={[shared.pill, newButtonStyle, style]} {...props}>
      <CmsIcon url={iconUrl} size={18} />
      <Txt look="button" isCentred style={shared.shrink}>
        {text}
      </Txt>
    </Touch>
  ) : null;

/** A `note` in bolder type, for a text that stands alone. */
export const SmallPrint = ({ style, ...rest }: ComponentProps<typeof Txt>) => (
  <Txt look="note" tone="grey" style={[brandSansMedium(), newBody1SM, style]} {...rest} />
);

/** A header with a button that closes the page, instead of the way back. */
export function useClosingHeader(title?: string) {
  const navigation = useNavigation();
  // A layout effect sets the options before the screen is painted, so the usual header does not
  // flash up first.
  useLayoutEffect(() => {
    // Options are merged, so leaving the key out keeps the title that the route already has.
    navigation.setOptions({
      ...(title && { title }),
      headerLeft: () => <HeaderSpacer />,
      headerRight: () => <VynHeaderCloseButton />,
    });
  }, [navigation, title]);
}
