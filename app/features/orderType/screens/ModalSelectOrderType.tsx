import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { BrandMark } from '@/components/pictures/BrandMark';
import { resetStoreDetails, setNavigatedFromFindAVyn, setTableNumber } from '@/features/stores';
import type { ScreenProps } from '@/routes/screen';
import { selectSelectedDisposition } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import { logPlain } from '../analytics';
import { CartClearancePrompt } from '../components/CartClearancePrompt';
import { bodyText, looks, titleText } from '../components/looks';
import { OrderTypeButton } from '../components/OrderTypeButton';
import { StoreClosedModal } from '../components/StoreClosedModal';
import { openStoreSearchResult } from '../routes';
import { offeredOrderTypes, ownOrderTypes, serviceOf } from '../rules/orderTypes';
import type { ScheduleParams } from '../rules/scheduleParams';
import { IN_STORE } from '../rules/table';
import { useMarketOrderTypes } from '../useMarketOrderTypes';
import { useTableOrder } from './useTableOrder';

interface Params extends ScheduleParams {
  /** From the code on a table. */
  restaurantid?: string;
  tableNumber?: string | null;
}

/** Delivery, pickup, dine-in or an event: the first question of every order. */
export function ModalSelectOrderType({ route: { params = {} } }: ScreenProps<Params | undefined>) {
  const dispatch = useDispatch();
  const { isNavigateFromFindVynLink } = params;
  useEffect(() => {
    logPlain('localisationStart');
    if (!isNavigateFromFindVynLink) dispatch(setNavigatedFromFindAVyn(false));
  }, [dispatch, isNavigateFromFindVynLink]);
  // Another table's code starts afresh.
  return <SelectOrderTypeComponent key={params.restaurantid} params={params} />;
}

function SelectOrderTypeComponent({ params }: { params: Params }) {
  const dispatch = useDispatch();
  const tenant = useTenant();
  const chosen = useSelector(selectSelectedDisposition);
  const content = useMarketOrderTypes();
  useEffect(() => void dispatch(resetStoreDetails()), [dispatch]);
  const table = useTableOrder(params.restaurantid, params.tableNumber);

  const { headline, subHeadline } = content.headline?.[0]?.fields ?? {};
  const offered = offeredOrderTypes(content, tenant);
  const entries = (offered.length > 0 ? offered : ownOrderTypes(tenant, translate)).filter(
    (entry) => !table.isAtTable || IN_STORE.includes(serviceOf(entry)),
  );
  const selected = table.isAtTable ? 'dine-in' : !params.restaurantid && chosen;

  function onPressDisposition(service: string) {
    if (table.isAtTable) return void table.choose(service);
    // The table of a code that led nowhere is not one of the store that is chosen next.
    dispatch(setTableNumber({ tableNumber: null }));
    openStoreSearchResult(dispatch, service, params);
  }

  return (
    <View style={looks.page} accessibilityViewIsModal>
      <ScrollView contentContainerStyle={styles.content}>
        <BrandMark height={28} style={styles.mark} />
        <View style={styles.words}>
          <Text
            style={[titleText(), looks.centred]}
            role="heading"
            testID="txt-selectOrderTypeHeading"
          >
            {headline ?? translate('startYourOrder')}
          </Text>
          <Text
            style={[bodyText(), looks.centred, looks.quiet]}
            testID="txt-selectOrderTypeSubHeading"
          >
            {subHeadline}
          </Text>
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
            disabled={table.isRunning}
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
