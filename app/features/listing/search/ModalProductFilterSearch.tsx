/*
 * Takes a typed query, offers matching dishes from the flat menu, and passes a term to the menu's
 * search action before leaving the page. The suggestions are worked out on each render from the
 * query and the menu in the store, so they need no state of their own. Submitting the field and
 * pressing a suggestion both end in the same search step.
 */
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { EventType, logEvent } from '@/analytics';
import VynTextInputWithImage from '@/components/inputs/VynTextInputWithImage';
import { Txt } from '@/components/texts/Txt';
import {
  fetchCurrentMenu,
  findItems,
  rootCategories,
  selectFlatMenu,
  updateSearchResultsAction,
} from '@/features/menu';
import type { FlatItem } from '@/records/menu';
import navigation from '@/routes/navigation';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';
import { displayNameOf } from '@/utils/ordering/displayName';

import { Suggestions } from './Suggestions';

const SUGGESTS_FROM = 3;

/** Finds dishes by name. The listing below shows the results. */
export default function ModalProductFilterSearch() {
  const dispatch = useDispatch();
  const menu = useSelector(selectFlatMenu);
  const [query, setQuery] = useState('');
  // With two characters findItems is not called and the hint invites the customer to search. From
  // three on it runs, and an empty result switches the hint to the text for no dish.
  const suggestions = query.length >= SUGGESTS_FROM ? findItems(menu, query) : [];

  useEffect(() => {
    dispatch(fetchCurrentMenu());
  }, [dispatch]);

  // The term is a parameter, not read from the query state, because a pressed suggestion searches
  // for its display name and not for the letters typed so far.
  function search(term: string) {
    Keyboard.dismiss();
    // The logged count covers the first root category of the results; it is 0 if there is no such
    // category or it has no products.
    dispatch(
      updateSearchResultsAction(term, (results) =>
        logEvent('userSearch', {
          '%searchTerm%': term,
          '%resultsFound%': rootCategories(results)[0]?.products?.length ?? 0,
          '%eventType%': EventType.Search,
        }),
      ),
    );
    navigation.navigateBack();
  }

  // Logs the item's own name, or an empty text without one, while the search that follows uses the
  // display name. A pressed suggestion therefore leads to its own event besides the one for the
  // search.
  function choose(item: FlatItem) {
    logEvent('suggestedSearchClick', {
      '%suggestedSearchTerm%': item.name ?? '',
      '%eventType%': EventType.Search,
    });
    search(displayNameOf(item));
  }

  return (
    <View style={styles.page}>
      <VynTextInputWithImage
        value={query}
        changeText={setQuery}
        onSubmitEditing={() => search(query)}
        onClearText={() => setQuery('')}
        isAllowClearText
        imageSource={Images.searchIcon}
        isSvgImage
        placeHolderText={translate('searchOurMenu')}
        accessibilityLabel={translate('searchOurMenu')}
        returnKeyLabel="search"
        returnKeyType="search"
        containerStyle={styles.field}
        autoFocus
      />
      {suggestions.length > 0 ? (
        <Suggestions items={suggestions} onChoose={choose} />
      ) : (
        <Txt isCentred style={styles.hint}>
          {translate(
            query.length >= SUGGESTS_FROM ? 'noDishSuggested' : 'menuSearchInvitation',
          )}{' '}
        </Txt>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: 20, gap: 8, backgroundColor: colors.BLACK },
  field: { backgroundColor: colors.WHITE, borderRadius: 8 },
  hint: { padding: 24, color: colors.GREY },
});
