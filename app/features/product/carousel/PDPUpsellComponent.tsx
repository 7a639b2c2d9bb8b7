/*
 * Shows a horizontal row of recommended products with a counter, and logs which card has come into
 * view. `useRecommended` picks one of three sources and drops what the menu cannot offer; `Row` is
 * mounted only when something is left. Scrolling feeds `follow`, which moves the counter and logs,
 * while the end of a scroll stores the offset so that a later mount can restore it once.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type NativeScrollEvent, ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { SectionHeading } from '@/components/page/SectionHeading';
import { Txt } from '@/components/texts/Txt';
import {
  lackOf,
  recommendedProductAction,
  selectFlatMenu,
  selectMenuItems,
  selectMenuState,
  selectShelf,
  updatedRecommendedProducts,
} from '@/features/menu';
import { selectSelectedDisposition } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { getDataFromAsync, saveDataToAsync } from '@/utils/device/storage';
import { translate } from '@/utils/language/translation';

import { looks, MARGIN } from '../parts/looks';
import type { ProductItem } from '../rules/records';
import { logImpression, type Placement } from './events';
import { CARD_WIDTH, ProductCardComponent } from './ProductCardComponent';

/**
 * Used by the layout and by the arithmetic in `follow`, which would pick the wrong card if the two
 * differed.
 */
const GAP = 12;

/**
 * `addonItems` is left out because the row gives each card its own filtered list.
 */
interface Props extends Omit<Placement, 'addonItems'> {
  /** The member's own recommendations; otherwise `data` under a product, and the menu's elsewhere. */
  isFromCustomerRecommendation?: boolean;
  data?: ProductItem[];
  headerText?: string;
  subHeader1?: string;
  subHeader2?: string;
  showCount?: boolean;
  /** The product under which the row's position is remembered. */
  itemId?: string;
}

/**
 * The member flag defaults to true and is tested first, so a product page has to pass `false` for
 * its `data` to be used.
 */
function useRecommended({ isFromCustomerRecommendation = true, isFromPdp, data = [] }: Props) {
  const dispatch = useDispatch();
  const service = useSelector(selectSelectedDisposition);
  const shelf = useSelector(selectShelf);
  const menu = useSelector(selectFlatMenu);
  const onMenu = useSelector(selectMenuItems);
  const ofMenu = useSelector((state: RootState) => selectMenuState(state).recommendedProducts);
  const ofMember = useSelector((state: RootState) => state.profileReducer?.recommendedProducts);

  // Only the menu's own list has to be requested here; the other sources come from the profile or
  // the props.
  const needsMenus = !isFromCustomerRecommendation && !isFromPdp;
  useEffect(() => {
    if (needsMenus && service) dispatch(recommendedProductAction({ channel: 'app', service }));
  }, [dispatch, needsMenus, service]);

  // Keeps the member's entries for the app and the selected service, then matches them with the
  // current menu.
  const ownList = () =>
    updatedRecommendedProducts(
      ofMember?.filter((entry) => entry.channel === 'app' && entry.service === service),
      menu,
    );
  const source: ProductItem[] = isFromCustomerRecommendation
    ? ownList()
    : isFromPdp
      ? data
      : ofMenu;
  // Without a menu every suggestion is shown.
  return source.filter(({ id }) => onMenu.size === 0 || !lackOf(onMenu.get(id), shelf));
}

/** A row of recommended products; nothing where there are none. */
export function PDPUpsellComponent(props: Props) {
  // This check lets `Row` rely on `products[0]` and on a last index of at least 0.
  const products = useRecommended(props);
  return products.length > 0 ? <Row {...props} products={products} /> : null;
}

