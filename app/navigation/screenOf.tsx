import { type FunctionComponent, useEffect } from 'react';

import { Boundary } from '@/components/page/Boundary';
import { fetchAhead, lazyComponent } from '@/components/page/lazyComponent';
import { stackNavigation, tabNavigation } from '@/routes/names';

import type { HeaderOptions } from './headerOptions';
import { LoadingPage, PageNotLoaded, SafePage } from './pages';
import type { Places, ScreenEntry } from './screenEntry';
import { overlays, screens } from './screens';

export type ScreenName = keyof typeof screens;

/** A component with unchecked properties: its own file says what it takes. */
export type Screen = FunctionComponent<object>;

/** Loads a screen that will be opened soon. If this fails, it is loaded again when drawn. */
export const fetchScreenAhead = (name: ScreenName) => fetchAhead(screens[name].load);

/** The screen to which customers usually go next. It is loaded ahead, so that it opens at once. */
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

/** The component for a route. It is always the same one, so navigators don't create it again. */
export function screenOf(name: ScreenName): Screen {
  const screen = made.get(name) ?? lazyScreen(name);
  made.set(name, screen);
  return screen;
}

/** A component that is drawn over screens. The screens also work without it. */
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
