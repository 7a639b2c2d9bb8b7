/*
 * Writes a product's price, its energy value and, for a product from the promotions, a tag with
 * the old price. startPriceOf turns the price and the promotion into the amount to pay, and
 * comparing that with the price decides whether it counts as lowered. The component keeps no
 * state.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '@/components/pictures/Icon';
import { asOldPrice } from '@/components/texts/asOldPrice';
import { Txt } from '@/components/texts/Txt';
import { useTenant } from '@/store/tenant';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { Energy } from '../parts/Energy';
import { looks } from '../parts/looks';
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
  // Both tests are needed: a promotion may carry a discounted price that does not make this
  // product cheaper. A price of 500 with 400 to pay is lowered, so 400 is shown as the new price.
  // If 500 is still to pay, nothing is struck through.
  const isLowered = Boolean(promotion.discountedPrice) && toPay < price;
  const [usual, shown] = [writeMoney(price, tenant), writeMoney(toPay, tenant)];

  // The old price sits inside the promotion tag, so a lowered price that is not from the
  // promotions shows the new amount alone. A price of 0 is left out, and Energy is told that no
  // text precedes it.
  return (
    <View style={[styles.lines, !isLowered && looks.row]}>
      {promotion.isFromPromos && (
        <View style={looks.row}>
          <Icon source={Images.promoTag} size={18} />
          <Txt look="label" tone="red" testID="txt-pdpPromo">
            {translate('promo')}
          </Txt>
          {isLowered && (
            <Txt
              look="label"
              tone="red"
              style={styles.struck}
              testID="txt-pdpPromoOldPrice"
              {...asOldPrice(usual)}
            />
          )}
        </View>
      )}
      <View style={looks.row}>
        {price !== 0 && (
          <Txt
            look="strong"
            style={styles.price}
            accessibilityLabel={isLowered ? `${translate('newPrice')} ${shown}` : shown}
            testID="txt-pdpProductPrice"
          >
            {shown}
          </Txt>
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
