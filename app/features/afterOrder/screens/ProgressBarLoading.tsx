import { StyleSheet, View } from 'react-native';

import { OrderText, type ProgressParams } from '@/features/orders';
import type { ScreenProps } from '@/routes/screen';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { FillingBar } from '@/components/loading/FillingBar';
import { Picture } from '../components/layout';
import { usePlacement } from '../placement/usePlacement';

const NO_ORDER = { orderId: '' };

/** Where every way of paying ends: the wait for the store's answer. */
export function ProgressBarLoading({ route }: ScreenProps<ProgressParams | undefined>) {
  const wait = usePlacement(route.params ?? NO_ORDER);
  return (
    <View style={styles.page}>
      <Picture drawing={Images.postOrderTakeaway} />
      <OrderText look="heading" tone="white" isCentred testID="txt-currentOrder">
        {translate('currentOrder')}
      </OrderText>
      <FillingBar millis={wait} style={styles.bar} />
      <OrderText tone="white" isCentred testID="txt-processing">
        {translate('processing')}
      </OrderText>
      <OrderText look="headline" tone="white" isCentred testID="txt-processingOrder">
        {translate('processingOrder')}
      </OrderText>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 32,
    backgroundColor: colors.BRAND_BLACK,
  },
  bar: { alignSelf: 'stretch' },
});
