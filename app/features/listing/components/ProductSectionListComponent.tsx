import { type ReactNode, useEffect } from 'react';
import { Platform, Pressable, RefreshControl, ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import {
  BRAZE_CONTENT_CARDS_LOCATION,
  dispositionTypeEvent,
  MENU_CHANGE_MODAL,
} from '@/config/appConstants';
import { ContentCards } from '@/content/contentCards/BrazeContentComponent';
import { setPromos } from '@/features/basket';
import { OfferDealComponent } from '@/features/offers';
import { checkAndShowCategoryExpiredModal } from '@/features/product';
import type { ContentCard } from '@/platform/marketing';
import { selectDisposition } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import type { CardHandlers } from '../hooks/useMenuCards';
import { useListPosition } from '../hooks/useListPosition';
import { parts, rowsOf, type ScrollWish } from '../rules/rows';
import type { Section } from '../rules/sections';
import type { SecretBanner } from '../secretMenu/useSecretBanner';
import { selectLoaderUri } from '../selectors';
import { ProductTabBarComponent } from './ProductTabBarComponent';
import { Rows } from './Rows';
import { LegalDisclaimer, MenuHeading } from './surrounds';

interface Props {
  contentCards: ContentCard[];
  sections: Section[];
  handlers: CardHandlers;
  currentSelectedItem?: string;
  wish?: ScrollWish;
  setWish: (wish?: ScrollWish) => void;
  secretBanner: SecretBanner;
  tell: (message: string) => void;
  /** Between the tabs and the list. */
  children?: ReactNode;
}

/** Keeps the visible dishes in place when offers load above them. Browsers do this by themselves. */
export const STAY_IN_PLACE = { minIndexForVisible: 0, autoscrollToTopThreshold: 10 };
/** The floating cart bar lies over the end of the list. */
export const ROOM_BELOW = 96;

function MoveToTopArrow({ onPress }: { onPress: () => void }) {
  const isOffered = useTenantValue('componentOptions.app.addToCart.shouldCheckSecretMenu', false);
  const isItemAdded = useSelector((state: RootState) => state.cartReducer.isItemAdded);
  if (!isOffered || isItemAdded) return null;
  return (
    <Pressable
      onPress={onPress}
      role="button"
      aria-label={translate('scrollUp')}
      style={({ pressed }) => [styles.arrow, pressed && styles.pressed]}
      testID="btn-floatingTopOfPage"
    >
      <VynImage source={Images.upArrow} svgWidth={18} svgHeight={18} {...hiddenFromReaders} />
    </Pressable>
  );
}

/** Shows behind the list while an iPhone's customer pulls it down. */
function PullPicture() {
  const uri = useSelector(selectLoaderUri);
  const isOn = useTenantValue('showCustomLoaderSecretMenuIOS', false);
  if (Platform.OS !== 'ios' || !isOn || !uri) return null;
  return <VynImage source={{ uri }} resizeMode="contain" style={styles.pullPicture} />;
}

function OffersStrip({ tell }: Pick<Props, 'tell'>) {
  const isOn = useTenantValue('componentOptions.app.plp.showPromosSection', false);
  const isRevised = useTenantValue('showRevampedRewards', false);
  const isEvent = useSelector(selectDisposition) === dispositionTypeEvent;
  return isOn && !isRevised && !isEvent && <OfferDealComponent isPLP renderToastMessage={tell} />;
}

/** The tabs, and under them the whole menu in one scroll, of which only the dishes nearby are drawn. */
export function ProductSectionListComponent(props: Props) {
  const { sections, handlers, currentSelectedItem, wish, setWish, secretBanner } = props;
  const dispatch = useDispatch();
  const showPromos = useSelector((state: RootState) => state.cartReducer.showPromos);
  const { list, measure, follow, activeSection, isFarDown, rowsProps, footStyle } = useListPosition(
    rowsOf(sections),
    wish,
    () => setWish(undefined),
  );
  const { onPull, onMove } = secretBanner;

  // A customer who comes from a deal wants to see dishes, not the deals again.
  const firstId = sections[0]?.id;
  useEffect(() => {
    if (showPromos && firstId) setWish({ category: { id: firstId } });
  }, [showPromos, firstId, setWish]);

  return (
    <>
      <ProductTabBarComponent
        sections={sections}
        activeIndex={sections.findIndex((section) => section === activeSection)}
        onPress={({ id }) => {
          if (!checkAndShowCategoryExpiredModal(id, MENU_CHANGE_MODAL))
            setWish({ category: { id } });
        }}
      />
      {props.children}
      <View style={styles.window} onLayout={measure(parts.window)}>
        <PullPicture />
        <ScrollView
          ref={list}
          scrollEventThrottle={16}
          maintainVisibleContentPosition={STAY_IN_PLACE}
          onScroll={({ nativeEvent }) => {
            follow(nativeEvent);
            onMove(nativeEvent.contentOffset.y);
            if (showPromos) dispatch(setPromos(false));
          }}
          onScrollBeginDrag={({ nativeEvent: { contentOffset } }) => {
            setWish(undefined);
            if (Platform.OS === 'android' && contentOffset.y === 0) onPull?.();
          }}
          refreshControl={
            Platform.OS === 'ios' && onPull ? (
              <RefreshControl refreshing={false} progressViewOffset={-500} onRefresh={onPull} />
            ) : undefined
          }
          contentContainerStyle={styles.content}
          testID="list-menu"
        >
          <View onLayout={measure(parts.head)}>
            <ContentCards cards={props.contentCards} location={BRAZE_CONTENT_CARDS_LOCATION.MENU} />
            <OffersStrip tell={props.tell} />
            <MenuHeading />
          </View>
          <Rows {...rowsProps} {...{ handlers, currentSelectedItem }} />
          <View style={[styles.foot, footStyle]} collapsable={false}>
            <LegalDisclaimer />
          </View>
        </ScrollView>
        {isFarDown && <MoveToTopArrow onPress={() => setWish({})} />}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1 },
  content: { backgroundColor: colors.WHITE },
  foot: { paddingBottom: ROOM_BELOW },
  pullPicture: { position: 'absolute', width: '100%', height: 100 },
  arrow: {
    position: 'absolute',
    right: 10,
    bottom: ROOM_BELOW,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: colors.WHITE,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.3)',
  },
  pressed: { opacity: 0.6 },
});
