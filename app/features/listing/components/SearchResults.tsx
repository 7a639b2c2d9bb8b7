import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { clearSearchResultsAction, selectMenuState } from '@/features/menu';
import { useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { BrandSansRegular, fontFamily } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

import type { CardHandlers } from '../hooks/useCardActions';
import { parts, useListPosition } from '../hooks/useListPosition';
import { asSection } from '../rules/sections';
import { MenuRow } from './MenuRow';
import { ROOM_BELOW } from './ProductSectionListComponent';
import { ProductFilterSearchTabBarComponent } from './ProductTabBarComponent';
import { Recommendations, Upsell } from './suggestions';

interface Props {
  handlers: CardHandlers;
  currentSelectedItem?: string;
}

export function SearchResults({ handlers, currentSelectedItem }: Props) {
  const dispatch = useDispatch();
  const { searchResults, query = '' } = useSelector(selectMenuState);
  const namesItems = useTenantValue('componentOptions.app.plp.showItemsTextOnSearch', false);
  const [root] = (!Array.isArray(searchResults) && searchResults?.categories) || [];
  const sections = (root?.categories ?? []).map(asSection);
  const [section] = sections;
  const found = section?.data ?? [];
  // Only to report the dishes that are seen.
  const { measure, follow } = useListPosition(sections);
  const clear = () => dispatch(clearSearchResultsAction());
  const words = [translate('weFound'), found.length, namesItems && translate('noOfItems')];

  return (
    <>
      <ProductFilterSearchTabBarComponent count={found.length} onClear={clear} />
      <ScrollView
        key={query}
        onLayout={measure(parts.window)}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.y)}
        scrollEventThrottle={100}
        contentContainerStyle={styles.content}
      >
        {found.length > 0 ? (
          <Text style={[styles.loud, styles.count, fontFamily()]} testID="txt-filterSearchResults">
            {`${words.filter(Boolean).join(' ')} "${query}"`}
          </Text>
        ) : (
          <>
            <View style={styles.nothing}>
              <Text style={[styles.text, BrandSansRegular()]} testID="txt-yourSearch">
                {translate('yourSearch')}
              </Text>
              <Text style={[styles.loud, fontFamily()]} testID="txt-searchedQuery">
                {`"${query}"`}
              </Text>
              <Text style={[styles.text, BrandSansRegular()]} testID="txt-returnedNoResults">
                {translate('returnedNoResults')}
              </Text>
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
        {found.map((product, index) => (
          <View key={product.id} onLayout={measure(parts.row(section, index))}>
            <MenuRow {...{ product, index, handlers }} />
            {product.id === currentSelectedItem && <Upsell product={product} />}
          </View>
        ))}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: ROOM_BELOW },
  count: { margin: 20 },
  nothing: { alignItems: 'center', gap: 4, padding: 32 },
  loud: { fontSize: 24, lineHeight: 34, color: colors.BRAND_BLACK },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: colors.DARK_GRAY },
  button: { marginTop: 16, paddingHorizontal: 32 },
});
