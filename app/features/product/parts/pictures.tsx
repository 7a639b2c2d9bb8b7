/*
 * Chooses and draws the pictures of the product page: the mark of an option and the catalogue's
 * photos. A photo's address is built from the tenant, the device's size bucket, the name and a
 * version, and a second address stands ready as the alternative.
 */
import type { ImageStyle, StyleProp } from 'react-native';
import { useSelector } from 'react-redux';

import { imageEndPointURL } from '@/api/endpoints';
import { hiddenFromReaders } from '@/components/accessibility';
import { Icon } from '@/components/pictures/Icon';
import { VynImage } from '@/components/pictures/VynImage';
import { imageType } from '@/config/appConstants';
import type { LocalisedText } from '@/records/shared';
import { selectBucketSize } from '@/store/selectors';
import { useTenant, useTenantValue } from '@/store/tenant';
import { isNewBrand } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { createImageUri, itemsImage, noImageVal } from '@/utils/cms/imageUri';

/**
 * A single choice gets the radio pictures only where isNewBrand does not hold; otherwise it shares
 * the pair of the multiple choice.
 */
export function Tick({ isOn, isRadio }: { isOn: boolean; isRadio: boolean }) {
  const [on, off] =
    isRadio && !isNewBrand
      ? [Images.tickBtn, Images.selectionCheckboxOff]
      : [Images.multiSelectOn, Images.multiSelectOff];
  return <Icon source={isOn ? on : off} size={30} />;
}

/** The addresses of a picture of the catalogue in this device's size, and of the one for none. */
export function useCatalogueUris(imageName: LocalisedText[] | undefined, version: string | number) {
  const { tenantId } = useTenant();
  const bucket = useSelector(selectBucketSize);
  const uriOf = (size: string, name: string, edition?: string | number) =>
    createImageUri(imageEndPointURL(), tenantId, size, name, imageType, itemsImage, edition);
  // An empty name counts as a missing one, hence the || operator. The fallback has neither size
  // nor version, so it stays the same when those change.
  return {
    uri: uriOf(bucket, imageName?.[0]?.value || noImageVal, version),
    fallback: uriOf('', noImageVal),
  };
}

interface Props {
  imageName?: LocalisedText[];
  /** The version of the catalogue's pictures; if absent, that of the oldest supported app. */
  version?: string;
  /** Shown in the place of the catalogue's own. */
  address?: string;
  style: StyleProp<ImageStyle>;
}

export function CatalogueImage({ imageName, version, address, style }: Props) {
  // Read even when a version is given, because a hook must run on each render.
  const oldest = useTenantValue('authoredContent.appUpdate.minSupportedVersion.imageVersion', '1');
  const { uri, fallback } = useCatalogueUris(imageName, version ?? oldest);
  // The key is the address shown, so a new address mounts a new picture and no state of the former
  // one stays behind.
  return (
    <VynImage
      key={address ?? uri}
      source={{ uri: address ?? uri }}
      altImageSource={{ uri: fallback }}
      resizeMode="contain"
      style={style}
      {...hiddenFromReaders}
    />
  );
}
