/*
 * Draws a marketing module in one of three ways: not at all, as a picture that is pressed as a
 * whole, or as a coloured area around a card of elements. The card holds either one centred column
 * or a first column sorted by kind with the second column after it. Both drawn forms report their
 * height through the same layout handler, which also logs an impression for content cards. Presses
 * on content cards go to handleBrazeClick, those on other touts to openLink. ToutElementView draws
 * the single elements from a shared look.
 */
import {
  type LayoutChangeEvent,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { flexibleComponentElements as kinds } from '@/config/appConstants/content';
import { openLink } from '@/platform/appLinks';
import { marketing } from '@/platform/marketing';
import { colors } from '@/theme/colors';
import { scaledHeight } from '@/theme/scale';

import { type CtaElement, elementsOfKind, type ToutElement, type ToutModule } from '../elements';
import { getSpacing } from '../getSpacing';
import { handleBrazeClick } from './handleBrazeClick';
import { getSelectedColor } from './toutColors';
import { PictogramOf, ToutElementView, type ToutLook } from './ToutElementView';

/**
 * The two omitted fields are worked out in the component from the module and from centered, so
 * callers cannot pass them.
 */
export interface FlexibleToutProps extends Partial<
  Omit<ToutLook, 'foregroundColor' | 'isCentered'>
> {
  module?: ToutModule;
  /** The module's place on its page, told with its height. */
  moduleIndex?: number;
  updateModuleHeightsArray?: (index: number, height: number) => void;
  /** Everything in one centred column. */
  centered?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  cardStyle?: StyleProp<ViewStyle>;
  column2ElementStyle?: StyleProp<ViewStyle>;
  /** The module is a content card of the marketing platform. */
  isFromBraze?: boolean;
  location?: string;
  isFirstClick?: boolean;
  openURLInWebView?: boolean;
}

/**
 * Reported in place of a layout height of 0.
 */
const HEIGHT_UNTIL_MEASURED = 250;

/** A card with only a picture, with or without a button, can be pressed as a whole. */
function isPictureAlone([first, second, ...rest]: ToutElement[]): boolean {
  // The order counts, and one button at most may follow. [picture] and [picture, button] pass;
  // [button, picture] and [picture, button, button] do not.
  return (
    first?.contentType === kinds.PICTOGRAM &&
    (!second || second.contentType === kinds.CTA) &&
    rest.length === 0
  );
}

/**
 * A coloured area with a card of pictures, texts and buttons that marketing has put together. If no
 * element can be shown, nothing is drawn: customers would see an empty box.
 */
export default function FlexibleToutComponent(props: FlexibleToutProps) {
  const { module = {}, moduleIndex = 0, isFromBraze, location = '', isFirstClick = false } = props;
  const { column1 = [], column2, backgroundColor, foregroundColor } = module;
  // Either switch is enough: a module with isAppCentered stays centred even if the caller passes
  // centered as false.
  const isCentered = props.centered || module.isAppCentered === true;

  // Takes the module, not a button, so a press on the whole picture and one on a button are
  // handled alike.
  const press = () => handleBrazeClick({ module, location, isFirstClick });
  const onPressCta = ({ urlApp }: CtaElement) => (isFromBraze ? press() : openLink(urlApp));

  // Runs at every layout event, so a tout whose height changes reports it again under the same
  // index.
  function onLayoutFlexibleTout({ nativeEvent }: LayoutChangeEvent) {
    if (isFromBraze) marketing.logContentCardImpression(module.componentName ?? '');
    const height = nativeEvent.layout.height || HEIGHT_UNTIL_MEASURED;
    props.updateModuleHeightsArray?.(moduleIndex, height);
  }

  // Without a view there is no layout event either, so an empty module reports neither a height
  // nor an impression.
  if (column1.length === 0 && !column2?.length) return null;

  const area = {
    onLayout: onLayoutFlexibleTout,
    testID: 'FlexibleToutComponent',
  };
  if (isFromBraze && isPictureAlone(column1)) {
    // isPictureAlone has made sure that the column starts with a pictogram, so there is one to
    // take here.
    const [picture] = elementsOfKind(column1, kinds.PICTOGRAM);
    return (
      <View
        {...area}
        style={[
          styles.picture,
          styles.grows,
          { backgroundColor: getSelectedColor(backgroundColor) },
          props.containerStyle,
        ]}
      >
        <Pressable
          style={({ pressed }) => [styles.fill, pressed && styles.pressed]}
          onPress={press}
          accessibilityRole="button"
          accessibilityLabel={picture.image?.title}
        >
          <PictogramOf element={picture} style={styles.fill} />
        </Pressable>
      </View>
    );
  }

  // The order decides who wins. A caller's pictogramFixedSizes replaces the default before the
  // spread, while foregroundColor and isCentered come after it and so override anything in the
  // props.
  const look: ToutLook = { pictogramFixedSizes: false, ...props, foregroundColor, isCentered };
  // FirstColumn puts these views straight into its lists, so they need the key here. In the other
  // lists the surrounding View carries its own.
  const show = (element: ToutElement, index: number) => (
    <ToutElementView key={index} element={element} look={look} onPressCta={onPressCta} />
  );
  // In the centred form both columns are joined before numbering, so getSpacing sees one list: two
  // elements and one more give the indexes 0 to 2 and a length of 3. The caller's containerStyle
  // and cardStyle stand last in their arrays and therefore override the built-in styles, colours
  // included.
  return (
    <View
      {...area}
      style={[
        styles.area,
        isFromBraze && styles.grows,
        { backgroundColor: getSelectedColor(backgroundColor) ?? colors.BRAND_BLACK },
        isCentered && styles.withoutInsets,
        props.containerStyle,
      ]}
    >
      <View
        style={[
          styles.card,
          isFromBraze && styles.grows,
          { backgroundColor: getSelectedColor(foregroundColor) ?? colors.WARM_GRAY },
          isCentered && styles.centeredCard,
          props.cardStyle,
        ]}
      >
        {isCentered ? (
          [...column1, ...(column2 ?? [])].map((element, index, { length }) => (
            <View
              key={index}
              style={[
                styles.centered,
                getSpacing(element, index, length),
                props.column2ElementStyle,
              ]}
            >
              {show(element, index)}
            </View>
          ))
        ) : (
          <>
            <FirstColumn elements={column1} show={show} />
            {column2?.map((element, index) => (
              <View key={index} style={props.column2ElementStyle}>
                {show(element, index)}
              </View>
            ))}
          </>
        )}
      </View>
    </View>
  );
}

interface ColumnProps {
  elements: ToutElement[];
  /**
   * Called separately for each group of the column, so the index starts at 0 in each of them.
   */
  show: (element: ToutElement, index: number) => React.ReactNode;
}

/** Pictures beside words, and the buttons below them. */
function FirstColumn({ elements, show }: ColumnProps) {
  // The column is regrouped whatever its order: [button, headline, picture] is shown as picture,
  // headline, button. Whatever is neither a pictogram nor a single button counts as words, button
  // lists included.
  const pictograms = elementsOfKind(elements, kinds.PICTOGRAM);
  const ctas = elementsOfKind(elements, kinds.CTA);
  const words = elements.filter(
    ({ contentType }) => contentType !== kinds.PICTOGRAM && contentType !== kinds.CTA,
  );
  // A group without elements gets no view, because the card's gap of 16 would also be put around
  // an empty one.
  return (
    <>
      {pictograms.length + words.length > 0 && (
        <View style={styles.row}>
          {pictograms.map(show)}
          {words.length > 0 && <View style={styles.words}>{words.map(show)}</View>}
        </View>
      )}
      {ctas.length > 0 && <View style={styles.buttons}>{ctas.map(show)}</View>}
    </>
  );
}

/**
 * withoutInsets and centeredCard must come after area and card in the style arrays to override
 * them. They remove only the vertical padding and the card's gap, as centred elements get their
 * own style from getSpacing; the horizontal paddings of 16 and 20 stay.
 */
const styles = StyleSheet.create({
  picture: {
    width: '100%',
    height: scaledHeight(300),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  /** Cards side by side are as high as the highest. */
  grows: { flexGrow: 1 },
  fill: { width: '100%', height: '100%' },
  pressed: { opacity: 0.8 },
  area: { paddingVertical: 24, paddingHorizontal: 16 },
  card: { borderRadius: 8, padding: 20, gap: 16 },
  withoutInsets: { paddingVertical: 0 },
  centeredCard: { paddingVertical: 0, gap: 0 },
  centered: { width: '100%', alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  words: { flex: 1, gap: 4 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
});
