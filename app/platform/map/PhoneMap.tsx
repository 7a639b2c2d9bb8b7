import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import MapView, { Marker, PROVIDER_GOOGLE } from 'react-native-maps';

import { mapStyle } from './mapStyle';
import type { MapPin, MapProps } from './types';

/** The phone's own map. */
export function PhoneMap<Pin extends MapPin>({
  region,
  pins = [],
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
  const { latitude, longitude, latitudeDelta, longitudeDelta } = region;
  useEffect(() => {
    map.current?.animateToRegion({ latitude, longitude, latitudeDelta, longitudeDelta });
  }, [latitude, longitude, latitudeDelta, longitudeDelta]);

  return (
    <MapView
      ref={map}
      style={StyleSheet.absoluteFill}
      initialRegion={region}
      provider={isGoogle ? PROVIDER_GOOGLE : undefined}
      customMapStyle={mapStyle}
      scrollEnabled={!isStill}
      zoomEnabled={!isStill && isZoomable}
      rotateEnabled={false}
      pitchEnabled={false}
      toolbarEnabled={false}
      onPress={({ nativeEvent }) => onPress?.(nativeEvent.coordinate)}
      onRegionChangeComplete={(moved, { isGesture }) => isGesture && onRegionChange?.(moved)}
    >
      {pins.map((pin, index) => (
        <Marker
          key={pin.id}
          coordinate={pin}
          anchor={{ x: 0.5, y: 1 }}
          // One that is moved is alone, and its picture may come late. Many are drawn once.
          tracksViewChanges={onPinDrag !== undefined}
          accessible
          accessibilityRole="button"
          accessibilityLabel={pin.title}
          onPress={() => onPinPress?.(pin, index)}
          draggable={!isStill && onPinDrag !== undefined}
          onDragStart={() => onPinDrag?.(pin)}
          onDragEnd={({ nativeEvent }) => onPinDrag?.(pin, nativeEvent.coordinate)}
        >
          {renderPin(pin, index)}
        </Marker>
      ))}
    </MapView>
  );
}
