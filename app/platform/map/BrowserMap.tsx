import { divIcon, map as createMap, type Map, marker as createMarker, tileLayer } from 'leaflet';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';

import { config } from '@/config/reader';

import './browserMap.css';
import type { MapPin, MapProps, MapRegion } from './types';

// A little less than the whole span: it must fit again wherever the map goes with it.
const boundsOf = ({ latitude, longitude, latitudeDelta, longitudeDelta }: MapRegion) =>
  [-0.49, 0.49].map((half): [number, number] => [
    latitude + half * latitudeDelta,
    longitude + half * longitudeDelta,
  ]);

function regionOf(map: Map): MapRegion {
  const { lat: latitude, lng: longitude } = map.getCenter();
  const bounds = map.getBounds();
  return {
    latitude,
    longitude,
    latitudeDelta: bounds.getNorth() - bounds.getSouth(),
    longitudeDelta: bounds.getEast() - bounds.getWest(),
  };
}

interface PinProps {
  map: Map;
  pin: MapPin;
  onPress?: () => void;
  children: ReactNode;
}

/** Draws into the element that the map moves about. */
function Pin({ map, pin: { latitude, longitude, title }, onPress, children }: PinProps) {
  const [element] = useState(() => document.createElement('div'));
  const press = useRef(onPress);
  useEffect(() => {
    press.current = onPress;
  });
  useEffect(() => {
    const icon = divIcon({ html: element, className: 'vyn-map-pin', iconSize: [0, 0] });
    const marker = createMarker([latitude, longitude], { icon, title, alt: title }).addTo(map);
    marker.on('click', () => press.current?.());
    return () => {
      marker.remove();
    };
  }, [map, element, latitude, longitude, title]);
  return createPortal(children, element);
}

/** A map of tiles, whose address is a setting. */
export function BrowserMap<Pin extends MapPin>({
  region,
  pins = [],
  renderPin,
  onPinPress,
  onRegionChange,
  isStill = false,
}: MapProps<Pin>) {
  const frame = useRef<HTMLDivElement>(null);
  const [map, setMap] = useState<Map>();
  /** Until the map has got where the app wants it, its moves are not the user's. */
  const isLed = useRef(false);
  const tellMove = useRef(onRegionChange);
  useEffect(() => {
    tellMove.current = onRegionChange;
  });

  useEffect(() => {
    const created = createMap(frame.current!, {
      zoomControl: false,
      attributionControl: false,
      ...(isStill && {
        dragging: false,
        touchZoom: false,
        scrollWheelZoom: false,
        doubleClickZoom: false,
        boxZoom: false,
        keyboard: false,
      }),
    });
    tileLayer(config('MAP_TILES_URL', '')).addTo(created);
    created.on('moveend', () => {
      if (isLed.current) isLed.current = false;
      else tellMove.current?.(regionOf(created));
    });
    setMap(created);
    return () => {
      created.remove();
    };
  }, [isStill]);

  const { latitude, longitude, latitudeDelta, longitudeDelta } = region;
  useEffect(() => {
    if (!map) return;
    isLed.current = true;
    map.fitBounds(boundsOf({ latitude, longitude, latitudeDelta, longitudeDelta }));
  }, [map, latitude, longitude, latitudeDelta, longitudeDelta]);

  return (
    <div ref={frame} className="vyn-map">
      {map &&
        pins.map((pin, index) => (
          <Pin key={pin.id} map={map} pin={pin} onPress={() => onPinPress?.(pin, index)}>
            {renderPin(pin, index)}
          </Pin>
        ))}
    </div>
  );
}
