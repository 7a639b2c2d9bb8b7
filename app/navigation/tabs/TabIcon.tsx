/*
 * Draws one item of the tab bar: a button with an icon, a label if the tray shows labels, and a
 * count badge on the cart item. All spoken information, including the cart count, goes into the
 * button's accessibility label, while icons and badge are hidden from screen readers so that
 * nothing is read twice. State and count come in as props; nothing is stored here.
 */
import { Text, TouchableOpacity, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { isDrawing, type PictureSource } from '@/components/pictures/imageSource';
import { VynImage } from '@/components/pictures/VynImage';
import { tabNavigation } from '@/routes/names';
import { appStyles } from '@/theme/appStyles';
import { brandSansMedium, fontFamilyBody } from '@/theme/fonts';
import { isEnlarged, scaledHeight, scaledWidth } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import { styles } from '../styles';
import type { TabItem } from './tray';

/**
 * The part of the props that decides the drawing, passed on as a whole to the helpers below.
 */
interface Look {
  item: TabItem;
  isActive: boolean;
  cartCount: number;
}

interface Props extends Look {
  showLabel: boolean;
  /** Its place in the bar, from 1 on, and how many there are. */
  position: number;
  total: number;
  onPress: () => void;
}

/** What a screen reader says of an item: "Menu tab selected 2 of 5". */
export const accessibilityLabelFunForTabs = (
  isActive: boolean,
  { label, itemId }: Pick<TabItem, 'label' | 'itemId'>,
  position: number,
  total: number,
): string =>
  [
    label || itemId,
    translate('tab'),
    ...(isActive ? [translate('selected')] : []),
    position,
    translate('of'),
    total,
  ].join(' ');

export function TabIcon({ showLabel, position, total, onPress, ...look }: Props) {
  const name = accessibilityLabelFunForTabs(look.isActive, look.item, position, total);
  // Zero for every item but the cart, which removes both the badge and the spoken count. With 3 in
  // the cart, its name gains a comma and the translated count.
  const count = countOf(look);
  return (
    <View style={styles.tab}>
      <TouchableOpacity
        onPress={onPress}
        accessible
        accessibilityRole="button"
        accessibilityLabel={count > 0 ? `${name}, ${translate('cartTabCount', { count })}` : name}
        testID="btn-tabIcon"
        style={styles.tabButton}
      >
        {renderTab(look, showLabel)}
      </TouchableOpacity>
      {count > 0 && <CartNumber count={count} />}
    </View>
  );
}

const renderTab = (look: Look, showLabel: boolean) =>
  showLabel ? showLabelView(look) : hideLabelView(look);

/**
 * Width and height are scaled separately here, so the icon's box need not be square.
 */
function showLabelView(look: Look) {
  const { item, isActive } = look;
  return (
    <View style={styles.tabAlignment}>
      <Icons {...look} width={scaledWidth(20)} height={scaledHeight(20)} />
      <Text
        numberOfLines={1}
        style={[
          appStyles.body_small_m,
          brandSansMedium(),
          isActive ? styles.activeTextColor : styles.inActiveTextColor,
          isEnlarged && styles.enlargedLabel,
        ]}
      >
        {item.label}
      </Text>
    </View>
  );
}

/**
 * Uses the height scale for both sides, which keeps the icon square. The label is not drawn, but
 * the button still speaks it.
 */
function hideLabelView(look: Look) {
  const size = scaledHeight(25);
  return (
    <View style={styles.iconTabAlignment}>
      <Icons {...look} width={size} height={size} />
    </View>
  );
}

interface Size {
  width: number;
  height: number;
}

/** Both icons are there from the start, so that a tap shows the other one at once. */
const Icons = ({ item, isActive, width, height }: Look & Size) => (
  <>
    <Icon source={item.activeIcon} isShown={isActive} width={width} height={height} />
    <Icon source={item.defaultIcon} isShown={!isActive} width={width} height={height} />
  </>
);

function Icon({
  source,
  isShown,
  width,
  height,
}: Size & { source: PictureSource; isShown: boolean }) {
  // Drawings take their size through the svg props, other pictures through plain width and height.
  const size = isDrawing(source)
    ? { isSvgImage: true, svgWidth: width, svgHeight: height }
    : { width, height };
  // The unused icon is hidden by style rather than left out, so it stays mounted.
  return (
    <View style={!isShown && styles.hiddenIcon}>
      <VynImage source={source} priority="high" {...size} {...hiddenFromReaders} />
    </View>
  );
}

const countOf = ({ item, cartCount }: Look) => (item.itemId === tabNavigation.Cart ? cartCount : 0);

/** Lies over the button, whose name says the count. */
function CartNumber({ count }: { count: number }) {
  // Placed after the button and so painted over it; pointerEvents in the style lets taps through.
  // Android needs no-hide-descendants to hide the inner text as well. The multiplier caps the 12
  // point digits at 14.4, as the badge has a fixed height.
  return (
    <View
      style={styles.cartBadge}
      testID="txt-cartCount"
      {...hiddenFromReaders}
      importantForAccessibility="no-hide-descendants"
    >
      <Text style={[styles.cartNumber, fontFamilyBody()]} maxFontSizeMultiplier={1.2}>
        {count}
      </Text>
    </View>
  );
}
