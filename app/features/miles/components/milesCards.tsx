/*
 * Shows the member's miles and the way to the next stage, in two layouts. Both cards read the
 * mileage slice and pass pickedData through progressOf, which gives the bar's percent, the miles
 * still needed and whether the top stage is reached. Texts on the stage's colour go through
 * StageLabel to stay readable, while the words inside the second bar are plain Txt because they
 * stand on the bar's own track.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Txt } from '@/components/texts/Txt';
import { configKeyCatalogue } from '@/config/keys';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { getFormattedData } from '../rules/dates';
import { progressOf, stageTitleOf } from '../rules/standing';
import { selectMileage } from '../slices/loyaltyMileageReducer';
import { openConfiguredPage } from '../steps/pages';
import { LoyalityProgressBar, LoyalityProgressBarV2 } from './meters';
import { layout, sized, StageLabel, StageLink } from './parts';

export const AboutLink = () => (
  <StageLink
    text={translate('aboutPebblemark')}
    onPress={() => openConfiguredPage(configKeyCatalogue.WHAT_IS_PEBBLEMARK_URL)}
    testID="navigateToLoyaltyHome"
  />
);

/**
 * The date may be missing and is handed to getFormattedData as it is. UserMilesCardV2 leaves the
 * whole line out without a date, whereas MileDetails draws it regardless.
 */
export const ExpiryLine = ({ endsAt }: { endsAt?: string }) => (
  <StageLabel look="strong" style={sized(12)}>
    {translate('expireDate')} {getFormattedData(endsAt)}
  </StageLabel>
);

export function UserMilesCard() {
  // The large number comes from pickedData, the cumulative one from the monthly ranking. They are
  // separate records, so one can be there without the other, and a missing total is shown as 0.
  const { pickedData, monthlyRankingData } = useSelector(selectMileage);
  // A needed of undefined leaves out the words on the next stage, but a 0 counts as a value here
  // and is drawn.
  const { isTop, percent, needed } = progressOf(pickedData);
  // Without a title the label stays empty, and its minimum height still holds the line's room.
  const title = stageTitleOf(pickedData);
  return (
    <View style={layout.centred}>
      <StageLabel look="strong" style={styles.title} testID="stageTitle">
        {title && `${title} ${translate('level')}`}
      </StageLabel>
      <StageLabel look="strong" style={[sized(40), styles.miles]} testID="currentMiles">
        {pickedData.current_mile}
      </StageLabel>
      <LoyalityProgressBar percent={percent} />
      <View style={styles.columns}>
        <View style={[styles.column, styles.left]}>
          <StageLabel look="strong" style={sized(18)}>
            {monthlyRankingData?.user?.total_mile ?? 0}
          </StageLabel>
          <StageLabel look="detail">{translate('cumulativeMiles')}</StageLabel>
        </View>
        <View style={styles.column}>
          {isTop && <StageLabel look="detail">{translate('congratulationsTopStage')}</StageLabel>}
          {needed !== undefined && (
            <>
              <StageLabel look="detail">
                {translate('after')}{' '}
                <StageLabel look="strong" style={sized(18)}>
                  {needed}
                </StageLabel>{' '}
                {translate('inMile')}
              </StageLabel>
              <StageLabel look="detail">
                {pickedData.next_stage?.name} {translate('member')}
              </StageLabel>
            </>
          )}
        </View>
      </View>
    </View>
  );
}

export function UserMilesCardV2() {
  const { pickedData, monthlyRankingData } = useSelector(selectMileage);
  // The empty object stands in while there is no ranking or no user in it, so that both values
  // become undefined instead of the destructuring failing.
  const { total_mile: totalMiles, ends_at: endsAt } = monthlyRankingData?.user ?? {};
  // Here a needed of 0 hides the sentence, unlike in UserMilesCard. Boolean turns the number into
  // false, since a bare 0 would itself be drawn as text.
  const { isTop, percent, needed } = progressOf(pickedData);
  return (
    <View style={layout.centred}>
      <View style={[styles.total, styles.miles]}>
        {Boolean(totalMiles) && <StageLabel look="detail">{translate('cumulative')}</StageLabel>}
        <StageLabel look="strong" style={sized(40)} testID="totalMiles">
          {totalMiles}
        </StageLabel>
        {Boolean(totalMiles) && <StageLabel look="detail">{translate('pebblemark')}</StageLabel>}
      </View>
      {Boolean(endsAt) && <ExpiryLine endsAt={endsAt} />}
      <LoyalityProgressBarV2 percent={percent}>
        <Txt look="strong" style={sized(12)}>
          {isTop && translate('congratulationsTopStage')}
          {Boolean(needed) && (
            <>
              {translate('after')} <Txt look="strong">{needed}</Txt> {translate('milesAt')}
              {pickedData.next_stage?.name} {translate('member')}
            </>
          )}
        </Txt>
      </LoyalityProgressBarV2>
      <AboutLink />
    </View>
  );
}

/**
 * The 56 of miles is the line height that sized(40) gives, 40 times 1.4, so the row is as tall
 * without a number as with one.
 */
const styles = StyleSheet.create({
  title: { minHeight: 22, marginTop: 8 },
  miles: { minHeight: 56 },
  total: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  columns: { flexDirection: 'row', alignSelf: 'stretch' },
  column: { flex: 1, justifyContent: 'center', paddingHorizontal: 4 },
  left: { borderRightWidth: 1, borderColor: colors.WHITE },
});
