/*
 * Shows members their dashboard and a nudge, and everybody else an invitation. useProgramme
 * supplies the membership, the marketing feed and the state of the story. Pressing the invitation
 * opens the story, which is rendered beside both branches and so does not depend on which of them
 * is shown.
 */
import { StyleSheet, View } from 'react-native';

import { LoginManager } from '@/auth/LoginManager';
import { marketing } from '@/platform/marketing';
import { stackNavigation } from '@/routes/names';

import { useRewardsImages } from '../pictures';
import { useProgramme } from '../useProgramme';
import { openInRewardsTab, showReward } from '../waysOn';
import { HeroComponent } from './HeroComponent';
import { NudgesComponent } from './NudgesComponent';
import { OnboardingModal } from './OnboardingModal';
import { RewardsDashboard } from './RewardsDashboard';

/**
 * Handed to useProgramme as the way to sign in. It stands outside the component, so it is the same
 * function on each render.
 */
const signIn = () => void LoginManager.launchAuthSignIn(false);

/** The programme on the home page. `response`: the fields of the page's rewards entry. */
export function CleanLoyaltyRewards({ response }: { response?: object }) {
  const { isMember, feed, openStory, needsConsent, story } = useProgramme(marketing, signIn);
  const imageUrls = useRewardsImages();
  // The props that the blocks share. imageUrls comes after the spread, so it wins over a field of
  // that name in the feed.
  const block = { ...feed, imageUrls };
  return (
    <View testID="rewards-block">
      <View style={styles.block}>
        {isMember ? (
          <>
            <RewardsDashboard
              {...block}
              onVoucherPress={() => openInRewardsTab(stackNavigation.MyCollection)}
              onDealPress={() => openInRewardsTab(stackNavigation.MyDeals)}
              onReveal={showReward}
            />
            <NudgesComponent {...block} />
          </>
        ) : (
          <HeroComponent {...block} onHeroPress={openStory} needsConsent={needsConsent} />
        )}
      </View>
      <OnboardingModal {...story} response={response} imageUrls={imageUrls} />
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: 16, paddingVertical: 16 } });
