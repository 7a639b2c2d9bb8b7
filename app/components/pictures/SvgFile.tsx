import type { StyleProp, ViewStyle } from 'react-native';
import { SvgXml } from 'react-native-svg';

export interface SvgFileProps {
  xml: string;
  style?: StyleProp<ViewStyle>;
  width?: number | string;
  height?: number | string;
}

/** Draws the text of an SVG file. */
export const SvgFile = (props: SvgFileProps) => <SvgXml {...props} />;
