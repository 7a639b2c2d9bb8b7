import TicketPercent from 'lucide-react-native/icons/ticket-percent';
import { StyleSheet, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { Ribbon } from '@/content/coupons/Ribbon';
import { dealText } from '@/domain/coupons/texts';
import type { OSCouponDataModel } from '@/records/coupon';
import { RemovePromosModal } from '@/features/basket';
import { CartClearancePrompt } from '@/features/orderType';
import { colors } from '@/theme/colors';
import { withBreaks } from '@/utils/language/texts';
import { translate } from '@/utils/language/translation';

import { cultureText, dealOf } from '../rules/deals';
import { ActionArea } from './ActionArea';
import { logDetailsViewed } from './events';
import { type CardSize, offersStyles } from './offersStyles';
import { DealPicture } from './pieces';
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
  // On the menu the picture stands beside the words, so that dishes are in sight below.
  const isLow = Boolean(host.isPLP);
  // On the menu a ribbon covers the line of the description.
  const isUnderRibbon = isLow && ribbon !== undefined;
  const picture = isLow ? [styles.thumbnail, { width: size.picture }] : offersStyles.picture;
  return (
    <View style={[offersStyles.card, { width: size.width }]} testID={`deal-${deal.code}`}>
      {ribbon !== undefined && (
        <Ribbon text={ribbon} isInverted={deal.isEmployee} testID="txt-promoHeader" />
      )}
      <View style={isLow ? styles.beside : styles.above}>
        {cardType === 'image' || cardType === 'image-text' ? (
          <DealPicture
            coupon={coupon}
            folder="cardImagePath"
            style={[picture, { height: size.picture }]}
          />
        ) : (
          <View style={[picture, styles.head, { height: size.textHead }]} {...hiddenFromReaders}>
            <TicketPercent size={isLow ? 44 : 64} strokeWidth={1.25} color={colors.RED} />
          </View>
        )}
        <View
          style={[
            isLow ? styles.lowWords : offersStyles.words,
            isUnderRibbon && styles.underRibbon,
          ]}
        >
          <Txt
            look={isLow ? 'name' : 'heading'}
            numberOfLines={isLow ? 2 : 4}
            aria-label={deal.title}
            testID="txt-offerDealstitle"
          >
            {withBreaks(deal.title)}
          </Txt>
          {!isUnderRibbon && (
            <Txt
              look="detail"
              tone="grey"
              numberOfLines={isLow ? 1 : 2}
              testID="txt-offerDealsDesc"
            >
              {dealText(description)}
            </Txt>
          )}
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
      </View>
      <View style={isLow ? styles.lowActions : offersStyles.actions}>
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

const styles = StyleSheet.create({
  head: { alignItems: 'center', justifyContent: 'center' },
  above: { flexGrow: 1 },
  beside: { flexGrow: 1, flexDirection: 'row', gap: 12, paddingHorizontal: 12, paddingTop: 12 },
  thumbnail: { overflow: 'hidden', borderRadius: 8, backgroundColor: colors.PLATE },
  lowWords: { flex: 1 },
  underRibbon: { paddingTop: 22 },
  lowActions: { paddingHorizontal: 12, paddingBottom: 12 },
});
