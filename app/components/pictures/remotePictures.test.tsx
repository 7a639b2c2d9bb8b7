/*
 * Checks which address a picture ends up with, for product pictures and for pictures of the CMS.
 * The address helpers are called directly with plain records. The components are drawn, and the
 * address is then read from the props of the picture on the screen, so no picture has to load and
 * a failed load is played by firing the error event.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import environment from '@/config/environment';
import AppUtils from '@/utils/AppUtils';

import { renderInApp } from '../testing/renderInApp';
import { ContentfulImage } from './ContentfulImage';
import { getBackgroundImage, getImageUrlQueryParam, VynProductImage } from './VynProductImage';

const mainImage = 'https://cms.test/burger.png';
const asset = (name: string) => ({ fields: { file: { url: `//cms.test/${name}` } } });
const fields = {
  plpBackgroundImage: asset('list'),
  plpEventBackgroundImage: asset('list-event'),
  pdpBackgroundImage: asset('detail'),
  pdpEventBackgroundImage: asset('detail-event'),
};

/** The addresses of all pictures on the screen, from the back to the front. */
const shown = () =>
  screen
    .UNSAFE_getAllByProps({ contentFit: 'contain' })
    .flatMap(({ props }) => (typeof props.source === 'string' ? [props.source] : []));

test('asks for a product picture of the drawn size', () => {
  const content = { image: { mainImage } };
  const inWebp = '&fit=fill&fm=webp';
  expect(getImageUrlQueryParam(content, 300, 400)).toBe(`${mainImage}?h=300&w=400${inWebp}`);
  // A height of 0 drops out of the query, so the width moves up behind the question mark: "?w=100"
  // and not "?h=0&w=100".
  expect(getImageUrlQueryParam(content, 0, 100)).toBe(`${mainImage}?w=100${inWebp}`);
  expect(getImageUrlQueryParam({}, 0, 100)).toBe('');

  // On a device short of memory the size stays in the query, but the fill and WebP parameters go.
  jest.replaceProperty(AppUtils, 'isLowMemoryDevice', true);
  expect(getImageUrlQueryParam(content, 300, 400)).toBe(`${mainImage}?h=300&w=400`);
  jest.restoreAllMocks();
});

// "PLP" takes the list pictures, "PDP" and "cart" the detail ones, and the order type "event"
// picks the festive variant of either. Another screen gets an empty text. The addresses come back
// still without a scheme.
test.each([
  ['PLP', 'delivery', '//cms.test/list'],
  ['PLP', 'event', '//cms.test/list-event'],
  ['PDP', undefined, '//cms.test/detail'],
  ['cart', 'event', '//cms.test/detail-event'],
  ['account', 'event', ''],
])('behind the products of "%s", order type %s, stands "%s"', (screenName, type, expected) => {
  expect(getBackgroundImage(screenName, fields, type)).toBe(expected);
});

test('a product without a picture shows the background, or the picture that stands for none', () => {
  environment.envVars.oloImageBaseUrl = 'https://pictures.test';
  const moreReducer = { response: { moreContent: { fields } } };
  const { rerender } = renderInApp(<VynProductImage screenName="PLP" />, { moreReducer });
  expect(shown()).toContain('https://cms.test/list?h=450&w=600');
  // Without a screen name the background is not used, although the store still holds its fields.
  rerender(<VynProductImage />);
  expect(shown()).toEqual([expect.stringMatching(/^https:.*\/images\/items\/no-image\.jpg$/)]);
});

describe('a picture of the CMS', () => {
  // A function, since the source has to be read again after an error or a new drawing.
  const address = () => screen.getByLabelText('Lunch').props.source.uri;

  test.each([
    ['//cms.test/a.png', 'https://cms.test/a.png?fit=fill&fm=webp&w=200'],
    ['http://cms.test/a.png', 'https://cms.test/a.png?fit=fill&fm=webp&w=200'],
  ])('%s is asked for as %s', (imageUrl, expected) => {
    render(<ContentfulImage imageUrl={imageUrl} width="200" alt="Lunch" />);
    expect(address()).toBe(expected);
  });

  test('gives way to its placeholder once, and to a new picture at any time', () => {
    const placeholder = { uri: 'https://cms.test/none.png' };
    const { rerender } = render(
      <ContentfulImage imageUrl="//cms.test/a.png" defaultSource={placeholder} alt="Lunch" />,
    );
    fireEvent(screen.getByLabelText('Lunch'), 'error', { nativeEvent: {} });
    expect(address()).toBe(placeholder.uri);
    // The error belonged to a.png, so b.png must be tried afresh instead of staying on the
    // placeholder.
    rerender(<ContentfulImage imageUrl="//cms.test/b.png" alt="Lunch" />);
    expect(address()).toContain('https://cms.test/b.png');
  });
});
