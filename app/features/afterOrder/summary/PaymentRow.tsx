import { StyleSheet, View } from 'react-native';

import { VynImage } from '@/components/pictures/VynImage';
import type { Bill } from '@/features/basket';
import { getPaymentMode, OrderText } from '@/features/orders';
import { useTenders } from '@/features/payments';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { translate } from '@/utils/language/translation';

const ICON_HEIGHT = 24;

/** How an order was paid, as the CMS presents that tender. */
export function PaymentRow({ bill, voucherName }: { bill: Bill; voucherName?: string }) {
  const { displayFor } = useTenders();
  const mode = getPaymentMode(bill) || bill.tenders?.[0]?.type;
  const { paymentType, lastFour } = bill.paymentReferences?.[0] ?? {};
  const tender = displayFor(mode || undefined);
  const format = tender.displayFormat.toLowerCase();
  const width = (ICON_HEIGHT * (tender.imageWidth || 1)) / (tender.imageHeight || 1);
  return (
    <View style={styles.row}>
      <OrderText style={styles.title} testID="txt-payment">
        {translate('Payment')}
      </OrderText>
      <OrderText testID="txt-wicodePaymentName">{voucherName}</OrderText>
      {format.includes('image') && tender.imageSource !== '' && (
        <VynImage
          source={{ uri: cmsPictureUri(tender.imageSource) }}
          width={width}
          height={ICON_HEIGHT}
          style={{ width, height: ICON_HEIGHT }}
          resizeMode="contain"
          accessibilityLabel={tender.title}
        />
      )}
      <OrderText testID="txt-paymentName">
        {format.includes('text') && tender.displayName}
      </OrderText>
      <OrderText isPersonal testID="txt-creditCardPayment">
        {paymentType === 'credit-card' && lastFour && `x - ${lastFour}`}
      </OrderText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  title: { width: '100%' },
});
