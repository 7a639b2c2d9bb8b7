import { useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import type { CmsPicture } from '@/content/marketConfig/entry';
import type { RootState } from '@/store/types';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';

const sizes = {
  giftImage: { width: 20, height: 20 },
  addLumenLogo: { width: 24, height: 24 },
  addLumenImage: { width: 57, height: 39 },
};

/** A picture that the country's editors choose. Without a label it is decoration. */
export function MarketPicture({ field, label }: { field: keyof typeof sizes; label?: string }) {
  const picture = useSelector(
    (state: RootState) =>
      state.moreReducer?.response?.moreContent?.fields?.[field] as CmsPicture | undefined,
  );
  return (
    <VynImage
      source={{ uri: cmsPictureUri(picture?.fields?.file?.url) }}
      resizeMode="contain"
      style={sizes[field]}
      {...(label ? { accessibilityLabel: label } : hiddenFromReaders)}
    />
  );
}
