/*
 * Asks which order type a new order has and sends the customer on from there. The outer component
 * handles arrival and departure: it logs the start, resets the flags in the tenant store when it
 * goes away, and gives the inner component a key made from the store of the table code. The inner
 * one draws a button for each order type that the market's content and the tenant offer. A press
 * at a table goes to the table hook; any other press first tries to order at a store and falls
 * back to the store search.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { useAttempt } from '@/components/hooks/useAttempt';
import { BrandMark } from '@/components/pictures/BrandMark';
import { Txt } from '@/components/texts/Txt';
import { resetStoreDetails, setNavigatedFromFindAVyn } from '@/features/stores';
import type { ScreenProps } from '@/routes/screen';
import { useTenant } from '@/store/tenant';
import {
  promosandrewards,
  promosandrewardsFromHome,
  promosandrewardsFromOfferPage,
} from '@/store/tenant/actions';
import { translate } from '@/utils/language/translation';

import { logPlain } from '../analytics';
import { CartClearancePrompt } from '../components/CartClearancePrompt';
import { looks } from '../components/looks';
import { OrderTypeButton } from '../components/OrderTypeButton';
import { StoreClosedModal } from '../components/StoreClosedModal';
import { orderAtStore } from '../orderAtStore';
import { openStoreSearchResult } from '../routes';
import { offeredOrderTypes, serviceOf } from '../rules/orderTypes';
import type { ScheduleParams } from '../rules/scheduleParams';
import { IN_STORE } from '../rules/table';
import { useMarketOrderTypes } from '../useMarketOrderTypes';
import { useTableOrder } from './useTableOrder';

interface Params extends ScheduleParams {
  /** From the code on a table. */
  restaurantid?: string;
  tableNumber?: string | null;
  // Passed by some callers, but not read here.
  findVyn?: string;
  reorder?: boolean;
}

/** Delivery, pickup, dine-in or an event: the first question of every order. */
export function ModalSelectOrderType({ route: { params = {} } }: ScreenProps<Params | undefined>) {
  const dispatch = useDispatch();
  const { isNavigateFromFindVynLink } = params;
  // Runs as the screen opens, and again if the link flag changes while the screen stays mounted.
  // Whoever comes by such a link keeps the mark in the store; for all others it is cleared.
  useEffect(() => {
    logPlain('localisationStart');
    if (!isNavigateFromFindVynLink) dispatch(setNavigatedFromFindAVyn(false));
  }, [dispatch, isNavigateFromFindVynLink]);
  // They say where to return after the order. By now it has used them, or the customer has turned
  // back.
  useEffect(
    () => () => {
      // This is the effect's cleanup, and `dispatch` stays the same for a given store, so the
      // three flags are reset when the screen unmounts and not between renders.
      dispatch(promosandrewards(false));
      dispatch(promosandrewardsFromHome(false));
      dispatch(promosandrewardsFromOfferPage(false));
    },
    [dispatch],
  );
  // The code of another store's table gets a fresh screen.
  return <SelectOrderTypeComponent key={params.restaurantid} params={params} />;
}

function SelectOrderTypeComponent({ params }: { params: Params }) {
  const dispatch = useDispatch();
  const tenant = useTenant();
  const content = useMarketOrderTypes();
  // The `void` matters: React takes whatever an effect returns as its cleanup, so the result of
  // `dispatch` must not be handed back.
  useEffect(() => void dispatch(resetStoreDetails()), [dispatch]);
  const table = useTableOrder(params.restaurantid, params.tableNumber);
  const { run, isRunning } = useAttempt();

  const { headline, subHeadline } = content.headline?.[0]?.fields ?? {};
  // At a table, just the entries whose service is in `IN_STORE` remain. Without a table the list
  // stays as the content and tenant give it.
  const entries = offeredOrderTypes(content, tenant).filter(
    (entry) => !table.isAtTable || IN_STORE.includes(serviceOf(entry)),
  );
  // A table outweighs the order type passed in: with `orderType` "delivery" and a table, the
  // dine-in button is the one marked.
  const selected = table.isAtTable ? 'dine-in' : params.orderType;

  function onPressDisposition(service: string) {
    // The table hook has its own running state and its own prompts, so this path skips `run`. The
    // buttons are disabled while either of the two is busy.
    if (table.isAtTable) return void table.choose(service);
    void run(async (isWanted) => {
      // The answer may come after the attempt has lost its interest, so `isWanted` is asked again
      // after the wait. Without that check a late "not open" could still pull the customer into
      // the store search.
      const isOpen = await orderAtStore(dispatch, service, params, isWanted);
      if (!isOpen && isWanted()) openStoreSearchResult(dispatch, service, params);
    });
  }

  return (
    <View style={looks.page} accessibilityViewIsModal>
      <ScrollView contentContainerStyle={styles.content}>
        <BrandMark height={28} style={styles.mark} />
        <View style={styles.words}>
          <Txt look="title" isCentred testID="txt-selectOrderTypeHeading">
            {headline ?? translate('startYourOrder')}
          </Txt>
          <Txt tone="grey" isCentred testID="txt-selectOrderTypeSubHeading">
            {subHeadline}
          </Txt>
        </View>
        {entries.map((entry) => (
          <OrderTypeButton
            key={serviceOf(entry)}
            text={entry.buttonText ?? ''}
            iconUrl={
              entry.displayIcon && content.showDispositionImage
                ? entry.image?.fields?.file?.url
                : ''
            }
            isSelected={serviceOf(entry) === selected}
            isAccent={entry.dispositionType === content.colorfulButton}
            disabled={table.isRunning || isRunning}
            onPress={() => onPressDisposition(serviceOf(entry))}
          />
        ))}
      </ScrollView>
      <StoreClosedModal {...table.problem} />
      <CartClearancePrompt {...table.clearing} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16, padding: 24, paddingTop: 40 },
  mark: { alignSelf: 'center' },
  words: { gap: 8, marginBottom: 16 },
});
