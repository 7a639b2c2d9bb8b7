/*
 * Supplies an account page with its start-up effects, its message count and its list of rows. The
 * tenant's settings steer all three: they pick the route that is stored, whether messages are
 * counted and which rows appear. The count and the open function that useMessages returns have the
 * shape that useRows takes, where they become the badge and the action of the message row. Row
 * actions end in a pop-up, a page of the stack, a web page or the message list.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useAttempt } from '@/components/hooks/useAttempt';
import { COMMUNICATION_PREFERENCE, MOBILE_ANDROID, MOBILE_IOS } from '@/config/appConstants';
import { configKeyCatalogue as keys } from '@/config/keys';
import { config } from '@/config/reader';
import { sharedConstants } from '@/config/sharedConstants';
import { getContentCall } from '@/content/home/actions';
import { setNavigatedFromFindAVyn } from '@/features/stores';
import { marketing } from '@/platform/marketing';
import { popUpNavigation, stackNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { PopUpName } from '@/routes/params';
import { answerTo } from '@/store/answerTo';
import { setNavigateToAction } from '@/store/appState';
import { selectIsLocalized } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { getContentFulObject } from '@/utils/cms/cmsQueries';
import { getContentCardCount } from '@/utils/cms/contentCards';
import { translate } from '@/utils/language/translation';

import { selectBasic } from '../selectors';
import { preferences } from '../slices';

export function useVisit(): void {
  const dispatch = useDispatch();
  const localized = useSelector(selectIsLocalized);
  const { isAccountTab } = useTenant().componentOptions.app.account;
  useEffect(() => {
    // The tenant may show the account as a tab or as a page of the stack, so the stored route name
    // has to follow the same setting.
    dispatch(setNavigateToAction(isAccountTab ? tabNavigation.Account : stackNavigation.Account));
  }, [dispatch, isAccountTab]);

  // The bars and the greeting are blocks of the home page.
  useEffect(() => {
    const contentFull = {
      content_type: sharedConstants.landingPage,
      'fields.channel': 'app',
      include: '5',
    };
    const userParams = { loggedIn: true, localized };
    // A change of localized runs this effect again, so the blocks are fetched anew with the new
    // value.
    dispatch(getContentCall({ object: getContentFulObject(), contentFull, userParams }));
  }, [dispatch, localized]);
}

/** The list of messages, and how many wait there; counted anew whenever the rows are in front. */
export function useMessages() {
  const { showContentCards, showCardsCountAlways } = useTenant().componentOptions.app.account;
  const [isOpen, setIsOpen] = useState(false);
  const [count, setCount] = useState(0);
  // Opening the list makes this false and closing it makes it true again. That flip, like a return
  // of focus, is what runs the effect below another time.
  const isInFront = useIsFocused() && !isOpen;
  const isFirstCount = useRef(true);
  useEffect(() => {
    if (!showContentCards || !isInFront) return;
    // The second argument can be true for the first count only. The ref is cleared right after the
    // call, and being a ref it causes no extra render.
    getContentCardCount(setCount, showCardsCountAlways && isFirstCount.current);
    isFirstCount.current = false;
  }, [showContentCards, showCardsCountAlways, isInFront]);

  function open() {
    marketing.launchContentCards();
    setIsOpen(true);
  }
  return { count, isOpen, open, close: () => setIsOpen(false) };
}

function preferencesAddress(maskedId: string): string {
  // Whatever is not Android counts as iOS here, a browser included.
  const source = Platform.OS === 'android' ? MOBILE_ANDROID : MOBILE_IOS;
  const page = `${config(keys.APP_UI_URL)}${COMMUNICATION_PREFERENCE}`;
  // The id is escaped because characters such as + and & have a meaning of their own in a query:
  // "a+b" goes out as "a%2Bb".
  return `${page}/true?id=${encodeURIComponent(maskedId)}&src=${source}`;
}

export interface Row {
  /** Also the key of its text. */
  id: string;
  open: () => void;
  badge?: number;
}

export function useRows(messages: { count: number; open: () => void }): Row[] {
  const dispatch = useDispatch();
  const { componentOptions, isUberServiceableEnabled } = useTenant();
  const { account, more } = componentOptions.app;
  const { id: customerId = '' } = useSelector(selectBasic);
  const { run } = useAttempt();

  function openAddresses() {
    if (account.addressText === 'addressPlaceHolder') dispatch(setNavigatedFromFindAVyn(false));
    navigation.navigate(stackNavigation.AddressComponent);
  }

  const openPreferences = () =>
    void run(async (isWanted) => {
      // The web page is given a masked id, which has to be fetched first with the plain one.
      const payload = { customerId, appKey: config(keys.VYN_APP_API_KEY) };
      const masked = await answerTo<string>(
        dispatch,
        preferences.actions.fetchMaskedCustomerId(payload),
      );
      // Asked after the wait, because the answer may arrive when it is no longer wanted, and
      // opening a page then would take the customer by surprise.
      if (!masked.ok || !isWanted()) return;
      navigation.navigate('WebGenericComponent', {
        externalurl: preferencesAddress(masked.response),
        title: translate('communicationPreferences').toUpperCase(),
        hideheader: false,
      });
    });

  const popUp = (id: string, route: PopUpName) => ({
    id,
    open: () => navigation.navigateToPopup(route),
  });
  // The order here is the order on the page. The first item of each pair is judged by truthiness,
  // so a missing setting hides the payment row but shows the order history, whose test is negated.
  const rows: [isShown: unknown, Row][] = [
    [account.showContentCards, { id: 'message', open: messages.open, badge: messages.count }],
    [
      !more.showOrderHistoryInHeaderSection,
      popUp('orderhistory', popUpNavigation.ModalOrderHistory),
    ],
    [!isUberServiceableEnabled, popUp('myFavorite', popUpNavigation.ModelFavouriteMenu)],
    [
      account.showMyPaymentMethods,
      popUp('myPaymentMethods', popUpNavigation.ModalMyPaymentMethods),
    ],
    [true, { id: account.addressText, open: openAddresses }],
    [
      componentOptions.web.accountPage.preferenceCenter,
      { id: 'communicationPreferences', open: openPreferences },
    ],
    [true, popUp('accoundSetting', popUpNavigation.ModalAccountSettings)],
  ];
  return rows.filter(([isShown]) => isShown).map(([, row]) => row);
}
