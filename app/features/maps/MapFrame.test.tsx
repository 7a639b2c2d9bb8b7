/*
 * Checks which errors bring up the notice over the map, and that a retry takes it away.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';

import { MapFrame } from './MapFrame';

const pageError = (source: string, message: string) => ({ type: 'webError', source, message });

// The last column tells whether the notice is due. The source alone does not settle it:
// 'afrigisLoad' stands in a row of either kind, with different messages.
test.each([
  ['a kit that did not load', new Error('offline'), true],
  ['a page of many pins without its library', pageError('afrigisLoad', 'Failed: leaflet'), true],
  ['a page of one pin without its library', pageError('fallbackInit', 'unavailable'), true],
  ['a plug-in for which there is another map', pageError('afrigisLoad', 'Failed: afrigis'), false],
  ['a pin that cannot be shown', pageError('focusMarker', 'no'), false],
])('after %s', (_, error, isOver) => {
  const draw = jest.fn((_onError: (error: unknown) => void) => null);
  renderInApp(<MapFrame>{draw}</MapFrame>);
  act(() => draw.mock.lastCall![0](error));
  expect(screen.queryByText('mapNotLoaded') !== null).toBe(isOver);
  if (!isOver) return;
  // The press raises the attempt from 0 to 1, so the failure noted for attempt 0 no longer
  // matches.
  fireEvent.press(screen.getByTestId('btn-retryMap'));
  expect(screen.queryByText('mapNotLoaded')).toBeNull();
});
