/*
 * Draws a call to action as a button, or a list of them in a column. The card's colour gives a
 * scheme, the element gives a type, and both joined form the key under which the tables in
 * ctaStyles hold the look. A list passes its colour, handler and style on to each of its buttons.
 * A press hands the element back to the caller, which decides where it leads.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { VynButton } from '@/components/buttons/VynButton';
import { flexibleComponentElements as kinds, templateColors } from '@/config/appConstants/content';
import { leadsSomewhere } from '@/platform/appLinks';
import { BrandSansBold, newButtonStyle } from '@/theme/fonts';

import { type CtaElement, type CtaListElement, elementsOfKind } from '../elements';
import * as looks from './ctaStyles';
import { schemeOn } from './toutColors';

interface Shared {
  /** The card's colour. */
  foregroundColor?: string;
  onPress: (element: CtaElement) => void;
  style?: StyleProp<ViewStyle>;
}

/** "Text Link" as "TextLink". On a red card a red button would vanish. */
function typeOf({ ctaType }: CtaElement, foregroundColor?: string): string {
  // An empty type counts as Primary, just like a missing one. The spaces go because the keys of
  // the style tables have none.
  const type = (ctaType || 'Primary').replaceAll(' ', '');
  return type === 'Primary' && foregroundColor === templateColors.red ? 'Secondary' : type;
}

export function ToutCta({
  element,
  foregroundColor,
  onPress,
  style,
}: Shared & { element: CtaElement }) {
  // Checked per button, so it also holds inside a list: of three buttons with one dead link, two
  // are drawn.
  if (!leadsSomewhere(element.urlApp)) return null;
  const scheme = schemeOn(foregroundColor);
  // The scheme "Dark" and the type "Text Link" give "DarkTextLink". For a key that a table lacks,
  // the lookup gives undefined, which React Native skips in a style array.
  const look = scheme + typeOf(element, foregroundColor);
  return (
    <VynButton
      buttonText={element.ctaText}
      onPress={() => onPress(element)}
      activeOpacity={1}
      testID="btn-viewMenu"
      customButtonStyles={[looks.ctaBase.button, looks.ctaStyles[look], newButtonStyle, style]}
      textStyle={[looks.ctaBase.label, looks.ctaTextStyles[look], BrandSansBold()]}
      onSelectedColor={looks.ctaOnPressColors[look]}
      onSelectedButtonStyle={looks.ctaOnPressButtonStyles[look]}
      onSelectedTextStyle={looks.ctaOnPressTextStyles[look]}
      disabledButtonStyle={looks.ctaDisabledBtnStyles[scheme]}
      disabledTextStyle={looks.ctaDisabledTextStyles[scheme]}
    />
  );
}

/**
 * Any other alignment, or none, ends up as 'center'.
 */
const alignments: Record<string, ViewStyle['alignSelf']> = {
  'stacked-left': 'flex-start',
  'stacked-center': 'center',
  'stacked-right': 'flex-end',
};

/** Buttons one below another, all as wide as the widest. */
export const ToutCtaList = ({
  element: { list, alignment = '' },
  ...shared
}: Shared & { element: CtaListElement }) => (
  <View style={[styles.list, { alignSelf: alignments[alignment] ?? 'center' }]}>
    {elementsOfKind(list, kinds.CTA).map((element, index) => (
      <ToutCta key={index} element={element} {...shared} />
    ))}
  </View>
);

/**
 * Keeps a list with a long label within its parent's width.
 */
const styles = StyleSheet.create({ list: { maxWidth: '100%', gap: 16 } });
