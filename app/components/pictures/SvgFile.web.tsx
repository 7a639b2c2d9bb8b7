import { Image, type ImageStyle } from 'react-native';
import { SvgXml } from 'react-native-svg';

import type { SvgFileProps } from './SvgFile';

/** Makes the text a complete SVG file that fills the place that it is given. */
const asFile = (xml: string) =>
  xml.replace(/<svg\b[^>]*>/i, (root) => {
    const named = /\sxmlns=/.test(root)
      ? root
      : root.replace(/^<svg/i, '$& xmlns="http://www.w3.org/2000/svg"');
    const isScaled = /\sviewBox=/i.test(root);
    return isScaled ? named.replace(/\s(width|height)=("[^"]*"|'[^']*')/gi, '') : named;
  });

/** Drawn as an image, so that its words are not part of the page. An image needs a given size. */
export function SvgFile({ xml, style, width, height }: SvgFileProps) {
  if (!width || !height) return <SvgXml {...{ xml, style, width, height }} />;
  const uri = `data:image/svg+xml,${encodeURIComponent(asFile(xml))}`;
  return (
    <Image source={{ uri }} resizeMode="stretch" style={[style, { width, height }] as ImageStyle} />
  );
}
