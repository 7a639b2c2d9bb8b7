/*
 * Draws a cart that holds food as one column, from the title through warnings, promotions, dish
 * rows, bag and utensils to the price card passed in as children. What it shows is read from the
 * store, and edits to the cart go out through the changes object that the parent supplies. The
 * shown lines are first sorted into food, bag and utensils, and the availability selectors then
 * decide whether a dish gets a row or a placeholder. The one piece of state kept here is which row
 * is unfolded, so that the rows can share it.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual, useDispatch, useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { useSteady } from '@/components/hooks/sparingRows';
import { Skeleton } from '@/components/loading/Skeleton';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { BrandMark } from '@/components/pictures/BrandMark';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { BrazeContentComponent } from '@/content/contentCards/BrazeContentComponent';
import { selectCart, selectShownLines } from '@/features/basket';
import {
  fetchCurrentMenu,
  RemoveUnavailableItems,
  selectMenuState,
  validateTimeSpecificItemInCartExpired,
} from '@/features/menu';
import { MagicButtonComponent } from '@/features/orderType';
import type { UtensilContent } from '@/records/cmsPages';
import { selectStore } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import { selectHasMenu, selectLeftOut, selectUnavailableLines } from '../availability';
import { removeFoodLines } from '../lineChanges';
import { sortLines } from '../rules/lines';
import type { Changes } from '../screens/useChanges';
import { AddOnsCarousel } from './addOns';
import { CartLandingProductCardItemComponent, PaperBagRow } from './LineCard';
import { Alert, layout } from './parts';
import { BackToMenu, CampaignComponent, openMenu, PromotionCard } from './promotions';
import { UtensilsComponent } from './UtensilsComponent';

interface Props {
  /**
   * Handed whole to the utensils and the add-ons, while the dish rows get four wrapped handlers
   * taken from it.
   */
  changes: Changes;
  /**
   * Content entries passed on untouched to UtensilsComponent, which receives the cart's own
   * utensil lines beside them.
   */
  utensils: UtensilContent[];
  /** The price card. */
  children: ReactNode;
}

/** A cart with food in it, from its title down to the bill. */
export function CartLandingMainComponent({ changes, utensils, children }: Props) {
  // Needed for the menu retry alone; edits to the cart go through `changes`.
  const dispatch = useDispatch();
  const tenant = useTenant();
  const options = tenant.componentOptions.app.cart;
  // The defaults let the page map over the discounts and read the length of the recommendations
  // when the cart data leaves either of them out.
  const { discountLines = [], recommendedItems = [] } = useSelector(selectCart).cartData;
  const foodLines = useSelector(selectShownLines);
  const menu = useSelector(selectMenuState);
  const hasMenu = useSelector(selectHasMenu);
  const leftOut = useSelector(selectLeftOut);
  // shallowEqual compares the array entry by entry, so a fresh array with the same line objects in
  // the same order causes no new render.
  const unavailable = useSelector(selectUnavailableLines, shallowEqual);
  // The check takes nothing from the state passed in. Inside useSelector it runs again on store
  // updates and on renders, and redraws the page when its answer changes; the mere passing of time
  // does not wake it.
  const hasMenuEnded = useSelector(() => validateTimeSpecificItemInCartExpired());
  // With no store or no summary both flags are undefined, and the utensils block is then left out.
  const { isUtensilsAvailable, isUtensilsMandatory } = useSelector(selectStore)?.summary ?? {};
  // One id serves the whole list, so unfolding a row folds the one that was open before.
  const [openLineId, setOpenLineId] = useState('');
  // The rows are memoised, and a handler with a new identity on each render could count as a
  // changed prop and redraw them, hence the wrapping. Each useSteady call is a hook, so the four
  // must stay unconditional and in this order.
  const lineChanges = {
    change: useSteady(changes.change),
    step: useSteady(changes.step),
    removeLine: useSteady(changes.removeLine),
    askAboutGiftCards: useSteady(changes.askAboutGiftCards),
  };
  // Splits the lines into the groups drawn below. The unsplit `foodLines` is still what the link
  // for removing everything counts: it appears from two lines up.
  const lines = sortLines(foodLines, tenant);
  // The menu at hand may be another store's: no line is called unavailable before the new one is here.
  const isInDoubt = menu.isLoading && unavailable.length > 0;

  // BackToMenu is drawn once, above the promotions or below the campaign, depending on
  // applyCouponAfterCampaign. The retry notice needs three things together: no menu, no load under
  // way and an error. With dishes A and B in the cart and B listed as unavailable while a menu
  // loads, A keeps its row and B becomes a skeleton; when loading ends, B gets its row back.
  return (
    <View style={styles.page}>
      <View style={layout.row}>
        <BrandMark />
        <Txt look="title" style={styles.title} testID="txt-myCartText">
          {translate('myCart')}
        </Txt>
      </View>
      <Alert type="warning" message={leftOut} />
      {!options.applyCouponAfterCampaign && <BackToMenu />}
      {!hasMenu && !menu.isLoading && menu.error && (
        <RetryNotice
          text={translate('cartMenuNotLoaded')}
          onRetry={() => dispatch(fetchCurrentMenu())}
          testID="btn-cartRetryMenu"
        />
      )}
      {hasMenuEnded && (
        <RemoveUnavailableItems
          onPress={() => void changes.change('unavailable', () => removeFoodLines(unavailable))}
        />
      )}
      {options.showPromosInfoContainer &&
        discountLines.map((line) => (
          <PromotionCard
            key={line.couponCode}
            line={line}
            onRemove={() => changes.removePromo(line)}
          />
        ))}
      <CampaignComponent />
      {options.applyCouponAfterCampaign && <BackToMenu />}
      <BrazeContentComponent location="CART" />
      <View style={layout.column}>
        {lines.food.map((line) =>
          isInDoubt && unavailable.some(({ id }) => id === line.id) ? (
            <Skeleton key={line.id} height={126} borderRadius={8} />
          ) : (
            <CartLandingProductCardItemComponent
              key={line.id}
              line={line}
              isOpen={line.id === openLineId}
              onOpen={setOpenLineId}
              changes={lineChanges}
            />
          ),
        )}
        {lines.bag?.item.isPaperBag && <PaperBagRow line={lines.bag} />}
        {isUtensilsAvailable && tenant.componentOptions.cartPage.showUtensilsComponent && (
          <UtensilsComponent
            lines={lines.utensils}
            rows={utensils}
            isMandatory={isUtensilsMandatory}
            changes={changes}
          />
        )}
      </View>
      <MagicButtonComponent isCartPage />
      {options.showRemoveAllBtn && options.showAddMoreMenuBtn && (
        <View style={layout.between}>
          <ActionButton
            text={translate('cartAddMoreMenu')}
            onPress={openMenu}
            style={styles.more}
            testID="btn-cartAddMoreMenu"
          />
          {foodLines.length > 1 && (
            <TextLink
              text={translate('cartRemoveAll')}
              onPress={changes.removeAll}
              testID="btn-cartRemoveAll"
            />
          )}
        </View>
      )}
      {!options.showCartIndulgentAddOnsInPopup && recommendedItems.length > 0 && (
        <AddOnsCarousel items={recommendedItems} changes={changes} />
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, padding: 16 },
  title: { fontSize: 24, lineHeight: 30 },
  more: { paddingHorizontal: 20 },
});
