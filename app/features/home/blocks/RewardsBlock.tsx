/*
 * Places a sign-in banner for guests above the loyalty rewards, and draws nothing where the tenant
 * setting is off. The rewards come from the block's own fields, while the banner's content is
 * looked up among the other blocks of the page.
 */
import { useSelector } from 'react-redux';

import { LoginManager } from '@/auth/LoginManager';
import { CleanLoyaltyRewards } from '@/features/rewards';
import type { CmsEntry } from '@/records/cms';
import { componentNames } from '@/routes/names';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';

import { SignInBannerComponent } from './SignInBannerComponent';

interface Props {
  block: CmsEntry;
  blocks: CmsEntry[];
  tabToNavigateAfterLogin?: string;
}

/** The rewards programme, in the countries that have it. Guests are first invited to sign in. */
export function RewardsBlock({ block, blocks, tabToNavigateAfterLogin }: Props) {
  const hasProgramme = useTenantValue('componentOptions.app.home.showZALoyaltyRewards', false);
  const loggedIn = useSelector(selectIsLoggedIn);
  if (!hasProgramme) return null;

  // The first block with the banner's title is used. If there is none, its fields are undefined
  // and SignInBannerComponent draws nothing, so guests see the rewards alone. The two buttons
  // differ in the first argument of launchAuthSignIn: false to sign in, true to sign up.
  const banner = blocks.find(({ fields }) => fields?.title === componentNames.signInBanner);
  return (
    <>
      {!loggedIn && (
        <SignInBannerComponent
          bannerFields={banner?.fields}
          onSignInPress={() => void LoginManager.launchAuthSignIn(false, tabToNavigateAfterLogin)}
          onSignUpPress={() => void LoginManager.launchAuthSignIn(true, tabToNavigateAfterLogin)}
        />
      )}
      <CleanLoyaltyRewards response={block.fields} />
    </>
  );
}
