/*
 * Draws the home page as one scroll view: the kiosk sign-in for logged-in users where the tenant
 * has it, then the CMS blocks, each inside its own boundary. Each block's wrapper reports its
 * layout into `places`. Both the jump back to a wished deal and the check for a visible carousel
 * read from there, so neither can find a block before it has been laid out. The result of that
 * check goes down to the blocks as `sendCarouselEvent`.
 */
import { useIsFocused } from '@react-navigation/native';
import { useDeferredValue, useEffect, useRef, useState } from 'react';
import { type LayoutRectangle, type NativeScrollEvent, ScrollView, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { KioskLoginScreen } from '@/auth/kiosk/KioskLoginScreen';
import { Boundary } from '@/components/page/Boundary';
import type { CmsEntry } from '@/records/cms';
import { componentNames } from '@/routes/names';
import { scrollToIndexAfterNavigation } from '@/store/appState';
import { selectHasFood, selectIsLoggedIn } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { scaledHeight } from '@/theme/scale';
import { getIdFromContentful } from '@/utils/cms/cmsQueries';

import { Block, type PageProps } from '../blocks/Block';

/** Room for the floating cart bar. */
const CART_BAR = scaledHeight(67);
/** Room for the toast that tells guests of the rewards programme. */
const REWARDS_TOAST = 112;

/** What fills the first screen; the other blocks follow without holding it up. */
const FIRST_BLOCKS = 4;

/**
 * The index keeps keys apart when the CMS lists one entry twice. A block that changes position
 * therefore gets a new key, is mounted afresh and is measured again under that key.
 */
const keyOf = (block: CmsEntry, index: number) => `${block.sys?.id}-${index}`;

/** The page's blocks, in the order of the CMS. A page has about a dozen, so all are drawn. */
export function BlockList(page: PageProps) {
  const { blocks } = page;
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const loggedIn = useSelector(selectIsLoggedIn);
  const hasFood = useSelector(selectHasFood);
  const hasKiosk = useTenantValue('componentOptions.app.home.isKioskLoginEnabled', false);
  const hasRewards = useTenantValue('componentOptions.app.home.showZALoyaltyRewards', false);
  const scrollsBack = useTenantValue('componentOptions.app.coupons.scrollAfterNavigation', false);
  const wish = useSelector((state: RootState) => state.appStateReducer.scrollNavigation);
  // The first render gets 4; the deferred one after it gets Infinity, with which `slice(0, count)`
  // takes all blocks.
  const count = useDeferredValue(Infinity, FIRST_BLOCKS);
  const roomBelow = (hasFood ? CART_BAR : 0) + (hasRewards && !loggedIn ? REWARDS_TOAST : 0);
  const list = useRef<ScrollView>(null);
  // Measured from the top of the scroll content, as the wrappers are its direct children. Entries
  // of blocks that have gone stay behind, but are not looked up, since lookups start from the
  // current `blocks`.
  const [places, setPlaces] = useState<Record<string, LayoutRectangle>>({});
  // Stays true until the first scroll event, as only `follow` sets it.
  const [isCarouselInView, setIsCarouselInView] = useState(true);

  // A deal that sent the customer to choose a store asks to be shown again afterwards.
  const wished = blocks.findIndex(
    (block) =>
      getIdFromContentful(block) === componentNames.orderServComponent &&
      block.fields?.name === wish?.componentName,
  );
  // Undefined until the wished block has been laid out, which for the fifth block or a later one
  // is after the deferred render. A y of 0 is a real place, so the effect tests for undefined.
  const wishedY = wished < 0 ? undefined : places[keyOf(blocks[wished], wished)]?.y;
  useEffect(() => {
    if (!scrollsBack || !wish?.isNavigated || !isFocused || wishedY === undefined) return;
    list.current?.scrollTo({ y: wishedY });
    // Hands over an empty wish once the scroll is done, so that a later change of layout or focus
    // does not pull the customer back again.
    dispatch(scrollToIndexAfterNavigation({}));
  }, [dispatch, scrollsBack, wish, isFocused, wishedY]);

  function follow({ contentOffset: { y }, layoutMeasurement: { height } }: NativeScrollEvent) {
    const isInView = (block: CmsEntry, index: number) => {
      const place = block.fields?.carousalContent ? places[keyOf(block, index)] : undefined;
      // Any overlap counts. Scrolled to 500, a carousel at 450 with a height of 100 ends at 550
      // and is in view; one that ends at exactly 500 is not.
      return place !== undefined && place.y < y + height && place.y + place.height > y;
    };
    setIsCarouselInView(blocks.some(isInView));
  }

  return (
    <ScrollView
      ref={list}
      onScroll={({ nativeEvent }) => follow(nativeEvent)}
      scrollEventThrottle={200}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingBottom: roomBelow }}
      testID="list-home"
    >
      {loggedIn && hasKiosk && <KioskLoginScreen />}
      {blocks.slice(0, count).map((block, index) => (
        <View
          key={keyOf(block, index)}
          onLayout={({ nativeEvent: { layout } }) =>
            setPlaces((known) => ({ ...known, [keyOf(block, index)]: layout }))
          }
        >
          <Boundary part={`block ${block.sys?.id}`}>
            <Block {...page} block={block} sendCarouselEvent={isCarouselInView} />
          </Boundary>
        </View>
      ))}
    </ScrollView>
  );
}
