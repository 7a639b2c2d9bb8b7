import { FlatList, Pressable, StyleSheet, Text, TouchableOpacity, View } from 'react-native';

import { stateForReaders } from '@/components/accessibility';
import { colors } from '@/theme/colors';
import { brandSansMedium } from '@/theme/fonts';

import { BannerCardComponent } from './BannerCardComponent';
import { type CouponListProps, itemsOf, keyOf } from './couponList';
import { useCouponCarousel } from './useCouponCarousel';

/** One large card at a time, with a number for each. */
export function CouponCarousel(props: CouponListProps) {
  const { navigationCallback, productBackgroundImage, isLoading, backgroundStyle } = props;
  const { couponWrapper, activeIndicatorNumber, updateIndicatorStatus, goToBanner } =
    useCouponCarousel();
  const items = itemsOf(props);
  return (
    <View>
      <FlatList
        ref={couponWrapper}
        horizontal
        pagingEnabled
        nestedScrollEnabled
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        data={items}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          <TouchableOpacity onPress={() => navigationCallback?.(item)} accessibilityRole="button">
            <BannerCardComponent
              cardData={item}
              isLoading={isLoading}
              productBackgroundImage={productBackgroundImage}
              backgroundStyle={backgroundStyle}
            />
          </TouchableOpacity>
        )}
        onScroll={updateIndicatorStatus}
        scrollEventThrottle={16}
      />
      {items.length > 1 && (
        <View style={styles.indicators}>
          {items.map((item, page) => {
            const isActive = page === activeIndicatorNumber;
            return (
              <Pressable
                key={keyOf(item, page)}
                style={styles.touchZone}
                onPress={() => goToBanner(page)}
                accessibilityRole="button"
                {...stateForReaders({ selected: isActive })}
              >
                <View style={[styles.circle, isActive && styles.activeCircle]}>
                  <Text style={[styles.number, isActive && styles.activeNumber, brandSansMedium()]}>
                    {page + 1}
                  </Text>
                </View>
              </Pressable>
            );
          })}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  indicators: { position: 'absolute', right: 16, bottom: 30, flexDirection: 'row' },
  touchZone: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  activeCircle: { backgroundColor: colors.BRAND_BLACK },
  number: { fontSize: 14, lineHeight: 22, color: colors.BRAND_BLACK },
  activeNumber: { color: colors.WHITE },
});
