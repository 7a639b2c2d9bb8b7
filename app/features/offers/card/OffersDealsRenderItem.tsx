import TicketPercent from 'lucide-react-native/icons/ticket-percent';
import { StyleSheet, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { Ribbon } from '@/content/coupons/Ribbon';
import type { OSCouponDataModel } from '@/domain/coupons/backEndRecords';
import { CartText, RemovePromosModal } from '@/features/basket';
import { CartClearancePrompt } from '@/features/orderType';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/translation';

import { cultureText, dealOf } from '../rules/deals';
import { ActionArea } from './ActionArea';
import { logDetailsViewed } from './events';
import { type CardSize, offersStyles } from './offersStyles';
import { DealPicture, TextLink } from './pieces';
import { type Host, useDealCard } from './useDealCard';

interface Props {
  coupon: OSCouponDataModel;
  size: CardSize;
  host: Host;
  setDetails: (coupon: OSCouponDataModel) => void;
}

/** One online deal. */
export function OffersDealsRenderItem({ coupon, size, host, setDetails }: Props) {
  const deal = dealOf(coupon);
  const card = useDealCard(deal, host);
  const { cardType, description } = coupon.promotionDetails ?? {};
  const ribbon = cultureText(coupon, 'header');
  const dismiss = () => card.setQuestion(undefined);
  return (
    <View style={[offersStyles.card, { width: size.width }]} testID={`deal-${deal.code}`}>
      {ribbon !== undefined && (
        <Ribbon text={ribbon} isInverted={deal.isEmployee} testID="txt-promoHeader" />
      )}
      {cardType === 'image' || cardType === 'image-text' ? (
        <DealPicture
          coupon={coupon}
          folder="cardImagePath"
          style={[offersStyles.picture, { height: size.picture }]}
        />
      ) : (
        <View
          style={[offersStyles.picture, styles.head, { height: size.textHead }]}
          {...hiddenFromReaders}
        >
          <TicketPercent size={64} strokeWidth={1.25} color={colors.RED} />
        </View>
      )}
      <View style={offersStyles.words}>
        <CartText look="heading" numberOfLines={4} testID="txt-offerDealstitle">
          {deal.title}
        </CartText>
        <CartText numberOfLines={2} testID="txt-offerDealsDesc">
          {description?.[0]?.value}
        </CartText>
        <TextLink
          text={translate('viewdetails')}
          label={`${translate('viewdetails')} ${translate('of')} ${deal.title}`}
          onPress={() => {
            setDetails(coupon);
            logDetailsViewed(deal.title);
          }}
          testID="btn-viewDetails"
        />
      </View>
      <View style={offersStyles.actions}>
        <ActionArea deal={deal} card={card} />
      </View>
      {card.question === 'remove' && (
        <RemovePromosModal isRemovePromoModal hideModal={dismiss} removePromoCode={card.remove} />
      )}
      {card.question === 'clearCart' && (
        <CartClearancePrompt isVisible onDismiss={dismiss} onContinue={card.removeAllItem} />
      )}
      {card.dialogs}
    </View>
  );
}

const styles = StyleSheet.create({ head: { alignItems: 'center', justifyContent: 'center' } });
