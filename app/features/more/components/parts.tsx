import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { Pressable, type PressableProps, type StyleProp, Text, type ViewStyle } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynHeaderCloseButton } from '@/components/header';
import { HeaderSpacer } from '@/components/header/sideElements';
import { VynImage } from '@/components/pictures/VynImage';
import { appStyles } from '@/theme/appStyles';
import { fontFamily, newButtonStyle, newButtonTextStyle } from '@/theme/fonts';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';

import { shared } from '../styles';

type TouchProps = Omit<PressableProps, 'style'> & { style?: StyleProp<ViewStyle> };

export const Touch = ({ style, ...props }: TouchProps) => (
  <Pressable role="button" {...props} style={({ pressed }) => [style, pressed && shared.pressed]} />
);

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
  text?: string;
  iconUrl?: string;
}

/** An outlined button whose text and icon are the CMS's. */
export const Pill = ({ text = '', iconUrl, style, ...props }: PillProps) => (
  <Touch accessibilityLabel={text} style={[shared.pill, newButtonStyle, style]} {...props}>
    <CmsIcon url={iconUrl} size={18} />
    <Text
      style={[
        appStyles.h6,
        fontFamily(),
        newButtonTextStyle,
        shared.dark,
        shared.centred,
        shared.shrink,
      ]}
    >
      {text}
    </Text>
  </Touch>
);

/** The header of a page that is closed, not gone back from. */
export function useClosingHeader(title?: string) {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({
      ...(title && { title }),
      headerLeft: () => <HeaderSpacer />,
      headerRight: () => <VynHeaderCloseButton />,
    });
  }, [navigation, title]);
}
