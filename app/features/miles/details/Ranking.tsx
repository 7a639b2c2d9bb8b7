/*
 * Shows the member's own rank above either the ranking lists or the results of past months. Two
 * local states steer it: showsPast picks the lower part and also what the back link does, and tab
 * picks the list and the caption under the rank. The back link first closes the past months, and
 * only from the lists does it call onBack.
 */
import { useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';

import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import type { RankingEntry } from '@/records/miles';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { Icon, layout, sized, StageLabel } from '../components/parts';
import { getOrdinal, withoutRepeats } from '../rules/standing';
import { selectMileage } from '../slices/loyaltyMileageReducer';
import { Amount } from './history';
import { LoyalityTabs } from './LoyalityTabs';

/**
 * Rank 1 reads index 0, the gold icon. Rank 4 reads past the end and gives undefined, as does a
 * rank that is not a number, and the card then writes the rank out.
 */
const getOrdinalImage = (rank: RankingEntry['rank']) =>
  typeof rank === 'number'
    ? [Images.getGoldIcon, Images.getSilverIcon, Images.getBronzeIcon][rank - 1]
    : undefined;

/**
 * The label sits on the wrapper because Icon hides its picture from screen readers, who would
 * otherwise hear no rank beside a medal.
 */
function RankingCard({ rank, mile }: RankingEntry) {
  const medal = getOrdinalImage(rank);
  return (
    <View style={[layout.spread, layout.ruled]} testID="RankingCard">
      <View style={styles.rank} role="img" aria-label={`${rank} ${translate('Place')}`}>
        {medal ? (
          <Icon source={medal} size={40} />
        ) : (
          <Txt look="strong" style={sized(18)}>
            {rank}
          </Txt>
        )}
      </View>
      <Amount value={mile} unit="pebblemark" />
    </View>
  );
}

/**
 * target_date is the row's key, so each month may appear only once. Amount is used here for a
 * place rather than for miles.
 */
function PastMonths() {
  const { pastMonthlyRankingData } = useSelector(selectMileage);
  return (
    <View>
      <Txt look="strong" style={[sized(14), styles.heading]} role="heading" aria-level={2}>
        {translate('pastMonthlyResults')}
      </Txt>
      {pastMonthlyRankingData?.ranking?.map(({ target_date, rank }) => (
        <View key={target_date} style={[layout.spread, layout.ruled]} testID="PastMonthCard">
          <Txt>{target_date}</Txt>
          <Amount value={rank} unit="Place" />
        </View>
      ))}
    </View>
  );
}

export function Ranking({ stageStyle, onBack }: { stageStyle: ViewStyle; onBack: () => void }) {
  const { monthlyRankingData, rankingViewData, overAllRankingData } = useSelector(selectMileage);
  const [showsPast, setShowsPast] = useState(false);
  const [tab, switchTab] = useState(0);
  // Only the first entry of the monthly ranking is read. A missing rank, or a 0, is shown as a
  // dash, and switching tabs does not change it.
  const rank = monthlyRankingData?.ranking?.[0]?.rank;
  // Repeats are taken out for the first tab only; the second shows its list as held. If the chosen
  // list is missing, no rows are drawn.
  const entries = tab === 0 ? withoutRepeats(rankingViewData) : overAllRankingData;

  // The tab is reset too: a member who opened the past months from the second tab comes back to
  // the first, with its list and caption.
  function closePast() {
    setShowsPast(false);
    switchTab(0);
  }

  return (
    <>
      <View>
        <TextLink
          icon={Images.getTrailingIcon}
          text={translate('monthlyPebblemarkTitle')}
          onPress={showsPast ? closePast : onBack}
          testID="btn-milesBack"
        />
      </View>
      <View style={[layout.card, stageStyle, styles.own]}>
        <StageLabel look="detail">{translate('yourRankingTitle')}</StageLabel>
        <StageLabel look="strong" style={sized(40)} testID="ownRank">
          {rank ? getOrdinal(rank) : '-'}
        </StageLabel>
        <StageLabel look="detail">
          {translate(tab === 0 ? 'cumulativePebblemark' : 'monthlyPebblemarkTitle')}
        </StageLabel>
        <StageLabel look="detail">-</StageLabel>
      </View>
      {showsPast ? (
        <PastMonths />
      ) : (
        <View>
          <View style={layout.spread}>
            <Txt look="strong" style={[sized(14), styles.heading]} role="heading" aria-level={2}>
              {translate('allRankings')}
            </Txt>
            <TextLink
              text={translate('yourPastMonthlyResults')}
              onPress={() => setShowsPast(true)}
              testID="btn-pastResults"
            />
          </View>
          <LoyalityTabs
            titles={[translate('Rankings'), translate('all')]}
            active={tab}
            switchTab={switchTab}
          />
          {entries?.map((entry, index) => (
            <RankingCard key={index} {...entry} />
          ))}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  own: { marginVertical: 0, gap: 0 },
  heading: { marginVertical: 16 },
  rank: { minWidth: 40, alignItems: 'center' },
});
