/*
 * Draws the page of one store from what useStoreDetails knows of it. ModalStoreDetails picks
 * between a skeleton, a notice and the page proper; StorePage shows what is known at once and adds
 * hours, amenities and channels when the details are in. The status goes from the same hook
 * through useStoreState to the order button, whose presses useOrderStart handles. Failures of
 * details and status are kept apart, but share one retry, which repeats only what has failed.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Skeleton } from '@/components/loading/Skeleton';
import { PageNotice } from '@/components/messages/PageNotice';
import { PassingToast } from '@/components/messages/PassingToast';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { SectionHeading } from '@/components/page/SectionHeading';
import { BrandMark } from '@/components/pictures/BrandMark';
import { Txt } from '@/components/texts/Txt';
import { LoyaltyCrmSignupComponent } from '@/content/signUp/LoyaltyCrmSignupComponent';
import type { SignUpContent } from '@/records/homePage';
import { componentNames } from '@/routes/names';
import type { ScreenProps } from '@/routes/screen';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { scaledHeight } from '@/theme/scale';
import { getIdFromContentful } from '@/utils/cms/cmsQueries';
import { translate, useLanguage } from '@/utils/language/translation';

import { DeliveryChannels } from '../components/details/DeliveryChannels';
import { HoursBlock } from '../components/details/HoursBlock';
import { OrderButton } from '../components/details/OrderButton';
import { StoreAmenities } from '../components/details/StoreAmenities';
import { StoreLinks } from '../components/details/StoreLinks';
import { StoreMap } from '../components/details/StoreMap';
import { StoreSkeleton } from '../components/details/StoreSkeleton';
import { FavouriteHeart } from '../components/FavouriteHeart';
import { StoreAddress } from '../components/StoreAddress';
import { AvailableServices } from '../components/StoreServices';
import { StoreStatus } from '../components/StoreStatus';
import type { StoreDetailsParams } from '../links';
import { delivers, nameOf, ofApp } from '../rules/storePage';
import { setNavigatedFromFindAVyn } from '../screenActions';
import { useStoreState } from '../useStoreState';
import { useOrderStart } from './useOrderStart';
import { useStoreDetails } from './useStoreDetails';

/**
 * Stands in for missing params. Such a page has neither card nor link and is known only once
 * details with an id are there.
 */
const NO_PARAMS: StoreDetailsParams = {};
/** Room for one line of text, so that nothing below moves when the status comes. */
const STATUS_HEIGHT = 24;

/** One store in full: where it is, whether it is open, what it offers, and the way to an order. */
export function ModalStoreDetails({ route }: ScreenProps<StoreDetailsParams | undefined>) {
  const params = route.params ?? NO_PARAMS;
  // Needed for the key of StorePage below, and so that a change of language draws this component
  // again.
  const language = useLanguage();
  const page = useStoreDetails(params);
  // Tells a store that does not exist from one that could not be loaded; it matters only after a
  // failure.
  const isUnknown = useSelector(
    ({ storesReducer }: RootState) => storesReducer.isRestaurantUnknown,
  );
  const dispatch = useDispatch();
  // Runs at each return to the page and not just on mount, because starting an order sets this
  // flag to false. The callback is memoised, as a new one on each render would run the effect each
  // time.
  useFocusEffect(
    useCallback(() => {
      dispatch(setNavigatedFromFindAVyn(true));
    }, [dispatch]),
  );

  // Being known comes before having failed: a card's store stays on the page when its details
  // fail, and StorePage then shows a smaller notice in place of the hours.
  if (!page.isKnown) {
    // This also covers the first render, when the request has not yet changed the state.
    if (!page.hasFailed) return <StoreSkeleton />;
    // There is no retry here, as asking again for a store that does not exist would bring the same
    // answer.
    if (isUnknown) {
      return (
        <PageNotice
          picture={Images.locationError}
          title={translate('storeUnknownHeader')}
          text={translate('storeUnknownDescription')}
        />
      );
    }
    return (
      <PageNotice
        picture={Images.noInternetConnection}
        title={translate('storeNotLoadedHeader')}
        text={translate('storeNotLoadedDescription')}
        onRetry={page.retry}
        retryTestID="btn-retryStore"
      />
    );
  }
  // The key mounts the page anew when the language changes, so that no part keeps texts of the old
  // one. State inside it, such as an open message, is lost with that.
  return <StorePage key={language} page={page} params={params} />;
}

interface PageProps {
  page: ReturnType<typeof useStoreDetails>;
  params: StoreDetailsParams;
}

