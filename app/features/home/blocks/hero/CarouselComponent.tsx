/*
 * Shows the campaigns that fit this customer, either as a row of tiles or as slides that turn by
 * themselves. chooseSlides filters the content by store, order type and time, and an empty result
 * draws nothing. A press in either form goes through one follow function to navigateOnOrderNow,
 * which may ask to show the prompt for switching the order. For slides, the active index is shared
 * state: it drives the pager, the videos and the reporting of views.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { BannerVideo } from '@/components/pictures/BannerVideo';
import { SwitchToEventPrompt } from '@/features/product';
import type { SlideFields, SlidesContent } from '@/records/homePage';
import { selectDisposition, selectStore, selectStoreId } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import AppUtils from '@/utils/AppUtils';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';

import { viewPromotionAnalyticsMparticle } from '../../analytics';
import { urlOf } from '../../rules/content';
import { chooseSlides } from '../../rules/slides';
import { selectUserStatus } from '../../selectors';
import { navigateOnOrderNow } from '../../steps/callToAction';
import { HERO_HEIGHT, MarketingHero, MarketingTile } from './MarketingHero';
import { Pager } from './Pager';

const OPTIONS = 'componentOptions.app.home';
/**
 * Seconds per slide when the content gives no animationSpeed, or gives 0.
 */
const USUAL_SECONDS = 3;

interface Props {
  response: SlidesContent;
  isGrid?: boolean;
  /** It is in view: the slides that come to the front count as seen. */
  sendCarouselEvent?: boolean;
}

const isVideo = ({ bannerType }: SlideFields) => bannerType === 'Video';

/** The campaigns for this customer, one after another or as a row of tiles. */
export function CarousalComponent({ response, isGrid = false, sendCarouselEvent = false }: Props) {
  const isFocused = useIsFocused();
  const storeId = useSelector(selectStoreId);
  const storeGroups = useSelector(selectStore)?.summary?.storeGroups ?? [];
  const orderType = useSelector(selectDisposition);
  // Passed on with each press to navigateOnOrderNow; it does not affect which slides are drawn
  // here.
  const webGeneric = useTenantValue('componentOptions.routes.Home.bannerWebComponent', false);
  const [isAsking, setIsAsking] = useState(false);

  // The time is taken anew on each render and no timer is set here, so a campaign that starts or
  // ends shows up at the next render.
  const audience = { storeId, storeGroups, orderType, now: new Date() };
  // Videos are dropped after the choice on devices low in memory, so indexes refer to the
  // shortened list. If only videos were chosen, the block disappears on such a device.
  const slides = chooseSlides(
    isGrid ? response.items : response.carousalContent,
    audience,
    isGrid,
  ).filter((slide) => !(AppUtils.isLowMemoryDevice && isVideo(slide)));
  // Must stay below the hooks above, which React needs in the same order on each render.
  if (slides.length === 0) return null;

  // The index accompanies the campaign to navigateOnOrderNow. Slides give their own position,
  // while the tiles of the grid all give 0.
  const follow = (slide: SlideFields, index: number) =>
    navigateOnOrderNow({
      link: slide.onClick,
      campaign: slide,
      index,
      webGeneric,
      askToSwitch: () => setIsAsking(true),
    });

  return (
    <>
      {isGrid ? (
        <View style={styles.grid}>
          {slides.map((slide, index) => (
            <MarketingTile key={index} slide={slide} onPress={() => follow(slide, 0)} />
          ))}
        </View>
      ) : (
        <Slides
          // It starts anew with other slides, and whenever the page comes back to the front.
          key={`${isFocused} ${slides.map(({ id }) => id).join()}`}
          {...{ slides, follow, isFocused }}
          isSeen={isFocused && sendCarouselEvent}
          seconds={response.animationSpeed || USUAL_SECONDS}
        />
      )}
      <SwitchToEventPrompt isVisible={isAsking} onClose={() => setIsAsking(false)} />
    </>
  );
}

interface SlidesProps {
  slides: SlideFields[];
  follow: (slide: SlideFields, index: number) => void;
  isFocused: boolean;
  isSeen: boolean;
  seconds: number;
}

/**
 * Runs the slides and holds what belongs to one showing of them: the active slide, the playing
 * video and the views already reported. Its key includes focus and slide ids, so a change of
 * either discards all three and starts at the first slide. That also keeps active from pointing
 * past the end of a shorter list.
 */
function Slides({ slides, follow, isFocused, isSeen, seconds }: SlidesProps) {
  const user = useSelector(selectUserStatus);
  const playsVideos = useTenantValue(`${OPTIONS}.marketingHero.enableVideoBannerAutoPlay`, false);
  const dotField = useTenantValue(`${OPTIONS}.carousel.paginationColor`, '');
  const darkValue = useTenantValue(`${OPTIONS}.carousel.backgroundColor`, '');
  const [active, setActive] = useState(0);
  /** The slide whose video plays. */
  const [holder, setHolder] = useState<number>();

  // A ref, because noting a reported slide must not cause a redraw. It lives as long as this
  // showing: going from slide 0 to 1 and back reports two views, but after the page returns to the
  // front they count again.
  const reportedSlides = useRef(new Set<number>());
  const report = useEffectEvent(() => {
    if (reportedSlides.current.has(active)) return;
    reportedSlides.current.add(active);
    viewPromotionAnalyticsMparticle(slides[active], user);
  });
  // Runs when the carousel comes into view and when another slide settles. If it comes into view
  // at slide 2, slide 2 is reported and the ones that passed unseen are not.
  useEffect(() => {
    if (isSeen) report();
  }, [isSeen, active]);

  // Called by the pager for each page it needs. A video stays paused when autoplay is off, when
  // the page is not in front, or when this is a copy of a slide, so that the copy doesn't play
  // beside the original. On resuming, a video clears holder only if it still holds it; a late call
  // from slide 1 can't release slide 2.
  function drawSlide(index: number, isCopy: boolean) {
    const slide = slides[index];
    if (!isVideo(slide))
      return <MarketingHero slide={slide} onPress={() => follow(slide, index)} />;
    return (
      <View style={styles.video}>
        <BannerVideo
          source={cmsPictureUri(urlOf(slide.videoFile?.fields?.mp4File))}
          videoContainerStyle={StyleSheet.absoluteFill}
          paused={!playsVideos || !isFocused || isCopy}
          enableVideoBannerAutoPlay={playsVideos}
          activeSlide={active}
          currentIndex={index}
          pauseAutoPlay={() => setHolder(index)}
          resumeAutoPlay={() => setHolder((now) => (now === index ? undefined : now))}
        />
      </View>
    );
  }

  // A play time is given only while the page is in front and the active slide's video isn't
  // playing, so a video is not cut off by the timer: 3 seconds become 3000, otherwise undefined.
  // For the dots, dotField names the slide field that is compared with darkValue, and a missing
  // field counts as empty text.
  return (
    <Pager
      count={slides.length}
      drawPage={drawSlide}
      active={active}
      onSettle={setActive}
      loops={!AppUtils.isLowMemoryDevice}
      playMillis={isFocused && holder !== active ? seconds * 1000 : undefined}
      hasDarkDots={(slides[active][dotField as keyof SlideFields] ?? '') === darkValue}
    />
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', alignItems: 'flex-start', gap: 5, padding: 5 },
  video: { height: HERO_HEIGHT, backgroundColor: colors.BLACK },
});
