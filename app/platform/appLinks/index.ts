import { Linking } from 'react-native';

/** Opens a link that is the app's own, and says whether it was. */
type LinkOpener = (url: string) => boolean;

let openInApp: LinkOpener = () => false;

/** The shell, which knows what the app's links mean, fills this when the app starts. */
export function registerLinkOpener(opener: LinkOpener): void {
  openInApp = opener;
}

/** The app's own links never leave it: a browser could not bring them back. */
export function openLink(url: string): void {
  if (!openInApp(url)) Linking.openURL(url).catch(() => undefined);
}
