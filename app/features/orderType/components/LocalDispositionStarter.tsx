/*
 * Shows a customer with an order its type, place, time and delivery fee, and starts a change of
 * them. On screens that pass a name, BarOrBanners decides whether the bar gives way to the banners
 * of orders under way; elsewhere OrderBar stands alone. OrderBar reads the order from Redux and
 * also owns the gift card question and the prompt to keep the last settings. The Change button
 * goes through the gift card question first, and both it and the prompt end in changeYourOrder.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { useAttempt } from '@/components/hooks/useAttempt';
import { Icon } from '@/components/pictures/Icon';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { useGiftCardQuestion } from '@/features/basket';
import {
  CancelTrackerBanner,
  OrderTrackerBanner,
  selectHasCancelled,
  UnsettledOrders,
  useActiveOrders,
} from '@/features/orders';
import { getStoreId, setNavigatedFromFindAVyn, setShowDispositionModal } from '@/features/stores';
import { useTenant } from '@/store/tenant';
import { Images } from '@/theme/images';
import { translate, useLanguage } from '@/utils/language/translation';
import { getDisplayDispositionType } from '@/utils/ordering/dispositions';
import { DayJsUtil } from '@/utils/time/dateTime';

import { analyticsCall, analyticsCallKeepOrder } from '../analytics';
import { changeYourOrder } from '../changeOrder';
import { addressOnBar, getStoreName } from '../rules/placeTexts';
import { selectHasFood, selectHasMarketConfig, selectOrderContext } from '../selectors';
import { timeOnBar } from '../texts';
import { selectTimeInForce } from '../timeInForce';
import { fetchMarketConfig } from '../useMarketOrderTypes';
import { DeliveryFee } from './DeliveryFee';
import { KeepSettingsPrompt } from './KeepSettingsPrompt';
import { looks } from './looks';

interface Props {
  /** "home" or "account": there orders under way are shown instead of the bar. */
  screenName?: string;
}

/** The bar of a customer who has an order: its type, place and time, and the way to change them. */
export function LocalDispositionStarter({ screenName }: Props) {
  // The language is used as the React key, so a switch of language mounts the tree below anew and
  // its texts are translated again. Local state starts over too, including what OrderBar noted
  // about the cart when it mounted.
  const language = useLanguage();
  return screenName ? <BarOrBanners key={language} /> : <OrderBar key={language} isShown />;
}

/** The orders under way, on "home" and "account", for a customer who has no new order. */
export const OrdersUnderWay = () => <BarOrBanners key={useLanguage()} hasNoOrder />;

function BarOrBanners({ hasNoOrder = false }) {
  const { app, homePage } = useTenant().componentOptions;
  const { orders, isGuest } = useActiveOrders();
  const hasCancelled = useSelector(selectHasCancelled);
  // Signed-in customers get the banners regardless of the option; guests need
  // enableGuestOrderTracking.
  const hasBanners = !isGuest || Boolean(homePage.enableGuestOrderTracking);
  // A cancelled order counts even when the list is empty: no orders with hasCancelled true still
  // makes the bar give way. For a guest without tracking it is false however many orders there
  // are, since no banner would take the bar's place.
  const givesWay = hasBanners && (orders.length > 0 || hasCancelled);
  return (
    <>
      {!hasNoOrder && (
        <OrderBar isShown={!givesWay || Boolean(app.disposition.showDispostionWithActive)} />
      )}
      <UnsettledOrders />
      {hasBanners && <CancelTrackerBanner />}
      {hasBanners && <OrderTrackerBanner orders={orders} isGuest={isGuest} />}
    </>
  );
}

/**
 * With isShown false the bar itself is not drawn, but the component stays mounted, so the gift
 * card question and the keep-settings prompt can still appear and the market configuration is
 * still fetched.
 */
