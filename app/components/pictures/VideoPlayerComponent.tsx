import { useEvent, useEventListener } from 'expo';
import { type VideoPlayer, useVideoPlayer, VideoView } from 'expo-video';
import Pause from 'lucide-react-native/icons/pause';
import Play from 'lucide-react-native/icons/play';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';

import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { TouchReach } from '../buttons/TouchReach';

interface Props {
  source?: string;
  videoContainerStyle?: StyleProp<ViewStyle>;
  resizeMode?: keyof typeof FITS;
  paused?: boolean;
  repeat?: boolean;
  disablePlayPause?: boolean;
  /** Start the video whenever its slide comes to the front. */
  enableVideoBannerAutoPlay?: boolean;
  /** The carousel's slide in front, and the slide of this video. */
  activeSlide?: number;
  currentIndex?: number;
  /** Ask the carousel to stop on this slide, and to go on. */
  pauseAutoPlay?: () => void;
  resumeAutoPlay?: () => void;
}

const FITS = { cover: 'cover', contain: 'contain', stretch: 'fill' } as const;

const doNothing = () => undefined;

/** A silent banner video. Every start plays it from its beginning. */
export function VideoPlayerComponent({
  source = '',
  videoContainerStyle,
  resizeMode = 'cover',
  paused = true,
  repeat = false,
  disablePlayPause = false,
  enableVideoBannerAutoPlay = false,
  activeSlide,
  currentIndex,
  pauseAutoPlay = doNothing,
  resumeAutoPlay = doNothing,
}: Props) {
  // The display stays awake while a player plays; that is the players' own default.
  const player = useVideoPlayer(source, (created) => {
    created.muted = true;
    created.loop = repeat;
  });
  const { isPlaying } = useEvent(player, 'playingChange', { isPlaying: player.playing });
  const [failedPlayer, setFailedPlayer] = useState<VideoPlayer>();
  // Without a source there is nothing to wait for.
  const hasFailed = failedPlayer === player || !source;
  const view = useRef<VideoView>(null);

  function start() {
    if (hasFailed) return;
    player.replay();
    player.play();
    // Browsers refuse a start at once, without an event: the file is broken, or the phone saves power.
    const element = view.current?.nativeRef?.current;
    if (element?.error) setFailedPlayer(player);
    if (!element?.paused) pauseAutoPlay();
  }

  function stop() {
    player.pause();
    resumeAutoPlay();
  }

  useEventListener(player, 'playToEnd', () => {
    if (!repeat) resumeAutoPlay();
  });
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status !== 'error') return;
    setFailedPlayer(player);
    resumeAutoPlay();
  });

  // A video behind another slide rests, so that it does not hold up the carousel unseen.
  const isInFront = !enableVideoBannerAutoPlay || activeSlide === currentIndex;
  const followCarousel = useEffectEvent(() => {
    if (!paused && isInFront) start();
    else if (player.playing) stop();
  });
  useEffect(() => void followCarousel(), [paused, isInFront, player]);

  const Icon = isPlaying ? Pause : Play;
  return (
    <View style={videoContainerStyle}>
      <VideoView
        ref={view}
        player={player}
        contentFit={FITS[resizeMode]}
        nativeControls={false}
        style={styles.video}
      />
      {!disablePlayPause && !hasFailed && (
        <TouchableOpacity
          onPress={isPlaying ? stop : start}
          accessibilityRole="button"
          accessibilityLabel={translate(isPlaying ? 'pauseVideo' : 'playVideo')}
          style={styles.control}
        >
          <Icon size={18} color={colors.WHITE} fill={colors.WHITE} />
          <TouchReach height={CONTROL} width={CONTROL} />
        </TouchableOpacity>
      )}
    </View>
  );
}

const CONTROL = 36;

const styles = StyleSheet.create({
  // A browser gives a video its own size unless both sides are said.
  video: { position: 'absolute', width: '100%', height: '100%' },
  control: {
    position: 'absolute',
    right: 12,
    bottom: 12,
    width: CONTROL,
    height: CONTROL,
    borderRadius: CONTROL / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.BLACK_TRANSPARENT,
  },
});