/**
 * Here the store is known at least in part. Fields that come only with the details may be missing,
 * so each block either waits for them or has a fallback.
 */
function StorePage({ page, params }: PageProps) {
  const { store, isLoading, hasFailed, hasStatusFailed, retry } = page;
  const name = nameOf(store);
  // Undefined while the status is not known, which leaves the button's isOpen undefined too:
  // neither open nor closed.
  const state = useStoreState(store);
  const orderStart = useOrderStart(page, params);
  // The heart sets the message, the toast shows it, and onOver empties it again. Both need it, so
  // it is held here.
  const [message, setMessage] = useState('');
  // A tenant that does not set this value gets no delivery channels.
  const hasChannels = useTenantValue('componentOptions.app.storeSearch.showOutboundInRDP', false);

  // The status line has three cases: a skeleton while the status is awaited, and StoreStatus once
  // it is known or has failed. The hours show only when the details are neither loading nor
  // failed; otherwise an empty list would pass for a store without hours. Channels need both the
  // tenant's setting and a store that delivers. The map is left out while there is no location.
  return (
    <View style={styles.page}>
      <ScrollView bounces={false} contentContainerStyle={styles.content}>
        {store.location && <StoreMap store={store} />}
        <BrandMark height={MARK_HEIGHT} style={styles.mark} />
        <View style={styles.body}>
          <View>
            <View style={styles.title}>
              <Txt look="title" style={styles.name} testID="txt-modalStoreName">
                {name}
              </Txt>
              <FavouriteHeart store={store} name={name} onChange={setMessage} />
            </View>
            <StoreAddress store={store} testID="txt-modalStoreAddress" />
          </View>
          {state || hasStatusFailed ? (
            <StoreStatus store={store} />
          ) : (
            <Skeleton width="50%" height={STATUS_HEIGHT} />
          )}
          <AvailableServices
            channels={ofApp(store.availableServicesPerChannel)}
            collections={ofApp(store.availableCollectionPoints).map((entry) => ({
              service: entry.service,
              points: entry.collectionPoints,
            }))}
          />
          <StoreLinks store={store} />
          <OrderButton
            isOpen={state?.isOpen}
            hasFailed={hasStatusFailed}
            onRetry={retry}
            {...orderStart}
          />
          {hasFailed && (
            <RetryNotice
              text={translate('storeNotLoadedDescription')}
              onRetry={retry}
              testID="btn-retryStore"
            />
          )}
          {!isLoading && !hasFailed && (
            <>
              <View>
                <SectionHeading title={translate('hoursCap')} testID="txt-hoursCap" />
                <HoursBlock
                  title={translate('tradingHours')}
                  hours={store.availableTradingHours ?? []}
                  timeZone={store.timeZone}
                />
                <HoursBlock
                  title={translate('deliveryHours')}
                  hours={store.availableDeliveryHours ?? []}
                  timeZone={store.timeZone}
                />
              </View>
              <StoreAmenities amenities={store.amenities} />
              {hasChannels && delivers(store) && <DeliveryChannels store={store} />}
            </>
          )}
        </View>
        <SignUpBlocks />
      </ScrollView>
      <PassingToast message={message} onOver={() => setMessage('')} style={styles.toast} />
    </View>
  );
}

/** Invitations to the chain's programme, as the home page has them. */
function SignUpBlocks() {
  // The selector hands over the list as the slice holds it. Filtering in here would make a new
  // array on each call and draw the component again at every change of the store.
  const entries = useSelector(
    ({ contentReducer }: RootState) => contentReducer.response.homeContentfulResp,
  );
  // The home page may not have been loaded, and then nothing is shown. Only entries with the id of
  // the sign-up component are kept, since the list holds the other parts of the home page too.
  return (entries ?? [])
    .filter((entry) => getIdFromContentful(entry) === componentNames.crmSignUp)
    .map(({ sys, fields }) => (
      <LoyaltyCrmSignupComponent key={sys?.id} response={fields as SignUpContent} />
    ));
}

/**
 * Used in StorePage above, which is fine because that runs only after the whole module has been
 * evaluated. The negative margin below takes half of it, so a mark of 28 is pulled up by 14 and
 * sits across the lower edge of the map.
 */
const MARK_HEIGHT = scaledHeight(28);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  content: { flexGrow: 1 },
  mark: { alignSelf: 'flex-start', marginTop: -MARK_HEIGHT / 2, marginLeft: 16 },
  body: { gap: 20, padding: 16, paddingBottom: 32 },
  title: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  name: { flexShrink: 1 },
  // On the map: at the foot it would lie on the button that starts the order.
  toast: { top: 12, bottom: 'auto' },
});
