/*
 * Draws the member's page in one of two layouts from the same mileage state. The first has three
 * steps, home, details and ranking, and shows one at a time; the second puts the card, the tabs
 * and the card linking on a single page. The stage decides the card's colour, and a card chosen in
 * the linking part is reported through `updateSelectedCard`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Txt } from '@/components/texts/Txt';
import { LOYALTY_STEPS } from '@/config/appConstants';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { LoyalityTabsV2 } from '../details/history';
import { MileDetails } from '../details/MileDetails';
import { Ranking } from '../details/Ranking';
import { LoyaltyLinkage } from '../linkage/LoyaltyLinkage';
import type { Selection } from '../rules/cards';
import { stageKeyOf, stageTitleOf } from '../rules/standing';
import { selectMileage } from '../slices/loyaltyMileageReducer';
import { StatusNotice } from './InformationNotification';
import { UserMilesCard, UserMilesCardV2 } from './milesCards';
import { layout, sized, StageLabel, StageLink } from './parts';
import { QRCodeSection } from './QRCodeSection';
import { useMileage } from './useMileage';

const { HOME, MILE_DETAILS, RANKING } = LOYALTY_STEPS;

/**
 * Colours of the first layout, keyed by what `stageKeyOf` returns. A key that is not listed gives
 * undefined, and so no stage colour.
 */
const stageColors: Record<string, string> = {
  regular: colors.RED,
  bronze: colors.BRONZE,
  silver: colors.LIGHT_SILVER,
  gold: colors.GOLD,
  platinum: colors.PLATINUM,
};

export interface Props {
  updateSelectedCard?: (selection: Selection) => void;
  renderV2UI?: boolean;
  /** The second layout's colours, by stage code. */
  colorMapping?: Record<string, string | undefined>;
}

/** The member's page of the miles programme. It does not scroll by itself. */
export default function MileageLoyalty(props: Props) {
  // The empty default lets the second layout look up its colour even when no mapping was passed.
  const { updateSelectedCard, renderV2UI = false, colorMapping = {} } = props;
  const { userMiles, pickedData } = useSelector(selectMileage);
  // Called here rather than in the QR section, so the hook stays mounted while the steps change,
  // and both layouts share its result.
  const memberCode = useMileage();
  // Local state: the page opens at home each time it is mounted. The second layout ignores it.
  const [step, setStep] = useState<keyof typeof LOYALTY_STEPS>(HOME);

  const { MilesMemberId } = userMiles;
  const stageTitle = stageTitleOf(pickedData);
  const backgroundColor = (renderV2UI ? colorMapping : stageColors)[stageKeyOf(pickedData)];
  const stageStyle = { backgroundColor };
  // This and the linkage are only elements until a branch places them. In the first layout both
  // unmount when the member leaves home, and lose any state of their own.
  const qrCode = <QRCodeSection {...memberCode} renderV2UI={renderV2UI} />;
  const linkage = <LoyaltyLinkage renderV2UI={renderV2UI} onSelect={updateSelectedCard} />;

  // `Boolean` and the comparison with '' below keep an empty value from being rendered as such:
  // React Native refuses bare text outside a text component.
  if (renderV2UI) {
    return (
      <View style={styles.block}>
        <View style={[layout.card, stageStyle]}>
          <View style={styles.panel}>
            {Boolean(MilesMemberId) && (
              <Txt look="detail">
                {translate('memberCardIdLabel')}{' '}
                <Txt look="strong" style={sized(20)} testID="memberNumber">
                  {MilesMemberId}
                </Txt>
              </Txt>
            )}
            {stageTitle !== '' && (
              <Txt look="strong" style={sized(14)} testID="stageTitle">
                {stageTitle} {translate('level')}
              </Txt>
            )}
            {qrCode}
          </View>
          <UserMilesCardV2 />
          <StatusNotice />
        </View>
        <LoyalityTabsV2 />
        {linkage}
      </View>
    );
  }

  // Ranking leads back to the details, not to home. The notice in this layout belongs to home, so
  // its timer does not run during the other two steps.
  return (
    <View style={styles.block}>
      {step === MILE_DETAILS && <MileDetails stageStyle={stageStyle} setStep={setStep} />}
      {step === RANKING && <Ranking stageStyle={stageStyle} onBack={() => setStep(MILE_DETAILS)} />}
      {step === HOME && (
        <>
          <View style={[layout.card, stageStyle]}>
            <StageLabel look="strong" style={[sized(18), styles.number]} testID="memberNumber">
              {MilesMemberId}
            </StageLabel>
            {qrCode}
            <UserMilesCard />
            <View style={layout.centred}>
              <StageLink
                text={translate('viewDetails')}
                onPress={() => setStep(MILE_DETAILS)}
                testID="navigate-to-miles-details"
              />
            </View>
            <StatusNotice />
          </View>
          {linkage}
        </>
      )}
    </View>
  );
}

/**
 * `minHeight` holds the line open while there is no member number yet, so the card does not jump
 * when it arrives.
 */
const styles = StyleSheet.create({
  block: { alignSelf: 'stretch', backgroundColor: colors.WHITE },
  number: { minHeight: 25 },
  panel: {
    alignItems: 'center',
    gap: 10,
    padding: 12,
    borderRadius: 8,
    backgroundColor: colors.WHITE,
  },
});
