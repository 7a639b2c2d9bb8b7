/*
 * Shows a picture from the market's settings, looked up by field name and drawn at a size fixed
 * for that field.
 */
import { useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { selectMarket } from '@/store/selectors';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';

/**
 * The keys double as the field names that the component accepts, so a new picture needs its size
 * here first.
 */
const sizes = {
  giftImage: { width: 20, height: 20 },
  addLumenLogo: { width: 24, height: 24 },
  addLumenImage: { width: 57, height: 39 },
};

/** A picture that the country's editors choose. Without a label it is decoration. */
export function MarketPicture({ field, label }: { field: keyof typeof sizes; label?: string }) {
  const picture = useSelector(selectMarket)[field];
  // A label is read out by screen readers; without one the picture is hidden from them.
  return (
    <VynImage
      source={{ uri: cmsPictureUri(picture?.fields?.file?.url) }}
      resizeMode="contain"
      style={sizes[field]}
      {...(label ? { accessibilityLabel: label } : hiddenFromReaders)}
    />
  );
}
