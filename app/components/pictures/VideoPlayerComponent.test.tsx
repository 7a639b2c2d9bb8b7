/*
 * Tests the banner video against a fake player, without loading any media. The fake keeps its
 * listeners by event name, and its play and pause send the same playingChange event that the
 * component listens to, so the button and its label follow as they would with a real player. The
 * tests then watch two carousel callbacks to see whether the video holds the carousel or lets it
 * go on. The player, its listeners and the fake element are shared by all tests, so the flags and
 * call counts are set back before each one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { VideoPlayerComponent } from './VideoPlayerComponent';

type Listener = (payload: object) => void;

const mockListeners = new Map<string, Set<Listener>>();
const mockPlayer = {
  playing: false,
  replay: jest.fn(),
  play: jest.fn((): void => mockSetPlaying(true)),
  pause: jest.fn((): void => mockSetPlaying(false)),
  // Set.add returns the set itself, so the group stored in the map is the one that remove later
  // deletes from. Unmounting a component thus takes its listeners out of the shared map.
  addListener: (name: string, listener: Listener) => {
    const group = mockListeners.get(name) ?? new Set();
    mockListeners.set(name, group.add(listener));
    return { remove: () => group.delete(listener) };
  },
};
function mockEmit(name: string, payload: object = {}) {
  mockListeners.get(name)?.forEach((listener) => listener(payload));
}
function mockSetPlaying(isPlaying: boolean) {
  mockPlayer.playing = isPlaying;
  mockEmit('playingChange', { isPlaying });
}

/** What draws the video: in a browser, its own element. */
const mockElement = { current: {} as { paused?: boolean; error?: object } };
// Jest lifts this call above the imports, which is why the outer variables it uses must have names
// that begin with "mock". They are read only when a component renders, after they have been
// filled.
jest.mock('expo-video', () => {
  const { useImperativeHandle } = jest.requireActual<typeof import('react')>('react');
  const VideoView = ({ ref }: { ref: React.Ref<object> }) => {
    // The component reads view.current.nativeRef.current after a start, so the handle leads to
    // mockElement, whose paused and error each test can set.
    useImperativeHandle(ref, () => ({ nativeRef: mockElement }));
    return null;
  };
  // The same player comes back on each render; the component compares players by identity to know
  // whether the current one has failed.
  return { useVideoPlayer: () => mockPlayer, VideoView };
});

const carousel = { pauseAutoPlay: jest.fn(), resumeAutoPlay: jest.fn() };
const source = 'https://cms.test/banner.mp4';

beforeEach(() => {
  // This clears recorded calls but keeps the implementations, so play and pause still switch the
  // player.
  jest.clearAllMocks();
  mockPlayer.playing = false;
  mockElement.current = {};
});

test('a video starts when its slide comes to the front and lets the carousel go on at its end', () => {
  const slide = (activeSlide: number) => (
    <VideoPlayerComponent
      {...carousel}
      source={source}
      paused={false}
      enableVideoBannerAutoPlay
      activeSlide={activeSlide}
      currentIndex={1}
    />
  );
  // Slide 0 is in front while the video belongs to slide 1, so it must rest although paused is
  // false.
  const { rerender } = render(slide(0));
  expect(carousel.pauseAutoPlay).not.toHaveBeenCalled();

  rerender(slide(1));
  expect(carousel.pauseAutoPlay).toHaveBeenCalledTimes(1);
  expect(mockPlayer.replay).toHaveBeenCalledTimes(1);

  act(() => mockEmit('playToEnd'));
  expect(carousel.resumeAutoPlay).toHaveBeenCalledTimes(1);
});

test('a video that cannot load never holds up the carousel', () => {
  render(<VideoPlayerComponent {...carousel} source={source} paused={false} />);
  // The video had started on mount and stopped the carousel; the error has to release it again and
  // take the button away.
  act(() => mockEmit('statusChange', { status: 'error' }));
  expect(carousel.resumeAutoPlay).toHaveBeenCalledTimes(1);
  expect(screen.queryByRole('button')).toBeNull();
});

test('a video that a browser does not start never holds up the carousel', () => {
  const doNothing = () => undefined;
  // Two starts are swallowed: the one on mount and the one by the button. With paused set on the
  // element, the component sees that nothing runs and does not ask the carousel to stop.
  mockPlayer.play.mockImplementationOnce(doNothing).mockImplementationOnce(doNothing);
  mockElement.current = { paused: true };
  render(<VideoPlayerComponent {...carousel} source={source} paused={false} />);
  expect(mockPlayer.play).toHaveBeenCalledTimes(1);
  expect(carousel.pauseAutoPlay).not.toHaveBeenCalled();

  // Until now the refusal could be temporary, so the button stayed. An error on the element marks
  // the player as failed after the next press, and the button goes.
  mockElement.current.error = {};
  fireEvent.press(screen.getByRole('button'));
  expect(carousel.pauseAutoPlay).not.toHaveBeenCalled();
  expect(screen.queryByRole('button')).toBeNull();
});

test('a slide without a video leaves the carousel alone', () => {
  render(<VideoPlayerComponent {...carousel} paused={false} />);
  expect(carousel.pauseAutoPlay).not.toHaveBeenCalled();
});

test('the user starts it from its beginning and pauses it', () => {
  render(<VideoPlayerComponent {...carousel} source={source} />);
  expect(mockPlayer.play).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'playVideo' }));
  expect(mockPlayer.replay).toHaveBeenCalledTimes(1);
  // The button is found under its new name only because play sent playingChange and the component
  // rendered again.
  fireEvent.press(screen.getByRole('button', { name: 'pauseVideo' }));
  expect(mockPlayer.pause).toHaveBeenCalled();
  expect(carousel.resumeAutoPlay).toHaveBeenCalledTimes(1);
});
