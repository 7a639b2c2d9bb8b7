/*
 * Turns the member's coupons into deals, groups them into titled sections and draws each as a grid
 * of cards. Above them a banner leads to the exclusive menu. Coupons and the time enter through
 * hooks, so the sections are worked out afresh on each render and no copy is kept in state.
 */
import { Fragment } from 'react';
import { TouchableOpacity } from 'react-native';

import { useNow } from '@/components/hooks/useNow';
import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { translate } from '@/utils/language/translation';
import { write } from '@/utils/time/written';

import { CouponsNotice } from '../components/CouponsNotice';
import { DealCard, DealGrid, MenuBanner } from '../components/DealCard';
import { Page, SectionTitle } from '../components/page';
import { Picture } from '../components/Picture';
import { useRewardsContentfulImages } from '../pictures';
import { type Deal, mapCouponsToDeals, sectionsOf } from '../rules/deals';
import { usePrivateCoupons } from '../usePrivateCoupons';
import { openProduct } from '../waysOn';

/** The deals that the programme has granted the member, under the way to the exclusive menu. */
export function MyDealsContainer() {
  const held = usePrivateCoupons();
  const pictures = useRewardsContentfulImages();
  const sections = sectionsOf(mapCouponsToDeals(held.coupons, useNow()));
  // The banner is the whole content of the button to the exclusive menu, so without a picture
  // address the button is left out too.
  const banner = pictures.rewardsSecretMenuEarlyAccessCardUri;

  // Gives the label and the tag for a deal that can no longer be used, and undefined for one that
  // can. Expiry is tested first, so a deal both expired and used is shown as expired.
  function whyOver({ isExpired, isUsed }: Deal) {
    if (isExpired) {
      const tag = <Picture uri={pictures.rewardsUnavailableTagUri} width={100} height={30} />;
      return { label: translate('rewardExpired'), tag };
    }
    const tag = <Picture uri={pictures.rewardsUsedTagUri} width={41} height={24} />;
    return isUsed ? { label: translate('rewardUsed'), tag } : undefined;
  }

  // A deal without a code takes its index as the key, and one without an end date shows a dash
  // after the word for "ends".
  return (
    <Page title={translate('myDeals')} testID="page-myDeals">
      <SectionTitle title={translate('earlyAccess')} />
      {Boolean(banner) && (
        <TouchableOpacity
          activeOpacity={0.8}
          onPress={() => navigation.navigate(stackNavigation.ExclusivePartnerMenu)}
          accessibilityRole="button"
          aria-label={translate('exclusivePartnerMenu')}
          testID="btn-earlyAccess"
        >
          <MenuBanner uri={banner} />
        </TouchableOpacity>
      )}
      <CouponsNotice {...held} />
      {sections.map(({ titleKey, deals }) => (
        <Fragment key={titleKey}>
          <SectionTitle title={translate(titleKey)} />
          <DealGrid>
            {deals.map((deal, index) => (
              <DealCard
                key={deal.code ?? index}
                title={deal.itemName || translate('vynDeals')}
                item={deal.itemDetails[0]}
                endText={`${translate('ends')} ${deal.end ? write(deal.end, 'dealDate') : '-'}`}
                over={whyOver(deal)}
                onPress={() => openProduct(deal.code, deal.itemDetails)}
                testID={`deal-${deal.code}`}
              />
            ))}
          </DealGrid>
        </Fragment>
      ))}
    </Page>
  );
}
