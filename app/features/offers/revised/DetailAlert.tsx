/*
 * Turns one CouponRemediation into a notice with a picture, a message and an underlined link. The
 * remediation's type picks colour and picture, and its message is translated or shown as it
 * stands. A press on the link hands actionTextKey to onPressLinkAction, which leads to the basket,
 * the choice of order type, the sign-in or the previous page.
 */
import { StyleSheet, Text, View } from 'react-native';

import { LoginManager } from '@/auth/LoginManager';
import { hiddenFromReaders } from '@/components/accessibility';
import { LiveText } from '@/components/messages/LiveText';
import { VynImage } from '@/components/pictures/VynImage';
import { REMEDIATION_ACTIONS } from '@/content/coupons/couponCardConstants';
import type { CouponRemediation } from '@/domain/coupons/Coupon';
import navigation from '@/routes/navigation';
import { colors } from '@/theme/colors';
import { fontFamilyBody } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { chooseOrderType, goToCart } from '../steps/ways';

function onPressLinkAction(path: string): void {
  // The comparisons exclude each other as long as the constants differ. A key that equals none of
  // them does nothing, so a new kind of remediation needs its own line here.
  if (path === REMEDIATION_ACTIONS.dealRedeemed) goToCart();
  if (path === REMEDIATION_ACTIONS.disposition) chooseOrderType();
  if (path === REMEDIATION_ACTIONS.login) void LoginManager.launchAuthSignIn();
  if (path === REMEDIATION_ACTIONS.back) navigation.navigateBack();
}

/** Why a deal cannot be taken now, with the link that mends it. */
export function DetailAlert({ remediation }: { remediation: CouponRemediation }) {
  // Mind the two names: action is the translation key of the link's words, while actionTextKey
  // decides what a press does. Without isMessageKey, message.translationKey is itself the text to
  // show.
  const { message, isMessageKey, action, actionTextKey, secondaryMessage, type } = remediation;
  // Only 'success' gives the green look. Others, such as the 'warn' of a sold-out deal, get the
  // yellow one with the exclamation mark.
  const isRedeemable = type === 'success';
  return (
    <View style={[styles.alert, isRedeemable && styles.good]} testID="txt-dealAlert">
      <VynImage
        source={isRedeemable ? Images.greenCheckbox : Images.exclamationMark}
        svgWidth={16}
        svgHeight={16}
        {...hiddenFromReaders}
      />
      <LiveText look="detail" role="alert" style={styles.words}>
        {isMessageKey ? translate(message.translationKey, message.params) : message.translationKey}{' '}
        <Text
          role="link"
          onPress={() => onPressLinkAction(actionTextKey)}
          style={[styles.link, fontFamilyBody()]}
          testID="btn-dealAlert"
        >
          {translate(action)}
        </Text>
        {secondaryMessage && ` ${translate(secondaryMessage.translationKey)}`}
      </LiveText>
    </View>
  );
}

/**
 * good follows alert in the style array and so replaces just its background.
 */
const styles = StyleSheet.create({
  alert: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 12,
    gap: 12,
    borderRadius: 4,
    backgroundColor: colors.YELLOW_ERROR_BACKGROUND,
  },
  good: { backgroundColor: colors.GREEN_VIEW_BACKGROUND },
  words: { flexShrink: 1 },
  link: { textDecorationLine: 'underline' },
});
