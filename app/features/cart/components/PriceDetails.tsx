/*
 * Draws the bill of the cart together with the controls that add to it or take from it. The basket
 * comes from the store, `sortLines` picks the bag and charity lines out of it, and `priceRows`
 * turns it into rows. A row that can be taken back carries `removes`, which the local `remove`
 * maps to the matching request. Requests started here run through the caller's `changes` under a
 * key such as 'bag' or 'charity'. Tenant options decide which of the optional blocks appear.
 */
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { LoginManager } from '@/auth/LoginManager';
import { Icon } from '@/components/pictures/Icon';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { NOT_NOW } from '@/config/appConstants';
import {
  amountOfLine,
  convertCurrency,
  countText,
  coveredMessage,
  FreeDeliveryBanner,
  isDeliveredFree,
  PriceRow,
  selectCart,
  selectCartCount,
} from '@/features/basket';
import type { ChargeContent } from '@/records/cmsPages';
import { selectIsLoggedIn, selectStore } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { inlineAlertImages } from '@/theme/inlineAlertImages';
import { translate } from '@/utils/language/translation';
import { DayJsUtil } from '@/utils/time/dateTime';

import { selectExcludedCount } from '../availability';
import { priceRows, type Row } from '../priceRows';
import { addPlainItem, removeCode, removeLine, setDonation } from '../requests';
import { sortLines } from '../rules/lines';
import type { Changes } from '../screens/useChanges';
import type { FoodDonation } from '../screens/useFoodDonation';
import { ApplyCouponComponent } from './ApplyCouponComponent';
import { CartVynDonationComponent } from './CartVynDonationComponent';
import { CartAddLumenComponent, CartAddLumenDonationComponent, useServiceItem } from './charity';
import { Alert, layout, TickRow } from './parts';
import { AppliedPromotions, OffersBanner, selectMustSignIn } from './promotions';

/**
 * A tick box for the bag, offered for pickup alone. It holds no state of its own: the tick follows
 * from whether the basket has a bag line, so it changes once the basket does.
 */
function CartLargeCarryBagComponent({ changes }: { changes: Changes }) {
  const tenant = useTenant();
  const { foodLines, service } = useSelector(selectCart).cartData;
  const { isPaperBag, isMandatoryPaperBag } = useSelector(selectStore)?.summary ?? {};
  // Undefined when the menu has no item for the bag; the box is then left out, as there would be
  // no id to add.
  const item = useServiceItem('carryBag');
  const { showCarrybagCheckbox, showCarryBagForAllStores } = tenant.componentOptions.app.cart;
  // One of the three is enough: a tenant that shows the bag for all stores offers it even where
  // the store's summary sets neither flag, or where there is no store yet.
  const isOffered = showCarryBagForAllStores || isPaperBag || isMandatoryPaperBag;
  // Stands below the hooks on purpose. React needs the same hooks in each render, so a return
  // placed above them would break as soon as the service or the store changes.
  if (!item || !showCarrybagCheckbox || !isOffered || service !== 'pickup') return null;

  // Ticking adds the menu item by its id, while unticking removes this basket line. The two are
  // different objects, so `item` cannot stand in for `bag` in `removeLine`.
  const { bag } = sortLines(foodLines, tenant);
  const label = `${convertCurrency(item.price)} ${translate('tickToAddLargeCarryBag')}`;
  return (
    <TickRow
      isTicked={Boolean(bag)}
      label={label}
      disabled={isMandatoryPaperBag || changes.isBusy('bag')}
      onPress={() =>
        changes.changeLine('bag', () => (bag ? removeLine(bag) : addPlainItem(item.id)))
      }
      testID="btn-carryBag"
    >
      <Txt look="detail" style={layout.shrinks}>
        {isMandatoryPaperBag ? translate('tickToAddLargeCarryBag') : label}
      </Txt>
    </TickRow>
  );
}

interface Props {
  changes: Changes;
  charge?: ChargeContent;
  /**
   * Absent as long as its content has not come. The donation block is then left out, but a
   * donation already charged can still be removed from its row.
   */
  donation?: FoodDonation;
  /** The checkout button, where it does not float, and what is said about it. */
  children: ReactNode;
}

