/*
 * Draws a map of fixed height around a single store, without zoom, and hands its height to the
 * skeleton of the page.
 */
import { StyleSheet, View } from 'react-native';

import { StoresMapView } from '@/features/maps';
import type { StoreRecord } from '@/records/store';
import { scaledHeight } from '@/theme/scale';

/** Degrees: a few streets around the store. */
const SPAN = 0.012;

/**
 * The map has just this one store to show, so moving it loads nothing new.
 */
const ignorePins = () => undefined;

/** Where the store is. */
export const StoreMap = ({ store }: { store: StoreRecord }) => (
  <View style={styles.map}>
    <StoresMapView
      locations={[store]}
      location={{ lat: store.location?.latitude, lng: store.location?.longitude }}
      onChangeRegion={ignorePins}
      isError
      enableZoom={false}
      span={SPAN}
    />
  </View>
);

/**
 * `StoreSkeleton` builds on this height too, so the page does not jump when the map takes its
 * place. It has to stand above `styles`, which reads it as the module loads.
 */
export const MAP_HEIGHT = scaledHeight(205);

const styles = StyleSheet.create({ map: { height: MAP_HEIGHT } });
