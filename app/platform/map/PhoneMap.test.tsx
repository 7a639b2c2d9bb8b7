/*
 * Renders the phone's map over a mocked map kit and fires the kit's events at it by hand. The mock
 * passes its props on to a plain view, where the tests read them, and its ref hands out the shared
 * `mockAnimate`, which records the moves that the component asks for.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactNode, type Ref, useImperativeHandle } from 'react';
import { Text, View } from 'react-native';

import { replaceBuildKey } from '@/config/build';

import { touchGuard } from '../secondTap';
import { PhoneMap } from './PhoneMap';
import type { MapRegion } from './types';

const mockAnimate = jest.fn();

function MockMap({ ref, ...props }: { ref?: Ref<object>; children?: ReactNode }) {
  useImperativeHandle(ref, () => ({ animateToRegion: mockAnimate }));
  return <View {...props} testID="map" />;
}

// Jest lifts this call above the imports, so the factory runs before `mockAnimate` has its value.
// `MockMap` can be named here because functions are hoisted, and it reads `mockAnimate` only once
// it is rendered.
jest.mock('react-native-maps', () => ({
  __esModule: true,
  default: MockMap,
  Marker: 'Marker',
  PROVIDER_GOOGLE: 'google',
}));

const at = (latitude: number): MapRegion => ({
  latitude,
  longitude: 151,
  latitudeDelta: 0.1,
  longitudeDelta: 0.1,
});
const pins = [{ ...at(-33), id: 'one', title: 'Vyn One' }];

test('on an iPhone, a map moves where it is sent, and tells where its user moves it', () => {
  const onRegionChange = jest.fn();
  const draw = (region: MapRegion) => (
    <PhoneMap
      region={region}
      pins={pins}
      renderPin={() => <Text>pin</Text>}
      onRegionChange={onRegionChange}
    />
  );
  render(draw(at(-33)));
  const map = () => screen.getByTestId('map');
  const settle = (region: MapRegion) =>
    fireEvent(map(), 'regionChangeComplete', region, { isGesture: false });

  // Apple's map reports its own first moves, too.
  settle(at(-33.1));
  expect(onRegionChange).not.toHaveBeenCalled();

  // What is asked for before the map stands is not lost.
  screen.rerender(draw(at(-34)));
  expect(mockAnimate).not.toHaveBeenCalled();
  fireEvent(map(), 'mapReady');
  expect(mockAnimate).toHaveBeenCalledWith(at(-34));

  // The touch is heard by the view around the map. Without it the next move would be ignored like
  // the first one, as neither is marked as a gesture.
  fireEvent(map(), 'touchStart');
  settle(at(-35));
  expect(onRegionChange).toHaveBeenCalledWith(at(-35));
  screen.rerender(draw(at(-35)));
  // The region handed back equals the one just settled, so the single call is still the one for
  // -34.
  expect(mockAnimate).toHaveBeenCalledTimes(1);
});

test('a map that comes up under a second tap takes it for none', () => {
  const onPress = jest.fn();
  const onPinPress = jest.fn();
  const button = { stateNode: { canonical: { nativeTag: 1, currentProps: { onClick: onPress } } } };
  /** The outermost view hears a tap first. */
  const tap = (timestamp: number, _targetInst?: object) => {
    const event = { nativeEvent: { pageX: 0, pageY: 0, timestamp }, _targetInst } as never;
    touchGuard.onStartShouldSetResponderCapture!(event);
    // The button is tapped before the map is rendered, so only a tap without a target goes on to
    // the map.
    if (!_targetInst) fireEvent(screen.getByTestId('map'), 'touchStart');
    touchGuard.onTouchEnd!(event);
  };
  const tellOfTap = () => {
    fireEvent(screen.getByTestId('map'), 'press', { nativeEvent: { coordinate: at(-33) } });
    fireEvent(screen.getByLabelText('Vyn One'), 'press');
  };
  tap(0, button);
  render(
    <PhoneMap region={at(-33)} pins={pins} renderPin={() => null} {...{ onPress, onPinPress }} />,
  );
  // At 250 the tap is too close to the button's and counts as stray; at 1000 it does not. The
  // verdict from the touch's start holds for the presses told afterwards.
  tap(250);
  tellOfTap();
  expect([onPress, onPinPress].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);

  tap(1000);
  tellOfTap();
  expect(onPress).toHaveBeenCalledWith(at(-33));
  expect(onPinPress).toHaveBeenCalledTimes(1);
});

test('the lower edge of a pin stands on its spot', () => {
  render(<PhoneMap region={at(-33)} pins={pins} renderPin={() => <Text>pin</Text>} />);
  const layout = { x: 0, y: 0, width: 42, height: 56 };
  fireEvent(screen.getByText('pin'), 'layout', { nativeEvent: { layout } });
  const marker = screen.getByLabelText('Vyn One');
  // Half of the measured height, 56 / 2 = 28, lifts a marker that would otherwise be centred.
  expect(marker.props).toMatchObject({ anchor: { x: 0.5, y: 1 }, centerOffset: { x: 0, y: -28 } });
});

test.each([
  ['a-key', 'google'],
  ['', undefined],
])(
  "an iPhone's build with the key '%s' answers the wish for Google's map with %s",
  (key, provider) => {
    // Must come before the render, in which the component looks the key up.
    replaceBuildKey('GOOGLE_MAPS_IOS_KEY', key);
    render(<PhoneMap region={at(-33)} renderPin={() => null} isGoogle />);
    expect(screen.getByTestId('map').props.provider).toBe(provider);
  },
);
