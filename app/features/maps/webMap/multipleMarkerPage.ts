/*
 * Builds the complete HTML of a page with many pins. `buildMultipleMarkerHtml` checks the
 * coordinates and packs all values into one `data` object, which the fixed `SCRIPT` reads inside
 * the page. The script tries AfriGis's map first and, if that fails, draws a plain Leaflet map
 * with the same pins. Both go through `initMap`, so pins, popups and `focusMarker` work alike on
 * either.
 */
import type { Coordinates } from '@/records/shared';

import { type LooseCoordinates, normalizeCoordinate } from '../rules/coordinates';
import { LIBRARY } from './messages';
import { asData, pinIcon, SHARED_SCRIPT, stylesheet, writePage } from './pageParts';
import type { WebMapSettings } from './settings';

export interface WebMapPin extends LooseCoordinates {
  title?: string;
  id?: string | number;
}

/**
 * Decides the view only for one pin or none. With two or more, `fitBounds` replaces it with the
 * zoom that shows them all.
 */
const ZOOM = 15;

/**
 * Used only by the second, plain Leaflet map, and only when the settings bring no tiles of their
 * own.
 */
const TILES = {
  url: 'https://{s}.basemaps.cartocdn.com/light_all/{z}/{x}/{y}.png',
  attribution: '© OpenStreetMap © CartoDB',
};

/**
 * Drawn once, when the module loads, and shared by all the pins of a kind. The page gives the
 * first pin the active icon until `focusMarker` chooses another.
 */
const icons = {
  active: pinIcon({ width: 28, height: 41, color: '#e4002b' }),
  inactive: pinIcon({ width: 17, height: 23, color: '#202124' }),
};

/**
 * A height in percent needs a parent with a height, so `html` and `body` are set as well; without
 * them the map's panel would collapse. The rising `z-index` values keep tiles at the bottom,
 * markers above shadows, and popups on top.
 */
const LOOK = `<style>
  html, body, #map { height: 100%; margin: 0; background: #e6e6e6 }
  .leaflet-tile-pane { z-index: 200 } .leaflet-overlay-pane { z-index: 400 }
  .leaflet-shadow-pane { z-index: 500 } .leaflet-marker-pane { z-index: 600 }
  .leaflet-tooltip-pane { z-index: 650 } .leaflet-popup-pane { z-index: 700 }
  .leaflet-popup-content { font: 600 14px system-ui, sans-serif }
  .leaflet-touch .leaflet-bar a, .leaflet-bar a { width: 36px; height: 36px; font-size: 22px; line-height: 36px }
</style>`;

/**
 * Works by class name, so it hides the buttons on either map, in addition to `zoomControl` being
 * false.
 */
const hiddenZoom = '<style>.leaflet-control-zoom { display: none }</style>';

/**
 * Leaflet is loaded before AfriGis, because the second map needs it too: without `window.L` the
 * page stays empty, and the error's text ends with `LIBRARY`, by which `leavesNoMap` knows it. A
 * touch is judged once, at its first uneven move: 3 across and 10 down switches dragging off until
 * the finger lifts, so that the screen can scroll. `focusMarker` must exist before `mapReady` is
 * posted, since the app calls it in reply. `textContent` shows a title as plain text, even if it
 * contains markup.
 */
