import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { replayPrivacy } from '@/components/sessionReplay';
import { displayNameOf } from '@/features/menu';
import type { FlatItem } from '@/records/menu';
import { colors } from '@/theme/colors';
import { BrandSansRegular, brandSansMedium } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

interface Props {
  items: FlatItem[];
  onChoose: (item: FlatItem) => void;
}

export const Suggestions = ({ items, onChoose }: Props) => (
  <View style={styles.panel} {...replayPrivacy('fs-mask')}>
    <Text
      style={[brandSansMedium(), styles.header]}
      role="heading"
      aria-level={2}
      testID="txt-searchSuggestionHeader"
    >
      {translate('suggestedSearchTerms')}
    </Text>
    <ScrollView keyboardShouldPersistTaps="always" automaticallyAdjustKeyboardInsets>
      {items.map((item) => (
        <Pressable
          key={item.id}
          onPress={() => onChoose(item)}
          role="button"
          aria-label={displayNameOf(item)}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          testID="btn-searchedItems"
        >
          <VynImage
            source={Images.searchIcon}
            isSvgImage
            svgWidth={16}
            svgHeight={16}
            {...hiddenFromReaders}
          />
          <Text style={[BrandSansRegular(), styles.name]} numberOfLines={1}>
            {displayNameOf(item)}
          </Text>
        </Pressable>
      ))}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  panel: { flexShrink: 1, paddingBottom: 8, borderRadius: 8, backgroundColor: colors.WHITE },
  header: { padding: 16, paddingBottom: 4, fontSize: 13, color: colors.DARK_GRAY },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 16,
  },
  pressed: { backgroundColor: colors.MEDIUM_GRAY },
  name: { flex: 1, fontSize: 16, color: colors.BLACK },
});
