/*
 * Turns a press on the product page's button into a replaced basket line or a new one, then leaves
 * the page or offers add-ons. A press runs through `run` and a row of checks before `update` or
 * `add` sends anything. Both note the shown price before sending and put it to `acceptsPrice`
 * afterwards; only an accepted price leads on to analytics and navigation. Since the customer may
 * move on during an await, navigation after one asks `isWanted` first.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';

import { useAttempt } from '@/components/hooks/useAttempt';
import { useTimedMessage } from '@/components/hooks/useTimedMessage';
import { ITEMUPDATED } from '@/config/appConstants';
import { currentState } from '@/domain/selectors';
import { getPayload, showIndulgentAddOns } from '@/features/basket';
import { selectExclusions } from '@/features/menu';
import { tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { selectBasket } from '@/store/selectors';
import { saveDataToAsync } from '@/utils/device/storage';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';

import { shownBeforeAdding } from '../adding/priceCheck';
import { couponField, hasExpired, replaceLine, sameLine, tellIfSoldOut } from '../adding/steps';
import { useAddDialogs } from '../adding/useAddDialogs';
import { addLines } from '../quickAdd/addLines';
import { ofBasket } from '../quickAdd/order';
import { firstIncompleteGroup } from '../rules/exclusions';
import { addOnsOf } from '../rules/recommendations';
import type { ProductItem } from '../rules/records';
import type { Group } from '../rules/selection';
import { storeTimeNow } from '../storeTime';
import { addToCartAnalytics } from './events';
import { mayCreateBasket, navigateToPLPWithFlag } from './firstBasket';
import { editsLine, type PDPParams } from './params';
import { useInterruptedAdd } from './useInterruptedAdd';
import type { Product } from './useProduct';

/**
 * Reads the store at the moment of the call instead of subscribing, so straight after an add it
 * judges by the basket as it is then, not as it was at the last render.
 */
function hasAddOnsLeft(item?: ProductItem): boolean {
  const state = currentState();
  return addOnsOf(item, selectBasket(state), selectExclusions(state), storeTimeNow()).length > 0;
}

