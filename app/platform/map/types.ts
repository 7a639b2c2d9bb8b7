import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { Coordinates } from '@/records/shared';

/** What a map shows: its centre and its span in degrees. */
export interface MapRegion extends Coordinates {
  latitudeDelta: number;
  longitudeDelta: number;
}

export interface MapPin extends Coordinates {
  id: string;
  /** Tells screen readers what is at this point. */
  title: string;
}

/** A straight line; its width is in points. */
export interface MapLine {
  from: Coordinates;
  to: Coordinates;
  width: number;
  color: string;
}

export interface MapProps<Pin extends MapPin = MapPin> {
  /** The map moves there whenever it changes. */
  region: MapRegion;
  pins?: Pin[];
  lines?: MapLine[];
  /** Draws a pin, whose lower edge has its middle on the point. */
  renderPin: (pin: Pin, index: number) => ReactNode;
  onPinPress?: (pin: Pin, index: number) => void;
  /** Lets the user drag pins: told when one is taken up, with no point, and where it is put down. */
  onPinDrag?: (pin: Pin, point?: Coordinates) => void;
  /** Told where the user has touched the map itself. */
  onPress?: (point: Coordinates) => void;
  /** Told after the user has moved the map. */
  onRegionChange?: (region: MapRegion) => void;
  /** A picture of a place: it does not move, and the page scrolls below the finger. */
  isStill?: boolean;
  /** Off while the user shall not zoom. */
  isZoomable?: boolean;
  /** Asks for Google's map on phones that have one of their own. */
  isGoogle?: boolean;
  /** Told when there can be no map. */
  onError?: (error: unknown) => void;
  style?: StyleProp<ViewStyle>;
}
