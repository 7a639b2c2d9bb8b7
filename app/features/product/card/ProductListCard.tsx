/*
 * Puts a dish's card together from the lines, the picture and the buttons. useCard turns the
 * caller's props into one card object, which holds what may be shown and pressed, and that object
 * is handed down to every part. lines.design picks one of three bodies; the frame around it adds
 * the ribbon, the heart and, outside the new design, the button that adds the dish.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import {
  BULLET,
  PLP_CARD_HEIGHT_EVENT,
  PLP_CARD_MULTI_LINE_HEIGHT,
  PLP_CARD_SINGLE_LINE_HEIGHT,
  SEPARATOR,
} from '@/config/appConstants';
import { colors } from '@/theme/colors';
import { scaledHeight, scaledWidth } from '@/theme/scale';
import { translate } from '@/utils/language/translation';
import { getBadgeValue } from '@/utils/ordering/itemProperties';

import * as Line from './CardDetails';
import { CardPicture } from './CardPicture';
import type { PropsForShowCard } from './cardProps';
import { FavouriteItemHeart } from './FavouriteItemHeart';
import {
  CardLink,
  EditSelectionsLink,
  ProductListingAddToCartIfEnabled,
} from './ProductListingAddToCartIfEnabled';
import { type Card, useCard } from './useCard';
import { getBadgeView } from './VynDealBadge';

interface BodyProps {
  card: Card;
  /** The text starts below the ribbon. */
  hasBadge: boolean;
}

const Locker = ({ uri }: { uri?: string }) =>
  uri ? <VynImage source={{ uri }} style={styles.locker} {...hiddenFromReaders} /> : null;

function ClassicBody({ card, hasBadge }: BodyProps) {
  const { lines, setting, given } = card;
  const isStacked = setting.plp.showItemDetailsMultiline;
  // The values are tested here, not left to the lines, because Joined would put a sign beside an
  // element that draws nothing. The filter also serves the stacked form, where the list goes
  // straight into a view that must not hold a bare ''. The keys are needed there too.
  const details = [
    lines.energy && <Line.Energy key="energy" card={card} />,
    lines.serves && <Line.ServingSize key="serves" card={card} />,
  ].filter(Boolean);
  // Later styles win, so the least height for a description replaces the one for stacked details,
  // which replaces that of a single line.
  return (
    <View
      style={[
        styles.cardForMeridi,
        isStacked && styles.cardWithMultiLineDetails,
        lines.description && styles.cardWithDescription,
      ]}
    >
      <View style={[styles.texts, hasBadge && styles.belowBadge]}>
        <Line.Name card={card} />
        <Line.Description card={card} />
        <View>
          <Line.Price card={card} />
          {isStacked ? details : <Line.Joined sign={BULLET} parts={details} />}
          <Line.FoodType card={card} />
        </View>
        <Line.Unavailable card={card} />
      </View>
      <CardPicture card={card} />
      <Locker uri={given.productCardLockerIcon} />
    </View>
  );
}

/**
 * hasBadge is not read here: the texts stand below the picture, so they need no room at the top.
 */
const FestiveBody = ({ card }: BodyProps) => (
  <View>
    <CardPicture card={card} />
    <View style={styles.festiveTexts}>
      <Line.Name card={card} />
      <Line.Price card={card} />
      <Line.Unavailable card={card} />
    </View>
    <Locker uri={card.given.productCardLockerIcon} />
  </View>
);

function MoreInfo({ card }: { card: Card }) {
  const { item, given, setting, lines } = card;
  // A dish with options that is already in the basket gets a link to edit its selections instead
  // of one for more information.
  if (item.customizable && card.lineItemQuantity > 0) return <EditSelectionsLink card={card} />;
  // Only a dish without options opens its page from here; any other goes through card.add. The
  // link is therefore disabled by a closed store or an unavailable dish only when it adds. The
  // page can still be opened then.
  const opensPage = setting.plp.navigateToPDP && !item.customizable;
  return (
    <CardLink
      text={translate('moreInfo')}
      name={card.nameVar}
      onPress={opensPage ? given.goToPDP : card.add}
      disabled={!opensPage && (card.isStoreClosed || !lines.isAvailable)}
      testID="btn-moreInfo"
    />
  );
}