const SCRIPT = `
const pins = data.pins;

/** A finger that goes up or down scrolls the screen around the map. */
function attachScrollPassthrough(map) {
  const panel = map.getContainer();
  let start = null;
  const one = (event) => (event.touches.length === 1 ? event.touches[0] : null);
  const passive = { passive: true };
  panel.addEventListener('touchstart', (event) => { start = one(event); }, passive);
  panel.addEventListener('touchmove', (event) => {
    const touch = one(event);
    if (!start || !touch) return;
    const across = Math.abs(touch.clientX - start.clientX);
    const down = Math.abs(touch.clientY - start.clientY);
    if (across === down) return;
    if (down > across) map.dragging.disable();
    else map.dragging.enable();
    start = null;
  }, passive);
  const end = () => { start = null; map.dragging.enable(); };
  panel.addEventListener('touchend', end, passive);
  panel.addEventListener('touchcancel', end, passive);
}

function initMap(map) {
  for (const millis of [100, 600]) setTimeout(() => map.invalidateSize(), millis);
  attachScrollPassthrough(map);

  const active = L.icon(data.icons.active);
  const inactive = L.icon(data.icons.inactive);
  const markers = pins.map((pin, index) => {
    const title = document.createElement('span');
    title.textContent = pin.title || 'Location ' + (index + 1);
    return L.marker([pin.latitude, pin.longitude], { icon: index === 0 ? active : inactive })
      .addTo(map)
      .bindPopup(title);
  });

  window.focusMarker = (index) => {
    try {
      const asked = Number.isFinite(index) && index >= 0 ? index : 0;
      const chosen = asked < markers.length ? asked : 0;
      markers.forEach((marker, place) => marker.setIcon(place === chosen ? active : inactive));
      if (markers[chosen]) {
        map.panTo(markers[chosen].getLatLng(), { animate: true, duration: 0.3 });
      }
    } catch (error) {
      post({ type: 'webError', message: error.message || 'focusMarker failed', source: 'focusMarker' });
    }
  };

  const points = pins.map((pin) => [pin.latitude, pin.longitude]);
  if (points.length > 1) map.fitBounds(points, { padding: [24, 24] });
  else if (points.length === 1) map.setView(points[0], data.zoom);
  post({ type: 'webDebug', stage: 'mapReady', markerCount: markers.length });
}

(async () => {
  const options = { zoom: data.zoom, center: data.center, zoomControl: data.enableZoom };
  const load = (file, label) =>
    loadScript(file, { late: 'Timeout: ' + label, failed: 'Failed: ' + label });
  try {
    await load(data.library, '${LIBRARY}');
    await load(data.afriGis, 'afrigis');
    if (!window.AfriGIS || !window.AfriGIS.map) throw new Error('AfriGIS API unavailable');
    initMap(
      window.AfriGIS.map(freshPanel(), { ...options, mapType: 'Vector', authkey: data.authKey }),
    );
  } catch (error) {
    post({ type: 'webError', message: error.message, source: 'afrigisLoad' });
    if (!window.L) return;
    const map = L.map(freshPanel(), { ...options, scrollWheelZoom: false });
    L.tileLayer(data.tiles.url, {
      maxZoom: 19,
      attribution: data.tiles.attribution,
      crossOrigin: true,
    }).addTo(map);
    initMap(map);
  }
})();
`;

interface ManyPinsMap {
  region: LooseCoordinates;
  /**
   * Pins without valid coordinates are left out of the page.
   */
  locationsList?: WebMapPin[];
  authKey?: string;
  zoom?: number;
  /** Shows buttons to zoom. */
  enableZoom?: boolean;
  settings: WebMapSettings;
}

/** The page that shows many pins; an empty text without a valid centre. */
export function buildMultipleMarkerHtml({
  region,
  locationsList = [],
  authKey = '',
  zoom = ZOOM,
  enableZoom = true,
  settings: { library, styles, afriGis, tiles = TILES },
}: ManyPinsMap): string {
  // Needed even when there are pins, because the map is created at this centre before it is fitted
  // to them.
  const centre = normalizeCoordinate(region);
  if (!centre) return '';
  // Indexes in the page count the pins that remain here: if the second of three has no valid
  // coordinates, the third becomes index 1.
  const pins = locationsList.flatMap((pin): (Coordinates & { title?: string })[] => {
    const point = normalizeCoordinate(pin);
    return point ? [{ ...point, title: pin.title }] : [];
  });
  // All that the script reads from outside. `center` is a pair with the latitude first, the order
  // that Leaflet expects.
  const data = {
    zoom,
    center: [centre.latitude, centre.longitude],
    enableZoom,
    authKey,
    pins,
    icons,
    library: library[0],
    afriGis,
    tiles,
  };
  // `data` comes first, as `SCRIPT` reads `data.pins` as soon as it runs, and the shared helpers
  // stand before their callers. `LOOK` follows the library's stylesheet, so its rules win where
  // both are equally specific.
  return writePage({
    head: stylesheet(styles) + LOOK + (enableZoom ? '' : hiddenZoom),
    body: '<div id="map"></div>',
    script: `const data = ${asData(data)};${SHARED_SCRIPT}${SCRIPT}`,
  });
}
