import type { Coordinates } from '@/records/shared';

export interface PageError {
  type: 'webError';
  message: string;
  source: string;
  line?: number;
  column?: number;
}

interface MapMoved extends Coordinates {
  zoom: number;
}

export interface MarkerPressed {
  type: 'markerPress';
  markerIndex: number;
  marker: Coordinates;
}

/** What a map page tells the app, as JSON. */
export type PageMessage =
  | { type: 'webDebug'; stage: string; [detail: string]: unknown }
  | PageError
  | MarkerPressed
  | ({ type: 'mapZoomChange' } & MapMoved)
  | ({ type: 'mapDragEnd' } & MapMoved);

/** What the map pages call the library without which they stay empty. */
export const LIBRARY = 'leaflet';

/**
 * Whether an error leaves the customer without a map. After most errors a map page draws a second one.
 */
export function leavesNoMap(error: unknown): boolean {
  const { type, source, message = '' } = (error ?? {}) as Partial<PageError>;
  if (type !== 'webError') return true;
  return source === 'fallbackInit' || (source === 'afrigisLoad' && message.endsWith(LIBRARY));
}

/** The message in a text; undefined where there is none. */
export function readMessage(text: string): PageMessage | undefined {
  try {
    return JSON.parse(text) ?? undefined;
  } catch {
    return undefined;
  }
}
