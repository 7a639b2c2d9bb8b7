/*
 * Stands in for the home page while it loads: a title line, a hero and one block. It takes the
 * hero's height and the block padding from the real page's constants, so the two stay in step.
 */
import { StyleSheet, View } from 'react-native';

import { Skeleton } from '@/components/loading/Skeleton';

import { HERO_HEIGHT } from '../blocks/hero/MarketingHero';
import { looks, RADIUS } from './looks';

export const PageSkeleton = () => (
  <View style={styles.page} testID="home-loading">
    <View style={looks.block}>
      <Skeleton width="60%" height={29} />
    </View>
    <Skeleton height={HERO_HEIGHT} borderRadius={0} />
    <View style={looks.block}>
      <Skeleton width="45%" height={24} />
      <Skeleton height={200} borderRadius={RADIUS} />
    </View>
  </View>
);

/**
 * Clips what is taller than the screen.
 */
const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden' } });