/** The bill, and what can be added to it or taken off it. */
export function CartLandingPriceDetailsComponent({ changes, charge, donation, children }: Props) {
  const tenant = useTenant();
  const options = tenant.componentOptions.app.cart;
  const { cartData } = useSelector(selectCart);
  // Lines that are excluded do not count: with 5 in the basket and 2 of them excluded, the heading
  // speaks of 3.
  const count = useSelector(selectCartCount) - useSelector(selectExcludedCount);
  const mustSignIn = useSelector(selectMustSignIn);
  const isGuest = !useSelector(selectIsLoggedIn);
  const charityItem = useServiceItem('addLumen');
  // Rounded down to the full minute, so 125 becomes 120. The selector runs again on each store
  // update, and an unrounded time would give a new value, and so a new render, nearly each second.
  const now = useSelector(() => Math.floor(DayJsUtil.nowInEpoch() / 60) * 60);
  // Undefined without a donation in the basket. The same line feeds the coupon field, the covered
  // message, the charity control and the removal below.
  const { charity } = sortLines(cartData.foodLines, tenant);
  const rows = priceRows(cartData, {
    tenant,
    isGuest,
    mustSignIn,
    now,
    charge,
    donationTitle: donation?.content.headerTitle,
  });
  // Worked out only for tenants that show the message; the amount of the charity line goes in
  // separately, next to the whole cart.
  const covered = options.applyCoupon.showInlineAlert
    ? coveredMessage(cartData, amountOfLine(charity))
    : undefined;
  // Both take the same props, so the choice between one tick box and several tiles is left to the
  // tenant's option.
  const Charity = options.displayMultiLumenComponent
    ? CartAddLumenDonationComponent
    : CartAddLumenComponent;
  // Any service other than pickup gets the delivery wording, also when none is set.
  const guidance =
    cartData.service === 'pickup'
      ? translate('pickupPromiseTimeGuidance')
      : translate('deliveryPromiseTimeGuidance');

  // `what` is 'donation', 'charity' or an object with a coupon. The order of the branches matters:
  // `what.coupon` can be read only after both strings are ruled out. Each code has its own key, so
  // removing SAVE5 runs as "code SAVE5" and is told apart from other codes. A charity row whose
  // line has gone from the basket does nothing.
  function remove(what: NonNullable<Row['removes']>) {
    // The donation's texts may not have come: what is charged can be taken back all the same.
    if (what === 'donation' && !donation)
      void changes.change('donation', async () => void (await setDonation(0)));
    else if (what === 'donation') void donation?.give({ label: NOT_NOW, value: 0 });
    else if (what !== 'charity')
      void changes.change(`code ${what.coupon}`, () => removeCode(what.coupon));
    else if (charity) changes.changeLine('charity', () => removeLine(charity));
  }

  // `removes` and `note` are taken off before the rest of a row is spread into `PriceRow`. A row
  // without `removes` passes undefined as `onRemove`. A note that asks for signing in becomes a
  // link; other notes go to `Alert`, which also gets undefined where a row has no note.
  return (
    <View style={styles.card} testID="cart-prices">
      <Txt look="heading" testID="txt-cartItemCount">
        {countText(count)}
      </Txt>
      {options.showApplyOffersWithViewAll && <OffersBanner />}
      {options.showPromosAppliedView && <AppliedPromotions />}
      {options.enableApplyCoupon && (
        <ApplyCouponComponent charityAmount={amountOfLine(charity)} changes={changes} />
      )}
      <View style={[layout.ruled, styles.rows]}>
        {rows.map(({ removes, note, ...row }, index) => (
          <Fragment key={index}>
            <PriceRow {...row} onRemove={removes && (() => remove(removes))} />
            {note?.signsIn ? (
              <TextLink
                text={note.text}
                icon={inlineAlertImages.warning}
                onPress={() => LoginManager.launchAuthSignIn()}
                style={styles.signIn}
                testID="btn-offerSignIn"
              />
            ) : (
              <Alert message={note?.text} />
            )}
          </Fragment>
        ))}
      </View>
      <CartLargeCarryBagComponent changes={changes} />
      {options.showFreeDelivery && isDeliveredFree(cartData) && <FreeDeliveryBanner />}
      {charityItem && <Charity item={charityItem} line={charity} changes={changes} />}
      {donation && <CartVynDonationComponent donation={donation} />}
      {covered && <Alert type={covered.type} message={translate(covered.key)} />}
      {children}
      {tenant.showPromiseTimeCartGuidance && (
        <View style={[layout.card, layout.row, styles.guidance]}>
          <Icon source={Images.pdpError} size={16} />
          <Txt look="detail" tone="grey" style={layout.fill}>
            {guidance}
            <Txt look="label">{translate('PromiseTimeGuidanceBold')}</Txt>
          </Txt>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderWidth: 1, borderRadius: 8, borderColor: colors.LIGHT_GRAY },
  rows: { gap: 8 },
  signIn: {
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 3,
    backgroundColor: colors.YELLOW_ERROR_BACKGROUND,
  },
  guidance: { backgroundColor: colors.YELLOW_ERROR_BACKGROUND },
});
