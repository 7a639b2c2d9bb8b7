import { StyleSheet, Text, View } from 'react-native';

import { Icon } from '@/components/pictures/Icon';
import { useTenant } from '@/store/tenant';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { Energy } from '../parts/Energy';
import { looks, texts } from '../parts/looks';
import { writeMoney } from '../rules/prices';
import { type Promotion, startPriceOf } from '../rules/promotion';

interface Props {
  price: number;
  promotion: Promotion;
  calorie?: string | number;
}

/** What the product costs, with its usual price struck through where a promotion lowers it. */
export function ProductPriceAndCalorieComponent({ price, promotion, calorie }: Props) {
  const tenant = useTenant();
  const toPay = startPriceOf(price, promotion);
  const isLowered = Boolean(promotion.discountedPrice) && toPay < price;
  const [usual, shown] = [writeMoney(price, tenant), writeMoney(toPay, tenant)];

  return (
    <View style={[styles.lines, !isLowered && looks.row]}>
      {promotion.isFromPromos && (
        <View style={looks.row}>
          <Icon source={Images.promoTag} size={18} />
          <Text style={[texts.label(), looks.red]} testID="txt-pdpPromo">
            {translate('promo')}
          </Text>
          {isLowered && (
            <Text
              style={[texts.label(), looks.red, styles.struck]}
              accessibilityLabel={`${translate('oldPrice')} ${usual}`}
              testID="txt-pdpPromoOldPrice"
            >
              {usual}
            </Text>
          )}
        </View>
      )}
      <View style={looks.row}>
        {price !== 0 && (
          <Text
            style={[texts.strong(), styles.price]}
            accessibilityLabel={isLowered ? `${translate('newPrice')} ${shown}` : shown}
            testID="txt-pdpProductPrice"
          >
            {shown}
          </Text>
        )}
        <Energy value={calorie} isAfterText={price !== 0} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { alignItems: 'center' },
  struck: { textDecorationLine: 'line-through' },
  price: { fontSize: 20, lineHeight: 28 },
});
