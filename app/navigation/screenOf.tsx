import { type FunctionComponent, useEffect } from 'react';

import { Boundary } from '@/components/page/Boundary';
import { fetchAhead, lazyComponent } from '@/components/page/lazyComponent';
import { stackNavigation, tabNavigation } from '@/routes/names';

import type { HeaderOptions } from './headerOptions';
import { LoadingPage, PageNotLoaded, SafePage } from './pages';
import type { Places, ScreenEntry } from './screenEntry';
import { overlays, screens } from './screens';

export type ScreenName = keyof typeof screens;

/** A component that a navigator may give anything: its own file says what it takes. */
export type Screen = FunctionComponent<object>;

/** For a screen that is about to be opened. After a failure it tries again when it is drawn. */
export const fetchScreenAhead = (name: ScreenName) => fetchAhead(screens[name].load);

/** Where customers go on to from a screen. It is fetched while they read, not after their press. */
const nextScreens: Partial<Record<ScreenName, ScreenName>> = {
  [tabNavigation.Order]: stackNavigation.PDP,
  [tabNavigation.Cart]: stackNavigation.Checkout,
};

function lazyScreen(name: ScreenName): Screen {
  const { load, props: own }: ScreenEntry = screens[name];
  const useScreen = lazyComponent(name, load);
  return function LazyScreen(props: object) {
    const { Loaded, hasFailed, retry } = useScreen();
    useEffect(() => {
      const next = nextScreens[name];
      if (Loaded && next) fetchScreenAhead(next);
    }, [Loaded]);
    if (Loaded) {
      return (
        <SafePage name={name}>
          <Loaded {...props} {...own} />
        </SafePage>
      );
    }
    return hasFailed ? <PageNotLoaded onRetry={retry} /> : <LoadingPage />;
  };
}

const made = new Map<ScreenName, Screen>();

/** The component for a route: always the same one, so that a navigator may ask at each drawing. */
export function screenOf(name: ScreenName): Screen {
  const screen = made.get(name) ?? lazyScreen(name);
  made.set(name, screen);
  return screen;
}

/** Something that lies over screens. Without it the screens are complete all the same. */
export function overlayOf(name: keyof typeof overlays): Screen {
  const useOverlay = lazyComponent(name, overlays[name]);
  return function LazyOverlay(props: object) {
    const { Loaded } = useOverlay();
    if (!Loaded) return null;
    return (
      <Boundary part={name}>
        <Loaded {...props} />
      </Boundary>
    );
  };
}

type FactsOf<Place extends keyof Places> =
  NonNullable<Places[Place]> extends infer Header
    ? Header extends (facts: infer Facts) => unknown
      ? Facts
      : never
    : never;

export interface Route {
  name: string;
  component: Screen;
  options?: HeaderOptions;
}

/** The routes of a navigator, as the table of screens has them. */
export const routesOf = <Place extends keyof Places>(
  place: Place,
  facts: FactsOf<Place>,
): Route[] =>
  Object.entries<ScreenEntry>(screens).flatMap(([name, entry]) => {
    const header = entry[place] as HeaderOptions | ((facts: unknown) => HeaderOptions) | undefined;
    if (!header) return [];
    const options = typeof header === 'function' ? header(facts) : header;
    return [{ name, component: screenOf(name as ScreenName), options }];
  });
