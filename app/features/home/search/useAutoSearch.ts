import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import { AppState, Platform } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useAttempt } from '@/components/hooks/useAttempt';
import { storeClosedErrorCode } from '@/config/sharedConstants';
import { currentState } from '@/domain/selectors';
import { resetCartReducer } from '@/features/basket';
import { ASAP, confirmOrder } from '@/features/orderType';
import {
  errorOf,
  logLocalisationFinish,
  notAvailableKind,
  resetDisposition,
  setStoreClosedAndOpenTime,
} from '@/features/stores';
import { tabNavigation } from '@/routes/names';
import navigation, { tabInFront } from '@/routes/navigation';
import { useTenantValue } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import { selectAreSettingsKnown } from '../selectors';
import { closedStoresText, localisedText, openingHoursText } from '../texts';
import {
  findLocationCall,
  getNews,
  isUndecided,
  listenForNews,
  setNews,
  stopSearch,
} from './autoSearch';

/** The geolocation error of a device that cannot tell where it is. */
const POSITION_UNAVAILABLE = 2;

const hideModal = () => setNews(undefined);

/** Runs the search while the home page is in front, and carries out what the customer answers. */
export function useAutoSearch(isFocused: boolean, tell: (message: string) => void) {
  const dispatch = useDispatch();
  const isOn = useTenantValue('componentOptions.app.disposition.showNonLocalization', false);
  const hasGenericMenu = useTenantValue('componentOptions.app.plp.showGenericMenu', false);
  const areSettingsKnown = useSelector(selectAreSettingsKnown);
  const news = useSyncExternalStore(listenForNews, getNews);
  const { run, isRunning } = useAttempt();

  useEffect(() => {
    if (!isOn || !isFocused || !areSettingsKnown) return;
    if (currentState().storesReducer.userLocationDenied !== POSITION_UNAVAILABLE) {
      void findLocationCall(dispatch);
    }
    // On iOS the permission is given in the settings, from which the customer comes back.
    const foreground = AppState.addEventListener('change', (state) => {
      if (Platform.OS === 'ios' && state === 'active') void findLocationCall(dispatch);
    });
    return () => {
      foreground.remove();
      // A customer who opens a page above Home ends the search for good; another tab only interrupts it.
      stopSearch(dispatch, tabInFront() === tabNavigation.Home);
    };
  }, [dispatch, isOn, isFocused, areSettingsKnown]);

  const store = news?.ending.kind === 'store' && !news.isMove ? news.ending.store : undefined;
  const needsNoQuestion = store?.service === 'delivery';

  const startOrder = (opensMenu = false) =>
    run(async (isWanted) => {
      if (!news || !store) return;
      const orderType = store.service ?? 'pickup';
      const places = [news.place];
      const confirmed = await confirmOrder(dispatch, { store, orderType, time: ASAP, places });
      hideModal();
      if (!confirmed.ok) {
        const hasClosed = storeClosedErrorCode.includes(confirmed.errorCode ?? '');
        const reason = hasClosed && errorOf(orderType, notAvailableKind(orderType))?.header;
        // An order that the customer has not asked for fails without a message.
        if (reason && !needsNoQuestion) tell(reason);
        return;
      }
      logLocalisationFinish(store, orderType, 'auto');
      if (!isWanted()) return;
      if (!opensMenu) return tell(localisedText(news.place, orderType));
      const toast = { isShowToast: true, selectedDisposition: orderType, storeData: store };
      navigation.navigate(tabNavigation.Order, toast);
    });

  const takeUp = useEffectEvent(() => {
    if (!isUndecided()) hideModal();
    else if (needsNoQuestion) void startOrder();
  });
  useEffect(() => {
    if (news && isFocused) takeUp();
  }, [news, isFocused]);

  function browseGenericMenu() {
    hideModal();
    navigation.navigate(tabNavigation.Order, { isShowToast: false, fromBrowseGenericMenu: true });
  }

  /** No store serves the customer here: the order is given up, and the country's menu tells why. */
  function giveUpOrder() {
    const hours = news?.ending.kind === 'allClosed' && openingHoursText(news.ending.farthest);
    hideModal();
    if (hours) dispatch(setStoreClosedAndOpenTime(hours));
    dispatch(resetDisposition());
    dispatch(resetCartReducer());
    navigation.navigate(tabNavigation.Order, {
      isShowToast: false,
      selectedDisposition: hours ? closedStoresText(hours) : translate('toastNoStoreMsg'),
    });
  }

  return {
    news: isFocused && !needsNoQuestion ? news : undefined,
    isBusy: isRunning,
    hideModal,
    startOrder: () => void startOrder(),
    findVyn: hasGenericMenu ? browseGenericMenu : () => void startOrder(true),
    updateLocation: () => setNews(news && { ...news, isMove: false }),
    giveUpOrder,
  };
}

export type AutoSearch = ReturnType<typeof useAutoSearch>;
