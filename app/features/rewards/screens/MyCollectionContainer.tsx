/*
 * Lays out the member's vouchers in three groups: a grid with a place for each month card, and two
 * rows that scroll sideways. The coupons and the current time go into one rule that sorts them
 * into groups, and each card then works out its own label from the voucher and that same time. A
 * press opens the voucher's own screen and passes the month along if there is one.
 */
import { Fragment } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';

import { useNow } from '@/components/hooks/useNow';
import { Txt } from '@/components/texts/Txt';
import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { BLOCK_WIDTH } from '../components/blocks';
import { CouponsNotice } from '../components/CouponsNotice';
import { tiny } from '../components/looks';
import { Page, SectionTitle } from '../components/page';
import { Picture } from '../components/Picture';
import { getRewardImageUri, useRewardsContentfulImages } from '../pictures';
import { getCollectionAndGiftedCards, getExpiryStatus, type Voucher } from '../rules/collection';
import { monthName, nameOf } from '../texts';
import { usePrivateCoupons } from '../usePrivateCoupons';

/** The member's vouchers: a calendar of the year, the bonus rewards, and the gifted ones. */
export function MyCollectionContainer() {
  const held = usePrivateCoupons();
  const now = useNow();
  const { rewardsVoucherMissedCardUri: plain, rewardsMonthlyLockedCardUris: locked } =
    useRewardsContentfulImages();
  // Sorting and the card labels share one value of now, so a voucher cannot count as expired in
  // one and as valid in the other within a render.
  const cards = getCollectionAndGiftedCards(held.coupons, now);
  const rows = [
    { title: translate('bonusRewards'), vouchers: cards.bonusRewards },
    { title: translate('giftedRewards'), vouchers: cards.giftedRewards },
  ];

  // A locked month takes the picture at its own index; if that is missing, or the month is not
  // locked, the plain picture serves as the fallback.
  return (
    <Page title={translate('myCollection')} testID="page-myCollection">
      <CouponsNotice {...held} />
      <SectionTitle title={translate('myCollection')} />
      <View style={styles.grid}>
        {cards.myCollectionCards.map(({ monthIndex, voucher, isLocked }) => (
          <RewardCard
            key={monthIndex}
            voucher={voucher}
            month={monthName(monthIndex)}
            fallback={(isLocked && locked[monthIndex]) || plain}
            now={now}
          />
        ))}
      </View>
      {rows.map(({ title, vouchers }) => (
        <Fragment key={title}>
          <SectionTitle title={title} />
          <View>
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              contentContainerStyle={styles.row}
            >
              {vouchers.map((voucher) => (
                <RewardCard key={voucher.id} voucher={voucher} fallback={plain} now={now} />
              ))}
            </ScrollView>
          </View>
        </Fragment>
      ))}
    </Page>
  );
}

interface CardProps {
  /**
   * Absent for a month that has no voucher. The card then shows only the fallback picture and the
   * month, and cannot be pressed.
   */
  voucher?: Voucher;
  /**
   * Given only by the calendar grid. It replaces the voucher's name as the caption, which is why
   * the name then moves to the picture's label.
   */
  month?: string;
  fallback: string;
  now: number;
}

function RewardCard({ voucher, month, fallback, now }: CardProps) {
  const status = voucher && getExpiryStatus(voucher, now);
  // Expiry wins over use: a voucher that is both expired and used reads as expired.
  const isOver = status === 'Expired' || voucher?.isUsed;
  const overText = status === 'Expired' ? translate('rewardExpired') : translate('rewardUsed');
  // A voucher that is not over gets the "expiring soon" band for any status at all; without a
  // status there is no band. The veil over the picture is kept for vouchers that are over.
  const label = isOver ? overText : status && translate('expiringSoon');
  const name = voucher && nameOf(voucher);
  return (
    <TouchableOpacity
      activeOpacity={0.8}
      disabled={!voucher}
      onPress={() => voucher && navigation.navigate(stackNavigation.RewardCard, { voucher, month })}
      style={styles.place}
      accessibilityRole="button"
      testID={voucher && `voucher-${voucher.code}`}
    >
      <View style={styles.card}>
        {/* Only the picture tells what the voucher of a month is for. */}
        <View style={styles.overlay} {...(month && name && { role: 'img', 'aria-label': name })}>
          <Picture
            uri={voucher && getRewardImageUri(voucher)}
            fallback={fallback}
            width="100%"
            height="100%"
          />
        </View>
        {Boolean(label) && (
          <View style={[styles.overlay, isOver && styles.veil]}>
            <Txt look="strong" tone="white" isCentred style={[tiny, styles.band]}>
              {label}
            </Txt>
          </View>
        )}
      </View>
      <Txt look="small" tone="grey" isCentred numberOfLines={1}>
        {month ?? name}
      </Txt>
    </TouchableOpacity>
  );
}

const GAP = 10;
/**
 * Three cards and two gaps have to fit in one block. With a block of 348, (348 - 20) / 3 is 109.33
 * and becomes 109, so a row takes 347. Rounding up would give 350 and push the third card onto the
 * next line.
 */
const WIDTH = Math.floor((BLOCK_WIDTH - 2 * GAP) / 3);

/**
 * The card's height follows its width at 150 to 110, so a width of 110 gives a height of 150.
 * Picture and veil both fill the card, and its hidden overflow cuts them to the rounded corners.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  row: { gap: GAP },
  place: { width: WIDTH, gap: 4 },
  card: {
    height: (WIDTH * 150) / 110,
    borderWidth: 1,
    borderColor: colors.GAINSBORO,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: colors.GREY_LIGHT,
  },
  overlay: { position: 'absolute', inset: 0 },
  veil: { backgroundColor: colors.INACTIVE_GRAY_OPACITY },
  band: { paddingVertical: 3, backgroundColor: colors.BRAND_BLACK },
});
