/*
 * Gives past orders their common look: a card that folds open, and the line for one dish inside
 * it. Neither part keeps state or reads the store. The owner of a card decides whether it is open
 * and hears of each press on its head, while texts, prices and extra controls come in as props.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { CartLandingProductImage } from '@/features/basket';
import { moneyText } from '@/features/orders';
import type { OrderedItem } from '@/records/order';
import { colors } from '@/theme/colors';
import { type Drawing, Images } from '@/theme/images';
import { withBreaks } from '@/utils/language/texts';

/**
 * The owner can keep one card open at a time or several, since the card itself remembers nothing.
 */
interface CardProps {
  title: string;
  icon?: Drawing;
  /** Under the title. */
  caption?: ReactNode;
  /** Shown also while the card is closed. */
  action?: ReactNode;
  /**
   * Also sets the arrow's direction and the expanded state that screen readers announce.
   */
  isOpen: boolean;
  onToggle: () => void;
  /**
   * `toggle` marks the whole pressable head, and `title` only the text in it.
   */
  testIDs: { title: string; toggle: string };
  /**
   * Mounted only while the card is open, so whatever state the content holds is lost when the card
   * closes.
   */
  children: ReactNode;
}

/** A past order, which opens in place. */
export const Card = ({
  title,
  icon,
  caption,
  action,
  isOpen,
  onToggle,
  testIDs,
  children,
}: CardProps) => (
  <View style={styles.card}>
    <TouchableOpacity
      style={styles.head}
      onPress={onToggle}
      accessibilityRole="button"
      aria-expanded={isOpen}
      testID={testIDs.toggle}
    >
      {icon && <VynImage source={icon} svgWidth={22} svgHeight={22} {...hiddenFromReaders} />}
      <View style={styles.growing}>
        <Txt look="strong" isPersonal testID={testIDs.title}>
          {title}
        </Txt>
        {caption}
      </View>
      <VynImage
        source={isOpen ? Images.upArrow : Images.downArrow}
        svgWidth={16}
        svgHeight={16}
        {...hiddenFromReaders}
      />
    </TouchableOpacity>
    {action ? <View style={styles.body}>{action}</View> : null}
    {isOpen && <View style={styles.body}>{children}</View>}
  </View>
);

/**
 * The line computes nothing itself: the quantity has to be part of `text` already.
 */
interface LineProps {
  item: OrderedItem;
  /**
   * Drawn with breaks put in for the layout, while screen readers get it unchanged as the label.
   */
  text: string;
  /** Minor units; a line without a price shows none. */
  price?: number;
  /** Shows the picture of the dish's content, if there is one, instead of the catalogue's. */
  prefersContent: boolean;
  /**
   * Fades the picture only; the words and the heart keep their full strength.
   */
  isDimmed?: boolean;
  /**
   * Stands after the words at the end of the row, outside the part that is dimmed.
   */
  heart?: ReactNode;
  testIDs: { text: string; price: string };
  /**
   * Drawn between the text and the price.
   */
  children?: ReactNode;
}

/**
 * The price is compared with undefined and not tested for truth, so a dish at 0 still shows its
 * price.
 */
export const OrderLine = ({
  item,
  text,
  price,
  prefersContent,
  isDimmed,
  heart,
  testIDs,
  children,
}: LineProps) => (
  <View style={styles.line}>
    <View style={isDimmed && styles.dimmed}>
      <CartLandingProductImage item={item} prefersContent={prefersContent} style={styles.picture} />
    </View>
    <View style={styles.words}>
      <Txt look="strong" aria-label={text} testID={testIDs.text}>
        {withBreaks(text)}
      </Txt>
      {children}
      <Txt testID={testIDs.price}>{price !== undefined && moneyText(price)}</Txt>
    </View>
    {heart}
  </View>
);

/**
 * The words start from a width of 100 and may grow or shrink. Beside the picture they need 80 + 12
 * + 100 = 192 in the row; in a narrower one they wrap below it.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, borderRadius: 12, backgroundColor: colors.WARM_GRAY },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 60, paddingVertical: 10 },
  growing: { flex: 1 },
  body: { gap: 10, paddingBottom: 16 },
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 100 },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 12,
    paddingTop: 10,
    borderTopWidth: 1,
    borderColor: colors.INACTIVE_GRAY,
  },
  picture: { width: 80, height: 60 },
  dimmed: { opacity: 0.5 },
  button: { alignSelf: 'stretch', width: 'auto' },
});

/**
 * Lets buttons in other files fill the card's width in the same way.
 */
export const cardButton = styles.button;
