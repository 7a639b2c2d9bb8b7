import { type FunctionComponent, useEffect, useState } from 'react';

import { captureException } from '@/platform/monitoring';

/**
 * Loads a component's file, which exports only the component, or has it as its default export. The
 * return type is left open, because screens refer to each other and the compiler would go in a
 * circle.
 */
export type Loader = () => Promise<Record<string, (props: never) => void>>;

/** Its properties are not checked here: the component's own file defines them. */
type Component = FunctionComponent<object>;

/** The file's component. With several exports and no default, it might be the wrong one. */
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

/** For a component that is about to be drawn. If this fails, it is loaded again when drawn. */
export function fetchAhead(load: Loader): void {
  if (!arrived.has(load)) fetchComponent(load).catch(() => undefined);
}

/** Loads a component when it is first drawn. Nothing is shown until it has arrived. */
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
