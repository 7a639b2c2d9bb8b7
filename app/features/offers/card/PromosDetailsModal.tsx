import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { ModalWindow } from '@/components/modals/ModalWindow';
import type { OSCouponDataModel } from '@/domain/coupons/backEndRecords';
import { messageOf } from '@/domain/coupons/conditions';
import { customProperty } from '@/domain/coupons/properties';
import { CartText, PromosToast } from '@/features/basket';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { capitalizeFirstChar } from '@/utils/language/texts';
import { translate } from '@/utils/language/translation';
import { DayJsUtil } from '@/utils/time/dateTime';
import { write } from '@/utils/time/written';

import { cultureText, dealOf, sortPromotionConditions } from '../rules/deals';
import { redeemButtonOnPress } from '../steps/ways';
import { CloseCross } from './CloseCross';
import { offersStyles } from './offersStyles';
import { DealPicture } from './pieces';

interface Props {
  coupon?: OSCouponDataModel;
  /** A coupon for the counter has nothing but this. */
  offlineCouponDescription?: string;
  isApplied?: boolean;
  onRequestClose: () => void;
}

/** All about one coupon, on a page that slides over the list. Drawn only while it is up. */
export function PromosDetailsModal({
  coupon,
  offlineCouponDescription,
  isApplied,
  onRequestClose,
}: Props) {
  const { showGotItBtn, showRedeemBtnDetails } = useTenant().componentOptions.app.coupons;
  return (
    <ModalWindow visible animationType="slide" onRequestClose={onRequestClose}>
      <SafeAreaView style={offersStyles.page}>
        <View style={styles.header}>
          <CartText look="heading" isCentred style={styles.title}>
            {translate('viewdetails')}
          </CartText>
          <CloseCross onPress={onRequestClose} testID="btn-viewDetailsModalClose" />
        </View>
        <ScrollView overScrollMode="never" contentContainerStyle={styles.body}>
          {coupon ? <Details coupon={coupon} /> : <CartText>{offlineCouponDescription}</CartText>}
          {showGotItBtn && (
            <ActionButton
              text={translate('gotIt')}
              onPress={onRequestClose}
              testID="btn-viewDetailsGotIt"
            />
          )}
          {showRedeemBtnDetails && coupon && (
            <ActionButton
              text={translate(isApplied ? 'inCart' : 'redeem')}
              isMain
              disabled={isApplied}
              onPress={() => {
                onRequestClose();
                void redeemButtonOnPress(coupon.code);
              }}
              testID="btn-viewDetailsRedeem"
            />
          )}
        </ScrollView>
      </SafeAreaView>
    </ModalWindow>
  );
}

function Details({ coupon }: { coupon: OSCouponDataModel }) {
  const { componentOptions } = useTenant();
  const options = componentOptions.app.coupons;
  const { title, conditions } = dealOf(coupon);
  const showsEnd = Boolean(coupon.endDateTime) && customProperty(coupon, 'hideEndDate') !== 'true';
  const description = coupon.promotionDetails?.description?.[0];
  const legalText = cultureText(coupon, 'legalText');
  return (
    <>
      <DealPicture coupon={coupon} folder="detailsImagePath" style={styles.picture} />
      <CartText look="heading">{title}</CartText>
      {showsEnd && (
        <CartText>{`${translate(options.validToText)} ${write(DayJsUtil.getUnix(coupon.endDateTime, true), 'date')}`}</CartText>
      )}
      {options.showLongDescription && (
        <CartText testID="txt-viewDetailsDesc">{description?.value || description?.lines}</CartText>
      )}
      {options.showLegalInfo && Boolean(legalText) && (
        <CartText look="small" testID="txt-viewDetailsLegalInfo">
          {legalText}
        </CartText>
      )}
      {options.showReviewConditions && (
        <>
          <PromosToast toastMessage={translate('review_Condition')} />
          {sortPromotionConditions(conditions).map((condition, index) => (
            <View key={condition.conditioncode ?? index} style={styles.condition}>
              <CartText {...hiddenFromReaders}>•</CartText>
              <CartText testID="txt-conditionDisplayMessage">
                {`${capitalizeFirstChar(messageOf(condition) ?? '').trim()}.`}
              </CartText>
            </View>
          ))}
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 64,
    paddingLeft: 48,
    borderBottomWidth: 1,
    borderColor: colors.LIGHT_GRAY,
  },
  title: { flex: 1 },
  body: { padding: 20, gap: 16 },
  picture: { alignSelf: 'center', width: 215, height: 176, borderRadius: 8 },
  condition: { flexDirection: 'row', gap: 8 },
});
