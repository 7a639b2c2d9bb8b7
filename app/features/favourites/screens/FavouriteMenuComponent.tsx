/*
 * Draws a member's favourite orders and dishes as one scrolling list. The orders, the headings and
 * the notes for empty sections make up the list's header, and the dishes are its rows. Orders and
 * dishes are read from the profile in the store, and the menu is fetched here only where dishes
 * are shown. The cards report upwards through callbacks: a message goes to the passing toast, and
 * a dish that stands on several lines opens a modal that can lead to the cart.
 */
import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View, type ViewToken } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { showToast } from '@/components/messages/addToCartToast';
import { PassingToast } from '@/components/messages/PassingToast';
import { SectionHeading } from '@/components/page/SectionHeading';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { favItemsMaxCount } from '@/config/appConstants';
import { Spinner, Ticket } from '@/features/afterOrder';
import { selectCart } from '@/features/basket';
import { cardButton } from '@/features/history';
import { fetchCurrentMenu, selectMenuCategories, selectMenuState } from '@/features/menu';
import { showIfModalIsDisplayed } from '@/features/product';
import type { FavouriteItem } from '@/records/profile';
import { popUpNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { RouteName } from '@/routes/params';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { callFavouriteMenuAnalytics } from '../analytics';
import { FavouriteItemCard } from '../components/FavouriteItemCard';
import { FavouriteOrderCard } from '../components/FavouriteOrderCard';

/**
 * A dish counts as seen once 70 percent of it has been visible for 1000 ms. FlatList does not
 * support a change of this object or of its handler between renders, so both stand outside the
 * component.
 */
const SEEN = { minimumViewTime: 1000, itemVisiblePercentThreshold: 70 };

/**
 * Reports only the last of the dishes in view: with three visible, the third. When none is in
 * view, the slice is empty and nothing is sent.
 */
const onViewableItemsChanged = ({ viewableItems }: { viewableItems: ViewToken<FavouriteItem>[] }) =>
  viewableItems.slice(-1).forEach(({ item }) => callFavouriteMenuAnalytics(item));

/** `textKey` says what is missing, and `buttonKey` names the way to `route`, where it can be had. */
const Empty = ({
  textKey,
  buttonKey,
  route,
}: Record<'textKey' | 'buttonKey', string> & { route: RouteName }) => (
  <Ticket>
    <VynImage source={Images.favOrderImage} svgWidth={48} svgHeight={48} {...hiddenFromReaders} />
    <Txt isCentred testID={`txt-${textKey}`}>
      {translate(textKey)}
    </Txt>
    <ActionButton
      text={translate(buttonKey)}
      onPress={() => navigation.navigate(route)}
      style={cardButton}
      testID={`btn-${buttonKey}`}
    />
  </Ticket>
);

/** The member's favourite orders and, where the country has them, dishes. Both follow the profile. */
export function FavouriteMenuComponent() {
  const dispatch = useDispatch();
  const { favouriteMenu, cart } = useTenant().componentOptions.app;
  const { showFavItems, sectionHeaderValue: isBare } = favouriteMenu;
  // The orders may be absent from the profile and then count as an empty list, which leads to the
  // note for no orders below.
  const { favouriteOrders = [], favouriteItems } = useSelector(
    (state: RootState) => state.profileReducer,
  );
  const { isItemAdded } = useSelector(selectCart);
  // True only during a load with no categories at hand. A reload over a menu that is already there
  // leaves the dishes on screen instead of replacing them with the spinner. As the selector
  // returns a plain boolean, other changes of the menu state cause no new render through it.
  const awaitsMenu = useSelector(
    (state: RootState) =>
      selectMenuState(state).isLoading && selectMenuCategories(state).length === 0,
  );
  // Set by the order cards and the dish cards alike, and emptied again when the toast is over.
  const [message, setMessage] = useState('');
  const [hasSeveralLines, setSeveralLines] = useState(false);
  useEffect(() => {
    // Where dishes are not shown, nothing on this screen needs the menu, so no request is started.
    if (showFavItems) dispatch(fetchCurrentMenu());
  }, [dispatch, showFavItems]);

  // Cut before anything is counted, so the heading gives the number of dishes that can be listed,
  // not the number that the member has saved.
  const dishes = showFavItems ? favouriteItems.slice(0, favItemsMaxCount) : [];
  // The count is left out for an empty section, where the note below already says so, and wherever
  // the tenant wants bare headings.
  const heading = (key: string, count: number) => (
    <SectionHeading
      title={translate(key)}
      count={isBare || count === 0 ? undefined : count}
      testID="txt-orderAgainTitle"
    />
  );
  // Handed to the list as an element, not as a component defined in here: such a component would
  // be a new type on each render, and the order cards would be mounted afresh and lose their
  // state. The spinner needs saved dishes to wait for; with none, the note for an empty section is
  // shown even during the load.
  const head = (
    <View style={styles.section}>
      {heading(showFavItems ? 'myOccasions' : 'orderAgain', favouriteOrders.length)}
      {favouriteOrders.map((order) => (
        <FavouriteOrderCard key={order.id} order={order} onMessage={setMessage} />
      ))}
      {favouriteOrders.length === 0 && (
        <Empty
          textKey={isBare ? 'myOccassionUnavailable' : 'emptyOccasions'}
          buttonKey="viewOrderHistory"
          route={popUpNavigation.ModalOrderHistory}
        />
      )}
      {showFavItems && (
        <View style={styles.second}>{heading('favouriteMenuTitle', dishes.length)}</View>
      )}
      {showFavItems && dishes.length === 0 && (
        <Empty textKey="emptyFavouriteMenu" buttonKey="browseTheMenu" route={tabNavigation.Order} />
      )}
      {dishes.length > 0 && awaitsMenu && <Spinner />}
    </View>
  );

  // While the menu is awaited the rows are held back, though the header already counts the dishes.
  return (
    <View style={styles.screen}>
      {cart.showCartBottomToast && showToast(Boolean(isItemAdded))}
      <FlatList
        data={awaitsMenu ? [] : dishes}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <FavouriteItemCard
            favourite={item}
            onMessage={setMessage}
            onSeveralLines={() => setSeveralLines(true)}
          />
        )}
        ListHeaderComponent={head}
        viewabilityConfig={SEEN}
        onViewableItemsChanged={onViewableItemsChanged}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        bounces={false}
      />
      {showIfModalIsDisplayed(
        hasSeveralLines,
        () => setSeveralLines(false),
        () => {
          // Closed before leaving, because a screen that stays mounted behind the cart keeps its
          // state and would still show the modal on return.
          setSeveralLines(false);
          navigation.navigate(tabNavigation.Cart);
        },
      )}
      <PassingToast message={message} onOver={() => setMessage('')} hasTick={false} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.WHITE },
  // The floating cart bar lies over the end.
  content: { gap: 8, padding: 20, paddingBottom: 100 },
  section: { gap: 8 },
  second: { paddingTop: 16 },
});
