/*
 * Puts together the top picture, the deal list and, depending on `showOfflineContent`, either the
 * home page's offer or the bar of offline coupons. The page owns what these parts share: the list
 * sets the toast and `showCartContent`, and the bar reads and sets the latter. The list also gets
 * a callback that scrolls the page around it.
 */
import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { PassingToast } from '@/components/messages/PassingToast';
import { VynImage } from '@/components/pictures/VynImage';
import { useGetContent } from '@/content/home/useGetContent';
import type { CmsEntry } from '@/records/cms';
import { componentNames } from '@/routes/names';
import { useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { fontFamily, newHeadingMD } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { scaledHeight, scaledWidth } from '@/theme/scale';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { constructImageQueryParam, getIdFromContentful } from '@/utils/cms/cmsQueries';
import { translate } from '@/utils/language/translation';

import { offersStyles } from '../card/offersStyles';
import { OfflineCouponAddedToCart } from '../counter/OfflineCouponAddedToCart';
import { OfferDealComponent } from '../list/OfferDealComponent';
import { isInUse } from '../rules/counterCoupons';
import { selectHomeEntries } from '../selectors';
import { selectOfflineCoupons } from '../slice';
import { DispositionHeader } from './DispositionHeader';

type LimitedTimeOffer = CmsEntry<{
  /**
   * Each level of this entry may be missing, down to the url; `PromosImage` then falls back to the
   * bundled picture.
   */
  promoRewardsImageMobile?: CmsEntry<{ file?: { url?: string } }>;
}>;

interface Props {
  /** The page is the first of the promotions tab, and has no header. */
  isTab?: boolean;
  /** Draws the home page's banner for the offer of the month. */
  renderOffer?: (fields: object) => ReactNode;
}

/** The classic promotions page. */
export function PromosComponent({ isTab = false, renderOffer }: Props) {
  useGetContent();
  const hidesPicture = useTenantValue('componentOptions.app.coupons.hideTopBannerImage', false);
  const { showOfflineContent, couponsList } = useSelector(selectOfflineCoupons);
  // Of several entries with this component name the last one counts, and it supplies both the top
  // picture and the fields for `renderOffer`.
  const offer: LimitedTimeOffer | undefined = useSelector(selectHomeEntries).findLast(
    (entry) => getIdFromContentful(entry) === componentNames.limitedTimeOffers,
  );
  // Cleared when the toast is over. Otherwise sending the same message twice would leave the state
  // unchanged, and the second would not be drawn.
  const [toast, setToast] = useState('');
  const [showCartContent, setShowCartContent] = useState(false);
  // The list sits inside this scroll view and cannot scroll it by itself, hence the ref; it is
  // null until the view is mounted.
  const scroll = useRef<ScrollView>(null);
  // Also decides whether the bar appears: with offline content on but no coupon in use, neither
  // the bar nor the offer is drawn.
  const itemsList = couponsList.filter(isInUse);

  // The top inset is kept just for the tab, where no header covers it. The bar and the toast stand
  // outside the scroll view, so they stay in place while the list moves.
  return (
    <SafeAreaView edges={isTab ? ['top'] : []} style={offersStyles.page}>
      {isTab && <DispositionHeader />}
      <ScrollView ref={scroll} overScrollMode="never" contentContainerStyle={styles.content}>
        {!hidesPicture && <PromosImage offer={offer} />}
        <OfferDealComponent
          fromOffers
          renderToastMessage={setToast}
          setShowCartContent={setShowCartContent}
          scrollToTop={() => scroll.current?.scrollTo({ y: 0 })}
        />
        {!showOfflineContent && offer?.fields && renderOffer?.(offer.fields)}
      </ScrollView>
      {showOfflineContent && itemsList.length > 0 && (
        <OfflineCouponAddedToCart {...{ itemsList, showCartContent, setShowCartContent }} />
      )}
      <PassingToast message={toast} onOver={() => setToast('')} />
    </SafeAreaView>
  );
}

/**
 * Hidden from screen readers as a whole, including the title written over the picture.
 */
function PromosImage({ offer }: { offer?: LimitedTimeOffer }) {
  // Serves as the image's key too, so a url that arrives later mounts a new image instead of
  // changing the source of the bundled one.
  const url = cmsPictureUri(offer?.fields?.promoRewardsImageMobile?.fields?.file?.url);
  return (
    <View testID="promosAndRewardsImage" {...hiddenFromReaders}>
      <VynImage
        key={url}
        source={url ? { uri: constructImageQueryParam(url, 205, 375) } : Images.promosAndRewards}
        resizeMode="cover"
        style={styles.picture}
      />
      <View style={[StyleSheet.absoluteFill, styles.veil]} />
      <View style={[StyleSheet.absoluteFill, styles.middle]}>
        <Text style={[styles.title, fontFamily(), newHeadingMD]}>{translate('promosRewards')}</Text>
      </View>
    </View>
  );
}

/**
 * The picture's height of 205 is also the first size in the image query above; change both
 * together.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: scaledHeight(72) },
  picture: { width: '100%', height: scaledHeight(205) },
  // Dark enough for the title, light enough for the food.
  veil: { opacity: 0.6, backgroundColor: colors.PROMOS_BLACK_OPACITY },
  middle: { alignItems: 'center', justifyContent: 'center' },
  title: {
    width: scaledWidth(300),
    fontSize: 42,
    letterSpacing: 1,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: colors.WHITE,
  },
});
