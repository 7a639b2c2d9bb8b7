import { lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MapPin, MapProps } from './types';

export type { MapPin, MapProps, MapRegion } from './types';

const BrowserMap = lazy(async () => ({ default: (await import('./BrowserMap')).BrowserMap }));

/** A map that fills the given space. The kit behind it is loaded with the first one. */
export function PlatformMap<Pin extends MapPin>({ style, ...map }: MapProps<Pin>) {
  return (
    <View style={[styles.land, style]}>
      <Suspense fallback={null}>
        <BrowserMap {...(map as unknown as MapProps)} />
      </Suspense>
    </View>
  );
}

/** Land without streets, until these have come. */
const styles = StyleSheet.create({ land: { overflow: 'hidden', backgroundColor: '#ebe3cd' } });
