import { getCustomTabsSupportingBrowsersAsync, openBrowserAsync } from 'expo-web-browser';
import { Linking, Platform } from 'react-native';

/** The package of a browser on an Android phone, if it has one that other apps can name. */
const findBrowser = () =>
  getCustomTabsSupportingBrowsersAsync().then(
    ({ preferredBrowserPackage }) => preferredBrowserPackage,
    () => undefined,
  );

/**
 * Opens a page of the chain's own site that the app lacks. Android hands the site's addresses to the app,
 * and so back to it, unless they are for a named browser.
 */
export async function openInBrowser(address: string): Promise<void> {
  const browserPackage = Platform.OS === 'android' ? await findBrowser() : undefined;
  if (browserPackage) await openBrowserAsync(address, { browserPackage });
  else await Linking.openURL(address);
}
