import { Suspense, useSyncExternalStore, type ReactNode } from 'react';

type DrawMenu = () => ReactNode;

let drawMenu: DrawMenu = () => null;
const listeners = new Set<() => void>();

/** The developer menu knows the whole app, so it registers itself with the page that shows it. */
export function registerDeveloperMenu(draw: DrawMenu): void {
  drawMenu = draw;
  listeners.forEach((tell) => tell());
}

const subscribe = (tell: () => void) => {
  listeners.add(tell);
  return () => {
    listeners.delete(tell);
  };
};

/** The entry row of the developer menu. Draw it only where developers and testers may see it. */
export function DeveloperMenuSlot() {
  const draw = useSyncExternalStore(subscribe, () => drawMenu);
  return <Suspense fallback={null}>{draw()}</Suspense>;
}