function OrderBar({ isShown }: { isShown: boolean }) {
  const dispatch = useDispatch();
  const tenant = useTenant();
  const { run, isRunning } = useAttempt();
  const { disposition, store, fulfillment, geolocationResult, showDispositionModal } =
    useSelector(selectOrderContext);
  const timeInForce = useSelector(selectTimeInForce);
  const hasFood = useSelector(selectHasFood);
  // The initial value is taken once, at mounting, and kept. Food added later does not withdraw the
  // prompt, and a customer who arrived with food is not asked after emptying the cart.
  const [wasEmpty] = useState(!hasFood);
  const giftCards = useGiftCardQuestion();
  // Each tab keeps its own bar mounted; only the bar on screen asks whether to keep the settings.
  const isFocused = useIsFocused();
  const hasMarketConfig = useSelector(selectHasMarketConfig);
  // Fetches the market configuration when the store has none. Once it is there, the effect runs
  // again on the changed flag and does nothing.
  useEffect(() => {
    if (!hasMarketConfig) fetchMarketConfig(dispatch);
  }, [dispatch, hasMarketConfig]);

  // An unset showKeepitModal counts as on, so a tenant must set it to false to drop the prompt. An
  // empty dispositionButtonText falls back to "changeCap" for the button's label.
  const { disposition: options, scheduledDelivery } = tenant.componentOptions.app;
  const storeName = getStoreName(store, tenant.showStoreDisplayName);
  // A delivery shows the address of the first geolocation result, any other type the store's name.
  // The same text goes to the keep-settings prompt, so the two agree.
  const place =
    disposition === 'delivery' ? addressOnBar(geolocationResult?.[0], tenant) : storeName;
  // Becomes false when the tenant hides the time or does not allow scheduling for this order type;
  // the row then has no triangle or time. Otherwise timeOnBar gets the store's time zone, which is
  // undefined while the store has no summary.
  const time =
    options.showDispositionTimeView &&
    scheduledDelivery.allowScheduleOrderForDispositions.includes(disposition) &&
    timeOnBar(
      timeInForce,
      fulfillment,
      DayJsUtil.nowInEpoch(),
      store.summary?.timeZoneIANA,
      tenant,
    );

  // Running through useAttempt gives changeYourOrder its isWanted argument and sets isRunning,
  // which disables the Change button in the meantime.
  const openOrder = () => run((isWanted) => changeYourOrder(dispatch, isWanted));
  const change = () => {
    dispatch(setNavigatedFromFindAVyn(false));
    analyticsCall(getStoreId(store) ?? '', disposition);
    void openOrder();
  };
  // Both answers lower the modal flag first, which hides the prompt, and both are reported to
  // analytics. Keeping ends there; changing goes on to openOrder.
  const answer = (isChanged: boolean) => {
    dispatch(setShowDispositionModal(false));
    analyticsCallKeepOrder(disposition, storeName, store, isChanged);
    if (isChanged) void openOrder();
  };

  return (
    <>
      {isShown && (
        <View style={looks.bar}>
          <View style={looks.barTexts} {...replayPrivacy('fs-mask')}>
            <View style={[looks.row, styles.wraps]}>
              <Txt look="heading" testID="txt-dispositionName">
                {getDisplayDispositionType(disposition)}
              </Txt>
              {time && (
                <View style={looks.row}>
                  <Icon source={Images.redTriangle} size={8} />
                  <Txt look="firm" tone={time.isClosed ? 'red' : 'black'} testID={time.testID}>
                    {time.text}
                  </Txt>
                </View>
              )}
            </View>
            <View style={looks.row}>
              <Icon source={Images.redLocation} size={14} />
              <Txt style={looks.fills} numberOfLines={1} testID="txt-dispositionRestaurantName">
                {place}
              </Txt>
            </View>
            <DeliveryFee orderType={disposition} store={store} />
          </View>
          <ActionButton
            text={translate('changeCap')}
            label={translate(options.dispositionButtonText || 'changeCap')}
            onPress={() => giftCards.ask(change)}
            disabled={isRunning}
            style={looks.barButton}
            testID="btn-changeButton"
          />
        </View>
      )}
      {giftCards.question}
      <KeepSettingsPrompt
        isVisible={Boolean(
          isFocused && showDispositionModal && wasEmpty && (options.showKeepitModal ?? true),
        )}
        orderType={disposition}
        place={place}
        onKeep={() => answer(false)}
        onChange={() => answer(true)}
      />
    </>
  );
}

const styles = StyleSheet.create({ wraps: { flexWrap: 'wrap', rowGap: 0 } });
