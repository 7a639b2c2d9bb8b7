/*
 * Shows coupons as large cards that snap page by page, with a row of number buttons below when
 * there is more than one. Cards and buttons share the state of useCouponCarousel: scrolling
 * reports to it, and a button asks it for a page. A press on a card goes to navigationCallback,
 * which decides whether it counts.
 */
import { Pressable, ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';

import { currentForReaders } from '@/components/accessibility';
import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { BannerCardComponent } from './BannerCardComponent';
import { type CouponListProps, itemsOf, keyOf } from './couponItems';
import { useCouponCarousel } from './useCouponCarousel';

/** One large card at a time, with a number for each. */
export function CouponCarousel(props: CouponListProps) {
  const { navigationCallback, productBackgroundImage, isLoading, backgroundStyle } = props;
  // The ref must stay on the scroll view whose events feed updateIndicatorStatus, so that the
  // active number and the visible card speak of the same view.
  const { couponWrapper, activeIndicatorNumber, updateIndicatorStatus, goToBanner } =
    useCouponCarousel();
  // Cards and numbers are both drawn from this one array, so the index of a button is also the
  // index of its card.
  const items = itemsOf(props);
  return (
    <View>
      <ScrollView
        ref={couponWrapper}
        horizontal
        pagingEnabled
        nestedScrollEnabled
        decelerationRate="fast"
        showsHorizontalScrollIndicator={false}
        onScroll={updateIndicatorStatus}
        scrollEventThrottle={16}
      >
        {items.map((item, page) => (
          <TouchableOpacity
            key={keyOf(item, page)}
            style={styles.page}
            onPress={() => navigationCallback?.(item)}
            accessibilityRole="button"
            accessibilityLabel={isLoading ? translate('loading') : undefined}
          >
            <BannerCardComponent
              cardData={item}
              isLoading={isLoading}
              productBackgroundImage={productBackgroundImage}
              backgroundStyle={backgroundStyle}
            />
          </TouchableOpacity>
        ))}
      </ScrollView>
      {items.length > 1 && (
        <View style={styles.indicators}>
          {items.map((item, page) => {
            // Pages count from 0, while the label shows page + 1: the first card is page 0 and
            // reads "1".
            const isActive = page === activeIndicatorNumber;
            return (
              <Pressable
                key={keyOf(item, page)}
                style={styles.touchZone}
                onPress={() => goToBanner(page)}
                accessibilityRole="button"
                {...currentForReaders(isActive)}
              >
                <View style={[styles.circle, isActive && styles.activeCircle]}>
                  <Txt look="label" tone={isActive ? 'white' : 'black'}>
                    {page + 1}
                  </Txt>
                </View>
              </Pressable>
            );
          })}
        </View>
      )}
    </View>
  );
}

/**
 * The negative margin moves the numbers into the padding of 16 under a card. The touch zone then
 * begins 8 below the card, and the circle, centred in it with 12 to spare, 20 below.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  // Below the cards: over their pictures the numbers could not be read.
  indicators: { flexDirection: 'row', alignSelf: 'flex-end', marginTop: -8, marginRight: 8 },
  touchZone: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  circle: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  activeCircle: { backgroundColor: colors.BRAND_BLACK },
});
