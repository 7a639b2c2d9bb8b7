import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { ModalWindow } from '@/components/modals/ModalWindow';
import { looks, Txt } from '@/components/texts/Txt';
import { HtmlText } from '@/content/html/HtmlText';
import type { OSCouponDataModel } from '@/records/coupon';
import { messageOf } from '@/domain/coupons/conditions';
import { customProperty } from '@/domain/coupons/properties';
import { PromosToast } from '@/features/basket';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { capitalizeFirstChar, withBreaks } from '@/utils/language/texts';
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
  /** The only text of a coupon for the counter. */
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
          <Txt look="heading" isCentred style={styles.title}>
            {translate('viewdetails')}
          </Txt>
          <CloseCross onPress={onRequestClose} testID="btn-viewDetailsModalClose" />
        </View>
        <ScrollView overScrollMode="never" contentContainerStyle={styles.body}>
          {coupon ? (
            <Details coupon={coupon} />
          ) : (
            <LongText look="detail" html={offlineCouponDescription} />
          )}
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

/** Its links lead on, such as one to the terms. */
function LongText(props: { look: 'detail' | 'small'; html?: string; testID?: string }) {
  const { look, html, testID } = props;
  if (!html) return null;
  return (
    <View testID={testID}>
      <HtmlText html={html} style={[looks[look](), styles.grey]} tagStyles={{ a: styles.link }} />
    </View>
  );
}

function Details({ coupon }: { coupon: OSCouponDataModel }) {
  const { componentOptions } = useTenant();
  const options = componentOptions.app.coupons;
  const { title, conditions } = dealOf(coupon);
  const endFormat = componentOptions.coupons.YYYYMMDDWithSlash ? 'yearFirst' : 'promoDateFormat';
  const showsEnd = Boolean(coupon.endDateTime) && customProperty(coupon, 'hideEndDate') !== 'true';
  const description = coupon.promotionDetails?.description?.[0];
  const legalText = cultureText(coupon, 'legalText');
  return (
    <>
      <DealPicture coupon={coupon} folder="detailsImagePath" style={styles.picture} />
      <Txt look="heading" aria-label={title}>
        {withBreaks(title)}
      </Txt>
      {showsEnd && (
        <Txt
          look="detail"
          tone="grey"
        >{`${translate(options.validToText)} ${write(DayJsUtil.getUnix(coupon.endDateTime, true), endFormat)}`}</Txt>
      )}
      {options.showLongDescription && (
        <LongText
          look="detail"
          html={description?.value || description?.lines}
          testID="txt-viewDetailsDesc"
        />
      )}
      {options.showLegalInfo && Boolean(legalText) && (
        <LongText look="small" html={legalText} testID="txt-viewDetailsLegalInfo" />
      )}
      {options.showReviewConditions && (
        <>
          <PromosToast toastMessage={translate('review_Condition')} />
          {sortPromotionConditions(conditions).map((condition, index) => (
            <View key={condition.conditioncode ?? index} style={styles.condition}>
              <Txt look="detail" tone="grey" {...hiddenFromReaders}>
                •
              </Txt>
              <Txt
                look="detail"
                tone="grey"
                style={styles.words}
                testID="txt-conditionDisplayMessage"
              >
                {`${capitalizeFirstChar(messageOf(condition) ?? '').trim()}.`}
              </Txt>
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
  words: { flex: 1 },
  grey: { color: colors.DARK_GRAY },
  link: { textDecorationLine: 'underline' },
  condition: { flexDirection: 'row', gap: 8 },
});
