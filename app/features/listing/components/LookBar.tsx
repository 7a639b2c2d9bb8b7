import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { Txt } from '@/components/texts/Txt';
import { lookAtMenu, nameOf, StoreStatus } from '@/features/stores';
import type { MenuLook } from '@/records/store';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectIsLocalized } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

/** For a customer who only looks at a store's menu: names the store, and leads to an order there or back. */
export function LookBar({ look }: { look: MenuLook }) {
  const dispatch = useDispatch();
  const hasOrder = useSelector(selectIsLocalized);
  const { allowScheduleOrderForDispositions } = useTenant().componentOptions.app.scheduledDelivery;
  const { store: storeData, orderType, geolocationResult } = look;
  const isSchedulable = allowScheduleOrderForDispositions.includes(orderType);
  const schedule = () =>
    navigation.navigateToPopup(popUpNavigation.ModalScheduledDelivery, {
      orderType,
      storeData,
      geolocationResult,
      isScheduleOrder: true,
    });
  return (
    <View style={styles.bar}>
      <Txt look="heading" aria-level={1} testID="txt-lookedAtStore">
        {nameOf(storeData)}
      </Txt>
      <StoreStatus store={storeData} />
      <View style={styles.buttons}>
        {hasOrder && (
          <ActionButton
            text={translate('backToOrder')}
            onPress={() => dispatch(lookAtMenu())}
            style={styles.button}
            testID="btn-backToOrder"
          />
        )}
        {isSchedulable && (
          <ActionButton
            text={translate('scheduleOrder')}
            onPress={schedule}
            isMain
            style={styles.button}
            testID="btn-scheduleHere"
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    gap: 6,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.WHITISH_GRAY,
    backgroundColor: colors.WHITE,
  },
  buttons: { flexDirection: 'row', gap: 8, marginTop: 4 },
  button: { flex: 1, width: 'auto' },
});
