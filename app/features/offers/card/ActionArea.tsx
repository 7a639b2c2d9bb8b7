import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { EventType, logEvent } from '@/analytics';
import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { VynImage } from '@/components/pictures/VynImage';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { PromosToast, selectCart } from '@/features/basket';
import { selectBasket, selectDisposition, selectHasFood } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { actionAreaOf, type Deal, type WarnedService } from '../rules/deals';
import { selectHeldCodes } from '../selectors';
import { goToCart, navigateToPLP, redeemButtonOnPress } from '../steps/ways';
import type { DealCard } from './useDealCard';

const warnings: Record<WarnedService, [message: string, link: string]> = {
  pickup: ['pickupPromotion', 'changePickup'],
  delivery: ['deliveryPromotion', 'changeDelivery'],
  'dine-in': ['dineinPromotion', 'changeDinein'],
};

/** The foot of a card: what can be done with the deal, or why nothing can. */
export function ActionArea({ deal, card }: { deal: Deal; card: DealCard }) {
  const { allowMultipleCoupon, componentOptions } = useTenant();
  const held = useSelector(selectHeldCodes);
  const hasFood = useSelector(selectHasFood);
  const foodLines = useSelector((state: RootState) => selectBasket(state)?.foodLines);
  const geolocationResult = useSelector(
    (state: RootState) => state.storesReducer.geolocationResult,
  );
  const area = actionAreaOf(deal, {
    held,
    coupons: useSelector((state: RootState) => selectCart(state).applicableCoupons),
    disposition: useSelector(selectDisposition),
    allowMultipleCoupon,
    showRedeemBtn: componentOptions.app.coupons.showRedeemBtn,
  });
  const cardActionTxt = translate(deal.items.length > 0 ? 'viewProduct' : 'promoAddToCart');
  const goOn = (go: () => void) => () => {
    logEvent('redeemOffer', { '%titleValue%': deal.title, '%eventType%': EventType.Other });
    go();
  };

  switch (area) {
    case 'none':
      return null;
    case 'redeem':
      return (
        <ActionButton
          text={translate(held.includes(deal.code) ? 'inCart' : 'redeem')}
          label={cardActionTxt}
          isMain
          disabled={held.includes(deal.code)}
          onPress={() => void redeemButtonOnPress(deal.code)}
          testID="btn-showRedeem"
        />
      );
    case 'add':
      return (
        <ActionButton
          text={cardActionTxt}
          label={`${deal.title} ${cardActionTxt}`}
          isMain
          disabled={card.isBusy}
          onPress={card.redeemOnpress}
          testID="btn-Promos"
        />
      );
    case 'itemInCart':
      return (
        <View style={[styles.row, styles.wrapping]}>
          <VynImage
            source={Images.greenCheckbox}
            svgWidth={18}
            svgHeight={18}
            accessibilityLabel={translate('Successfully added')}
          />
          <Txt
            look="detail"
            tone="grey"
            testID="txt-itemInCart"
          >{`${translate('itemInCart')}. `}</Txt>
          <TextLink text={translate('viewCart')} onPress={goOn(goToCart)} testID="btn-itemInCart" />
        </View>
      );
    case 'applied':
      return (
        <View style={styles.row}>
          <Pressable
            role="button"
            aria-label={translate('promosSuceesToastMessage')}
            onPress={() => card.setQuestion('remove')}
            style={styles.tick}
            testID="btn-greenTick"
          >
            <VynImage
              source={Images.greenSelectionIcon}
              svgWidth={40}
              svgHeight={40}
              {...hiddenFromReaders}
            />
          </Pressable>
          <View style={styles.rest}>
            <ActionButton
              text={translate(hasFood ? 'viewMenu' : 'startOrder')}
              isMain={!hasFood}
              onPress={goOn(navigateToPLP)}
              testID="btn-appliedPromos"
            />
          </View>
        </View>
      );
    case 'oneOnly':
      return <PromosToast toastMessage={translate('onePromoApplied')} />;
    default:
      return (
        <PromosToast
          toastMessage={translate(warnings[area][0])}
          underlineMessage
          underlineSubMessages={translate(warnings[area][1])}
          setClearCart={() => card.setQuestion('clearCart')}
          {...{ foodLines, geolocationResult }}
        />
      );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  wrapping: { flexWrap: 'wrap' },
  tick: { padding: 2 },
  rest: { flex: 1 },
});
