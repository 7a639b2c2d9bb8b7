/*
 * Checks which way a page opens: in a named browser, or through `Linking` when there is none to
 * name.
 */
import * as WebBrowser from 'expo-web-browser';
import { Linking, Platform } from 'react-native';

import { openInBrowser } from './openInBrowser';

jest.mock('expo-web-browser');

const PAGE = 'https://order.vyn.example/jobs';

// Columns are the system, what the search for a browser yields (an Error makes it fail) and the
// browser expected. The iOS row yields a browser too, yet expects none, since only Android
// searches.
test.each([
  ['android', 'app.browser', 'app.browser'],
  ['android', null, undefined],
  ['android', new Error('No activity'), undefined],
  ['ios', 'app.browser', undefined],
] as const)('on %s with %s the page opens in %s', async (system, found, named) => {
  jest.replaceProperty(Platform, 'OS', system);
  // The mocks outlive a row, so each row resets them before counting calls.
  const openURL = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(true);
  const open = jest.mocked(WebBrowser.openBrowserAsync).mockReset();
  const find = jest.mocked(WebBrowser.getCustomTabsSupportingBrowsersAsync).mockReset();
  if (found instanceof Error) find.mockRejectedValue(found);
  else find.mockResolvedValue({ preferredBrowserPackage: found } as never);

  await openInBrowser(PAGE);
  expect(open.mock.calls).toEqual(named ? [[PAGE, { browserPackage: named }]] : []);
  expect(openURL.mock.calls).toEqual(named ? [] : [[PAGE]]);
});
