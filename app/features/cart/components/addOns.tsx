/*
 * Suggests further dishes, either in a row that scrolls sideways or in a sheet over the cart. Both
 * forms draw the same card and take their `add` from `useAddOns`, which asks whether the basket
 * may change, sends the request through `changes` and then settles the price. The `source` travels
 * along and decides the card's layout, the analytics and whether the addition is announced.
 * Whoever calls the hook must also draw its `dialogs`, or the questions it waits for have no place
 * to appear.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { LiveText } from '@/components/messages/LiveText';
import { Txt } from '@/components/texts/Txt';
import { CART_ADDONS } from '@/config/appConstants';
import { currentState } from '@/domain/selectors';
import {
  CartLandingProductImage,
  conversionFactor,
  convertCurrency,
  getPayload,
  selectCart,
} from '@/features/basket';
import { selectExclusions, selectFlatMenu, selectLack } from '@/features/menu';
import {
  addonAddToCartAnalytics,
  checkIfRestrictedAddOnsShouldBeDisabled,
  getInitalModifierLst,
  isRestrictedAddon,
  isSoldOut,
  reasonOfFailure,
  shownBeforeAdding,
  useAddDialogs,
} from '@/features/product';
import { announce } from '@/platform/announcements';
import type { MenuItem } from '@/records/menu';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';
import { displayNameOf } from '@/utils/ordering/displayName';
import { getPriceWithoutTax } from '@/utils/ordering/prices';

import { addToCartAnalytics } from '../analytics';
import { addItems, addPlainItem } from '../requests';
import type { Changes } from '../screens/useChanges';
import { layout, Sheet } from './parts';

/**
 * Used by the styles and by the carousel's counter alike. A card and its gap take 168 + 12 = 180,
 * so a width changed in the styles alone would make the counter drift.
 */
const CARD_WIDTH = 168;
const GAP = 12;

/**
 * 'upsell' is the row and 'popup' the sheet.
 */
type Source = 'upsell' | 'popup';

/** Answers with a warning where the dish has sold out. */
async function addToCart(item: MenuItem & { ruleName?: string }, source: Source) {
  // A dish that comes without a rule gets an empty `ruleName`, which counts as "no rule" in the
  // choice of request below.
  const { id: Id, modgrps, ruleName = '' } = item;
  // A snapshot from before the request. The analytics further down read the same one, so they see
  // the basket as it was without this dish.
  const state = currentState();
  const isRestricted = isRestrictedAddon(item);
  // The modifiers the dish starts with, worked out with the present exclusions, as the customer
  // gets no chance to choose them here.
  const modGrps = getPayload(getInitalModifierLst(modgrps, selectExclusions(state)));
  const line = {
    Id,
    categoryId: '',
    quantity: 1,
    modGrps,
    isRestrictedAddon: isRestricted,
    recommendationType: CART_ADDONS,
    ruleName,
  };
  // The full line is needed once there is something beyond the id to tell: modifiers, a
  // restriction or a rule. A dish with none of the three goes by its id alone, and the line built
  // above is not used.
  const added = await (modGrps.length > 0 || isRestricted || ruleName
    ? addItems([line])
    : addPlainItem(Id));
  // Ends before the analytics, so a failed addition is not counted. Only a sold-out dish yields a
  // warning from here; other failures answer undefined.
  if (!added.ok) {
    return isSoldOut(added.response) ? { warning: await reasonOfFailure(Id) } : undefined;
  }
  const cart = selectCart(state);
  addToCartAnalytics(item);
  addonAddToCartAnalytics(
    item,
    selectFlatMenu(state).itemMapById,
    cart,
    cart.cartData.recommendedItems,
    source,
    'cart',
  );
  // The sheet has a line for it.
  if (source === 'upsell') announce(translate('itemAddedToOrder'));
  return undefined;
}

/** The presses on suggestions, and what they ask or tell: `dialogs` lie on the caller's own sheet. */
function useAddOns(changes: Changes, source: Source) {
  const { mayChangeBasket, acceptsPrice, dialogs } = useAddDialogs();
  async function add(item: MenuItem, price?: number) {
    // Awaited before anything is sent: a customer who declines leaves the basket untouched.
    if (!(await mayChangeBasket())) return;
    // Taken before the request, while the store still matches what the customer pressed on, and
    // handed to `acceptsPrice` once the change is through.
    const shown = shownBeforeAdding(item.id, price);
    await changes.change(controlOf(item), () => addToCart(item, source));
    await acceptsPrice(shown);
  }
  return { add, dialogs };
}

/**
 * The key of one card's change. `change` and `isBusy` must get the same string, so both build it
 * here: the dish with id 7 runs as "add-on 7".
 */
const controlOf = ({ id }: MenuItem) => `add-on ${id}`;

interface Props {
  items: MenuItem[];
  changes: Changes;
}

