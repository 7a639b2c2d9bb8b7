import { Skeleton } from '@/components/loading/Skeleton';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { lazyComponent } from '@/components/page/lazyComponent';
import { translate } from '@/utils/language/translation';

import type { Props } from './MileageLoyalty';

const useMembersPage = lazyComponent('miles', () => import('./MileageLoyalty'));

/** The block's height while it loads, so that what stands below does not move. */
const USUAL_HEIGHT = 680;

/** The member's page, fetched when first drawn: only one country's members ever see it. */
export function MilesBlock(props: Props) {
  const { Loaded, hasFailed, retry } = useMembersPage();
  if (Loaded) return <Loaded {...props} />;
  if (!hasFailed) return <Skeleton height={USUAL_HEIGHT} borderRadius={8} />;
  return (
    <RetryNotice testID="btn-retryMiles" text={translate('pageNotLoadedHeader')} onRetry={retry} />
  );
}
