import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { Txt } from '@/components/texts/Txt';
import { clearSearchResultsAction, selectMenuState } from '@/features/menu';
import { useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

import type { CardHandlers } from '../hooks/useMenuCards';
import { useListPosition } from '../hooks/useListPosition';
import { dishRowsOf, parts } from '../rules/rows';
import { asSection } from '../rules/sections';
import { ROOM_BELOW, STAY_IN_PLACE } from './ProductSectionListComponent';
import { ProductFilterSearchTabBarComponent } from './ProductTabBarComponent';
import { Rows } from './Rows';
import { Recommendations } from './suggestions';

interface Props {
  handlers: CardHandlers;
  currentSelectedItem?: string;
}

/** Each search starts at the top of a list of its own. */
export function SearchResults(props: Props) {
  return <Results key={useSelector(selectMenuState).query} {...props} />;
}

function Results({ handlers, currentSelectedItem }: Props) {
  const dispatch = useDispatch();
  const { searchResults, query = '' } = useSelector(selectMenuState);
  const namesItems = useTenantValue('componentOptions.app.plp.showItemsTextOnSearch', false);
  const [root] = (!Array.isArray(searchResults) && searchResults?.categories) || [];
  const found = (root?.categories ?? []).slice(0, 1).map(asSection).flatMap(dishRowsOf);
  const { measure, follow, rowsProps, footStyle } = useListPosition(found);
  const clear = () => dispatch(clearSearchResultsAction());
  const words = [translate('weFound'), found.length, namesItems && translate('noOfItems')];

  return (
    <>
      <ProductFilterSearchTabBarComponent count={found.length} onClear={clear} />
      <ScrollView
        onLayout={measure(parts.window)}
        onScroll={({ nativeEvent }) => follow(nativeEvent)}
        maintainVisibleContentPosition={STAY_IN_PLACE}
        scrollEventThrottle={16}
        contentContainerStyle={styles.content}
      >
        <View onLayout={measure(parts.head)}>
          {found.length > 0 ? (
            <Text
              style={[styles.loud, styles.count, fontFamily()]}
              testID="txt-filterSearchResults"
            >
              {`${words.filter(Boolean).join(' ')} "${query}"`}
            </Text>
          ) : (
            <>
              <View style={styles.nothing}>
                <Txt tone="grey" isCentred testID="txt-yourSearch">
                  {translate('yourSearch')}
                </Txt>
                <Text style={[styles.loud, fontFamily()]} testID="txt-searchedQuery">
                  {`"${query}"`}
                </Text>
                <Txt tone="grey" isCentred testID="txt-returnedNoResults">
                  {translate('returnedNoResults')}
                </Txt>
                <ActionButton
                  text={translate('backToMenu')}
                  onPress={clear}
                  isMain
                  style={styles.button}
                  testID="btn-backToMenu"
                />
              </View>
              <Recommendations />
            </>
          )}
        </View>
        <Rows {...rowsProps} {...{ handlers, currentSelectedItem }} isFound />
        <View style={footStyle} collapsable={false} />
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: ROOM_BELOW },
  count: { margin: 20 },
  nothing: { alignItems: 'center', gap: 4, padding: 32 },
  loud: { fontSize: 24, lineHeight: 34, color: colors.BRAND_BLACK },
  button: { marginTop: 16, paddingHorizontal: 32 },
});
