/*
 * Shows how a bill was paid: a voucher name, the tender's picture or name as the CMS asks for it,
 * and the last digits of a credit card.
 */
import { StyleSheet, View } from 'react-native';

import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import type { Bill } from '@/features/basket';
import { getPaymentMode } from '@/features/orders';
import { useTenders } from '@/features/payments';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { translate } from '@/utils/language/translation';

const ICON_HEIGHT = 24;

/** How an order was paid, as the CMS presents that tender. */
export function PaymentRow({ bill, voucherName }: { bill: Bill; voucherName?: string }) {
  const { displayFor } = useTenders();
  // Falls back to the type of the first tender when the bill yields no payment mode.
  const mode = getPaymentMode(bill) || bill.tenders?.[0]?.type;
  // A voucher alone is enough to keep the row; only with neither is nothing drawn.
  if (!mode && !voucherName) return null;
  const { paymentType, lastFour } = bill.paymentReferences?.[0] ?? {};
  const tender = displayFor(mode || undefined);
  // The format may ask for both forms: one containing 'image' and 'text' shows the picture and the
  // name. Lower case makes the test ignore capitals.
  const format = tender.displayFormat.toLowerCase();
  // Scales the picture to a fixed height and keeps its proportions: 120 by 60 gives 24 * 120 / 60
  // = 48. A missing or zero size counts as 1, which avoids dividing by zero and gives a 24 by 24
  // square if both are absent.
  const width = (ICON_HEIGHT * (tender.imageWidth || 1)) / (tender.imageHeight || 1);
  // The digits appear only for 'credit-card' and only when lastFour is known; other payment types
  // leave that text empty.
  return (
    <View style={styles.row}>
      <Txt style={styles.title} testID="txt-payment">
        {translate('Payment')}
      </Txt>
      <Txt testID="txt-wicodePaymentName">{voucherName}</Txt>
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
      <Txt testID="txt-paymentName">{format.includes('text') && tender.displayName}</Txt>
      <Txt isPersonal testID="txt-creditCardPayment">
        {paymentType === 'credit-card' && lastFour && `x - ${lastFour}`}
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  title: { width: '100%' },
});
