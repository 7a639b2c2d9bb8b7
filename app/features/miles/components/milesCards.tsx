import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { configKeyCatalogue } from '@/config/keys';
import { translate } from '@/utils/language/translation';

import { getFormattedData } from '../rules/dates';
import { progressOf, stageTitleOf } from '../rules/standing';
import { selectMileage } from '../slices/loyaltyMileageReducer';
import { openConfiguredPage } from '../steps/pages';
import { LoyalityProgressBar, LoyalityProgressBarV2 } from './meters';
import { Label, layout, StageLabel, TextLink, WHITE } from './parts';

export const AboutLink = () => (
  <TextLink
    text={translate('aboutPebblemark')}
    color={WHITE}
    onPress={() => openConfiguredPage(configKeyCatalogue.WHAT_IS_PEBBLEMARK_URL)}
    testID="navigateToLoyaltyHome"
  />
);

export const ExpiryLine = ({ endsAt }: { endsAt?: string }) => (
  <StageLabel size={12} bold>
    {translate('expireDate')} {getFormattedData(endsAt)}
  </StageLabel>
);

export function UserMilesCard() {
  const { pickedData, monthlyRankingData } = useSelector(selectMileage);
  const { isTop, percent, needed } = progressOf(pickedData);
  const title = stageTitleOf(pickedData);
  return (
    <View style={layout.centred}>
      <StageLabel size={16} bold style={styles.title} testID="stageTitle">
        {title && `${title} ${translate('level')}`}
      </StageLabel>
      <StageLabel size={40} bold style={styles.miles} testID="currentMiles">
        {pickedData.current_mile}
      </StageLabel>
      <LoyalityProgressBar percent={percent} />
      <View style={styles.columns}>
        <View style={[styles.column, styles.left]}>
          <StageLabel size={18} bold>
            {monthlyRankingData?.user?.total_mile ?? 0}
          </StageLabel>
          <StageLabel>{translate('cumulativeMiles')}</StageLabel>
        </View>
        <View style={styles.column}>
          {isTop && <StageLabel>{translate('congratulationsTopStage')}</StageLabel>}
          {needed !== undefined && (
            <>
              <StageLabel>
                {translate('after')}{' '}
                <StageLabel size={18} bold>
                  {needed}
                </StageLabel>{' '}
                {translate('inMile')}
              </StageLabel>
              <StageLabel>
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
  const { total_mile: totalMiles, ends_at: endsAt } = monthlyRankingData?.user ?? {};
  const { isTop, percent, needed } = progressOf(pickedData);
  return (
    <View style={layout.centred}>
      <View style={[styles.total, styles.miles]}>
        {Boolean(totalMiles) && <StageLabel>{translate('cumulative')}</StageLabel>}
        <StageLabel size={40} bold testID="totalMiles">
          {totalMiles}
        </StageLabel>
        {Boolean(totalMiles) && <StageLabel>{translate('pebblemark')}</StageLabel>}
      </View>
      {Boolean(endsAt) && <ExpiryLine endsAt={endsAt} />}
      <LoyalityProgressBarV2 percent={percent}>
        <Label size={12} bold>
          {isTop && translate('congratulationsTopStage')}
          {Boolean(needed) && (
            <>
              {translate('after')}{' '}
              <Label size={16} bold>
                {needed}
              </Label>{' '}
              {translate('milesAt')}
              {pickedData.next_stage?.name} {translate('member')}
            </>
          )}
        </Label>
      </LoyalityProgressBarV2>
      <AboutLink />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { minHeight: 22, marginTop: 8 },
  miles: { minHeight: 56 },
  total: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  columns: { flexDirection: 'row', alignSelf: 'stretch' },
  column: { flex: 1, justifyContent: 'center', paddingHorizontal: 4 },
  left: { borderRightWidth: 1, borderColor: WHITE },
});
