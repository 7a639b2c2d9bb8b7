import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import MapView, { type MapMarkerProps, Marker, Polyline, PROVIDER_GOOGLE } from 'react-native-maps';

import { buildKey } from '@/config/build';

import { isStrayTouch } from '../secondTap';
import { mapStyle } from './mapStyle';
import type { MapPin, MapProps, MapRegion } from './types';

const isSameRegion = (a: MapRegion, b: MapRegion) =>
  a.latitude === b.latitude &&
  a.longitude === b.longitude &&
  a.latitudeDelta === b.latitudeDelta &&
  a.longitudeDelta === b.longitudeDelta;

/** The phone's own map. */
export function PhoneMap<Pin extends MapPin>({
  region,
  pins = [],
  lines = [],
  renderPin,
  onPinPress,
  onPinDrag,
  onPress,
  onRegionChange,
  isStill = false,
  isZoomable = true,
  isGoogle = false,
}: MapProps<Pin>) {
  const map = useRef<MapView>(null);
  const [isReady, setReady] = useState(false);
  const shown = useRef(region);
  /** Apple's map does not say who moves it: after a touch, moves count as the user's. */
  const isTouched = useRef(false);
  /** The map hears its touches itself, and tells of a tap a while later. */
  const isStray = useRef(false);
  // An iPhone has Google's map only in a build that was given its key.
  const isApple = Platform.OS === 'ios' && !(isGoogle && buildKey('GOOGLE_MAPS_IOS_KEY'));

  const { latitude, longitude, latitudeDelta, longitudeDelta } = region;
  useEffect(() => {
    const wanted = { latitude, longitude, latitudeDelta, longitudeDelta };
    // The user has just moved the map there: moving it again would disturb their next gesture.
    if (!isReady || isSameRegion(shown.current, wanted)) return;
    shown.current = wanted;
    isTouched.current = false;
    map.current?.animateToRegion(wanted);
  }, [isReady, latitude, longitude, latitudeDelta, longitudeDelta]);

  const settle = (moved: MapRegion, isGesture = false) => {
    if (!isGesture && !(isApple && isTouched.current)) return;
    shown.current = moved;
    onRegionChange?.(moved);
  };

  return (
    <View
      style={StyleSheet.absoluteFill}
      onTouchStart={() => {
        isTouched.current = true;
        isStray.current = isStrayTouch();
      }}
    >
      <MapView
        ref={map}
        style={StyleSheet.absoluteFill}
        initialRegion={region}
        provider={isGoogle && !isApple ? PROVIDER_GOOGLE : undefined}
        customMapStyle={mapStyle}
        scrollEnabled={!isStill}
        zoomEnabled={!isStill && isZoomable}
        rotateEnabled={false}
        pitchEnabled={false}
        toolbarEnabled={false}
        onMapReady={() => setReady(true)}
        onPress={({ nativeEvent }) => isStray.current || onPress?.(nativeEvent.coordinate)}
        onRegionChangeComplete={(moved, { isGesture }) => settle(moved, isGesture)}
      >
        {lines.map(({ from, to, width, color }, index) => (
          <Polyline key={index} coordinates={[from, to]} strokeWidth={width} strokeColor={color} />
        ))}
        {pins.map((pin, index) => (
          <StandingMarker
            key={pin.id}
            coordinate={pin}
            accessible
            accessibilityRole="button"
            accessibilityLabel={pin.title}
            onPress={() => isStray.current || onPinPress?.(pin, index)}
            draggable={!isStill && onPinDrag !== undefined}
            onDragStart={() => onPinDrag?.(pin)}
            onDragEnd={({ nativeEvent }) => onPinDrag?.(pin, nativeEvent.coordinate)}
          >
            {renderPin(pin, index)}
          </StandingMarker>
        ))}
      </MapView>
    </View>
  );
}

/** Puts the marker's lower edge on its spot. Apple's map knows no anchor and centres markers. */
function StandingMarker({ children, ...marker }: MapMarkerProps & { children: ReactNode }) {
  const [height, setHeight] = useState(0);
  return (
    <Marker {...marker} anchor={{ x: 0.5, y: 1 }} centerOffset={{ x: 0, y: -height / 2 }}>
      <View
        collapsable={false}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        {children}
      </View>
    </Marker>
  );
}
