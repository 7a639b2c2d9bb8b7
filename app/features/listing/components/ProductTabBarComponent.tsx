import { useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { brandSansMedium, fontFamilyBody } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { deviceWidth } from '@/theme/window';
import { translate } from '@/utils/language/translation';

import { isSecret, type Section, titleCased, titleOf } from '../rules/sections';

const SEARCH_WIDTH = 68;

const SearchButton = () => (
  <Pressable
    onPress={() => navigation.navigate(popUpNavigation.ModalProductFilterSearch)}
    role="button"
    aria-label={translate('search')}
    style={({ pressed }) => [styles.search, pressed && styles.pressed]}
    testID="btn-search"
  >
    <View style={styles.oval}>
      <VynImage source={Images.textSearch} svgWidth={18} svgHeight={18} {...hiddenFromReaders} />
    </View>
  </Pressable>
);

interface Props {
  sections: Section[];
  activeIndex: number;
  onPress: (section: Section) => void;
}

/** The way to the search, and a tab for each category; the one in view stands in the middle. */
export function ProductTabBarComponent({ sections, activeIndex, onPress }: Props) {
  const { componentOptions, mobilesecretmenuname } = useTenant();
  const { showCategoryLocalTitle = false, disableTitleCasing } = componentOptions?.app?.plp ?? {};
  const strip = useRef<ScrollView>(null);
  const [widths, setWidths] = useState<Record<string, number>>({});

  const middle = sections
    .slice(0, activeIndex + 1)
    .reduce((sum, { id }, index) => sum + (widths[id] ?? 0) / (index === activeIndex ? 2 : 1), 0);
  useEffect(() => {
    strip.current?.scrollTo({ x: Math.max(0, SEARCH_WIDTH + middle - deviceWidth / 2) });
  }, [middle]);

  return (
    <View style={styles.bar}>
      <SearchButton />
      <ScrollView
        ref={strip}
        horizontal
        role="tablist"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.tabs}
      >
        {sections.map((section, index) => {
          const isActive = index === activeIndex;
          const title = titleOf(section, showCategoryLocalTitle);
          const color = isSecret(section, mobilesecretmenuname) ? colors.RED : colors.BRAND_BLACK;
          return (
            <Pressable
              key={section.id}
              onPress={() => onPress(section)}
              onLayout={({ nativeEvent: { layout } }) => {
                if (layout.width) setWidths((known) => ({ ...known, [section.id]: layout.width }));
              }}
              role="tab"
              aria-selected={isActive}
              style={styles.tab}
              testID="btn-tabItemCategoryName"
            >
              <View style={[styles.underline, isActive && { borderBottomColor: color }]}>
                <Text
                  style={[
                    styles.label,
                    isActive ? [fontFamilyBody(), { color }] : brandSansMedium(),
                  ]}
                >
                  {disableTitleCasing ? title : titleCased(title)}
                </Text>
              </View>
            </Pressable>
          );
        })}
      </ScrollView>
    </View>
  );
}

/** Stands in the tabs' place while the list shows what a search found. */
export function ProductFilterSearchTabBarComponent(props: { count: number; onClear: () => void }) {
  return (
    <View style={styles.bar}>
      <View>
        <SearchButton />
        <Text style={[styles.badge, fontFamilyBody()]}>{props.count}</Text>
      </View>
      <Pressable
        onPress={props.onClear}
        role="button"
        style={({ pressed }) => [styles.clear, pressed && styles.pressed]}
        testID="btn-filterClearSearch"
      >
        <Text style={[styles.label, styles.clearText, brandSansMedium()]}>
          {translate('clearSearch')}
        </Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: colors.LIGHT_GRAY,
    backgroundColor: colors.WHITE,
  },
  search: { width: SEARCH_WIDTH, minHeight: 52, justifyContent: 'center', paddingLeft: 20 },
  oval: {
    width: 44,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
    borderWidth: 1,
    borderColor: colors.BRAND_BLACK,
  },
  pressed: { opacity: 0.6 },
  tabs: { paddingRight: 40 },
  tab: { paddingHorizontal: 11 },
  underline: {
    minHeight: 52,
    justifyContent: 'center',
    paddingTop: 3,
    borderBottomWidth: 3,
    borderBottomColor: colors.TRANSPARENT,
  },
  label: { fontSize: 15, lineHeight: 24, color: colors.DIM_GRAY },
  badge: {
    position: 'absolute',
    top: 2,
    right: -4,
    minWidth: 20,
    overflow: 'hidden',
    borderRadius: 10,
    fontSize: 12,
    lineHeight: 20,
    textAlign: 'center',
    color: colors.WHITE,
    backgroundColor: colors.DARK_GRAY,
    pointerEvents: 'none',
  },
  clear: {
    minWidth: 92,
    minHeight: 36,
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: 12,
    paddingHorizontal: 16,
    borderRadius: 18,
    backgroundColor: colors.BRAND_BLACK,
  },
  clearText: { color: colors.WHITE },
});