function NewBody({ card, hasBadge }: BodyProps) {
  // The description, servings and food mark are all in the bottom part. That part is left out for
  // an unavailable dish unless the link for more information is shown. The add button sits under
  // the picture in this body, which is why ProductListCard does not draw it again for this design.
  const { lines, controls } = card;
  return (
    <View style={styles.newBody}>
      <View style={styles.newRow}>
        <View style={[styles.newTexts, hasBadge && styles.newBelowBadge]}>
          <Line.Name card={card} />
          <Line.Price card={card} />
          <Line.Calories card={card} />
          <Line.Discount card={card} />
          <Line.Energy card={card} />
        </View>
        <View>
          <CardPicture card={card} />
          <Locker uri={card.given.productCardLockerIcon} />
          {controls.addToCart && <ProductListingAddToCartIfEnabled card={card} />}
        </View>
      </View>
      {lines.hasBottom && (lines.isAvailable || controls.moreInfo) && (
        <View style={styles.bottom}>
          <Line.Description card={card} />
          <View style={styles.bottomRow}>
            <View>
              <Line.Joined
                sign={SEPARATOR}
                parts={[
                  lines.serves && <Line.ServingSize key="serves" card={card} />,
                  lines.foodType && <Line.FoodType key="veg" card={card} />,
                ]}
              />
            </View>
            {controls.moreInfo && <MoreInfo card={card} />}
          </View>
        </View>
      )}
    </View>
  );
}

/**
 * The keys are the values of lines.design. A further design needs an entry here and in both style
 * sheets of CardPicture, which are read by the same key.
 */
const bodies = { classic: ClassicBody, new: NewBody, festive: FestiveBody };

/** One dish of a menu. It asks for nothing: every press goes to a handler of its caller. */
export function ProductListCard({ propsForShowCard }: { propsForShowCard: PropsForShowCard }) {
  const card = useCard(propsForShowCard);
  const { lines, controls, setting, item } = card;
  // The caller's own item is kept under another name, because the heart's handler gets that object
  // back and not the card's item.
  const { item: product, isNotAvailable, nextAvailableTime, goToPDP } = propsForShowCard;
  const badge = setting.plp.showCardBadge ? getBadgeValue(item.additionalProperties).value : '';
  const Body = bodies[lines.design];
  // Made once and placed in either wrapper below, so a card that can be pressed as a whole looks
  // like one that cannot.
  const body = <Body card={card} hasBadge={badge !== ''} />;

  // An available dish has a shadow. One that is unavailable has a red border, or neither if a next
  // time is known. The ribbon, the heart and the separate add button come after the body, so they
  // lie above it and outside its Pressable: pressing the heart does not open the page.
  return (
    <View
      style={[
        styles.frame,
        !isNotAvailable && styles.shadow,
        isNotAvailable && !nextAvailableTime && styles.itemUnavailable,
      ]}
      testID={`card-${item.id}`}
    >
      {controls.wholeCard ? (
        <Pressable
          onPress={goToPDP}
          accessibilityRole="button"
          android_ripple={{ foreground: true, color: colors.CARD_SHADOW }}
          style={({ pressed }) => [styles.body, pressed && styles.pressed]}
          testID="card"
        >
          {body}
        </Pressable>
      ) : (
        <View style={styles.body} testID="card">
          {body}
        </View>
      )}
      {getBadgeView(badge, colors.RED)}
      {lines.heart && (
        <FavouriteItemHeart
          itemId={item.id}
          name={card.nameVar}
          onPress={() => propsForShowCard.onPressHeartIcon?.(product)}
        />
      )}
      {controls.addToCart && lines.design !== 'new' && (
        <ProductListingAddToCartIfEnabled card={card} />
      )}
    </View>
  );
}

/**
 * The texts below a ribbon start 47 from the top in both designs that make room for it. The
 * classic column adds 12 and 35 itself, while newBody already has the 12 around it, so
 * newBelowBadge adds only 35. A change of the ribbon's room has to reach both.
 */
const PADDING = 12;

// Heights are the least: Thai lines and large type make a card grow.
const styles = StyleSheet.create({
  frame: {
    marginHorizontal: scaledWidth(20),
    marginBottom: scaledHeight(20),
    borderRadius: 8,
    backgroundColor: colors.WHITE,
  },
  shadow: { boxShadow: '0 2px 8px rgba(0, 0, 0, 0.16)' },
  itemUnavailable: { borderWidth: 1, borderColor: colors.RED_ORANGE },
  body: { borderRadius: 8, overflow: 'hidden' },
  pressed: { opacity: 0.6 },
  locker: { position: 'absolute', top: 6, right: 6, width: 30, height: 30 },

  cardForMeridi: { flexDirection: 'row', minHeight: scaledHeight(PLP_CARD_SINGLE_LINE_HEIGHT) },
  cardWithMultiLineDetails: { minHeight: PLP_CARD_MULTI_LINE_HEIGHT },
  cardWithDescription: { minHeight: PLP_CARD_HEIGHT_EVENT },
  texts: { flex: 1, justifyContent: 'space-between', gap: 4, padding: PADDING },
  belowBadge: { paddingTop: PADDING + 35 },
  festiveTexts: { gap: 4, padding: PADDING },

  newBody: { padding: PADDING },
  newRow: { flexDirection: 'row', alignItems: 'flex-start', gap: 8 },
  newTexts: { flex: 1, gap: 2 },
  newBelowBadge: { paddingTop: 35 },
  bottom: {
    gap: 4,
    marginTop: 10,
    paddingTop: 8,
    borderTopWidth: 1,
    borderTopColor: colors.LIGHT_GRAY,
  },
  bottomRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
