/*
 * Shows one voucher as a card that turns between its picture and a back with a share button. Below
 * it the end date and the redeem button appear while the voucher is offered or in the basket. A
 * single animated angle from 0 to 180 drives the rotation and visibility of both faces. A separate
 * flag records which side is up and decides where the next press turns the card and whether
 * sharing can be pressed.
 */
import { useState } from 'react';
import { Animated, Platform, Pressable, StyleSheet, TouchableOpacity, View } from 'react-native';

import { Txt } from '@/components/texts/Txt';
import { share } from '@/platform/sharing';
import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { colors } from '@/theme/colors';
import { deviceHeight } from '@/theme/window';
import { translate } from '@/utils/language/translation';

import { compact } from '../components/looks';
import { Page, Pill, PillButton } from '../components/page';
import { Picture } from '../components/Picture';
import { getRewardImageUri, useRewardsContentfulImages } from '../pictures';
import type { Voucher } from '../rules/collection';
import { formatEndDateLabel, invitation, nameOf } from '../texts';
import { useIsInBasket, useIsOffered } from '../usePrivateCoupons';

/** One voucher as a card that turns over, with the way to use it. */
export function RewardCardPage({ route }: ScreenProps<{ voucher: Voucher; month?: string }>) {
  // A voucher opened without a month leaves a leading space in the title, which the trim below
  // removes.
  const { voucher, month = '' } = route.params;
  const isOffered = useIsOffered(voucher);
  // Then the voucher can still be opened: the next page says that it is in the basket.
  const isInBasket = useIsInBasket(voucher);
  return (
    <Page title={`${month} ${translate('rewardTxt')}`.trim()} isCentred testID="page-rewardCard">
      <Txt look="detail" tone="grey">
        {translate('tapToFlip')}
      </Txt>
      <FlipCard voucher={voucher} />
      <Txt look="heading" isCentred>
        {nameOf(voucher)}
      </Txt>
      {(isOffered || isInBasket) && (
        <>
          <Pill label={formatEndDateLabel(voucher, translate('ends'))} />
          <PillButton
            label={translate('redeem')}
            onPress={() => navigation.navigate(stackNavigation.MyReward, { voucher })}
            style={styles.redeem}
            testID="btn-openReward"
          />
        </>
      )}
    </Page>
  );
}

function FlipCard({ voucher }: { voucher: Voucher }) {
  const pictures = useRewardsContentfulImages();
  // The initialiser function creates the value once, so a render in the middle of a turn goes on
  // with the same angle.
  const [angle] = useState(() => new Animated.Value(0));
  const [isFlipped, setFlipped] = useState(false);

  // The flag changes when the spring ends, not when the press happens, so the share button cannot
  // be pressed until the first turn to the back has come to its end. The native driver is switched
  // off on the web, where it does not exist.
  const handleCardFlip = () =>
    Animated.spring(angle, {
      toValue: isFlipped ? 0 : 180,
      friction: 8,
      tension: 10,
      useNativeDriver: Platform.OS !== 'web',
    }).start(() => setFlipped(!isFlipped));

  function handleShareToSocial() {
    const { title, message } = invitation();
    const picture = { uri: pictures.rewardsMissionCompleteCardUri, name: 'vyn-rewards-reward' };
    void share({ title, message, picture });
  }

  // Gives the style of one face for the current angle. The back runs half a turn ahead: at 0 it
  // stands at 180 degrees, and at 180 it reaches 360, so its content is upright and not mirrored.
  // At 45 the front stands at 45 degrees and is opaque, while the back stands at 225 and is
  // transparent.
  const face = (isBack: boolean) => {
    const turn = isBack ? ['180deg', '360deg'] : ['0deg', '180deg'];
    // The faces change places between 89 and 90, when the card is seen edge on. The clamp keeps
    // opacity between 0 and 1 outside that range; the rotation has none, so the spring may swing a
    // little past its end.
    return {
      transform: [{ rotateY: angle.interpolate({ inputRange: [0, 180], outputRange: turn }) }],
      opacity: angle.interpolate({
        inputRange: [89, 90],
        outputRange: isBack ? [0, 1] : [1, 0],
        extrapolate: 'clamp',
      }),
    };
  };

  // The share button lies beside the pressable card and not inside it, so sharing does not also
  // turn the card. It repeats the back's rotation to move with it. While the front is up it lets
  // touches through to the card below.
  return (
    <View style={styles.card}>
      <Pressable
        onPress={handleCardFlip}
        style={styles.card}
        role="button"
        aria-label={translate('tapToFlip')}
        testID="btn-flipCard"
      >
        <Animated.View style={[styles.face, face(false)]}>
          <Picture
            uri={getRewardImageUri(voucher)}
            fallback={pictures.rewardsVoucherMissedCardUri}
            width="100%"
            height="100%"
          />
        </Animated.View>
        <Animated.View style={[styles.face, face(true)]}>
          <Picture uri={pictures.rewardsBackFlipCardUri} width="100%" height="100%" />
        </Animated.View>
      </Pressable>
      <Animated.View
        style={[styles.back, face(true), !isFlipped && styles.away]}
        aria-hidden={!isFlipped}
      >
        <TouchableOpacity
          onPress={handleShareToSocial}
          disabled={!isFlipped}
          style={styles.share}
          accessibilityRole="button"
          testID="btn-shareReward"
        >
          <Txt look="strong" style={compact}>
            {translate('share')}
          </Txt>
        </TouchableOpacity>
      </Animated.View>
    </View>
  );
}

/** A small phone still shows the button under the card. */
const HEIGHT = Math.min(321, deviceHeight * 0.42);

/**
 * The width follows the height at 236 to 321. A window 700 high gives a card of 294 by about 216;
 * from about 765 upwards the height stays at 321 and the width at 236.
 */
const styles = StyleSheet.create({
  card: { width: (HEIGHT * 236) / 321, height: HEIGHT },
  face: {
    position: 'absolute',
    inset: 0,
    borderRadius: 25,
    overflow: 'hidden',
    backfaceVisibility: 'hidden',
    backgroundColor: colors.GREY_LIGHT,
  },
  back: { position: 'absolute', left: 22, right: 22, bottom: 20 },
  away: { pointerEvents: 'none' },
  share: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 40,
    borderRadius: 20,
    backgroundColor: colors.WHITE,
  },
  redeem: { width: 280 },
});
