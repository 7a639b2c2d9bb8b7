/*
 * Draws a Leaflet map inside a React component. The map is created in an effect and kept in state;
 * pins and lines mount once it exists, and each adds its own layer and removes it again. The
 * region goes in through `fitBounds` and comes out through `onRegionChange`, with a flag that
 * keeps the app's own moves from being reported. Callbacks are read through refs, so replacing one
 * function with another rebuilds nothing.
 */
import {
  divIcon,
  type LatLng,
  map as createMap,
  type Map,
  marker as createMarker,
  polyline,
  tileLayer,
} from 'leaflet';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';

import { ownTiles } from '@/config/publicFiles';
import { PUBLIC_TILES } from '@/config/publicHosts';
import type { Coordinates } from '@/records/shared';

import './browserMap.css';
import type { MapLine, MapPin, MapProps, MapRegion } from './types';

// Slightly smaller than the region. The region that the map then reports must fit at the same zoom.
const boundsOf = ({ latitude, longitude, latitudeDelta, longitudeDelta }: MapRegion) =>
  [-0.49, 0.49].map((half): [number, number] => [
    latitude + half * latitudeDelta,
    longitude + half * longitudeDelta,
  ]);

/** Tiles are drawn up to a street's width; nearer than that they are enlarged. */
const TILE_ZOOMS = { maxNativeZoom: 19, maxZoom: 20 };

const pointOf = ({ lat: latitude, lng: longitude }: LatLng): Coordinates => ({
  latitude,
  longitude,
});

/**
 * Bounds from 9 to 11 degrees north give a `latitudeDelta` of 2.
 */
function regionOf(map: Map): MapRegion {
  const bounds = map.getBounds();
  return {
    ...pointOf(map.getCenter()),
    latitudeDelta: bounds.getNorth() - bounds.getSouth(),
    longitudeDelta: bounds.getEast() - bounds.getWest(),
  };
}

interface PinProps {
  map: Map;
  pin: MapPin;
  onPress?: () => void;
  onDrag?: (point?: Coordinates) => void;
  children: ReactNode;
}

/** Draws into an element that the map positions. */
function Pin({ map, pin: { latitude, longitude, title }, onPress, onDrag, children }: PinProps) {
  // One element serves the pin for its whole life. When the marker is rebuilt the element moves
  // into the new icon, and the React content in it keeps its state.
  const [element] = useState(() => document.createElement('div'));
  const tell = useRef({ onPress, onDrag });
  // Has no dependency list on purpose: it runs after every render, so the marker's handlers call
  // the newest callbacks.
  useEffect(() => {
    tell.current = { onPress, onDrag };
  });
  // Only whether `onDrag` is given counts as a dependency. The function itself is new on each
  // render of the parent and would rebuild the marker, even in the middle of a drag.
  const draggable = onDrag !== undefined;
  useEffect(() => {
    const icon = divIcon({ html: element, className: 'vyn-map-pin', iconSize: [0, 0] });
    const options = { icon, title, alt: title, draggable };
    const marker = createMarker([latitude, longitude], options).addTo(map);
    marker.on('click', () => tell.current.onPress?.());
    // A drag is told twice: without a point when it starts, with the final point when it ends.
    marker.on('dragstart', () => tell.current.onDrag?.());
    marker.on('dragend', () => tell.current.onDrag?.(pointOf(marker.getLatLng())));
    return () => {
      marker.remove();
    };
  }, [map, element, latitude, longitude, title, draggable]);
  return createPortal(children, element);
}

function Line({ map, from, to, width, color }: MapLine & { map: Map }) {
  useEffect(() => {
    const ends = [from, to].map(({ latitude, longitude }): [number, number] => [
      latitude,
      longitude,
    ]);
    // Not interactive, so that a press on the line reaches the map beneath.
    const line = polyline(ends, { weight: width, color, interactive: false }).addTo(map);
    return () => {
      line.remove();
    };
  }, [map, from, to, width, color]);
  return null;
}

/** A map of tiles: the chain's own, or public ones. */
export function BrowserMap<Pin extends MapPin>({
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
}: MapProps<Pin>) {
  const frame = useRef<HTMLDivElement>(null);
  const [tiles] = useState(() => ownTiles() ?? PUBLIC_TILES);
  const [map, setMap] = useState<Map>();
  /** True while the app moves the map, so that the move is not reported as the user's. */
  const isLed = useRef(false);
  const tell = useRef({ onRegionChange, onPress });
  useEffect(() => {
    tell.current = { onRegionChange, onPress };
  });

  // The map has no view yet; Leaflet holds back its layers until the region effect below sets one.
  // A change of `isStill` builds a new map, because these options are read at creation.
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
    tileLayer(tiles.url, TILE_ZOOMS).addTo(created);
    created.on('moveend', () => {
      // The flag covers one `moveend`, the one that `fitBounds` causes, and is then cleared for
      // the user's next move.
      if (isLed.current) isLed.current = false;
      else tell.current.onRegionChange?.(regionOf(created));
    });
    created.on('click', ({ latlng }) => tell.current.onPress?.(pointOf(latlng)));
    setMap(created);
    return () => {
      created.remove();
    };
  }, [isStill, tiles]);

  // The effect depends on the four numbers, not on the object, so an equal region in a new object
  // does not move the map.
  const { latitude, longitude, latitudeDelta, longitudeDelta } = region;
  useEffect(() => {
    if (!map) return;
    isLed.current = true;
    // For latitude 10 and a delta of 2 the bounds run from 9.02 to 10.98.
    map.fitBounds(boundsOf({ latitude, longitude, latitudeDelta, longitudeDelta }));
  }, [map, latitude, longitude, latitudeDelta, longitudeDelta]);

  useEffect(() => {
    // A still map was created with these ways off, and `isZoomable` is true by default, so going
    // on would switch them back on.
    if (!map || isStill) return;
    const ways = [map.touchZoom, map.scrollWheelZoom, map.doubleClickZoom];
    ways.forEach((way) => (isZoomable ? way.enable() : way.disable()));
  }, [map, isStill, isZoomable]);

  return (
    <div ref={frame} className="vyn-map">
      {map && lines.map((line, index) => <Line key={index} map={map} {...line} />)}
      {map &&
        pins.map((pin, index) => (
          <Pin
            key={pin.id}
            map={map}
            pin={pin}
            onPress={() => onPinPress?.(pin, index)}
            onDrag={onPinDrag && !isStill ? (point) => onPinDrag(pin, point) : undefined}
          >
            {renderPin(pin, index)}
          </Pin>
        ))}
      {tiles.attribution && <small>{tiles.attribution}</small>}
    </div>
  );
}