function AddOnCard({
  item,
  source,
  changes,
  onAdd,
}: {
  item: MenuItem;
  source: Source;
  changes: Changes;
  /**
   * Gets the price worked out by the card, so the later check starts from the figure that was on
   * display.
   */
  onAdd: (item: MenuItem, price?: number) => Promise<void>;
}) {
  const tenant = useTenant();
  const cart = useSelector(selectCart);
  const name = displayNameOf(item);
  const price = getPriceWithoutTax(
    tenant.displayPriceWithoutTax,
    item.additionalProperties,
    item.availability,
    true,
  );
  const isInRow = source === 'upsell';
  // Other reasons for a lack do not count here: only 'soldOut' replaces the price with the text
  // and disables the button.
  const isOut = useSelector((state: RootState) => selectLack(state, item.id)?.why === 'soldOut');
  const priceText = isInRow
    ? `${tenant.currencySymbol}${(price ?? 0) / conversionFactor()}`
    : convertCurrency(price);
  return (
    <View style={[layout.card, isInRow ? styles.narrow : [layout.row, styles.wraps]]}>
      <CartLandingProductImage item={item} style={isInRow ? styles.wide : styles.small} />
      <View style={isInRow ? layout.fill : styles.lines}>
        <Txt look="detail" testID="txt-indulgentAddOnsItemName">
          {isInRow ? `${name}..` : name}
        </Txt>
        <Txt look="name" testID="txt-indulgentAddOnsItemPrice">
          {isOut ? translate('productUnavailable') : priceText}
        </Txt>
      </View>
      <ActionButton
        text={translate('add')}
        label={`${isInRow ? translate('addToCart') : translate('pdpAddToCart')} ${name}`}
        onPress={() => void onAdd(item, price)}
        disabled={
          isOut ||
          changes.isBusy(controlOf(item)) ||
          checkIfRestrictedAddOnsShouldBeDisabled(tenant, cart, item, true)
        }
        style={styles.button}
        testID="btn-indulgentAddOnsAddToOrder"
      />
    </View>
  );
}

export function AddOnsCarousel({ items, changes }: Props) {
  // The index of the leftmost card, counted from 0. An offset of 370 gives round(370 / 180) = 2,
  // shown as 3. The lower bound catches the negative offsets of a bounce at the left edge; the
  // `min` in the heading keeps the number within the list and shows 0/0 when it is empty.
  const [first, setFirst] = useState(0);
  const { add, dialogs } = useAddOns(changes, 'upsell');
  return (
    <View style={layout.column}>
      <View style={layout.between}>
        <Txt look="heading" style={layout.shrinks}>
          {translate('cartRecommendTitle')}
        </Txt>
        <Txt
          look="detail"
          tone="grey"
        >{`${Math.min(first + 1, items.length)}/${items.length}`}</Txt>
      </View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) =>
          setFirst(Math.max(0, Math.round(nativeEvent.contentOffset.x / (CARD_WIDTH + GAP))))
        }
        contentContainerStyle={styles.cards}
      >
        {items.map((item) => (
          <AddOnCard key={item.id} item={item} source="upsell" changes={changes} onAdd={add} />
        ))}
      </ScrollView>
      {dialogs}
    </View>
  );
}

/**
 * Stays open after an addition, so that several dishes can be added; the customer leaves through
 * one of the two controls that call `onClose`.
 */
export function CartIndulgentAddOnComponent({
  items,
  changes,
  onClose,
}: Props & { onClose: () => void }) {
  const { isItemAdded } = useSelector(selectCart);
  // What was added before the sheet came up is no news.
  const [isOld, setOld] = useState(isItemAdded);
  // Set during the render, which React allows as long as a condition ends it: `isOld` is false
  // afterwards and never becomes true again. If the flag is true at the opening, nothing is shown;
  // once it has been false, the next true counts as news.
  if (isOld && !isItemAdded) setOld(false);
  const isNews = isItemAdded && !isOld;
  // The dialogs are drawn inside this sheet, so that its questions lie on top of it.
  const { add, dialogs } = useAddOns(changes, 'popup');
  return (
    <Sheet
      title={translate('cartRecommendTitle')}
      onClose={onClose}
      testIDs={['txt-indulgentAddOns', 'btn-indulgentAddOnsClose']}
      foot={
        <>
          <LiveText
            look="detail"
            isCentred
            tone="green"
            accessibilityLabel={isNews ? translate('itemAddedToOrder') : undefined}
          >
            {/* The line keeps its height, so that no button moves under the finger. */}
            {isNews ? `✓ ${translate('itemAddedToOrder')}` : '\u00a0'}
          </LiveText>
          <ActionButton
            text={translate('continueToMyCart')}
            onPress={onClose}
            isMain
            testID="btn-indulgentAddOnsContinue"
          />
        </>
      }
    >
      {items.map((item) => (
        <AddOnCard key={item.id} item={item} source="popup" changes={changes} onAdd={add} />
      ))}
      {dialogs}
    </Sheet>
  );
}

/**
 * A card in the sheet may wrap: its text starts from a width of 80 and grows into the free space,
 * and where picture, text and button do not fit side by side, the last one moves to the next row.
 */
const styles = StyleSheet.create({
  cards: { gap: GAP },
  narrow: { width: CARD_WIDTH },
  wide: { width: CARD_WIDTH - 24, height: 96 },
  wraps: { flexWrap: 'wrap' },
  lines: { flexGrow: 1, flexShrink: 1, flexBasis: 80 },
  small: { width: 72, height: 54 },
  button: { paddingHorizontal: 18 },
});
