/*
 * Draws a single campaign slide in two shapes: a full-width hero with texts and a button, and a
 * small tile with just a picture and a note. Both get the slide and a press handler from outside
 * and decide for themselves whether a press is allowed, based on isFollowable. Text colour comes
 * from the slide's background and textColor, and in turn decides the shade, button style or text
 * background that keeps it readable.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, StyleSheet, View } from 'react-native';

import { labelOnPhones } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { Txt } from '@/components/texts/Txt';
import type { SlideFields } from '@/records/homePage';
import { useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { scaledWidth } from '@/theme/scale';
import { withBreaks } from '@/utils/language/texts';

import { CmsPicture } from '../../components/CmsPicture';
import { Eyebrow } from '../../components/Eyebrow';
import { getBackgroundTextColor, looks, MARGIN } from '../../components/looks';
import { getCarouselAccessibilityLabel } from '../../rules/slides';
import { isFollowable } from '../../steps/callToAction';

/** By the width, so that a picture keeps its shape on a short phone. */
export const HERO_HEIGHT = Math.max(250, scaledWidth(317));

const OPTIONS = 'componentOptions.app.home.marketingHero';

interface Props {
  slide: SlideFields;
  onPress: () => void;
}

/**
 * The base condition for both shapes: whatever the settings, a slide whose link can't be followed
 * is never pressable.
 */
const leadsOn = (slide: SlideFields) => isFollowable(slide.onClick, slide);

/** A slide without a button can only be pressed if it has a link of its own. */
const isPressable = (slide: SlideFields) =>
  leadsOn(slide) && Boolean(slide.showButton || slide.externalUrl || slide.onClick);

/**
 * A missing size counts as 'Medium'. Any value other than 'Large' and 'Medium' gets the small
 * style, so an unknown one shrinks the text.
 */
function getSubHeadlineTextSize(size?: string) {
  if (size === 'Large') return styles.large;
  return !size || size === 'Medium' ? styles.medium : styles.small;
}

/** A slide: its texts and button at the left, over its picture or beside it. */
export function MarketingHero({ slide, onPress }: Props) {
  const { headline, subHeadline, noteLine, textColor, rnaImage } = slide;
  const needsTextForShade = useTenantValue(`${OPTIONS}.checkHeadlineToRenderGradient`, false);
  // When on, the note is cut to two lines; when off, it grows upwards from its fixed place near
  // the foot.
  const clipsNote = useTenantValue(`${OPTIONS}.addNoteLineMargin`, false);
  const isAlwaysTappable = useTenantValue('componentOptions.routes.Home.bannerWebComponent', false);

  // This one field decides the layout: 'Transparent' puts the picture at the right, beside the
  // texts, and anything else fills the slide behind them.
  const isBeside = slide.backgroundImageType === 'Transparent';
  // A button needs both the wish of the content and a link that can be followed, so no dead button
  // is drawn.
  const hasButton = Boolean(slide.showButton) && leadsOn(slide);
  // A slide with a button can be pressed anywhere. Without one, a slide with the picture beside
  // its texts can't be pressed at all, even with a link. With the picture behind, it needs a link
  // of its own, or the tenant setting together with a target that isFollowable accepts.
  const isTappable =
    hasButton || (!isBeside && (isPressable(slide) || (isAlwaysTappable && leadsOn(slide))));
  // Applies to white text only. With the setting on, a headline or subheadline is required and the
  // layout doesn't matter; with it off, the shade appears whenever the picture lies behind the
  // texts.
  const isShaded =
    textColor === 'White' && (needsTextForShade ? Boolean(headline || subHeadline) : !isBeside);
  // One colour for all texts of the slide. It also decides the button: the main style is used
  // unless this colour is white.
  const ink = { color: getBackgroundTextColor(slide.background, textColor) };

  // The order of the children matters, as later ones lie on top. The pressable layer covers
  // picture and shade, and the button must come after it to get its own presses. Column and texts
  // let touches through by their pointerEvents, so pressing a headline still reaches the layer.
  // The texts are hidden from screen readers because that layer carries the label for the whole
  // slide.
  return (
    <View style={styles.slide}>
      <CmsPicture
        picture={rnaImage}
        size={isBeside ? { width: 300, height: 250 } : { width: 400 }}
        fit={isBeside ? 'contain' : 'cover'}
        style={isBeside ? styles.beside : StyleSheet.absoluteFill}
      />
      {isShaded && (
        <LinearGradient colors={['transparent', colors.DARK_BLACK]} style={styles.shade} />
      )}
      <Pressable
        onPress={onPress}
        disabled={!isTappable}
        role="button"
        accessibilityLabel={getCarouselAccessibilityLabel(slide)}
        style={({ pressed }) => [StyleSheet.absoluteFill, pressed && styles.pressed]}
        testID="orderNow"
      />
      <View style={styles.column}>
        <View style={styles.texts} aria-hidden>
          {Boolean(headline) && <Eyebrow style={ink}>{headline}</Eyebrow>}
          {Boolean(subHeadline) && (
            <Txt
              look="title"
              style={[getSubHeadlineTextSize(slide.subHeadlineTextSize), ink]}
              role="none"
              numberOfLines={4}
            >
              {subHeadline}
            </Txt>
          )}
        </View>
        {hasButton && (
          <ActionButton
            text={slide.buttonType ?? ''}
            onPress={onPress}
            isMain={ink.color !== colors.WHITE}
            style={looks.button}
            testID="btn-heroOrderNow"
          />
        )}
      </View>
      {Boolean(noteLine) && (
        <Txt style={[styles.note, ink]} numberOfLines={clipsNote ? 2 : undefined}>
          {noteLine}
        </Txt>
      )}
    </View>
  );
}

