/*
 * Shows the picture components with each kind of source they accept: a bundled drawing, a vector
 * file given by address, a remote picture and a fallback. Icon tables supply the amenities and
 * card brands, so an entry added to a table appears here without further change. Remote addresses
 * depend on the image endpoint and the current tenant, which is why they are put together during
 * rendering.
 */
import { StyleSheet, View } from 'react-native';

import { imageEndPointURL } from '@/api/endpoints';
import { imageType } from '@/config/appConstants';
import { stackNavigation } from '@/routes/names';
import { useTenant } from '@/store/tenant';
import { Images } from '@/theme/images';
import { createImageUri, itemsImage, noImageVal } from '@/utils/cms/imageUri';

import { AMENITIES, CARD_TYPES } from '../pictures/iconTables';
import { VynImage } from '../pictures/VynImage';
import { VynImageBackground } from '../pictures/VynImageBackground';
import { VynProductImage } from '../pictures/VynProductImage';
import { Txt } from '../texts/Txt';
import { Example, Section } from './Section';

/**
 * A vector picture carried inside its own address, so it needs no server. The encoding is
 * necessary: the “#” of the colour would otherwise begin the fragment of the address and cut the
 * drawing off there.
 */
const DRAWN_BY_ADDRESS = `data:image/svg+xml;utf8,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60 60"><circle cx="30" cy="30" r="28" fill="#E4002B"/></svg>',
)}`;

export function Pictures() {
  const { tenantId } = useTenant();
  // Serves twice below: as a picture in its own right, and as the alternative for the sample whose
  // address ends in `nowhere.jpg`. Comparing the two shows whether the fallback has taken over.
  const noImage = createImageUri(
    imageEndPointURL(),
    tenantId,
    '',
    noImageVal,
    imageType,
    itemsImage,
  );
  return (
    <Section id="pictures" title="Pictures">
      <Example name="Drawing, vector file, remote picture, alternative of a missing one">
        <View style={styles.row}>
          <VynImage source={Images.burger} svgWidth={60} svgHeight={60} />
          <VynImage source={{ uri: DRAWN_BY_ADDRESS }} isSvgImage width={60} height={60} />
          <VynImage source={{ uri: noImage }} width={60} height={60} />
          <VynImage
            source={{ uri: `${imageEndPointURL()}/nowhere.jpg` }}
            altImageSource={{ uri: noImage }}
            width={60}
            height={60}
          />
        </View>
      </Example>
      <Example name="A product without a picture of its own">
        <VynProductImage screenName={stackNavigation.PLP} backgroundImageStyle={styles.product} />
      </Example>
      <Example name="Content over a picture">
        <VynImageBackground source={Images.subtract} style={styles.ticket}>
          <Txt look="detail">Two for one</Txt>
        </VynImageBackground>
      </Example>
      <Example name="Amenities">
        <View style={styles.amenities}>
          {AMENITIES().map(({ key, image, label }) => (
            <View key={key} style={styles.amenity}>
              <VynImage source={image} isSvgImage svgWidth={24} svgHeight={24} />
              <Txt look="detail" style={styles.amenityLabel}>
                {label}
              </Txt>
            </View>
          ))}
        </View>
      </Example>
      <Example name="Card brands">
        <View style={styles.row}>
          {CARD_TYPES().map(({ key, image }) => (
            <VynImage key={key} source={image} isSvgImage accessibilityLabel={key} />
          ))}
        </View>
      </Example>
    </Section>
  );
}

/**
 * Each amenity takes half the width, giving two to a row. The space between columns comes from
 * `paddingRight` inside that half; a column gap would push the pair beyond 100% and wrap the
 * second one. `flexShrink` lets a long label break instead of running out of its half.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  product: { width: 160, height: 120 },
  ticket: { height: 72, alignItems: 'center', justifyContent: 'center' },
  amenities: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 },
  amenity: { width: '50%', flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: 8 },
  amenityLabel: { flexShrink: 1 },
});
