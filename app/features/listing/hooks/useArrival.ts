import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { shallowEqual, useDispatch, useSelector } from 'react-redux';

import { clearPLPNavigationParamData, selectMenuState } from '@/features/menu';
import type { AddedWithOptions } from '@/features/product';
import { selectLookedAt } from '@/store/selectors';
import type { RootState } from '@/store/types';
import Utils from '@/utils/Utils';

import { hasMenu, isLink, type ListingParams } from '../rules/links';
import type { ScrollWish } from '../rules/rows';
import { selectOrderKey, selectSituation } from '../selectors';
import {
  followLink,
  hasExpired,
  navigateToSelectOrderType,
  type Prompt,
} from '../steps/followLink';
import { showToastForAutoDetect } from '../steps/localisationMessage';
import { findClosure } from '../steps/storeStatus';

export interface ListingRoute {
  route: { params?: ListingParams };
  navigation: Pick<NavigationProp<ParamListBase>, 'isFocused' | 'replaceParams'>;
}

interface Screen extends ListingRoute {
  isFocused: boolean;
  scrollTo: (wish: ScrollWish) => void;
  offerAddOns: (added: AddedWithOptions) => void;
  tell: (message: string) => void;
  tellPlace: (message: string) => void;
  mayChangeBasket: () => Promise<boolean>;
}

/** Acts on the link or the parameters with which the menu is opened, and tells of a closed store. */
export function useArrival({ route: { params }, navigation, isFocused, ...screen }: Screen) {
  const dispatch = useDispatch();
  const situation = useSelector(selectSituation, shallowEqual);
  const orderKey = useSelector(selectOrderKey);
  const navigationPath = useSelector((state: RootState) => selectMenuState(state).navigationPath);
  const [prompt, setPrompt] = useState<Prompt>();
  const [isBrowsing, setIsBrowsing] = useState(false);
  const [link, setLink] = useState<ListingParams>();
  const [failedLink, setFailedLink] = useState<ListingParams>();
  const newestLink = useRef<ListingParams>(undefined);

  function follow(given: ListingParams) {
    const mayBrowse = situation.mayBrowse || isBrowsing || Boolean(given.fromBrowseGenericMenu);
    const isWanted = () => newestLink.current === given && navigation.isFocused();
    newestLink.current = given;
    setLink(given);
    setFailedLink(undefined);
    void followLink(
      given,
      { ...situation, mayBrowse },
      {
        dispatch,
        isWanted,
        prompt: setPrompt,
        tell: screen.tell,
        scrollTo: (category) => screen.scrollTo({ category }),
        dropLink: () => navigation.replaceParams({}),
        mayChangeBasket: screen.mayChangeBasket,
      },
    )
      .then((outcome) => outcome === 'failed' && isWanted() && setFailedLink(given))
      .finally(() => setLink((running) => (running === given ? undefined : running)));
  }

  const act = useEffectEvent((given: ListingParams) => {
    if (given.fromBrowseGenericMenu) setIsBrowsing(true);
    if (given.isFromPDPError) setPrompt({ kind: 'offline', reason: '' });
    if (given.isOrderDateTimePassed) setPrompt({ kind: 'reschedule' });
    if (given.selectFirstTab) screen.scrollTo({});
    if (given.categoryToScroll) screen.scrollTo({ category: given.categoryToScroll });
    screen.offerAddOns(given);
    const message = showToastForAutoDetect(given);
    if (message) screen.tellPlace(message);
    if (isLink(given)) follow(given);
  });
  const hasParams = Object.values(params ?? {}).some(Boolean);
  const isFollowing = Boolean(link ?? failedLink);
  useEffect(() => {
    if (!params || !hasParams) return;
    const isKnown = params === newestLink.current;
    if (isKnown ? isFollowing : !isFocused) return;
    // A link stays on the route until it has been followed. If the member's session turns out to have
    // ended, the page that says so finds it there. Afterwards a reload must not add its dish again.
    if (isKnown || !isLink(params)) navigation.replaceParams({});
    if (isKnown) newestLink.current = undefined;
    else act(params);
  }, [isFocused, params, hasParams, isFollowing, navigation]);

  // Whoever leaves the menu has given the link up.
  useEffect(() => (isFocused ? () => setFailedLink(undefined) : undefined), [isFocused]);

  // The home page leaves the category of a banner or a tile here, and opens the tab.
  const takeCategory = useEffectEvent(() => {
    const category = navigationPath || Utils.getCategoryURL();
    const productId = Utils.getCategoryItemId();
    if (navigationPath) dispatch(clearPLPNavigationParamData());
    Utils.setCategoryURL('');
    Utils.setCategoryItemId(0);
    Utils.setFromBanner(false);
    if (category && !hasExpired(category)) screen.scrollTo({ category, productId });
  });
  useEffect(() => {
    if (isFocused) takeCategory();
  }, [isFocused, navigationPath]);

  const isLooking = useSelector(selectLookedAt) !== undefined;
  const isBusy = hasParams || link !== undefined || isLooking;
  useEffect(() => {
    if (!isFocused || isBusy) return;
    let isWanted = true;
    void findClosure(dispatch).then((closure) => {
      if (closure && isWanted) setPrompt({ kind: 'offline', ...closure });
    });
    return () => {
      isWanted = false;
    };
  }, [dispatch, isFocused, isBusy, orderKey]);

  // Only when mounted: a customer who closes the chooser comes back here, and must not see it again.
  const showsMenu = isBrowsing || isLooking || hasMenu(situation);
  const greet = useEffectEvent(() => {
    if (showsMenu || isLink(params) || params?.fromBrowseGenericMenu) return;
    if (isFocused) navigateToSelectOrderType();
  });
  useEffect(() => void greet(), []);

  return {
    showsMenu,
    /** A link is taking the order to another store, whose menu is yet to come. */
    isMoving: Boolean((link ?? params)?.storeid),
    retryLink: failedLink && (() => follow(failedLink)),
    prompt,
    closePrompt: () => setPrompt(undefined),
  };
}
