import type { ScreenEntry } from '../screenEntry';

const blank = () => new Promise(() => {});

/** Stands in for the table of screens where the navigators are tried alone: no screen ever arrives. */
export function blankScreens() {
  const { screens, ...others } = jest.requireActual<typeof import('../screens')>('../screens');
  const entries = Object.entries<ScreenEntry>(screens);
  return {
    ...others,
    screens: Object.fromEntries(entries.map(([name, entry]) => [name, { ...entry, load: blank }])),
    overlays: new Proxy({}, { get: () => blank }),
    fetchRewardsImagesFromContentful: async () => ({}),
  };
}
