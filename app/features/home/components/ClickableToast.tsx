/*
 * Lays out an optional picture, up to two texts and an arrow in one pressable row. What is left
 * out takes no room, and an empty title or description counts as left out.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import type { PictureSource } from '@/components/pictures/imageSource';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';

import { looks, MARGIN } from './looks';

interface Props {
  title?: string;
  description?: string;
  image?: PictureSource;
  /**
   * Shown unless this is false, even on a banner without `onPress`.
   */
  showArrow?: boolean;
  toastContainerStyle?: StyleProp<ViewStyle>;
  /**
   * Without it the banner is disabled and has no button role, so screen readers do not announce
   * something that cannot be pressed.
   */
  onPress?: () => void;
}

/** A dark banner that leads somewhere. */
export function ClickableToast({ title, description, image, showArrow = true, ...props }: Props) {
  // The pressed look comes last in the style list, so its opacity wins over one from
  // `toastContainerStyle`.
  return (
    <Pressable
      onPress={props.onPress}
      disabled={!props.onPress}
      role={props.onPress && 'button'}
      style={({ pressed }) => [styles.banner, props.toastContainerStyle, pressed && looks.pressed]}
      testID="btn-clickableToast"
    >
      {image && (
        <VynImage
          source={image}
          width={52}
          height={47}
          resizeMode="contain"
          {...hiddenFromReaders}
        />
      )}
      <View style={styles.texts}>
        {Boolean(title) && (
          <Txt look="heading" tone="white" role="none">
            {title}
          </Txt>
        )}
        {Boolean(description) && (
          <Txt tone="white" style={styles.small}>
            {description}
          </Txt>
        )}
      </View>
      {showArrow && <ChevronRight size={24} color={colors.WHITE} />}
    </Pressable>
  );
}

/**
 * The texts start from a width of 100 and grow into what is left. When the parts do not fit side
 * by side the row wraps, with 4 between the lines instead of 12. `minHeight` lets the banner grow
 * with large type.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: 12,
    rowGap: 4,
    minHeight: 73,
    paddingHorizontal: MARGIN,
    paddingVertical: 12,
    borderRadius: 16,
    backgroundColor: colors.BLACK,
    boxShadow: '0 4px 8px rgba(0, 0, 0, 0.3)',
  },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 100, gap: 2 },
  small: { fontSize: 12, lineHeight: 16 },
});
