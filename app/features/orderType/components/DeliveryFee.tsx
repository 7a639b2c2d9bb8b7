/*
 * Draws one row with the delivery charge that getDeliveryFee works out for an order type, tenant
 * and store, or draws nothing when there is no charge to tell.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import type { StoreRecord } from '@/records/store';
import { useTenant } from '@/store/tenant';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { getDeliveryFee } from '../texts';
import { looks } from './looks';

interface Props {
  orderType: string;
  store?: StoreRecord;
  showIcon?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** What a delivery from this store costs, in the countries that say so. */
export function DeliveryFee(props: Props) {
  const { orderType, store, showIcon = true, containerStyle, testID = 'txt-deliveryFee' } = props;
  const tenant = useTenant();
  const fee = getDeliveryFee(orderType, { tenant, store });
  // All three must hold: the order is a delivery, the fee is to be shown, and there is a text for
  // it. An empty feeText therefore removes the whole row, icon included. When isFree is set, the
  // row stays but loses its "deliverycharge" label, so feeText stands alone.
  if (!fee.isDelivery || !fee.showDeliveryFee || !fee.feeText) return null;
  return (
    <View style={[looks.row, containerStyle]}>
      {showIcon && (
        <VynImage source={Images.dollarImage} style={styles.icon} {...hiddenFromReaders} />
      )}
      <Txt testID={testID}>
        {!fee.isFree && `${translate('deliverycharge')}: `}
        <Txt look="firm">{fee.feeText}</Txt>
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({ icon: { width: 14, height: 14 } });
