import { isValidElement } from 'react';
import type { ImageSourcePropType } from 'react-native';

import type { Drawing } from '@/theme/images';

export interface UriSource {
  uri?: string;
}

/** What the kit's pictures draw: an address, a drawing, or a raster picture of the app. */
export type PictureSource = UriSource | Drawing | ImageSourcePropType | string;

export function isDrawing(source: unknown): source is Drawing {
  if (typeof source === 'function') return true;
  return (
    typeof source === 'object' && source !== null && '$$typeof' in source && !isValidElement(source)
  );
}

/** The address that a source carries, if it is one. */
export function uriOf(source: unknown): string | undefined {
  if (typeof source !== 'object' || source === null || !('uri' in source)) return undefined;
  return typeof source.uri === 'string' ? source.uri : undefined;
}

/** Goes by what follows the last dot, so a query behind ".svg" hides a vector file. */
const isSvgFile = (uri: string): boolean => uri.slice(uri.lastIndexOf('.') + 1) === 'svg';

/** The address that the SVG view has to load, when `source` is a vector file. */
export function svgUriOf(source: unknown, isSvgImage: boolean): string | undefined {
  const uri = uriOf(source);
  return uri !== undefined && (isSvgImage || isSvgFile(uri)) ? uri : undefined;
}

/** A size counts only when both of its sides are given. */
export const sizeOf = <Side extends number | string>(width: Side, height: Side) =>
  width && height ? { width, height } : undefined;

/** Whether there is anything to draw: callers pass an empty record or text for no picture. */
export function isPicture(source: unknown): boolean {
  return isDrawing(source) || typeof source === 'number' || Boolean(uriOf(source));
}
