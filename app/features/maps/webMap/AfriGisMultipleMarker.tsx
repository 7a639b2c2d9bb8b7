/*
 * Shows many pins on a web page and keeps its highlighted pin in step with `currLoc`. The app
 * speaks to the page by running `window.focusMarker`, and the page answers with JSON texts that
 * `receive` sorts by type. A change of `currLoc` alone does not alter the page's text.
 */
import { useEffect, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { WebPage, type WebPageHandle } from '@/platform/webPage';
import type { Coordinates } from '@/records/shared';
import { translate } from '@/utils/language/translation';

import type { LooseCoordinates } from '../rules/coordinates';
import { type PageError, type PageMessage, readMessage } from './messages';
import { buildMultipleMarkerHtml, type WebMapPin } from './multipleMarkerPage';
import { webMapOrigin, webMapSettings } from './settings';

export interface WebMapProps {
  /**
   * May hold degrees as texts; the page builders turn them into numbers.
   */
  region: LooseCoordinates;
  /** AfriGis's key for maps. */
  authKey: string;
  mapStyle?: StyleProp<ViewStyle>;
  onMarkerPress?: (index: number, point: Coordinates) => void;
  onMapReady?: (message: PageMessage) => void;
  /** Told of errors in the page, and of those while it loads. */
  onMapError?: (error: unknown) => void;
}

interface Props extends WebMapProps {
  locationsList?: WebMapPin[];
  /** Index of the pin that stands out. */
  currLoc?: number;
  enableZoom?: boolean;
}

/**
 * Given to `onMapError` when a text from the page holds no message, in the same form as the page's
 * own errors.
 */
const NOT_JSON: PageError = {
  type: 'webError',
  message: 'Message parse error',
  source: 'messageParser',
};

/** AfriGis's map with many pins. */
export function AfriGisMultipleMarker({
  region,
  locationsList = [],
  currLoc = 0,
  authKey,
  mapStyle,
  onMarkerPress,
  onMapReady,
  onMapError,
  enableZoom = true,
}: Props) {
  const page = useRef<WebPageHandle>(null);
  const focus = (index: number) => {
    const chosen = Number.isFinite(index) ? index : 0;
    // The page defines `focusMarker` only once its map exists, so an earlier call does nothing. An
    // index outside the list is handled in the page, which then takes the first pin.
    page.current?.runScript(`window.focusMarker && window.focusMarker(${chosen})`);
  };
  // Also runs after the first render, when the page is usually still loading; the `mapReady`
  // branch below makes up for that.
  useEffect(() => void focus(currLoc), [currLoc]);

  const receive = (text: string) => {
    const message = readMessage(text);
    if (!message) {
      // Unlike the map with one pin, which ignores such texts, this one reports them.
      onMapError?.(NOT_JSON);
    } else if (message.type === 'webError') {
      onMapError?.(message);
    } else if (message.type === 'markerPress') {
      onMarkerPress?.(message.markerIndex, message.marker);
    } else if (message.type === 'webDebug' && message.stage === 'mapReady') {
      // The page starts with its first pin highlighted and, with several pins, shows them all.
      // This call moves it to the pin selected by now, before the caller hears that the map is
      // ready.
      focus(currLoc);
      onMapReady?.(message);
    }
  };

  return (
    <WebPage
      ref={page}
      html={buildMultipleMarkerHtml({
        region,
        locationsList,
        authKey,
        enableZoom,
        settings: webMapSettings(),
      })}
      baseUrl={webMapOrigin()}
      title={translate('mapLabel')}
      onMessage={receive}
      onError={onMapError}
      style={[{ flex: 1 }, mapStyle]}
    />
  );
}