function Row({
  products,
  showCount = true,
  itemId = '',
  ...props
}: Props & { products: ProductItem[] }) {
  const { route, isFromPdp, isPLPUpsell, selectedItem } = props;
  const threshold = useTenantValue('itemVisibleThresholdPercent', 80);
  const [place, setPlace] = useState(0);
  const row = useRef<ScrollView>(null);
  const storageKey = `addOnsLastContentOffset${itemId}`;

  const isFocused = useIsFocused();
  // An effect event sees the latest products without being a dependency, so the first card is
  // logged on each focus but not whenever the list changes.
  const logFirst = useEffectEvent(() => logImpression(products[0]));
  useEffect(() => {
    if (isFocused) logFirst();
  }, [isFocused]);

  // Restores the stored offset once: it is reset to '0' before scrolling, so the next mount starts
  // at the left unless the customer scrolls again. A missing or zero value fails the check and
  // leaves the row alone.
  useEffect(() => {
    void getDataFromAsync(storageKey).then((stored) => {
      const x = Number(stored[storageKey]);
      if (!(x > 0)) return;
      void saveDataToAsync(storageKey, '0');
      row.current?.scrollTo({ x, animated: false });
    });
  }, [storageKey]);
  // Bound to the end of both drag and momentum: a drag without a fling has no momentum event, and
  // after a fling the second save overwrites the first.
  const remember = ({ nativeEvent }: { nativeEvent: NativeScrollEvent }) =>
    saveDataToAsync(storageKey, String(nativeEvent.contentOffset.x));

  /** The first card that is far enough on the screen counts as the one in view. */
  function follow({ nativeEvent }: { nativeEvent: NativeScrollEvent }) {
    // How far the row has moved beyond the part of a card that may be hidden, a fifth of its width
    // at 80 percent. Were cards 150 wide and the margin 16, an offset of 200 would give 200 - 16 -
    // 30 = 154; divided by 162 and rounded up that is index 1, the second card.
    const hidden = nativeEvent.contentOffset.x - MARGIN - CARD_WIDTH * (1 - threshold / 100);
    // The clamp covers the bounce at the left end, where the offset is negative, and keeps the
    // index within the list at the right.
    const first = Math.min(
      Math.max(Math.ceil(hidden / (CARD_WIDTH + GAP)), 0),
      products.length - 1,
    );
    // Only forward moves are logged. `place` also follows the row back, so returning to a card
    // logs it again, and a jump over several cards logs just the one reached.
    if (first > place) logImpression(products[first]);
    setPlace(first);
  }

  // `place` counts from zero. The cap matters when the list shrinks: with `place` at 4 and three
  // products left, it shows 3/3.
  const counter = Math.min(place + 1, products.length);
  // An empty `headerText` falls back to the standard title, and `subHeader2` shows only together
  // with a non-empty `subHeader1`.
  return (
    <View style={styles.carousel}>
      <View style={styles.head}>
        <View style={looks.row}>
          <View style={looks.fill}>
            <SectionHeading
              title={props.headerText || translate('upSellTitle')}
              testID="txt-pdpUpsellHeader"
            />
          </View>
          {showCount && (
            <Txt
              look="detail"
              tone="grey"
              accessibilityLabel={`${counter} ${translate('of')} ${products.length}`}
              testID="txt-pdpUpsellCount"
            >
              {`${counter}/${products.length}`}
            </Txt>
          )}
        </View>
        {Boolean(props.subHeader1) &&
          [props.subHeader1, props.subHeader2].map((line, index) => (
            <Txt
              key={index}
              look="detail"
              tone="grey"
              testID={`txt-pdpUpsellSubHeader${index + 1}`}
            >
              {line}
            </Txt>
          ))}
      </View>
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.cards}
        scrollEventThrottle={100}
        onScroll={follow}
        onScrollEndDrag={remember}
        onMomentumScrollEnd={remember}
      >
        {products.map((product) => (
          <ProductCardComponent
            key={product.id}
            {...{ product, route, isFromPdp, isPLPUpsell, selectedItem }}
            addonItems={products}
          />
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The left padding in `cards` is the margin that `follow` subtracts, so the two have to change
 * together.
 */
const styles = StyleSheet.create({
  carousel: { alignSelf: 'stretch', gap: 12, paddingVertical: MARGIN },
  head: { paddingHorizontal: MARGIN },
  cards: { gap: GAP, paddingHorizontal: MARGIN },
});
