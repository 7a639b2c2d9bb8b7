/*
 * Picks the view for one element of a tout by its contentType: picture, headline, body text,
 * button or list of buttons. The look comes down from the tout unchanged and tells the parts the
 * card's colour, whether they are centred and which styles the caller adds. Nothing here keeps
 * state, and presses on buttons go up through onPressCta. PictogramOf is exported because the card
 * that is pressed as a whole draws its picture without the wrapper and sizes used here.
 */
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { flexibleComponentElements as kinds } from '@/config/appConstants/content';
import { colors } from '@/theme/colors';
import { BrandSansRegular, deviceWidth, fontFamily } from '@/theme/fonts';
import { scaledHeight } from '@/theme/scale';

import { HtmlText } from '../../html/HtmlText';
import type {
  CtaElement,
  HeadlineElement,
  PictogramElement,
  TextElement,
  ToutElement,
} from '../elements';
import { FlexiblePictogram } from '../FlexiblePictogram';
import { getContentImageUrl } from '../getContentImageUrl';
import { SUB_HEADLINE } from '../getSpacing';
import { isSvgImage } from '../isSvgImage';
import { ToutCta, ToutCtaList } from './ToutCta';
import { schemeOn, textColorOn } from './toutColors';

export interface ToutLook {
  /**
   * The background colour of the card, not that of the text: textColorOn and schemeOn derive the
   * text and link colours from it.
   */
  foregroundColor?: string;
  isCentered: boolean;
  /** Pictograms keep the size that the CMS gives them. */
  pictogramFixedSizes: boolean;
  headlineStyle?: StyleProp<TextStyle>;
  subHeadlineStyle?: StyleProp<TextStyle>;
  ctaStyle?: StyleProp<ViewStyle>;
  pictogramWrapperStyle?: StyleProp<ViewStyle>;
}

interface Props {
  element: ToutElement;
  look: ToutLook;
  onPressCta: (element: CtaElement) => void;
}

/** One element of a tout; a kind that the app does not know is left out. */
export function ToutElementView({ element, look, onPressCta }: Props) {
  // Shared by the single button and the list, so both get the same handler and style.
  const cta = { foregroundColor: look.foregroundColor, onPress: onPressCta, style: look.ctaStyle };
  // The switch also narrows the type, so each branch passes on an element of the right kind.
  switch (element.contentType) {
    case kinds.PICTOGRAM:
      return <ToutPictogram element={element} look={look} />;
    case kinds.HEADLINE:
      return <Headline element={element} look={look} />;
    case kinds.TEXT:
      return <Body element={element} look={look} />;
    case kinds.CTA:
      return <ToutCta element={element} {...cta} />;
    case kinds.CTA_LIST:
      return <ToutCtaList element={element} {...cta} />;
    default:
      return null;
  }
}

export function PictogramOf({
  element,
  style,
}: {
  element: PictogramElement;
  style?: StyleProp<ViewStyle>;
}) {
  // The image's address goes first. Without one the element's icon is passed instead, and isUriUrl
  // tells FlexiblePictogram which of the two it got.
  const url = getContentImageUrl(element);
  return (
    <FlexiblePictogram
      url={url || element.icon}
      isUriUrl={url !== ''}
      isSvgImage={isSvgImage(url, element.icon)}
      style={style}
    />
  );
}

const SMALLEST = 62;
const WIDEST = deviceWidth * 0.6;

/** The element's own size, else its picture's, shrunk to what a phone has room for. */
function ownSize({ width, height, image }: PictogramElement) {
  // Width and height fall back separately, so one may come from the element and the other from its
  // image. A 0 stands for unknown.
  const [w, h] = [width ?? image?.width ?? 0, height ?? image?.height ?? 0];
  // With a deviceWidth of 400, WIDEST is 240: a picture of 480 by 200 shrinks by 0.5 to 240 by
  // 100, and one 120 wide keeps its size, as the factor stops at 1. A width of 0 gives Infinity,
  // which becomes 1, and the next line then returns undefined.
  const shrink = Math.min(1, WIDEST / w);
  return w && h ? { width: w * shrink, height: h * shrink } : undefined;
}

function ToutPictogram({ element, look }: { element: PictogramElement; look: ToutLook }) {
  const { isCentered, pictogramFixedSizes, pictogramWrapperStyle } = look;
  // Content cards often have no picture: then no space is left for it.
  if (!getContentImageUrl(element) && !element.icon) return null;
  // This is false or undefined if no own size applies; the style array skips it and the square
  // from styles.pictogram stays. Otherwise the size comes later in the array and replaces the
  // square.
  const size = (isCentered || pictogramFixedSizes) && ownSize(element);
  return (
    <View style={[isCentered && styles.centeredPictogram, pictogramWrapperStyle]}>
      <PictogramOf element={element} style={[styles.pictogram, size]} />
    </View>
  );
}

function Headline({ element: { text, type }, look }: { element: HeadlineElement; look: ToutLook }) {
  const { isCentered, foregroundColor, headlineStyle, subHeadlineStyle } = look;
  const isSub = type === SUB_HEADLINE;
  // Later styles win: a subheadline overrides the base size of 32 with 16, a centred main headline
  // takes the scaled 40, and the caller's style comes last. Only one of the two caller styles is
  // used, depending on the type.
  return (
    <Text
      accessibilityRole="header"
      aria-level={2}
      style={[
        styles.headline,
        isSub && styles.subHeadline,
        { color: textColorOn(foregroundColor) },
        fontFamily(),
        isCentered && styles.centeredText,
        isCentered && !isSub && styles.centeredHeadline,
        isSub ? subHeadlineStyle : headlineStyle,
      ]}
    >
      {text}
    </Text>
  );
}

/**
 * plaintextBody is used only if bodyCopy is null or undefined. Links get their own colour and
 * underline through tagStyles.
 */
function Body({ element, look }: { element: TextElement; look: ToutLook }) {
  const color = textColorOn(look.foregroundColor);
  const isDark = schemeOn(look.foregroundColor) === 'Dark';
  return (
    <View style={styles.body}>
      <HtmlText
        html={element.bodyCopy ?? element.plaintextBody ?? ''}
        style={[
          styles.bodyText,
          { color },
          BrandSansRegular(),
          look.isCentered && styles.centeredText,
        ]}
        tagStyles={{ a: [styles.link, { color: isDark ? colors.WHITE : colors.DARK_GRAY }] }}
      />
    </View>
  );
}

/**
 * The pictogram's side scales with the screen but never falls below 62: a scaled value of 55 gives
 * 62, one of 70 stays 70. Both sides use scaledHeight, which keeps it square.
 */
const styles = StyleSheet.create({
  pictogram: {
    width: Math.max(SMALLEST, scaledHeight(SMALLEST)),
    height: Math.max(SMALLEST, scaledHeight(SMALLEST)),
  },
  centeredPictogram: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center' },
  headline: { fontSize: 32, lineHeight: 44, letterSpacing: 0.5, textTransform: 'uppercase' },
  subHeadline: { fontSize: 16, lineHeight: 28, letterSpacing: 2 },
  centeredText: { maxWidth: '100%', textAlign: 'center' },
  centeredHeadline: { fontSize: scaledHeight(40), lineHeight: scaledHeight(48) },
  body: { gap: 8 },
  bodyText: { fontSize: 16, lineHeight: 28, letterSpacing: -0.1 },
  link: { textDecorationLine: 'underline' },
});
