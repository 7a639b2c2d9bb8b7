/*
 * Lists products as cards and lets the customer open, add, count or edit them. Route params and,
 * where these lack something, the stored coupon with the same code are joined into one `deal`, on
 * which the prices, the cards and the steps all work. `productOf` reshapes each item for
 * `ProductListCard`, whose callbacks lead back into the functions of the modal. These take their
 * checks from `useDealSteps`, whose dialogs are drawn below the cards.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { Txt } from '@/components/texts/Txt';
import type { CouponItem, PromotionCondition } from '@/records/coupon';
import { isEmployeeCoupon } from '@/domain/coupons/properties';
import { currentState } from '@/domain/selectors';
import { selectCart } from '@/features/basket';
import { lackOf, selectMenuItems, selectShelf } from '@/features/menu';
import {
  filterItemsBasedOnId,
  navigateToMiniCustomizationPageEditFlow,
  ProductListCard,
  type QuantityStep,
  shownBeforeAdding,
  updateModifierQuantity,
} from '@/features/product';
import type { MenuItem, MenuProduct } from '@/records/menu';
import { tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { selectBasket } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';
import { getLatestPrice } from '@/utils/ordering/prices';

import { offersStyles } from '../card/offersStyles';
import { type Deal, productsDataOf } from '../rules/deals';
import { canBeHad, priceBeforeDeal, useDealSteps } from '../steps/useDealSteps';
import { goToCart, navigateToPDP } from '../steps/ways';

interface Params {
  /**
   * Wins over the stored coupon's items whenever it is given, even as an empty list.
   */
  itemDetails?: CouponItem[];
  /** None where the chooser offers a dish's sizes or alternatives. */
  discountCode?: string;
  /**
   * Replaces the stored coupon's conditions altogether; the two are not merged.
   */
  itemConditionData?: PromotionCondition;
  title?: string;
  isFromRewards?: boolean;
  /**
   * Adds sizes to the names of the cards and, like `isFromPDP`, makes `open` switch to the Order
   * tab first.
   */
  isFromPLP?: boolean;
  isFromPDP?: boolean;
}

/** Makes a product of an item, because cards draw products. `namesSize` adds the size to the name. */
function productOf(item: CouponItem, { namesSize = false, isDeal = false }): MenuProduct {
  const name = item.dname?.[0]?.value ?? item.name ?? '';
  const size = namesSize ? item.size?.trim() : '';
  // The size is added unless the name has it already, whatever the case: ' Large ' and 'Fries'
  // give 'Large Fries', while 'large fries' stays as it is.
  const value = size && !name.toLowerCase().includes(size.toLowerCase()) ? `${size} ${name}` : name;
  const { id, imageName, content } = item;
  // This property has the usual price before tax. The deal's own price stands in `availability`.
  const additionalProperties = isDeal
    ? item.additionalProperties?.map((property) =>
        property.key === 'pricewithouttax'
          ? { ...property, value: String(getLatestPrice(item.availability)) }
          : property,
      )
    : item.additionalProperties;
  // A copy, so the item from the route or the store keeps its usual price; the deal's price exists
  // on the card's version alone.
  const shown = { ...item, additionalProperties } as MenuItem;
  return { id, dname: [{ value }], imageName, content, items: [shown] };
}