/** The press on the page's button, and the pop-up of add-ons that may follow it. */
export function useAddToCart(
  product: Product,
  params: PDPParams,
  optionIsOut: (name: string) => void,
  askFor: (group: Group) => void,
) {
  const dispatch = useDispatch();
  const stack = useNavigation<ScreenProps['navigation']>();
  const { run, isRunning } = useAttempt();
  const { dialogs, mayChangeBasket, redeemOrTell, tellIfMissing, acceptsPrice } = useAddDialogs();
  const [showsAddOns, setShowsAddOns] = useState(false);
  // The page slides away after its line has gone in; a press on the way must not send another.
  const [isLeaving, markLeaving] = useTimedMessage<boolean>(1000);
  const { details, item, selection, quantity, promotion } = product;

  const telling = { optionIsOut, dishIsOut: () => product.markSoldOut(product.itemId) };
  // Shared by both ways of sending: `update` puts it under the id of the product, `add` merges it
  // with the name, category and price.
  const line = {
    quantity,
    modGrps: getPayload(selection),
    isProductPromo: promotion.isFromPromos,
    ...couponField(promotion.discountCode),
  };

  async function update(isWanted: () => boolean) {
    const { lineItemId = '' } = params;
    // Has to be read before the replacement is sent, because `takeBack` restores the line from it.
    // Without a matching line it stays undefined and `takeBack` answers false.
    const former = selectBasket(currentState())?.foodLines?.find(({ id }) => id === lineItemId);
    const shown = shownBeforeAdding(product.itemId, product.unitPriceBeforeDeal, lineItemId);
    const updated = await replaceLine(lineItemId, { Id: product.itemId, ...line });
    if (!updated.ok) return void (await tellIfSoldOut(updated.response, selection, telling));
    const takeBack = async () =>
      former !== undefined && (await replaceLine(lineItemId, sameLine(former))).ok;
    // A refused price ends here: the page stays open and loads again, with no update flag,
    // analytics or navigation.
    if (!(await acceptsPrice(shown, takeBack))) return product.retry();
    await saveDataToAsync(ITEMUPDATED, true);
    addToCartAnalytics(product, params);
    markLeaving(true);
    if (isWanted()) navigation.navigate(tabNavigation.Cart, { edit: translate('edit') });
  }

  const isAddOn =
    params.addonFlow && tenantOption('componentOptions.plp.navToPDPWhenAddAddonsItem', false);
  // Empty means that nothing is redeemed. `add` still looks at `promotion.discountCode` in that
  // case and calls `tellIfMissing` instead.
  const code = isAddOn || params.isAutoApply ? '' : promotion.discountCode;

  // Add-ons come first and keep the page open beneath them. Otherwise the way out is the Order tab
  // for rewards or an empty stack, and one step back for the rest. A redeemable code from the
  // promotions list takes a second step back, past the screen before this one.
  function goOnFromAdding() {
    markLeaving(true);
    if (!isAddOn && hasAddOnsLeft(details)) setShowsAddOns(true);
    else if (params.isFromRewards || !stack.canGoBack()) navigation.navigate(tabNavigation.Order);
    else {
      navigation.navigateBack();
      if (code && params.isFromPromosList) navigation.navigateBack();
    }
  }

  // For a press that a reload cut short, the line is already in the basket, so only the redeeming
  // and the way out are made up for. Sending again here would add it twice.
  const noted = useInterruptedAdd(product, params, () =>
    run(async (isWanted) => {
      if (code) await redeemOrTell(code);
      if (isWanted()) goOnFromAdding();
    }),
  );

  async function add(isWanted: () => boolean) {
    if (!ofBasket().basketId && !(await mayCreateBasket(isWanted))) return;
    const { addonFlow, parentId, ruleName, recommendationType, categoryName = '' } = params;
    // Spread into the line below; outside the add-on flow it is empty, so the line carries no tie
    // to a parent.
    const tie = addonFlow ? { parentId, ruleName, recommendationType } : {};
    const named = {
      id: product.itemId,
      name: item?.name ?? '',
      categoryName,
      unitPrice: product.price,
    };
    // Taken before the request, since the basket afterwards already holds the new line.
    const shown = shownBeforeAdding(product.itemId, product.unitPriceBeforeDeal);
    const added = await noted(() => addLines([{ ...named, ...line, ...tie }]));
    if (!added.ok) {
      // Only a failure at the line itself can mean that something is sold out. A failure at
      // another step leads away from the page, and so needs `isWanted`.
      if (added.step === 'line') await tellIfSoldOut(added.response, selection, telling);
      else if (isWanted()) navigateToPLPWithFlag(added.response);
      return;
    }
    if (!(await acceptsPrice(shown))) return product.retry();
    if (code) await redeemOrTell(code);
    else if (promotion.discountCode) await tellIfMissing(promotion.discountCode);
    addToCartAnalytics(product, params);
    if (isWanted()) goOnFromAdding();
  }

  const onPressAddToCart = () =>
    run(async (isWanted) => {
      // Without details the groups cannot be checked. `mayChangeBasket` stands last so that it is
      // not asked for a press that is dropped anyway.
      if (!details || isLeaving || !(await mayChangeBasket())) return;
      if (hasExpired(details, params.categoryId)) return;
      const incomplete = firstIncompleteGroup(product.exclusions, selection);
      // Nothing has been sent yet; the page is handed the first incomplete group to point the
      // customer to it.
      if (incomplete) return askFor(incomplete);
      await (editsLine(params) ? update : add)(isWanted);
    });

  const shouldRestoreAddOns = useRef(false);
  // With `leave` false the pop-up closes and the page stays. A call with (false, false, true) also
  // makes the next focus open it again, if add-ons are still left by then.
  function hideIndulgetAddOns(notify: boolean, leave = true, restoreLater = false) {
    if (notify) dispatch(showIndulgentAddOns());
    shouldRestoreAddOns.current = restoreLater;
    setShowsAddOns(false);
    if (!leave) return;
    markLeaving(true);
    if (params.isFromPLP) navigation.navigateBack();
    else navigation.navigate(tabNavigation.Order);
  }

  // The flag is cleared first, so one request restores the pop-up at one focus only. If no add-ons
  // are left, the visit ends as if the pop-up had been closed: it notifies and leaves.
  const restoreAddOns = useEffectEvent(() => {
    if (!shouldRestoreAddOns.current) return;
    shouldRestoreAddOns.current = false;
    if (hasAddOnsLeft(details)) setShowsAddOns(true);
    else hideIndulgetAddOns(true);
  });
  useEffect(() => {
    const stop = stack.addListener('focus', () => restoreAddOns());
    return stop;
  }, [stack]);

  return {
    onPressAddToCart,
    isAddingToCart: isRunning,
    showsAddOns,
    hideIndulgetAddOns,
    dialogs,
  };
}
