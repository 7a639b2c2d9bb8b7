/*
 * Builds the HTML text of a page that shows one pin on a Leaflet map. `buildAfriGisMapHtml` turns
 * the place into numbers and writes all that the page needs into one `data` constant, which the
 * page's script reads. In the page the library is loaded first, then the AfriGIS plug-in, and then
 * the map is made. An error on that way leads to a second map made of plain tiles, or to a message
 * if the library itself is absent. Both maps go through the same `setUp`, and the page reports
 * what happens through `post`.
 */
import { PUBLIC_TILES } from '@/config/publicHosts';

import { type LooseCoordinates, normalizeCoordinate } from '../rules/coordinates';
import { LIBRARY } from './messages';
import { asData, pinIcon, SHARED_SCRIPT, writePage } from './pageParts';
import type { WebMapSettings } from './settings';

/**
 * Taken when the caller leaves the zoom out; a zoom of 0 is kept, since a default replaces only
 * undefined.
 */
export const FIRST_ZOOM = 13;

/**
 * The size is written a second time in the `img` of the fixed marker, so both must change
 * together.
 */
const icon = pinIcon({ width: 28, height: 39, color: '#e4002b' });

/** The library's own rules, as far as this page needs them: it must look right without a second file. */
const LOOK = `<style>
  html, body, #map { height: 100%; margin: 0; background: #fff }
  #map { position: relative; overflow: hidden; font: 14px system-ui, sans-serif; touch-action: none }
  .leaflet-pane, .leaflet-tile, .leaflet-marker-icon, .leaflet-tile-container,
  .leaflet-pane > svg, .leaflet-zoom-box, .leaflet-layer { position: absolute; left: 0; top: 0 }
  .leaflet-tile, .leaflet-marker-icon { user-select: none; -webkit-user-drag: none }
  .leaflet-tile { visibility: hidden; width: 256px; height: 256px }
  .leaflet-tile-loaded { visibility: inherit }
  .leaflet-marker-icon { display: block }
  .leaflet-zoom-animated { transform-origin: 0 0 }
  .leaflet-zoom-anim .leaflet-zoom-animated { transition: transform .25s cubic-bezier(0, 0, .25, 1) }
  .leaflet-pane { z-index: 400 } .leaflet-tile-pane { z-index: 200 } .leaflet-marker-pane { z-index: 600 }
  .leaflet-control { position: relative; z-index: 1000; pointer-events: auto; clear: both }
  .leaflet-top, .leaflet-bottom { position: absolute; z-index: 1000; pointer-events: none }
  .leaflet-top { top: 0 } .leaflet-bottom { bottom: 0 } .leaflet-left { left: 0 } .leaflet-right { right: 0 }
  .leaflet-control-zoom { margin: 10px; border-radius: 8px; overflow: hidden; box-shadow: 0 1px 5px rgba(0, 0, 0, .3) }
  .leaflet-control-zoom a { display: block; width: 36px; height: 36px; background: #fff; color: #202124;
    font: 22px/36px system-ui, sans-serif; text-align: center; text-decoration: none }
  .leaflet-control-attribution { padding: 0 5px; background: rgba(255, 255, 255, .8); font-size: 11px }
  #fixed-marker { position: absolute; left: 50%; top: 50%; z-index: 900; pointer-events: none;
    transform: translate(-50%, -100%) }
  #failed { display: grid; place-items: center; height: 100%; padding: 24px; box-sizing: border-box; text-align: center }
</style>`;

/**
 * Page code kept as text: neither the type checker nor a rename reaches it, and a backtick or a
 * dollar with a brace would be read by the outer template. `loadFirst` returns at the first file
 * that loads and otherwise throws the last failure. A `webError` does not mean that no map is
 * shown, because the fallback starts after one. `setUp` compares centres in pixels at the present
 * zoom: on a world of 256 pixels at zoom 0, zoom 13 is 2,097,152 pixels wide, so the limit of 2 is
 * about 0.00034 degrees of longitude.
 */
