/*
 * Tests how a picture source is turned into a view, and how remote SVG text is stored on the
 * device. The first group calls fetchAndCacheSvg directly, with a spied fetch and the AsyncStorage
 * module, and checks both the returned text and what stays stored. The others render VynImage and
 * look at which component draws the source, at what size, and what happens when it fails. Storage
 * is emptied and fetch answers with a valid drawing before each test, so a test only sets up where
 * it differs.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Image } from 'react-native';
import { SvgXml } from 'react-native-svg';

import { Images } from '@/theme/images';

import { fetchAndCacheSvg } from './VynCachedSVGUri';
import { VynImage } from './VynImage';

const SVG = '<svg viewBox="0 0 1 1"><path d="M0 0"/></svg>';
const URL = 'https://pictures.test/veg.svg';

/**
 * Only ok and text are given, since the store reads nothing else of a reply.
 */
const answer = (body: string, ok = true) => ({ ok, text: async () => body }) as Response;
const download = jest.spyOn(globalThis, 'fetch');

beforeEach(async () => {
  await AsyncStorage.clear();
  download.mockReset().mockResolvedValue(answer(SVG));
});

describe('the store of vector files', () => {
  test('downloads a file once and answers from the device afterwards', async () => {
    expect(await fetchAndCacheSvg(URL)).toBe(SVG);
    expect(await fetchAndCacheSvg(URL)).toBe(SVG);
    expect(download).toHaveBeenCalledTimes(1);
  });

  // Each case fails a different check: the first has a bad status and no drawing, the second a
  // good status but an html tag before its svg, the third a real drawing with a bad status.
  test.each([
    ['error page', () => answer('<html>Not found</html>', false)],
    ['page that claims success', () => answer(`<!DOCTYPE html><html>Sign in ${SVG}</html>`)],
    ['drawing of a failed reply', () => answer(SVG, false)],
  ])('keeps no %s', async (_, reply) => {
    download.mockResolvedValue(reply());
    expect(await fetchAndCacheSvg(URL)).toBeUndefined();
    expect(await AsyncStorage.getItem(URL)).toBeNull();
  });

  test('takes a file with all that drawing programs put before the drawing', async () => {
    // Each part before the svg tag begins with "<?" or "<!", the only tags that the check lets
    // stand there. The text is kept as it came, the closing line break included.
    const file = `<?xml version="1.0"?><!-- Draw --><!DOCTYPE svg [<!ENTITY a "b">]>\n${SVG}\n`;
    download.mockResolvedValue(answer(file));
    expect(await fetchAndCacheSvg(URL)).toBe(file);
  });

  test('fetches anew what an earlier version stored broken', async () => {
    await AsyncStorage.setItem(URL, '<html>Not found</html>');
    expect(await fetchAndCacheSvg(URL)).toBe(SVG);
    expect(await AsyncStorage.getItem(URL)).toBe(SVG);
  });

  test('drawings of many years leave, and nothing else does', async () => {
    // The query makes 200 different addresses. The download adds number 201, which passes the
    // limit of 200, so all of them leave, the new one too.
    const old = Array.from({ length: 200 }, (_, place) => [`${URL}?${place}`, SVG] as const);
    await AsyncStorage.multiSet([...old, ['ownOrders', '[]']]);
    expect(await fetchAndCacheSvg(URL)).toBe(SVG);
    // The clearing is not awaited by fetchAndCacheSvg, so the test has to wait for it. The key
    // ownOrders stays because it does not begin with http: or https:.
    await waitFor(async () => expect(await AsyncStorage.getAllKeys()).toEqual(['ownOrders']));
    // The text was removed above, so it is downloaded again; with a single address stored, the
    // clearing now leaves it alone.
    await fetchAndCacheSvg(URL);
    expect(await AsyncStorage.getItem(URL)).toBe(SVG);
  });

  test('gives nothing when the network fails', async () => {
    download.mockRejectedValue(new Error('offline'));
    expect(await fetchAndCacheSvg(URL)).toBeUndefined();
  });
});

describe('how a source is drawn', () => {
  test('a vector file by its text, downloaded once; nothing moves when it arrives', async () => {
    render(<VynImage source={{ uri: URL }} width={20} height={24} />);
    // Checked before the download has ended: the empty place already has the size of the drawing.
    // The sides differ so that a swap would show.
    expect(screen.toJSON()).toHaveStyle({ width: 20, height: 24 });
    await waitFor(() => expect(screen.UNSAFE_getByType(SvgXml).props.xml).toBe(SVG));
    expect(download).toHaveBeenCalledTimes(1);
  });

  test('a drawing of the registry, at its own size unless both sides are given', () => {
    const Drawing = jest.fn(() => <></>);
    const { rerender } = render(<VynImage source={Drawing} svgWidth={24} svgHeight={0} />);
    // A height of 0 counts as not given, and then the width of 24 is dropped as well, so that the
    // drawing is not distorted. React passes undefined as the second argument.
    expect(Drawing).toHaveBeenLastCalledWith({}, undefined);
    rerender(<VynImage source={Drawing} svgWidth={24} svgHeight={20} />);
    expect(Drawing).toHaveBeenLastCalledWith({ width: 24, height: 20 }, undefined);
  });

  test('nothing for a vector picture without a drawing', () => {
    render(<VynImage isSvgImage source={{}} />);
    expect(screen.queryByTestId('vyn-image')).toBeNull();
  });

  test('a bare name as a picture that the native app carries', () => {
    // The name has no slash, dot or colon, which sends it to React Native's own Image rather than
    // to the cached one.
    render(<VynImage source={{ uri: 'card_reader' }} />);
    expect(screen.UNSAFE_getByType(Image).props.source).toEqual({ uri: 'card_reader' });
  });
});

test('a picture that fails gives way to its alternative, and tells once for each failure', () => {
  const onError = jest.fn();
  const picture = { uri: 'https://pictures.test/burger.jpg' };
  const noImage = { uri: 'https://pictures.test/no-image.jpg' };
  render(<VynImage source={picture} altImageSource={noImage} onError={onError} />);
  // Looked up anew each time, because the source changes after the first failure. The label is the
  // default one.
  const shown = () => screen.getByLabelText('image');

  fireEvent(shown(), 'error', { nativeEvent: { error: 'gone' } });
  expect(shown().props.source).toEqual([expect.objectContaining(noImage)]);
  expect(onError).toHaveBeenCalledTimes(1);
  fireEvent(shown(), 'error', { nativeEvent: { error: 'gone as well' } });
  // The alternative failed too, but there is nothing further to fall back on, so it stays while
  // the caller is still told.
  expect(shown().props.source).toEqual([expect.objectContaining(noImage)]);
  expect(onError).toHaveBeenCalledTimes(2);
});

test('a product without an address shows the alternative at once, a drawing included', () => {
  render(<VynImage source={{ uri: '' }} altImageSource={Images.closeIcon} />);
  // Only the view around a drawing carries this test ID, so finding it shows that the alternative
  // was handed on to be drawn as a vector.
  expect(screen.getByTestId('vyn-image')).toBeOnTheScreen();
});
