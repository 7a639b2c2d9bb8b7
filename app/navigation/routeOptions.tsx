import { use } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { VynHeaderTitle } from '@/components/header';
import { translate } from '@/utils/language/translation';

import { back, type HeaderOptions, spacer } from './headerOptions';
import type { ScreenEntry } from './screenEntry';
import { screens } from './screens';

interface Named {
  name: string;
}

const entryOf = (name: string): ScreenEntry | undefined =>
  Object.hasOwn(screens, name) ? screens[name as keyof typeof screens] : undefined;

/** A route's name in the user's language; nothing for a name that is no route. */
export function routeTitle(name: string): string | undefined {
  const title = entryOf(name)?.title;
  return title && translate(title);
}

export const isMomentary = ({ name }: Named): boolean => entryOf(name)?.isMomentary ?? false;

export const isAboutOrder = ({ name }: Named): boolean => entryOf(name)?.isAboutOrder ?? false;

export const isPopUp = (name: string): boolean => Boolean(entryOf(name)?.popUp);

/** The header of pages that define none: a title, which the page may change, and a back button. */
export const usualHeader = ({ route }: { route: Named }): HeaderOptions => ({
  title: routeTitle(route.name) ?? route.name,
  headerBackVisible: false,
  headerTitle: ({ children }) => <VynHeaderTitle headerTitle={children} />,
  headerTitleAlign: 'center',
  headerLeft: back(),
  headerRight: spacer,
  // iOS would draw a glass background behind each side, even an empty one.
  headerLeftBackgroundVisible: false,
  headerRightBackgroundVisible: false,
});

/**
 * Phones draw buttons or a home bar over the app's lower edge. Pages inside tabs have the tab bar
 * there. Pages above the tabs get these options, so that they end above it.
 */
export function useLowerEdge(): (route: Named) => HeaderOptions {
  const bottom = use(SafeAreaInsetsContext)?.bottom;
  return ({ name }) => {
    // A route with a navigator inside leaves the distance to that navigator's pages.
    const keepsOwnDistance = entryOf(name)?.reachesEdge ?? !entryOf(name);
    return keepsOwnDistance ? {} : { contentStyle: { paddingBottom: bottom } };
  };
}