const SCRIPT = `
window.onerror = (message, source, line, column) =>
  post({
    type: 'webError',
    message: String(message || 'Unknown error'),
    source: source || '',
    line: line || 0,
    column: column || 0,
  });

const fail = (message, source) => post({ type: 'webError', message, source, line: 0, column: 0 });
const debug = (stage, details) => post({ type: 'webDebug', stage, ...details });

/** Tries one address after the other. */
async function loadFirst(files, label) {
  let failure = new Error('Failed to load ' + label + ' script');
  for (const file of files) {
    const { url } = file;
    debug('scriptLoading', { label, url });
    try {
      await loadScript(file, {
        late: 'Timed out loading ' + label + ' script: ' + url,
        failed: 'Failed to load ' + label + ' script: ' + url,
      });
      debug('scriptLoaded', { label, url });
      return;
    } catch (error) {
      failure = error;
    }
  }
  throw failure;
}

function setUp(map) {
  const pin = L.marker(data.center, { icon: L.icon(data.icon) });
  if (!data.enableStaticMarker) pin.addTo(map);
  if (!data.enableDragOnMap) return;
  map.on('move', () => pin.setLatLng(map.getCenter()));
  const report = (type) => () => {
    const { lat, lng } = map.getCenter();
    post({ type, latitude: lat, longitude: lng, zoom: map.getZoom() });
  };
  map.on('zoomend', report('mapZoomChange'));
  // A move also ends when the map is zoomed, or gets more or less room: its centre then stays.
  let centre = data.center;
  map.on('moveend', () => {
    const [before, now] = [centre, map.getCenter()].map((point) => map.project(point));
    if (before.distanceTo(now) < 2) return;
    centre = map.getCenter();
    report('mapDragEnd')();
  });
}

const options = { zoom: data.zoom, center: data.center, zoomControl: true };

function initMap() {
  if (!window.L) throw new Error('Leaflet is unavailable after loading.');
  if (!window.AfriGIS || !window.AfriGIS.map) {
    throw new Error('AfriGIS API unavailable after load.');
  }
  setUp(window.AfriGIS.map(freshPanel(), { ...options, mapType: 'Vector', authkey: data.authKey }));
  debug('mapInitialized');
}

function showFallbackMessage(panel) {
  const message = document.createElement('div');
  message.id = 'failed';
  message.textContent = 'Map failed to load. Please check your network and try again.';
  panel.replaceChildren(message);
}

function initFallbackMap(reason) {
  const panel = freshPanel();
  if (!window.L) {
    fail('Leaflet is unavailable for the fallback map.', 'fallbackInit');
    showFallbackMessage(panel);
    return;
  }
  const map = L.map(panel, options);
  L.tileLayer(data.tiles.url, { maxZoom: 19, attribution: data.tiles.attribution }).addTo(map);
  setUp(map);
  debug('fallbackMapInitialized', { reason });
}

(async () => {
  try {
    await loadFirst(data.library, '${LIBRARY}');
    await loadFirst([data.afriGis], 'afrigis');
    initMap();
  } catch (error) {
    fail(error.message || 'Unknown map init error', 'initPipeline');
    initFallbackMap('afrigis-init-failed');
  }
})();
`;

/**
 * The two switches are independent: dragging turns on the reports of zoom and movement, while the
 * static marker only decides whether the pin is added to the map or drawn above it.
 */
interface SinglePinMap {
  region: LooseCoordinates;
  /**
   * Used for the AfriGIS map alone; the fallback map does without it.
   */
  authKey: string;
  zoom?: number;
  /** The customer moves the map, and the pin stays in its middle. */
  enableDragOnMap?: boolean;
  /** The pin lies over the map instead of on it. */
  enableStaticMarker?: boolean;
  settings: WebMapSettings;
}

/** The page that shows one pin, at its centre; an empty text without a valid one. */
export function buildAfriGisMapHtml({
  region,
  authKey,
  zoom = FIRST_ZOOM,
  enableDragOnMap = false,
  enableStaticMarker = false,
  settings: { library, afriGis, tiles = PUBLIC_TILES },
}: SinglePinMap): string {
  // Without a usable place there is nothing to centre on, so callers must be ready for an empty
  // page text.
  const centre = normalizeCoordinate(region);
  if (!centre) return '';
  // The script reads these fields by name as `data.center` and so on, so a field renamed here must
  // be renamed there too. Leaflet takes a pair as latitude first, then longitude.
  const data = {
    center: [centre.latitude, centre.longitude],
    zoom,
    authKey,
    enableDragOnMap,
    enableStaticMarker,
    icon,
    library,
    afriGis,
    tiles,
  };
  // The style moves the picture left by half its width and up by its full height, so the middle of
  // its lower edge marks the centre: 14 pixels lie on either side and 39 above. It lets touches
  // through to the map.
  const fixedMarker = `<img id="fixed-marker" src="${icon.iconUrl}" width="28" height="39" alt="">`;
  // `data` has to stand first, because the script reads it as soon as it runs, for instance to
  // fill `options`.
  return writePage({
    head: LOOK,
    body: `<div id="map"></div>${enableStaticMarker ? fixedMarker : ''}`,
    script: `const data = ${asData(data)};${SHARED_SCRIPT}${SCRIPT}`,
  });
}
