/*
 * Puts the menu's screen together from hooks that fetch and decide, and from one body that shows
 * the outcome. useArrival deals with the route's parameters and says whether there is a menu to
 * show; only then does useMenu get to work, and its sections go to the list. The wish to scroll is
 * shared state: arrival, unlocking and the list itself can all set it. Focus runs through nearly
 * everything, because the screen can stay mounted while another is in front.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { useTimedMessage } from '@/components/hooks/useTimedMessage';
import { BRAZE_CONTENT_CARDS_LOCATION } from '@/config/appConstants';
import { useContentCards } from '@/content/contentCards/useContentCards';
import { selectMenuState } from '@/features/menu';
import { useTenant, useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';

import { EditModelComponent } from '../components/EditModelComponent';
import { Messages } from '../components/Messages';
import { ChooseStore, MenuNotLoaded, MenuSkeleton } from '../components/NoMenu';
import { OrderBars } from '../components/OrderBars';
import { ProductSectionListComponent } from '../components/ProductSectionListComponent';
import { Prompts } from '../components/Prompts';
import { SearchResults } from '../components/SearchResults';
import { AddOns } from '../components/suggestions';
import { type ListingRoute, useArrival } from '../hooks/useArrival';
import { useMenuCards } from '../hooks/useMenuCards';
import { useIsPast } from '../hooks/useIsPast';
import { useMenu } from '../hooks/useMenu';
import { useVisit } from '../hooks/useVisit';
import type { ScrollWish } from '../rules/rows';
import { SecretMenuBannerComponent } from '../secretMenu/SecretMenuBannerComponent';
import { onClickUnlock } from '../secretMenu/unlock';
import { UnlockCountdown } from '../secretMenu/UnlockCountdown';
import { useSecretBanner } from '../secretMenu/useSecretBanner';
import { selectUIFlags } from '../selectors';

const PLACE_MILLIS = 4500;
const FLAGS_MILLIS = 4000;

/** The new cards wait for their flags; when those fail or are late, classic ones show. */
function useAwaitsFlags(): boolean {
  const hasNewCards = useTenantValue('componentOptions.PlpProductCard.newProductCard', false);
  const areLate = useIsPast(FLAGS_MILLIS);
  // All four conditions must hold for the wait to go on, so it ends with the flags, with an error
  // or after 4 seconds, whichever comes first. Without the new cards there is no wait.
  return useSelector(
    (state: RootState) =>
      hasNewCards && !areLate && !selectUIFlags(state) && !state.PlpUIFlagsReducerContent.error,
  );
}

/** The store's menu by category, on the Order tab. */
export function PLPComponent({ route, navigation }: ListingRoute) {
  const isFocused = useIsFocused();
  const isSearching = useSelector((state: RootState) => selectMenuState(state).isSearching);
  const secretUrl = useTenant().mobilesecretmenuname;
  const [wish, setWish] = useState<ScrollWish>();
  const [message, tell] = useState('');
  const [place, tellPlace] = useTimedMessage(PLACE_MILLIS);
  const [isUnlocking, setIsUnlocking] = useState(false);

  // Has to come before useArrival, which is given its offerAddOns and mayChangeBasket.
  const cards = useMenuCards(isFocused, tell);
  const { handlers, currentSelectedItem, offerAddOns } = cards;
  const { showsMenu, isMoving, retryLink, prompt, closePrompt } = useArrival({
    route,
    navigation,
    isFocused,
    scrollTo: setWish,
    offerAddOns,
    tell,
    tellPlace,
    mayChangeBasket: cards.mayChangeBasket,
  });
  const { status, sections, load, retry } = useMenu(isFocused && showsMenu);
  const awaitsFlags = useAwaitsFlags();
  // Requested while the menu loads: if they came later, the dishes would move while somebody presses one.
  const contentCards = useContentCards(BRAZE_CONTENT_CARDS_LOCATION.MENU, false);
  const secretBanner = useSecretBanner(isFocused);
  // The visit gets `load` because a return to the app may find that a category of limited hours is
  // no longer available, and the menu is then loaded again.
  useVisit(isFocused, load);

  // While isUnlocking is set, the countdown replaces the banner. The callback ends that and leads
  // to the secret category; null becomes undefined, since a wish takes no null.
  function unlock() {
    setIsUnlocking(true);
    onClickUnlock(() => {
      setIsUnlocking(false);
      setWish({ category: secretUrl ?? undefined });
    });
  }

  // Link and menu can have failed together, and one button serves both. A menu that did load is
  // not requested again.
  function retryAll() {
    if (status === 'failed') retry();
    retryLink?.();
  }

  // The order of these checks matters. A failed link comes first, so that its button can retry
  // both. Moving comes before the choice of a store, which would otherwise show up in between. A
  // failed menu is reported before the wait for flags, and an empty one only after loading, when
  // no sections means that there really are none.
  function body() {
    if (retryLink) return <MenuNotLoaded onRetry={retryAll} />;
    if (isMoving) return <MenuSkeleton />;
    if (!showsMenu) return <ChooseStore />;
    if (status === 'failed') return <MenuNotLoaded onRetry={retry} />;
    if (status === 'loading' || awaitsFlags) return <MenuSkeleton />;
    if (isSearching) return <SearchResults {...{ handlers, currentSelectedItem }} />;
    if (sections.length === 0) return <ChooseStore isEmpty />;
    // A wish that is set while another screen is in front is held back, and reaches the list once
    // this one is focused.
    return (
      <ProductSectionListComponent
        {...{ sections, handlers, currentSelectedItem, setWish, secretBanner, tell }}
        wish={isFocused ? wish : undefined}
        contentCards={contentCards}
      >
        {secretBanner.isShown && !isUnlocking && <SecretMenuBannerComponent onUnlock={unlock} />}
      </ProductSectionListComponent>
    );
  }

  // Messages, prompts and sheets stand beside the body, so they survive its change from skeleton
  // to list. Prompts and add-ons show only in focus, but their state is kept for the return.
  return (
    <SafeAreaView style={styles.screen} edges={['top', 'left', 'right']}>
      {showsMenu && !isSearching && <OrderBars />}
      <Messages message={message} onOver={() => tell('')} place={place} />
      <View style={styles.screen}>{body()}</View>
      {isUnlocking && <UnlockCountdown />}
      <Prompts prompt={isFocused ? prompt : undefined} onClose={closePrompt} />
      {cards.dialogs}
      {cards.sheet && (
        <EditModelComponent
          {...cards.sheet}
          {...{ tell }}
          press={cards.press}
          onClose={cards.closeSheet}
        />
      )}
      {cards.addOns && isFocused && <AddOns added={cards.addOns} onClose={cards.closeAddOns} />}
    </SafeAreaView>
  );
}

/**
 * Used for the page and for the view around the body, which thereby fills what the bars leave
 * over.
 */
const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.WHITE } });
