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

/** A page whose route says nothing else has its title, which it may change, and a way back. */
export const usualHeader = ({ route }: { route: Named }): HeaderOptions => ({
  title: routeTitle(route.name) ?? route.name,
  headerBackVisible: false,
  headerTitle: ({ children }) => <VynHeaderTitle headerTitle={children} />,
  headerTitleAlign: 'center',
  headerLeft: back(),
  headerRight: spacer,
  // iOS would put a plate of glass behind either side, an empty one too.
  headerLeftBackgroundVisible: false,
  headerRightBackgroundVisible: false,
});

/**
 * A phone draws its buttons or its home bar over the app. Under a tab's page stands the tab bar;
 * the pages above the tabs get these options, with which they end above what the phone draws.
 */
export function useLowerEdge(): (route: Named) => HeaderOptions {
  const bottom = use(SafeAreaInsetsContext)?.bottom;
  return ({ name }) => {
    // What holds a navigator leaves it to the pages inside.
    const keepsOwnDistance = entryOf(name)?.reachesEdge ?? !entryOf(name);
    return keepsOwnDistance ? {} : { contentStyle: { paddingBottom: bottom } };
  };
}