/** A slide as one of a row: its picture, with the note line on it. */
export function MarketingTile({ slide, onPress }: Props) {
  // The tile takes the picture's own shape, so nothing is cropped: 600 by 400 gives a ratio of
  // 1.5. A picture without recorded dimensions gets 1 by 1, a square.
  const { width = 1, height = 1 } = slide.rnaImage?.fields?.file?.details?.image ?? {};
  // White text leads to a black background below and any other colour to a white one. The 'cc'
  // added there is the alpha part, 204 of 255, so the picture shows through by a fifth.
  const color = getBackgroundTextColor(slide.background, slide.textColor);
  const label = getCarouselAccessibilityLabel(slide);
  // The text needs a background of its own: the picture behind it is small and full of detail.
  const backgroundColor = `${color === colors.WHITE ? '#000000' : '#ffffff'}cc`;
  // Uses the stricter isPressable alone: the tenant setting that widens what can be pressed on a
  // hero has no effect on tiles. Without a note, just the picture is drawn and the label goes
  // straight onto the tile.
  return (
    <Pressable
      onPress={onPress}
      disabled={!isPressable(slide)}
      role="button"
      {...(slide.noteLine ? labelOnPhones(label) : { accessibilityLabel: label })}
      style={({ pressed }) => [styles.tile, pressed && looks.pressed]}
      testID="orderNow"
    >
      <CmsPicture
        picture={slide.rnaImage}
        size={{ width: 600 }}
        style={[styles.tilePicture, { aspectRatio: width / height }]}
      />
      {slide.noteLine ? (
        <View style={slide.textVerticalAlign === 'Middle' ? styles.inMiddle : styles.atFoot}>
          <Eyebrow isCentred style={{ color, backgroundColor }} aria-label={slide.noteLine}>
            {withBreaks(slide.noteLine)}
          </Eyebrow>
        </View>
      ) : null}
    </Pressable>
  );
}

/**
 * Column and picture share the width as 52% and 44%, which keeps texts off a picture beside them.
 * A note at the foot of a tile is pulled up by 40: one that is 60 high covers the lowest 40 of the
 * picture and adds 20 below it. Tiles split their row evenly through flex, whatever the width of
 * their pictures.
 */
const styles = StyleSheet.create({
  slide: { height: HERO_HEIGHT, justifyContent: 'center', backgroundColor: colors.WARM_GRAY },
  beside: { position: 'absolute', top: 0, right: MARGIN, width: '44%', height: '100%' },
  shade: { ...StyleSheet.absoluteFill, opacity: 0.2 },
  pressed: { backgroundColor: colors.CARD_SHADOW },
  column: { width: '52%', gap: 8, paddingLeft: 20, pointerEvents: 'box-none' },
  texts: { gap: 6, pointerEvents: 'none' },
  large: { fontSize: scaledWidth(32), lineHeight: scaledWidth(38) },
  medium: { fontSize: scaledWidth(24), lineHeight: scaledWidth(30) },
  small: { fontSize: scaledWidth(18), lineHeight: scaledWidth(24) },
  note: {
    position: 'absolute',
    left: 20,
    right: 20,
    bottom: 34,
    fontSize: 12,
    lineHeight: 16,
    pointerEvents: 'none',
  },
  tile: { flex: 1, borderRadius: 8, overflow: 'hidden' },
  tilePicture: { width: '100%' },
  inMiddle: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  // More than two lines make the tile longer, and so cover no more of the picture.
  atFoot: { minHeight: 40, marginTop: -40, justifyContent: 'flex-end' },
});
