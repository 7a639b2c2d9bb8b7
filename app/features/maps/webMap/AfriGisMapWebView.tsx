/*
 * Shows one pin on an AfriGis web page and passes the page's messages on to the caller. Three
 * states keep page and props apart: `given` is the last point from the props, `centre` is where
 * the map stands, and `written` is what the current page was built from. Only a change of
 * `written` rebuilds the page.
 */
import { useState } from 'react';

import { WebPage } from '@/platform/webPage';
import { translate } from '@/utils/language/translation';
import { isSamePoint } from '@/utils/places/geoToSearch';

import { normalizeCoordinate } from '../rules/coordinates';
import type { WebMapProps } from './AfriGisMultipleMarker';
import { readMessage } from './messages';
import { webMapOrigin, webMapSettings } from './settings';
import { buildAfriGisMapHtml, FIRST_ZOOM } from './singlePinPage';

interface Props extends WebMapProps {
  /** The customer may move the map: each move ends in `onMarkerPress` with its new centre. */
  enableDragOnMap?: boolean;
  enableStaticMarker?: boolean;
}

/**
 * Either stage counts as ready; other `webDebug` messages are ignored.
 */
const READY = ['mapInitialized', 'fallbackMapInitialized'];

/**
 * AfriGis's map with one pin. The page is written anew when the pin is put elsewhere, but not when
 * the customer has just moved the map there.
 */
export function AfriGisMapWebView({
  region,
  authKey,
  mapStyle,
  onMarkerPress,
  onMapReady,
  onMapError,
  enableDragOnMap,
  enableStaticMarker,
}: Props) {
  // This is a new object in each render, so points are compared with `isSamePoint` and not by
  // identity.
  const point = normalizeCoordinate(region);
  const [zoom, setZoom] = useState(FIRST_ZOOM);
  const [given, setGiven] = useState(point);
  // Keeps its own copy of the zoom, so that zooming alone does not alter the page's text.
  const [written, setWritten] = useState({ edition: 0, point, zoom });
  const [centre, setCentre] = useState(point);
  if (!isSamePoint(point, given)) {
    setGiven(point);
    // After a drag to P, `centre` is already P. When the caller sends P back as `region`, only
    // `given` changes; another point Q raises `edition`, which is the page's key, and mounts a new
    // page at the last known zoom.
    if (!isSamePoint(point, centre)) {
      setWritten({ edition: written.edition + 1, point, zoom });
      setCentre(point);
    }
  }

  const remember = (reported: number) => {
    // Messages are parsed but not checked, so a missing zoom must not replace the last good one.
    if (Number.isFinite(reported)) setZoom(reported);
  };

  const receive = (text: string) => {
    const message = readMessage(text);
    if (message?.type === 'webError') {
      onMapError?.(message);
    } else if (message?.type === 'webDebug' && READY.includes(message.stage)) {
      onMapReady?.(message);
    } else if (message?.type === 'markerPress') {
      onMarkerPress?.(message.markerIndex, message.marker);
    } else if (message?.type === 'mapZoomChange') {
      remember(message.zoom);
    } else if (message?.type === 'mapDragEnd' && onMarkerPress) {
      const { latitude, longitude } = message;
      remember(message.zoom);
      // Has to be set along with the call below, or the point coming back through the props would
      // rebuild the page under the customer's finger.
      setCentre({ latitude, longitude });
      onMarkerPress(0, { latitude, longitude });
    }
  };

  return (
    <WebPage
      key={written.edition}
      html={buildAfriGisMapHtml({
        region: written.point ?? {},
        zoom: written.zoom,
        authKey,
        enableDragOnMap,
        enableStaticMarker,
        settings: webMapSettings(),
      })}
      baseUrl={webMapOrigin()}
      title={translate('mapLabel')}
      onMessage={receive}
      onError={onMapError}
      style={mapStyle ?? { flex: 1 }}
    />
  );
}
