/*
 * Tests the map pages and the two components that show them, without a real web view. The mocked
 * `WebPage` keeps its latest props in `mockPage`, so a test can read the HTML, send messages as
 * the page would with `say`, and see which scripts were run. The count of openings tells a page
 * that was opened anew from one that was merely rendered again.
 */
import { act, render } from '@testing-library/react-native';

import type { WebPageProps } from '@/platform/webPage';

import { AfriGisMapWebView } from './AfriGisMapWebView';
import { AfriGisMultipleMarker } from './AfriGisMultipleMarker';
import { buildMultipleMarkerHtml } from './multipleMarkerPage';
import { webMapSettings } from './settings';

/**
 * Jest lifts `jest.mock` above the other code and lets its factory use outer variables only if
 * their names begin with `mock`.
 */
const mockPage = { props: {} as WebPageProps, opened: 0, runScript: jest.fn() };

jest.mock('@/platform/webPage', () => {
  const { useImperativeHandle, useState } = jest.requireActual('react');
  return {
    WebPage: (props: WebPageProps) => {
      mockPage.props = props;
      // A state initializer runs once per mount, so a new render leaves the count alone and a
      // remount raises it.
      useState(() => mockPage.opened++);
      useImperativeHandle(props.ref, () => ({ runScript: mockPage.runScript }));
      return null;
    },
  };
});

/**
 * Text goes through unchanged, so that a message which is not JSON can be sent as well.
 */
const say = (message: object | string) =>
  act(() =>
    mockPage.props.onMessage?.(typeof message === 'string' ? message : JSON.stringify(message)),
  );

const here = { latitude: -26.2, longitude: 28.05 };
const there = { latitude: -26.3, longitude: 28.1 };

// `clearAllMocks` empties the calls of `runScript` but does not know the plain counter, which is
// therefore reset by hand.
beforeEach(() => {
  mockPage.opened = 0;
  jest.clearAllMocks();
});

test('a page holds what it is given as data, and nothing without a place', () => {
  // Written as it is, this title would close the script element and start markup of its own.
  const title = '</script><img src=x onerror=alert(1)>';
  const html = buildMultipleMarkerHtml({
    region: { latitude: '-26,2', longitude: 28 },
    locationsList: [
      { ...here, title },
      { latitude: 'north', longitude: 1 },
    ],
    settings: webMapSettings(),
  });
  // The latitude was given as text with a decimal comma and must come out as the number -26.2.
  expect(html).toContain('"center":[-26.2,28]');
  expect(html).not.toContain(title);
  expect(html.match(/"title":/g)).toHaveLength(1);
  expect(buildMultipleMarkerHtml({ region: { latitude: 1 }, settings: webMapSettings() })).toBe('');
});

test('the chosen pin is brought out when the page is ready, and whenever it changes', () => {
  const onMapReady = jest.fn();
  const onMapError = jest.fn();
  const map = (currLoc: number) => (
    <AfriGisMultipleMarker region={here} authKey="" {...{ currLoc, onMapReady, onMapError }} />
  );
  const { rerender } = render(map(1));
  say({ type: 'webDebug', stage: 'mapReady', markerCount: 3 });
  rerender(map(Number.NaN));
  // The pattern takes the one digit in the brackets that end each script; NaN must arrive as pin
  // 0.
  expect(mockPage.runScript.mock.calls.map(([script]) => script.match(/\((\d)\)$/)[1])).toEqual([
    '1',
    '1',
    '0',
  ]);
  expect(onMapReady).toHaveBeenCalledTimes(1);
  say('no json');
  say({ type: 'webError', message: 'Failed: afrigis', source: 'afrigisLoad' });
  say({ type: 'somethingElse' });
  expect(onMapError.mock.calls.map(([{ message }]) => message)).toEqual([
    'Message parse error',
    'Failed: afrigis',
  ]);
});

test('the map stays where the customer has moved it, and goes where the pin is put', () => {
  const onMarkerPress = jest.fn();
  const map = (region: typeof here) => (
    <AfriGisMapWebView region={region} authKey="" enableDragOnMap onMarkerPress={onMarkerPress} />
  );
  const { rerender } = render(map(here));
  say({ type: 'mapZoomChange', ...here, zoom: 16 });
  say({ type: 'mapDragEnd', ...there, zoom: 16 });
  // Only the drag counts as a press; the zoom before it must not call the handler.
  expect(onMarkerPress.mock.calls).toEqual([[0, there]]);
  rerender(map(there));
  // The new region is where the drag ended, so the page stays open.
  expect(mockPage.opened).toBe(1);

  // Nobody knows the address there: the pin goes back.
  rerender(map(here));
  expect(mockPage.opened).toBe(2);
  // The reopened page takes the old place but keeps the zoom of 16 that the customer had reached.
  expect(mockPage.props.html).toContain('"center":[-26.2,28.05],"zoom":16');
});
