/*
 * Shows a grid of tiles for the ways to get a store's food delivered. The first tile is fixed and
 * leads to the app's home tab; the others come from `deliveryChannels`, which joins the store with
 * icons from the CMS. Those icons take a detour through redux: the effect dispatches a request,
 * and the selector picks up the content once it is in the state. Until then the icons are
 * undefined, and the fixed tile is drawn all the same.
 */
import { useEffect } from 'react';
import { Linking, StyleSheet, TouchableOpacity, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { SectionHeading } from '@/components/page/SectionHeading';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { captureException } from '@/platform/monitoring';
import type { StoreDetails } from '@/records/store';
import { tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectIsLocalized, selectIsLoggedIn } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { ServiceIcon } from '@/records/cmsPages';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { scaledHeight } from '@/theme/scale';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { translate } from '@/utils/language/translation';
import { cmsClient } from '@/utils/ports';

import { detailsContentFull } from '../../actions';
import { deliveryChannels } from '../../rules/storePage';

/**
 * Kept outside the component, so it is the same object on every render and need not be among the
 * effect's dependencies.
 */
const QUERY = { content_type: 'aggregatorImage', include: '5' };

/** Who brings the store's food: the chain itself, and the delivery services that sell it too. */
export function DeliveryChannels({ store }: { store: StoreDetails }) {
  const dispatch = useDispatch();
  const loggedIn = useSelector(selectIsLoggedIn);
  const localized = useSelector(selectIsLocalized);
  // Runs on mount and again when the login or `localized` changes, as both are part of the
  // request. The store is left out of the dependencies because the query does not depend on it.
  useEffect(() => {
    const userParams = { loggedIn, localized };
    dispatch(detailsContentFull({ object: cmsClient(), contentFull: QUERY, userParams }));
  }, [dispatch, loggedIn, localized]);

  const content = useSelector(
    ({ storesReducer }: RootState) => storesReducer.storeDetailsContentFull.details,
  );
  // Decides only which logo the fixed tile has; the tile's text and target stay the same.
  const isUnbranded = useTenantValue('componentOptions.app.home.hideBrandMark', false);
  // The cast is not checked at run time: the code relies on the content's `icons` field having
  // this shape. Missing content or fields give undefined instead of an error.
  const icons = content?.fields?.icons as ServiceIcon[] | undefined;
  return (
    <View style={styles.section}>
      <SectionHeading title={translate('delivery')} testID="txt-modalDeliveryTopics" />
      <View style={styles.grid}>
        <TouchableOpacity
          style={styles.tile}
          onPress={() => navigation.navigate(tabNavigation.Home)}
          accessibilityRole="link"
          testID="btn-navigateToHome"
        >
          <VynImage
            source={isUnbranded ? Images.vynLogoNew : Images.vynLogo}
            isSvgImage
            {...hiddenFromReaders}
          />
          <Txt look="firm" isCentred style={styles.text}>
            {translate('vynWebAndApp')}
          </Txt>
        </TouchableOpacity>
        {deliveryChannels(store, icons).map(({ channel, linkUrl, image }) => (
          <TouchableOpacity
            key={channel}
            style={styles.tile}
            onPress={() => void Linking.openURL(linkUrl).catch(captureException)}
            disabled={!linkUrl}
            accessibilityRole="link"
            testID="btn-navigate"
          >
            <VynImage
              source={{ uri: cmsPictureUri(image) }}
              resizeMode="contain"
              style={styles.picture}
              {...hiddenFromReaders}
            />
            <Txt look="firm" isCentred style={[styles.text, styles.name]}>
              {channel}
            </Txt>
          </TouchableOpacity>
        ))}
      </View>
    </View>
  );
}

/**
 * Two tiles of 48% fill a row and leave 4% between them; a third wraps to the next row. A tile
 * without a link is disabled but keeps its place.
 */
const styles = StyleSheet.create({
  section: { gap: 12 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  tile: {
    width: '48%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: scaledHeight(100),
    padding: 12,
    borderRadius: 8,
    backgroundColor: colors.WARM_GRAY,
  },
  picture: { width: '100%', height: scaledHeight(52) },
  text: { fontSize: 14, lineHeight: 22 },
  name: { textTransform: 'capitalize' },
});
