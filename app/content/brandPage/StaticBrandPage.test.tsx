/*
 * Checks that the brand page's web view does not load links of these kinds itself but hands them
 * to the system.
 */
import { Linking } from 'react-native';

import { renderInApp } from '@/components/testing/renderInApp';

import { StaticBrandPage } from './StaticBrandPage';

test.each(['tel:+61255501234', 'http://blog.vyn.example/rice', 'https://blog.vyn.example'])(
  'a link to %s opens outside the page',
  (url) => {
    const openURL = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
    const { getByTestId } = renderInApp(<StaticBrandPage data={{}} />);
    // Called directly, as the web view would before loading; false keeps it on its page.
    const { onShouldStartLoadWithRequest } = getByTestId('webview').props;
    expect(onShouldStartLoadWithRequest({ url, navigationType: 'click' })).toBe(false);
    expect(openURL.mock.calls).toEqual([[url]]);
  },
);
