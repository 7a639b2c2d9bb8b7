import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { MapPin, MapProps } from './types';

type MapKit = (map: MapProps) => ReactNode;

/** A map that fills the given space. The kit behind it is loaded with the first one. */
export function lazyMap(load: () => Promise<MapKit>) {
  let loaded: MapKit | undefined;

  return function PlatformMap<Pin extends MapPin>({ style, onError, ...map }: MapProps<Pin>) {
    const [Kit, setKit] = useState(() => loaded);
    const fail = useEffectEvent((error: unknown) => onError?.(error));
    useEffect(() => {
      if (loaded) return;
      const keep = (kit: MapKit) => {
        loaded = kit;
        setKit(() => kit);
      };
      load().then(keep, (error: unknown) => fail(error));
    }, []);
    return (
      <View style={[styles.land, style]}>{Kit && <Kit {...(map as unknown as MapProps)} />}</View>
    );
  };
}

/** The colour of land, shown until the map has loaded. */
const styles = StyleSheet.create({ land: { overflow: 'hidden', backgroundColor: '#ebe3cd' } });
