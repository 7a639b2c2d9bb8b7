/*
 * Shows the member's miles in detail, with a card in the stage's style above and the history
 * below. Its links to other views go through setStep, which leaves it to the caller to swap the
 * view. The cards and the history read the mileage slice themselves, so only the style and the
 * step are passed in.
 */
import { View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';

import { TextLink } from '@/components/texts/TextLink';
import { LOYALTY_STEPS } from '@/config/appConstants';
import { useTenantValue } from '@/store/tenant';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { AboutLink, ExpiryLine, UserMilesCard } from '../components/milesCards';
import { layout, sized, StageLabel } from '../components/parts';
import { selectMileage } from '../slices/loyaltyMileageReducer';
import { HistoryHeading, MileHistory } from './history';

interface Props {
  /**
   * Should belong to the same stage that the store holds: StageLabel picks black or white by the
   * stored stage and knows nothing of this style.
   */
  stageStyle: ViewStyle;
  setStep: (step: keyof typeof LOYALTY_STEPS) => void;
}

export function MileDetails({ stageStyle, setStep }: Props) {
  const { userMiles, monthlyRankingData } = useSelector(selectMileage);
  // The link to the ranking is drawn only for a tenant that has this turned on.
  const showAllRanking = useTenantValue('showAllRanking', false);
  return (
    <>
      <View>
        <TextLink
          icon={Images.getTrailingIcon}
          text={translate('summary')}
          onPress={() => setStep(LOYALTY_STEPS.HOME)}
          testID="btn-milesBack"
        />
      </View>
      <View style={[layout.card, stageStyle, { marginVertical: 0 }]}>
        <StageLabel look="strong" style={sized(18)}>
          {userMiles.MilesMemberId}
        </StageLabel>
        <UserMilesCard />
        <View style={layout.spread}>
          <ExpiryLine endsAt={monthlyRankingData?.user?.ends_at} />
          <AboutLink />
        </View>
      </View>
      <View>
        <View style={layout.spread}>
          <HistoryHeading />
          {showAllRanking && (
            <TextLink
              text={translate('viewAllRanking')}
              onPress={() => setStep(LOYALTY_STEPS.RANKING)}
              testID="navigateToRanking"
            />
          )}
        </View>
        <MileHistory />
      </View>
    </>
  );
}
