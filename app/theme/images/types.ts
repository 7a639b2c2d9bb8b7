import type { ReactElement } from 'react';
import type { ImageSourcePropType } from 'react-native';

export interface DrawingProps {
  /** Left out, the drawing has its own size. */
  width?: number | string;
  height?: number | string;
}

/** A vector drawing of the app: a plain function component that draws itself at the size asked for. */
export type Drawing = (props: DrawingProps) => ReactElement;

/** A raster image that ships with the app, ready for an image view. */
export type Picture = ImageSourcePropType;
