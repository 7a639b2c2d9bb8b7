import type { TextStyle } from 'react-native';

import { boldFaceOf, fontFiles } from './fontFiles';

export type Face = Pick<TextStyle, 'fontFamily' | 'fontStyle' | 'fontWeight'>;

const isBold = ({ fontWeight = 400 }: Face): boolean =>
  fontWeight === 'bold' || Number(fontWeight) >= 600;

/**
 * The face that draws a text on a phone. Each font file is a face of its own there: asked for one of
 * them in bold or slanted, Android takes the system's face instead, and iOS leaves it as it is.
 */
export function drawnFace(wanted: Face): Face {
  const { fontFamily, fontStyle } = wanted;
  if (!fontFamily || !(fontFamily in fontFiles)) return wanted;
  const upright = (isBold(wanted) && boldFaceOf(fontFamily)) || fontFamily;
  const slanted = `${upright}Italic`;
  return {
    fontFamily: fontStyle === 'italic' && slanted in fontFiles ? slanted : upright,
    fontStyle: 'normal',
    fontWeight: 'normal',
  };
}
