import type { ImageStyle, StyleProp } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import type { CmsPicture as Picture } from '@/records/cms';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { constructImageQueryParam } from '@/utils/cms/cmsQueries';

import { urlOf } from '../rules/content';

interface Props {
  picture?: Picture;
  /** The size to ask the CMS for; without it the file comes as it is. */
  size?: { width: number; height?: number };
  style: StyleProp<ImageStyle>;
  fit?: 'cover' | 'contain';
  /** Without it screen readers pass the picture over. */
  label?: string;
}

export function CmsPicture({ picture, size, style, fit, label }: Props) {
  const file = cmsPictureUri(urlOf(picture));
  const uri = size ? constructImageQueryParam(file, size.height, size.width) : file;
  return (
    <VynImage
      key={uri}
      source={{ uri }}
      style={style}
      resizeMode={fit}
      {...(label ? { accessibilityLabel: label } : hiddenFromReaders)}
    />
  );
}
