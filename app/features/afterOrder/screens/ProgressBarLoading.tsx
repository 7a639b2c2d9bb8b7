/*
 * Keeps the customer informed while a payment and the store's answer are awaited. It hands the
 * route's params to usePlacement and draws what comes back: wait sets how long the bar takes to
 * fill, and isPaid switches the text from waiting for payment to processing the order.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { VynHeaderTitle } from '@/components/header';
import { FillingBar } from '@/components/loading/FillingBar';
import { Txt } from '@/components/texts/Txt';
import { type ProgressParams } from '@/features/orders';
import type { ScreenProps } from '@/routes/screen';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { Picture } from '../components/layout';
import { usePlacement } from '../placement/usePlacement';

/**
 * Used when the route has no params. Being one constant object, it keeps its identity between
 * renders, so a hook that depends on it sees no change.
 */
const NO_ORDER = { orderId: '' };

/** Where every way of paying ends: the wait for the store's answer. */
export function ProgressBarLoading({ route, navigation }: ScreenProps<ProgressParams | undefined>) {
  const { wait, isPaid } = usePlacement(route.params ?? NO_ORDER);
  const isUndecided = route.params?.isUndecided;
  useEffect(() => {
    // A paid order that is not undecided leaves the header alone. Unpaid gives
    // 'confirmingPayment'; paid and undecided gives 'orderAccepted'.
    if (isPaid && !isUndecided) return;
    const title = translate(isPaid ? 'orderAccepted' : 'confirmingPayment');
    navigation.setOptions({ headerTitle: () => <VynHeaderTitle headerTitle={title} /> });
  }, [navigation, isPaid, isUndecided]);
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Picture drawing={Images.postOrderTakeaway} />
      <Txt look="heading" tone="white" isCentred testID="txt-currentOrder">
        {translate('currentOrder')}
      </Txt>
      <FillingBar millis={wait} style={styles.bar} />
      <Txt tone="white" isCentred testID="txt-processing">
        {translate('processing')}
      </Txt>
      <Txt look="title" tone="white" isCentred testID="txt-processingOrder">
        {translate(isPaid ? 'processingOrder' : 'waitingForPayment')}
      </Txt>
    </ScrollView>
  );
}

/**
 * flexGrow lets the content fill the page, so it is centred when short, yet still grow past the
 * screen and scroll when text is large.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: colors.BRAND_BLACK },
  content: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 32,
  },
  bar: { alignSelf: 'stretch' },
});
