import { useIsFocused } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';

import { ContentLoader } from '@/components/loading/ContentLoader';
import { flexibleComponentElements as kinds, templateColors } from '@/config/appConstants/content';
import FlexibleToutComponent from '@/content/flexible/tout/FlexibleToutComponent';
import { useGetContent } from '@/content/home/useGetContent';
import { selectIsContentLoading, selectIsMenuLoading } from '@/content/selectors';
import { useGetFlexibleContentPageUseCase } from '@/domain/flexibleContent';
import { selectBasket, selectIsLocalized, selectIsLoggedIn } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import { promosandrewards } from '@/store/tenant/actions';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { offersStyles } from '../card/offersStyles';
import { PageNotLoaded } from '../info/pieces';
import { RewardsBody } from '../revised/RewardsBody';
import { provideBasket } from '../steps/lists';
import { DispositionHeader } from './DispositionHeader';

/** So long after a sign-in the basket, too, belongs to the member. */
const AFTER_SIGN_IN_MILLIS = 2300;

/** While the page is there, choosing a store leads back to it, also after a choice that was given up. */
function usePromosAndRewards(isFocused: boolean): void {
  const dispatch = useDispatch();
  useEffect(() => {
    if (isFocused) dispatch(promosandrewards(true));
  }, [dispatch, isFocused]);
  useEffect(() => () => void dispatch(promosandrewards(false)), [dispatch]);
}

/** Reads everything anew, once, for a guest who signs in here. */
function useSignInRefresh(): void {
  const client = useQueryClient();
  const loggedIn = useSelector(selectIsLoggedIn);
  const isDone = useRef(loggedIn);
  useEffect(() => {
    if (!loggedIn || isDone.current) return;
    const timer = setTimeout(() => {
      isDone.current = true;
      void client.resetQueries();
    }, AFTER_SIGN_IN_MILLIS);
    return () => clearTimeout(timer);
  }, [loggedIn, client]);
}

/** Makes the basket without which a store's deals cannot be listed. */
function useBasketForDeals(isWanted: boolean) {
  const lacksBasket = !useSelector(selectBasket)?.id;
  const [outcome, setOutcome] = useState<'ready' | 'failed'>();
  const provide = () =>
    void provideBasket().then((isReady) => setOutcome(isReady ? 'ready' : 'failed'));
  useEffect(() => {
    if (isWanted && lacksBasket) provide();
  }, [isWanted, lacksBasket]);
  return {
    isAwaited: isWanted && lacksBasket && !outcome,
    hasFailed: lacksBasket && outcome === 'failed',
    provide,
  };
}

const LocalizeMessage = () => (
  <FlexibleToutComponent
    module={{
      backgroundColor: templateColors.light,
      foregroundColor: templateColors.red,
      column1: [
        { contentType: kinds.PICTOGRAM, icon: Images.setLocation },
        { contentType: kinds.HEADLINE, text: translate('setLocation') },
        { contentType: kinds.TEXT, plaintextBody: translate('exclusivePromosAvailable') },
      ],
      column2: [
        {
          contentType: kinds.CTA,
          ctaText: translate('shareLocation'),
          urlApp: '/disposition',
          ctaType: 'Secondary',
        },
      ],
    }}
  />
);

/** The revised promotions page, which marketing puts together in the CMS. */
export function RewardComponent({ isTab = false }: { isTab?: boolean }) {
  useGetContent();
  useSignInRefresh();
  const isFocused = useIsFocused();
  usePromosAndRewards(isFocused);
  const isLocalized = useSelector(selectIsLocalized);
  const isForEveryone = useTenantValue(
    'componentOptions.coupons.showOnlineCouponsNonLocalizedUsers',
    false,
  );
  const isContentLoading = useSelector(selectIsContentLoading);
  const isMenuLoading = useSelector(selectIsMenuLoading);
  const page = useGetFlexibleContentPageUseCase('promo-landing-page');
  const basket = useBasketForDeals(isFocused && isLocalized);

  function body() {
    // Only in front: another page above this one may load the same slices, and drawing the loader here
    // would lose the customer's place in the list.
    const waits = isFocused && (isContentLoading || isMenuLoading);
    if (waits || basket.isAwaited || (!page.data && page.isFetching))
      return <ContentLoader loaderCount={10} barCount={3} barHeight={150} />;
    if (!isLocalized && !isForEveryone) return <LocalizeMessage />;
    if (basket.hasFailed) return <PageNotLoaded onRetry={basket.provide} />;
    if (!page.data) return <PageNotLoaded onRetry={() => void page.refetch()} />;
    return page.data.modules.length > 0 && <RewardsBody modules={page.data.modules} />;
  }

  return (
    <SafeAreaView edges={isTab ? ['top'] : []} style={offersStyles.page}>
      <DispositionHeader />
      {body()}
    </SafeAreaView>
  );
}
