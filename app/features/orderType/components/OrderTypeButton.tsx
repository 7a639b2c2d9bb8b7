/*
 * Draws one order type as a pill-shaped button, with an optional CMS picture on a white circle at
 * its left. Colours follow from whether it is selected or is the accent type, and it dims while
 * pressed or disabled.
 */
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';

import { hiddenFromReaders, currentForReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';
import { newButtonStyle } from '@/theme/fonts';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';

interface Props {
  text: string;
  iconUrl?: string;
  isSelected: boolean;
  /** The order type that the country puts first. */
  isAccent: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** In a window narrower than this (a page enlarged in a browser) the icon makes way for the label. */
const NARROW = 280;

/**
 * Later styles override earlier ones, so a selected button that is also the accent is red, not
 * black. The label is white in either case, because both fills need it; a button that is neither
 * keeps black text.
 */
export function OrderTypeButton({ text, iconUrl, isSelected, isAccent, disabled, onPress }: Props) {
  // The width comes from a hook, so turning the device or resizing the window redraws the button.
  // At 279 the icon goes and the side padding shrinks to 8; at 280 both stay.
  const isNarrow = useWindowDimensions().width < NARROW;
  return (
    <Pressable
      role="button"
      aria-label={text}
      {...currentForReaders(isSelected)}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.pill,
        newButtonStyle,
        isSelected && styles.selected,
        isAccent && styles.accent,
        isNarrow && styles.narrow,
        (pressed || disabled) && styles.dimmed,
      ]}
      testID="btn-dispositionType"
    >
      {!!iconUrl && !isNarrow && (
        // On a white circle: the drawings are black, whatever the button's colour.
        <View style={styles.icon} {...hiddenFromReaders}>
          <VynImage
            source={{ uri: cmsPictureUri(iconUrl) }}
            style={styles.picture}
            svgWidth={22}
            svgHeight={22}
          />
        </View>
      )}
      <Txt look="button" tone={isSelected || isAccent ? 'white' : 'black'} isCentred>
        {text}
      </Txt>
    </Pressable>
  );
}

/**
 * The icon is positioned absolutely and so does not push the label off centre. Its circle is 22 +
 * 2 × 9 = 40 wide, hence the radius of 20, and ends at 7 + 40 = 47, which leaves 9 before the
 * label's padding of 56. Change these numbers together, or a long label runs under the icon.
 */
const styles = StyleSheet.create({
  pill: {
    minHeight: 56,
    justifyContent: 'center',
    paddingHorizontal: 56,
    borderWidth: 1.5,
    borderRadius: 28,
    borderColor: colors.BRAND_BLACK,
  },
  selected: { backgroundColor: colors.BRAND_BLACK },
  accent: { backgroundColor: colors.RED, borderColor: colors.RED },
  narrow: { paddingHorizontal: 8 },
  dimmed: { opacity: 0.6 },
  icon: {
    position: 'absolute',
    left: 7,
    padding: 9,
    borderRadius: 20,
    backgroundColor: colors.WHITE,
  },
  picture: { width: 22, height: 22 },
});
