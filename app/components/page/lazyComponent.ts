import { type FunctionComponent, useEffect, useState } from 'react';

import { captureException } from '@/platform/monitoring';

/**
 * Fetches the file of a component, which exports nothing else, or the component as its default. What
 * the component returns is not asked: the compiler would go in a circle, since screens open screens.
 */
export type Loader = () => Promise<Record<string, (props: never) => void>>;

/** Whoever draws it may give it anything: its own file says what it takes. */
type Component = FunctionComponent<object>;

/** A component that a file is there for. Of several exports without a default, the wrong one might show. */
function componentIn(file: Record<string, unknown>): Component {
  const exported = Object.keys(file);
  if (!file.default && exported.length !== 1) {
    throw new Error(`A component's file must export it alone, not ${exported.join(', ')}.`);
  }
  return (file.default ?? file[exported[0]]) as Component;
}

const arrived = new Map<Loader, Component>();

async function fetchComponent(load: Loader): Promise<Component> {
  const component = componentIn(await load());
  arrived.set(load, component);
  return component;
}

/** For one that is about to be drawn. After a failure it is fetched again then. */
export function fetchAhead(load: Loader): void {
  if (!arrived.has(load)) fetchComponent(load).catch(() => undefined);
}

/** Fetches a component the first time that it is drawn. Nothing is there until it has arrived. */
export function lazyComponent(name: string, load: Loader) {
  return function useLazyComponent() {
    const [Loaded, setLoaded] = useState(() => arrived.get(load));
    const [hasFailed, setFailed] = useState(false);

    useEffect(() => {
      if (Loaded || hasFailed) return;
      let isWanted = true;
      fetchComponent(load)
        .then((loaded) => {
          if (isWanted) setLoaded(() => loaded);
        })
        .catch((error: unknown) => {
          captureException(error, { screen: name });
          if (isWanted) setFailed(true);
        });
      return () => {
        isWanted = false;
      };
    }, [Loaded, hasFailed]);

    return { Loaded, hasFailed, retry: () => setFailed(false) };
  };
}
