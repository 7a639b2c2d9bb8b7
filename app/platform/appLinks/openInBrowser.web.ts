import { Linking } from 'react-native';

/** A browser shows the page itself. */
export const openInBrowser = (address: string): Promise<void> => Linking.openURL(address);
