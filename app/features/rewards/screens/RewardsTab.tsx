/*
 * Draws either the invitation to join or, for a member, the dashboard, missions and rewards in one
 * scrolling page. Membership, feed and story come from a single hook, and the sections receive the
 * same bundle of props. Three refs let the page scroll to the rewards: one for the scroll view,
 * one for the section's last known position and one for whether the scroll is still wanted. They
 * are refs because none of them changes what is drawn.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useGetContent } from '@/content/home/useGetContent';
import { getDispositionComponent } from '@/features/orderType';
import type { MarketingSdk } from '@/platform/marketing';
import type { CmsEntry } from '@/records/cms';
import { tabNavigation } from '@/routes/names';
import { useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';

import { HeroComponent } from '../components/HeroComponent';
import {
  MonthlyMissionsComponent,
  MyRewardsComponent,
  SpecialMissionsComponent,
} from '../components/missions';
import { NeedHelpSection } from '../components/NeedHelpSection';
import { NudgesComponent } from '../components/NudgesComponent';
import { OnboardingModal } from '../components/OnboardingModal';
import { RewardsDashboard } from '../components/RewardsDashboard';
import type { ImageUrls } from '../rules/pictures';
import { useProgramme } from '../useProgramme';
import { takeRewardWish } from '../waysOn';

interface Props {
  brazeInstance: MarketingSdk;
  onVoucherPress: () => void;
  onDealPress: () => void;
  onLoginPress: () => void;
  /** The fields of the home page's rewards entry. */
  response?: object;
  /**
   * These entries are drawn above the scroll view, so they stay in place while the page moves.
   */
  homeContent: CmsEntry[];
  imageUrls: ImageUrls;
}

/** The programme's own page: the invitation to join, or a member's missions and rewards. */
export function RewardsTab(props: Props) {
  const { brazeInstance, onLoginPress, response, homeContent, imageUrls } = props;
  const { isMember, feed, openStory, needsConsent, story } = useProgramme(
    brazeInstance,
    onLoginPress,
  );
  const hasSpecial = useTenantValue('componentOptions.app.home.showZASpecialMissionCards', false);
  const { top } = useSafeAreaInsets();
  // The story and the order bar are in the home page's content, which may not have been loaded yet.
  useGetContent();
  // The image addresses come last, so they win over a field of the same name in the feed.
  const block = { ...feed, imageUrls };

  const page = useRef<ScrollView>(null);
  // The section's distance from the top of its parent. It serves as a scroll offset only because
  // that parent starts at the very top of the scrolled content; padding or another block above it
  // would shift the target.
  const rewardsAt = useRef(0);
  /** While set, the page scrolls to the rewards whenever they have moved. A touch of the page ends it. */
  const isRewardWanted = useRef(false);
  const showRewards = () => page.current?.scrollTo({ y: rewardsAt.current, animated: true });
  // The wish is taken once, on mount. The scroll is left to the layout handler below, since the
  // position may not be known yet.
  useEffect(() => {
    isRewardWanted.current = takeRewardWish();
  }, []);
  // Scrolls at once to the last known position and keeps the wish alive. If the rewards stood at
  // 900 and missions loading above push them to 1200, the layout handler scrolls on to 1200.
  function reveal() {
    isRewardWanted.current = true;
    showRewards();
  }

  return (
    <View style={[styles.page, { paddingTop: top }]} testID="rewards-tab">
      <View style={styles.header}>
        {homeContent.map((entry, index) =>
          getDispositionComponent(entry, index, false, tabNavigation.Home),
        )}
      </View>
      <ScrollView
        ref={page}
        bounces={false}
        showsVerticalScrollIndicator={false}
        onTouchStart={() => (isRewardWanted.current = false)}
      >
        {isMember ? (
          <View style={styles.sections}>
            <RewardsDashboard
              {...block}
              showHeroImage
              onVoucherPress={props.onVoucherPress}
              onDealPress={props.onDealPress}
              onReveal={reveal}
            />
            <NudgesComponent {...block} />
            {hasSpecial && <SpecialMissionsComponent {...block} />}
            <MonthlyMissionsComponent {...block} />
            <View
              onLayout={({ nativeEvent }) => {
                // Recorded even if no scroll is wanted, so that a later reveal knows where to go.
                // It has to come before the check, as showRewards reads it.
                rewardsAt.current = nativeEvent.layout.y;
                if (isRewardWanted.current) showRewards();
              }}
            >
              <MyRewardsComponent {...block} />
            </View>
            <NeedHelpSection {...block} />
          </View>
        ) : (
          <View style={styles.invitation}>
            <HeroComponent {...block} onHeroPress={openStory} needsConsent={needsConsent} />
          </View>
        )}
      </ScrollView>
      <OnboardingModal {...story} response={response} imageUrls={imageUrls} />
    </View>
  );
}

/**
 * The bottom padding belongs to the sections alone; the top has none, which keeps the measured
 * position equal to the scroll offset.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  header: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colors.INACTIVE_GRAY },
  sections: { gap: 24, paddingBottom: 24 },
  invitation: { paddingVertical: 16 },
});