/** Lets the customer choose the product of a deal, or one of a dish's sizes or alternatives. */
export function ProductListModal({ route }: ScreenProps<Params | undefined>) {
  const {
    discountCode = '',
    itemConditionData,
    itemDetails,
    title,
    isFromRewards = false,
    isFromPLP = false,
    isFromPDP = false,
  } = route.params ?? {};
  const steps = useDealSteps();
  const onMenu = useSelector(selectMenuItems);
  const shelf = useSelector(selectShelf);
  // A browser that loads the app again keeps the code, but not the products.
  const listed = useSelector((state: RootState) =>
    selectCart(state).applicableCoupons.find(({ code }) => code === discountCode),
  );
  // Items and conditions come from the route first, then from the stored coupon, and end as empty
  // lists. The employee flag has no such route param and depends on the stored coupon.
  const deal: Deal = {
    code: discountCode,
    title: '',
    items: itemDetails ?? listed?.itemDetails ?? [],
    conditions: itemConditionData
      ? [itemConditionData]
      : (listed?.promotionDetails?.conditions ?? []),
    isAutoApply: false,
    isEmployee: isEmployeeCoupon(listed),
  };

  // Keyed by product id, so the price handed on with a press belongs to the card that was pressed;
  // of two items with one id, the later price stays.
  const prices = new Map(deal.items.map((item) => [item.id, priceBeforeDeal(item)]));

  // A customizable product goes to its options first; another is added at once as a single piece,
  // with its price before the deal.
  const add = ({ id, customizable }: { id: string; customizable?: boolean }) =>
    void steps.withOrder(deal, (isWanted) =>
      customizable
        ? steps.openOptions(deal, id, isWanted)
        : steps.addWithCode(deal, id, 1, prices.get(id)),
    );

  function open(itemId: string) {
    // Checked before any navigation, so a product that cannot be had leaves the customer on this
    // list.
    if (!canBeHad(itemId)) return steps.showUnavailable();
    const isOffer = isFromPLP || isFromPDP;
    if (isOffer) navigation.navigate(tabNavigation.Order);
    // From a PLP both promo flags are false and no items go along. From a PDP the flags are true,
    // still without items. Otherwise the flags are true and the deal's items are passed.
    navigateToPDP(itemId, deal, {
      isFromPromos: !isFromPLP,
      isFromPromosList: !isFromPLP,
      itemPromoData: isOffer ? undefined : deal.items,
      isFromRewards,
      isFromPLP,
      isFromPDP,
    });
  }

  async function updateQuantityPlpPage(step: QuantityStep) {
    // Has to be read before the basket changes, and is handed to `acceptsPrice` once the change
    // has gone through.
    const shown = shownBeforeAdding(step.id, prices.get(step.id));
    // An outcome that none of the lines below names ends the press without a further step.
    const outcome = await updateModifierQuantity(step, steps.mayChangeBasket);
    if (outcome === 'changed') await steps.acceptsPrice(shown);
    if (outcome === 'needsOptions') add(step);
    // Only in the cart can the customer choose between several lines of one dish.
    if (outcome === 'severalLines') goToCart();
  }

  function editSelection(itemId: string) {
    // Reads the state at the moment of the press, not of the last drawing, and takes the last
    // matching line; without one, nothing happens.
    const line = filterItemsBasedOnId(selectBasket(currentState())?.foodLines, itemId).at(-1);
    if (line)
      void steps.run((isWanted) => navigateToMiniCustomizationPageEditFlow(line, { isWanted }));
  }

  // A product on the menu is judged by `lackOf` and the shelf; for one that is not on it, the
  // coupon's own `isNotAvailable` decides.
  return (
    <ScrollView
      style={offersStyles.page}
      overScrollMode="never"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={styles.list}
      testID="list-chooser"
    >
      <Txt look="heading" aria-level={1} isCentred>
        {title ?? translate('chooseAnyProduct')}
      </Txt>
      {deal.items.map((item) => (
        <ProductListCard
          key={item.id}
          propsForShowCard={{
            item: productOf(item, { namesSize: isFromPLP, isDeal: discountCode !== '' }),
            isNotAvailable: onMenu.has(item.id)
              ? Boolean(lackOf(onMenu.get(item.id), shelf))
              : item.isNotAvailable,
            productsData: productsDataOf(deal),
            goToPDP: () => open(item.id),
            isStoreClosedThenShowModel: add,
            updateQuantityPlpPage,
            editSelection,
          }}
        />
      ))}
      {steps.dialogs}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ list: { paddingTop: 20, paddingBottom: 64, gap: 20 } });
